/*
 * Finds the cosmetic that the player earns next at the end of a level, and the share of the way to
 * it. Candidates are neither purchased nor unlocked and are measured against the level after the
 * active one. The way starts at the level that Records.Store returns, and SaveLastUnlockLevel
 * records a new one.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Store;

public static partial class CosmeticEncoder
{
    public static string GetVariationName(string entry) => entry.Split(ValueSeparator)[0];
}

public sealed partial class CosmeticManager
{
    public CosmeticData? CurrentEndRewardedCosmeticData { get; private set; }
    public float CurrentPercent { get; private set; }

    static int NextLevel => Records.Core.ActiveLevelNumber + 1;

    IEnumerable<CosmeticData> Rewards =>
        Costumes.Items.Where(item =>
            item.endGameReward && item.flags is { purchased: false, unlocked: false }
        );

    public CosmeticData? GetEndRewardCosmeticData() =>
        Rewards.FirstOrDefault(item => item.endGameRewardOrder == NextLevel);

    /// <summary>Nothing is left to be opened.</summary>
    public bool CheckOverMaxLevel() => !Rewards.Any(item => item.endGameRewardOrder >= NextLevel);

    /// <summary>The share of the way from the last one that was opened; -1 without a next one.</summary>
    public CosmeticData? GetNextEndRewardedCosmeticData(out float percent)
    {
        percent = -1;
        var next = Rewards
            .Where(item => item.endGameRewardOrder >= NextLevel)
            .MinBy(item => item.endGameRewardOrder);
        // The two Current properties keep their former values here.
        if (next == null)
            return null;
        int start = Records.Store.GetUnlockedCosmeticLevel();
        int way = next.endGameRewardOrder - start;
        // From 5 to a reward at 10, with 8 as the next level, it is 3 / 5 = 0.6. A way of zero or
        // less counts as done, which also avoids dividing by zero.
        percent = way > 0 ? (NextLevel - start) / (float)way : 1;
        (CurrentEndRewardedCosmeticData, CurrentPercent) = (next, percent);
        return next;
    }

    /// <summary>The save that follows writes it.</summary>
    public static void SaveLastUnlockLevel()
    {
        // The shooter counts its levels apart, so it has its own record.
        if (GameModeHelper.IsCurrentGameMode(GameModesType.Shooter))
            Records.Store.LastUnlockedCosmeticLevelShooter = Records.Core.LevelNumberForShooter + 1;
        else
            Records.Store.LastUnlockedCosmeticLevel = NextLevel;
    }
}
