namespace Ashbrand.Game.Shooter;

/// <summary>
/// How long the finale is and what stands on its walls. Both grow with each podium that the player has
/// reached.
/// </summary>
public readonly record struct FinaleSettings(int LevelEndCompleteCount)
{
    /// <summary>More would take longer to build than anybody can shoot.</summary>
    const int MostWalls = 200;

    /// <summary>Metres between two walls, and from the start line to the first.</summary>
    public float DistanceBetweenObjects { get; } = ShooterRemote.WallDistance;
    public float StartOffset { get; } = ShooterRemote.WallStartOffset;

    /// <summary>The first walls all have the lowest number.</summary>
    public int EqualWalls { get; } = Math.Max(ShooterRemote.EqualWalls, 0);

    public int MaxWallCount =>
        (int)
            Math.Clamp(
                ShooterRemote.MaxWallCount
                    + (long)LevelEndCompleteCount * ShooterRemote.MoreWallsPerPodium
                    + EqualWalls
                    - 1,
                1,
                MostWalls
            );

    /// <summary>
    /// The numbers rise by the lowest one; each time they reach a multiple of it, they rise faster from
    /// there on. They stop at the largest number there is.
    /// </summary>
    public IEnumerable<int> WallNumbers()
    {
        long step = Math.Max(ShooterRemote.FirstWallNumber, 1);
        long growth = Math.Max((long)ShooterRemote.WallGrowth + LevelEndCompleteCount, 1);
        int period = Math.Max(ShooterRemote.WallGrowthPeriod, 1);
        long number = EqualWalls > 0 ? step : 0;
        for (int i = 0; i < MaxWallCount; i++)
        {
            if (i >= EqualWalls)
            {
                if (number / step >= period)
                    step = Math.Min(step * growth, int.MaxValue);
                number = Math.Min(number + step, int.MaxValue);
            }
            yield return (int)number;
        }
    }
}
