using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Now and then a level is harder than its neighbours.</summary>
public sealed partial class SectorManager
{
    const string HardnessSettings = "0,10,5,0,0";
    const int DefaultCount = 4;

    /// <summary>Multiplies what targets cost the sword.</summary>
    public float LevelHardnessRate { get; private set; } = 1;

    /// <summary>Before the first sector.</summary>
    public void CheckLevelHardness()
    {
        if (
            !CheckLastHardenedLevel(
                RemoteKeys.LevelHardnessSettings,
                HardnessSettings,
                "LevelHardness",
                "_sw",
                isShooterLevel: false
            )
        )
            return;
        var entries = PublisherExtension
            .GetRemoteString(RemoteKeys.LevelHardnessRateSettings, "25#1.5/32#30/39#100/45#2")
            .Split(GeneralHelper.ItemSeparator);
        int level = SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel();
        foreach (string entry in entries)
            if (SetRate(entry.Split('#'), level))
                return;
        // The last entry may have been written with a comma.
        SetRate(entries[^1].Split(GeneralHelper.VariableSeparator), level);
    }

    bool SetRate(string[] entry, int level)
    {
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

    /// <summary>
    /// Whether this level is due; then it is remembered. The settings are: enabled, first level,
    /// interval, once for a level, only selected levels.
    /// </summary>
    public bool CheckLastHardenedLevel(
        string settingsKey,
        string defaultSettings,
        string saveName,
        string identifier,
        bool isShooterLevel
    )
    {
        var settings = GeneralHelper.SetRemoteVariables(settingsKey, 5, defaultSettings);
        bool IsOn(int index) => GeneralHelper.ConvertToBool(settings.GetValueOrDefault(index, 1));
        int Count(int index) => (int)settings.GetValueOrDefault(index, DefaultCount);

        if (!IsOn(0))
            return false;
        int firstLevel = Count(1);
        int interval = Math.Max(Count(2), 0);
        bool applyOnce = IsOn(3);
        int level = isShooterLevel
            ? Core.LevelNumberForShooter + 1
            : SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel();
        string id = saveName + identifier;
        var last = Game.OfferSaveData.LastHardenedLevelList.Find(entry => entry.Id == id);

        bool isSelected = CheckSelectedHardnessLevel(
            saveName,
            identifier,
            last,
            applyOnce,
            level,
            Game
        );
        if (IsOn(4) || isSelected)
            return isSelected;
        if (level <= firstLevel || applyOnce && level - (last?.Level ?? 0) < interval)
            return false;
        Remember(Game, last, level, id);
        return true;
    }

    /// <summary>Nobody is hardened here who never was before.</summary>
    public static bool CheckSelectedHardnessLevel(
        string saveName,
        string identifier,
        LastShownOfferSaveData? lastShownData,
        bool applyOnce,
        int currentLevel,
        GameManager game
    )
    {
        if (lastShownData == null || applyOnce && currentLevel == lastShownData.Level)
            return false;
        var levels = PublisherExtension
            .GetRemoteString(RemoteKeys.LevelHardnessSelectedLevels, "10,20,30,40,50,60")
            .Split(GeneralHelper.VariableSeparator);
        if (!Array.Exists(levels, text => Numbers.TryRead(text, out int l) && l == currentLevel))
            return false;
        Remember(game, lastShownData, currentLevel, saveName + identifier);
        return true;
    }

    static void Remember(GameManager game, LastShownOfferSaveData? last, int level, string id)
    {
        var list = game.OfferSaveData.LastHardenedLevelList;
        if (last != null)
            list.Remove(last);
        list.Add(new LastShownOfferSaveData(level, id));
        game.SaveOffer();
    }
}
