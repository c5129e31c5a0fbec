namespace Ashbrand.Game.Flow;

/// <summary>Flags and counters that live as long as the application runs.</summary>
public static class SessionStatic
{
    public const int MaxSwordPartLevel = 36;

    /// <summary>The part level that stands for an equipped super ore.</summary>
    public const int SuperOreLevel = 9999;

    /// <summary>Added to level numbers in reports while the axe's track is played.</summary>
    public const int AxeModeEventLevel = 4000;
    public const int MaxSuperOreCount = 99;

    const int FirstOfferAtStart = 2;

    // How often the offers at a level's start were shown.
    public static int ShownShooterMiniOfferCount { get; set; }
    public static int ShownNoAdsCount { get; set; }
    public static int ShownIAPProductCount { get; set; }
    public static int ShownIAPSubsCount { get; set; }
    public static int IAPOreMergeShownCount { get; set; }
    public static Dictionary<string, int> ShownSwordMiniOfferDict { get; } = [];

    /// <summary>Place in the rotation of the offers at a level's start.</summary>
    public static int FirstOfferIndex { get; set; } = FirstOfferAtStart;

    public static int CollectedChanceOreCount { get; set; }

    /// <summary>A super ore sits in a slot of the sword.</summary>
    public static bool IsSuperOreEquipped { get; set; }

    /// <summary>The run that it was melted for has begun: the player owns it no more.</summary>
    public static bool IsSuperOreSpent { get; set; }

    /// <summary>On the road; it waits for the player at the forge, even if he closes the game before.</summary>
    public static bool SuperOreCollected
    {
        get => Preferences.GetInt(nameof(SuperOreCollected)) != 0;
        set => Preferences.Set(nameof(SuperOreCollected), value ? 1 : 0);
    }

    /// <summary>Shows a mark on the shop button.</summary>
    public static bool IsShopWarningActive { get; set; }

    public static bool EnableAxeProgress => FlowRemote.EnableAxeProgress;

    /// <summary>While it is, everything that has a twin for the axe reads and writes that one.</summary>
    public static bool IsAxeProgressActive =>
        SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe) && EnableAxeProgress;

    /// <summary>The one of two twins that belongs to the track being played.</summary>
    public static ref T Active<T>(ref T sword, ref T axe) =>
        ref IsAxeProgressActive ? ref axe : ref sword;

    /// <summary>How far the player is with sword and axe together, counted from 1.</summary>
    public static int GetTotalPlayedSwordModeTotalSectorLevel()
    {
        var core = Records.Core;
        return core.TotalSectorLevel + 1 + (EnableAxeProgress ? core.TotalSectorLevelAxe : 0);
    }

    [OnReset]
    static void Clear()
    {
        ShownShooterMiniOfferCount = ShownNoAdsCount = ShownIAPProductCount = 0;
        ShownIAPSubsCount = IAPOreMergeShownCount = CollectedChanceOreCount = 0;
        ShownSwordMiniOfferDict.Clear();
        FirstOfferIndex = FirstOfferAtStart;
        IsSuperOreEquipped = IsSuperOreSpent = IsShopWarningActive = false;
    }
}
