using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// Twenty first tries of each kind of player against bosses of the list and those who come after its end,
/// with the sword that he owns by then. Nobody who tries loses more than four in a row, on average.
/// </summary>
static class FightOutcomes
{
    const int Fights = 20;

    static readonly int[] bosses = [1, 4, 8, 12, 20, 40, 80, 150];

    public static IEnumerable<Figure> Measure() =>
        bosses.Select(boss =>
        {
            int PercentOf(Hands hands) => 100 * FightPlayer.WinsOf(hands, boss, Fights) / Fights;
            int idle = PercentOf(Hands.Idle);
            int mad = PercentOf(Hands.Mad);
            int clumsy = PercentOf(Hands.Clumsy);
            int normal = PercentOf(Hands.Normal);
            int good = PercentOf(Hands.Good);
            bool isFair =
                boss == 1
                    ? mad == 100
                    : idle <= 40
                        && mad is >= 5 and <= 50
                        && clumsy is >= 30 and <= 70
                        && normal is >= 60 and <= 95;
            return new Figure(
                $"boss {boss} won, from idle to good",
                boss == 1 ? "all of them" : "40-, 5-50, 30-70, 60-95, 85+",
                $"{idle}, {mad}, {clumsy}, {normal}, {good} %",
                isFair && good >= 85
            );
        });
}
