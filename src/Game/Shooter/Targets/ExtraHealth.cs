using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>What targets get on the repeating levels: always, from their third round on, and for each round more.</summary>
public readonly record struct ExtraHealth(float Always, float FromThird, float ForEachMore)
{
    const int ThirdRound = 2;

    public static ExtraHealth Read(NumberRow row) =>
        new(row.Float(0, 5), row.Float(1, 3), row.Float(2, 1));

    /// <summary>Rounds count from 0.</summary>
    public float In(int round) =>
        round < ThirdRound ? Always : Always + FromThird + ForEachMore * (round - ThirdRound);
}
