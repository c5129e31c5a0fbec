/*
 * Translates what happens in the game into calls to the analytics, attribution and social
 * services, and decides by remote settings which of them go out. Level reports first store their
 * number under a preference, which `VelmorInGameEventManager` reads back, so that step has to come
 * before the others. Other events work out the level from the records. The review prompts are
 * marked in the core record once reported, and the advertisement between levels is a callback that
 * another class sets.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Everything that the game reports to its publisher goes through here.</summary>
public static class PublisherEvents
{
    const string CurrentLevelKey = "CURRENT_LEVEL";

    /// <summary>
    /// Compared with the level after the axe offset was added, as are the social levels below.
    /// </summary>
    static readonly int[] attributedLevels = [10, 20, 30, 40, 50];
    static readonly int[] socialLevels = [5, 10, 15, 20, 30, 40, 50, 60, 70, 80, 90, 100, 120, 150];
    static readonly VelmorParams nothing = new();

    public static int ReviewShowLevelNumber => FlowRemote.RateUsShowLevel;
    public static int ReviewShowLevelNumber2 => FlowRemote.RateUsShowLevel2;
    public static bool EnableInterAdOnLevelCompleted => FlowRemote.EnableInterAdOnLevelCompleted;
    public static int InterAdStartLevelNumber => FlowRemote.StartAllInterAdsLevelNumber;
    public static bool EnableSocialNetworkEvents => FlowRemote.EnableFacebookEvents;
    public static bool EnableVelmorTransactionEvent => FlowRemote.EnableVelmorTransactionEvent;

    /// <summary>Shows an advertisement between two levels; set by whoever has some.</summary>
    public static Action? PlayLevelAd { get; set; }

    /// <summary>
    /// Null while no game manager exists; events then carry level -1.
    /// </summary>
    static GameManagerBase? Game => Singleton.Get<GameManagerBase>();

    /// <summary>
    /// Shifts axe levels away from the sword's: with an event level of 200, axe level 3 is reported
    /// as 203.
    /// </summary>
    static int AxeOffset => SessionStatic.IsAxeProgressActive ? SessionStatic.AxeModeEventLevel : 0;

    // ---- the level funnel; levels count from 1 ----

    public static void LevelStarted(int levelIndex)
    {
        // Has to run before the in-game event below, which takes its level from the preference
        // written here.
        int level = Remember(levelIndex);
        Quendal.LevelStarted(level, CalculateLevelName());
        VelmorInGameEventManager.LevelStarted();
        if (!attributedLevels.Contains(level))
            return;
        // An empty token means that none is set for this milestone, and nothing is tracked.
        string token = PublisherSettings.Token($"MILESTONE_{level}");
        if (token != "")
            Services.Attribution.Track(token);
    }

    public static void LevelCompleted(int levelIndex)
    {
        int level = Remember(levelIndex);
        Quendal.LevelCompleted(level, CalculateLevelName());
        VelmorInGameEventManager.LevelCompleted();
        if (EnableSocialNetworkEvents && socialLevels.Contains(level))
            VelmorSocialNetworkEvent($"FB_Level_Completed_{level}");
    }

    public static void LevelFailed(int levelIndex)
    {
        int level = Remember(levelIndex);
        VelmorInGameEventManager.LevelFailed();
        Quendal.LevelFailed(level, CalculateLevelName());
    }

    /// <summary>Between two levels, from a level on that the publisher chooses.</summary>
    public static void CheckLevelCompletedInterAd(int levelIndex)
    {
        // Takes the level as the player counts it, without the axe offset. Without a callback
        // nothing is shown.
        if (EnableInterAdOnLevelCompleted && levelIndex >= InterAdStartLevelNumber)
            PlayLevelAd?.Invoke();
    }

    /// <summary>After an offer or a door, as if the level that is played were over.</summary>
    public static void CheckOfferInterAd()
    {
        // The stored number counts from 0, so 1 is added to match the levels of the funnel.
        CheckLevelCompletedInterAd(Records.Core.ActiveLevelNumber + 1);
    }

    /// <summary>
    /// Returns the shifted level and leaves it in the preferences for `VelmorInGameEventManager`,
    /// which has no other way to learn it.
    /// </summary>
    static int Remember(int levelIndex)
    {
        int level = levelIndex + AxeOffset;
        Preferences.Set(CurrentLevelKey, level);
        return level;
    }

    /// <summary>
    /// The name tells modes apart where the number can't. Melt levels are named from 1, a battle by
    /// its stored index as it is. When no level or sector is loaded, the part after the prefix
    /// stays empty.
    /// </summary>
    public static string CalculateLevelName() =>
        GameModeHelper.CurrentGameMode switch
        {
            GameModesType.Battle => $"Battle_Level_{Records.Battle.BossLevelIndex}",
            GameModesType.Shooter => $"Shooter_{Singleton.Get<Level>()?.Entity.Name}",
            GameModesType.Melt => $"Melt_Level_{Records.Core.LevelNumber + 1}",
            _ => $"Sword_{Singleton.Get<SectorManagerBase>()?.SectorName}",
        };

    // ---- events of the game ----

    /// <summary>The level is the active one; `decreaseLevel` counts it from 0.</summary>
    public static void VelmorEvent(
        string key,
        VelmorParams? param = null,
        bool decreaseLevel = false
    )
    {
        // With an active level of 4 and no axe offset this gives 5, or 4 with `decreaseLevel`.
        int level =
            Game != null
                ? Records.Core.ActiveLevelNumber + (decreaseLevel ? 0 : 1) + AxeOffset
                : -1;
        Quendal.Event(key, level, param?.ConvertToParams(), "");
    }

    public static void VelmorEventDebug(
        string key,
        VelmorParams? param = null,
        bool decreaseLevel = false
    )
    {
        if (FlowRemote.EnableAdsDebug)
            VelmorEvent($"DEBUG_{key}", param, decreaseLevel);
    }

    public static void VelmorTransactionEvent(
        string currencyType,
        long amount,
        long finalAmount,
        string sourceName
    )
    {
        if (!EnableVelmorTransactionEvent)
            return;
        // Counts from 1 like the other events, but leaves the axe offset out.
        int level = Game != null ? Records.Core.ActiveLevelNumber + 1 : -1;
        Quendal.Transaction(currencyType, level, amount, finalAmount, sourceName);
    }

    public static void VelmorSocialNetworkEvent(string key, VelmorParams? param = null)
    {
        if (!EnableSocialNetworkEvents || !Services.SocialNetwork.IsReady)
            return;
        // The level goes in first and the caller's parameters are copied after it. This level
        // comes from `LevelNumber`, not from the active level that `VelmorEvent` uses.
        var values = new Dictionary<string, object>
        {
            ["level"] = Game != null ? Records.Core.LevelNumber + 1 : -1,
        };
        (param ?? nothing).CopyTo(values);
        Services.SocialNetwork.Log(key, values);
    }

    // ---- asking for a review: reported and remembered, nothing more ----

    public static void CheckRateUs(int levelIndex)
    {
        if (levelIndex >= ReviewShowLevelNumber)
            RateUs();
        // The second request counts only when its level lies above the first. With 10 and 20,
        // level 12 asks once and level 25 tries both; with 10 and 10 the second never comes.
        if (levelIndex >= ReviewShowLevelNumber2 && ReviewShowLevelNumber < ReviewShowLevelNumber2)
            RateUs2();
    }

    public static void RateUs() => ReportOnce(ref Records.Core.RatingPopupShown, "rate_us");

    public static void RateUs2() => ReportOnce(ref Records.Core.RatingPopupShown2, "rate_us_2");

    /// <summary>
    /// The flag is passed by reference, so setting it here changes the core record itself. The save
    /// right after makes the answer outlast the session; without it the same request would be
    /// reported again after a restart.
    /// </summary>
    static void ReportOnce(ref bool isShown, string name)
    {
        if (isShown)
            return;
        VelmorEvent(name);
        isShown = true;
        Records.Core.Save();
    }

    [OnReset]
    static void Clear() => PlayLevelAd = null;
}
