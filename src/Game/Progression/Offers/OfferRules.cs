using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Decides whether the turn of an offer has come. A rule that says yes remembers it at once, so an offer
/// that can't open after all has had its turn, too.
/// </summary>
public static class OfferRules
{
    const char NameEnd = '!';

    // ---- what counts as a level; the first one is 1 ----

    /// <summary>With sword and axe together.</summary>
    public static int SwordLevel => SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel();
    public static int ShooterLevel => Records.Core.LevelNumberForShooter + 1;
    public static int CommonLevel => SwordLevel + Records.Core.LevelNumberForShooter;
    public static int BattleLevel => Records.Battle.BossLevelIndex;

    /// <summary>Of the weapon that is played.</summary>
    public static int ActiveLevel => Records.Core.ActiveLevelNumber + 1;

    // ---- the rules ----

    /// <summary>After the first level, and not for some levels after the start or the last time.</summary>
    public static bool CheckLastShownLevel(OfferRule rule, string saveName)
    {
        string id = $"{saveName}_sw";
        var shown = Records.Offer.LastShownOfferSaveDataList;
        int level = SwordLevel;
        int last = shown.Find(entry => entry.Id == id)?.Level ?? 0;
        if (!rule.IsOn || rule.FirstLevel >= level || level - last < rule.Interval)
            return false;
        shown.RemoveAll(entry => entry.Id == id);
        shown.Add(new LastShownOfferSaveData(level, id));
        Records.Offer.Save();
        return true;
    }

    /// <summary>Once at each level.</summary>
    public static bool TakeTurn(int level, string targetName, string levelKey)
    {
        string name = targetName + levelKey;
        string before = OfferStatic.OfferShownDict.GetValueOrDefault(level, "");
        if (before.Split(NameEnd).Contains(name))
            return false;
        OfferStatic.OfferShownDict[level] = name + NameEnd + before;
        return true;
    }

    /// <summary>Once at each of its levels, for an offer that costs money.</summary>
    public static bool TakeTurn(OfferRule rule, RemoteLevels levels, ref int lastLevel)
    {
        int level = SwordLevel;
        if (
            !IAPProductManagerConnector.IsReady
            || !rule.IsOn
            || rule.FirstLevel >= level
            || lastLevel >= level
            || !CheckSpecificModdedLevel(levels, level, rule.Interval)
        )
            return false;
        lastLevel = level;
        Records.Offer.Save();
        return true;
    }

    /// <summary>
    /// At the levels of a list, and behind its end again and again. A list without a clear end has no levels.
    /// </summary>
    public static bool CheckSpecificModdedLevel(RemoteLevels levels, int level, int interval)
    {
        if (levels.Last is not { } last)
            return false;
        return level > last
            ? interval > 0 && (level - last) % interval == 0
            : levels.Value.Contains(level);
    }

    /// <summary>`offset` moves all but the first turn.</summary>
    public static bool CheckLoop(int level, int firstLevel, int interval, int offset) =>
        level >= firstLevel && (level == firstLevel || (level + offset) % interval == 0);
}
