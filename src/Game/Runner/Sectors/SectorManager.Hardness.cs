/*
 * Settles once, as the road begins, whether the present level is harder and by what rate.
 * CheckLevelHardness first asks CheckLastHardenedLevel, which reads a HardnessRule and compares
 * the level with the last hardened one in the offer record. Only a level that is due gets a rate
 * looked up for it. A yes also rewrites that record, so asking again for the same level can give
 * another answer.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Now and then a level is harder than its neighbours.</summary>
public sealed partial class SectorManager
{
    /// <summary>Multiplies what targets cost the sword.</summary>
    public float LevelHardnessRate { get; private set; } = 1;

    /// <summary>Decides how hard the level is, before its sector is built.</summary>
    public void CheckLevelHardness()
    {
        // A level that is not due leaves the rate as it was, 1 from the start.
        if (
            !CheckLastHardenedLevel(
                RunnerRemote.LevelHardnessSettings.Key,
                RunnerRemote.LevelHardnessSettings.Default,
                "LevelHardness",
                "_sw",
                isShooterLevel: false
            )
        )
            return;
        var entries = RunnerRemote.LevelHardnessRateSettings.Value.Split(
            GeneralHelper.ItemSeparator
        );
        // The first entry that fits wins: at level 12, "12#1.5" sets the rate to 1.5. Split yields
        // at least one piece, so there is a last entry to fall back on.
        int level = SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel();
        foreach (string entry in entries)
            if (SetRate(entry.Split('#'), level))
                return;
        // The last entry may have been written with a comma.
        SetRate(entries[^1].Split(GeneralHelper.VariableSeparator), level);
    }

    bool SetRate(string[] entry, int level)
    {
        // The length is tested before the indexing, and a rate of zero or less is refused, so the
        // old one stays.
        if (
            entry.Length < 2
            || !Numbers.TryRead(entry[0], out int entryLevel)
            || entryLevel != level
            || !Numbers.TryRead(entry[1], out float rate)
            || rate <= 0
        )
            return false;
        LevelHardnessRate = rate;
        return true;
    }

    /// <summary>Whether this level is due by the `HardnessRule` of that key; then it is remembered.</summary>
    public bool CheckLastHardenedLevel(
        string settingsKey,
        string defaultSettings,
        string saveName,
        string identifier,
        bool isShooterLevel
    )
    {
        var rule = HardnessRule.Read(
            new NumberRow(PublisherExtension.GetRemoteString(settingsKey, defaultSettings))
        );
        if (!rule.IsOn)
            return false;
        int level = isShooterLevel
            ? Core.LevelNumberForShooter + 1
            : SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel();
        string id = saveName + identifier;
        var last = Records.Offer.LastHardenedLevelList.Find(entry => entry.Id == id);

        // Comes before the interval, so a selected level is hard even when it would be too soon.
        // It has then remembered the level itself, hence the return below.
        bool isSelected = CheckSelectedHardnessLevel(
            saveName,
            identifier,
            last,
            rule.OnceForALevel,
            level
        );
        if (rule.OnlySelected || isSelected)
            return isSelected;
        // With an interval of 4 and level 10 hardened last, 13 is too soon and 14 is not. Without
        // a record the count starts from 0.
        bool isTooSoon = rule.OnceForALevel && level - (last?.Level ?? 0) < rule.Interval;
        if (level <= rule.FirstLevel || isTooSoon)
            return false;
        Remember(last, level, id);
        return true;
    }

    /// <summary>Nobody is hardened here who never was before.</summary>
    public static bool CheckSelectedHardnessLevel(
        string saveName,
        string identifier,
        LastShownOfferSaveData? lastShownData,
        bool applyOnce,
        int currentLevel
    )
    {
        if (lastShownData == null || applyOnce && currentLevel == lastShownData.Level)
            return false;
        if (!RunnerRemote.LevelHardnessSelectedLevels.Value.Contains(currentLevel))
            return false;
        Remember(lastShownData, currentLevel, saveName + identifier);
        return true;
    }

    static void Remember(LastShownOfferSaveData? last, int level, string id)
    {
        var list = Records.Offer.LastHardenedLevelList;
        // Keeps one entry for an id; Find takes the first match, so an old one left in front would
        // hide the new.
        if (last != null)
            list.Remove(last);
        list.Add(new LastShownOfferSaveData(level, id));
        Records.Offer.Save();
    }
}

/// <summary>Which levels are harder than their neighbours.</summary>
public readonly record struct HardnessRule(
    bool IsOn,
    int FirstLevel,
    int Interval,
    bool OnceForALevel,
    bool OnlySelected
)
{
    const int Missing = 4;

    /// <summary>
    /// A negative interval becomes 0, which asks for no gap between hard levels.
    /// </summary>
    public static HardnessRule Read(NumberRow row) =>
        new(
            row.Flag(0, true),
            row.Int(1, Missing),
            Math.Max(row.Int(2, Missing), 0),
            row.Flag(3, true),
            row.Flag(4, true)
        );
}
