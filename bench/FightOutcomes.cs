using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>Twenty first tries of each kind of player against bosses from the first to the last.</summary>
static class FightOutcomes
{
    const int Fights = 20;

    static readonly int[] bosses = [1, 4, 10, 30, 60];

    public static IEnumerable<Figure> Measure() =>
        bosses.Select(boss =>
        {
            int PercentOf(Hands hands) => 100 * FightPlayer.WinsOf(hands, boss, Fights) / Fights;
            int idle = PercentOf(Hands.Idle);
            int mad = PercentOf(Hands.Mad);
            int normal = PercentOf(Hands.Normal);
            int good = PercentOf(Hands.Good);
            bool isFair =
                boss == 1
                    ? mad == 100
                    : idle <= 50 && mad is >= 5 and <= 50 && normal is >= 55 and <= 90;
            return new Figure(
                $"boss {boss} won: idle, mad, normal, good",
                boss == 1 ? "all of them" : "50-, 5-50, 55-90, 80+",
                $"{idle}, {mad}, {normal}, {good} %",
                isFair && good >= 80
            );
        });
}
