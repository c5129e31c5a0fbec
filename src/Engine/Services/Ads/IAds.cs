namespace Ashbrand.Engine;

/// Advertisements of all kinds. A unit is a place in the game that the service sells.
public interface IAds
{
    AdSettings Settings { get; }
    bool IsStarted { get; }

    /// `onReady` comes once the service can load.
    void Start(Action onReady);

    IFullScreenAds Interstitials { get; }
    IFullScreenAds Rewarded { get; }
    IBanners Banners { get; }

    /// What its makers offer to look inside.
    void ShowDebugger();
}

/// What the service is told before it starts, and consent at any time.
public sealed class AdSettings
{
    public string Key { get; set; } = "";
    public string UserId { get; set; } = "";
    public bool IsVerbose { get; set; }
    public bool DoNotSell { get; set; }
    public bool HasUserConsent { get; set; }
    public Dictionary<string, string> Extras { get; } = [];

    /// Which values hold for the player, by the number of the segment.
    public Dictionary<int, List<int>> Segments { get; } = [];
}

/// Advertisements that cover the whole screen, one for each unit at a time.
public interface IFullScreenAds
{
    AdEvents Events { get; }

    /// A second load of one that is loading or ready starts nothing, and one answer comes.
    void Load(string unit);

    /// From loaded until displayed.
    bool IsReady(string unit);
    void Show(string unit);

    /// A price set right before a load is the least that this load accepts.
    void SetExtra(string unit, string key, string value);
}

/// A strip at the lower edge. It loads by itself as soon as it is made.
public interface IBanners
{
    AdEvents Events { get; }

    /// In units of the interface.
    float Height { get; }
    void Create(string unit, string placement);
    void SetExtra(string unit, string key, string value);
    void SetBackground(string unit, Colour colour);
    void Show(string unit);
    void Hide(string unit);
    void Destroy(string unit);
}
