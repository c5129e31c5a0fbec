namespace Ashbrand.Engine;

/// <summary>Advertisements of all kinds. A unit is a place in the game that the service sells.</summary>
public interface IAds
{
    AdSettings Settings { get; }

    /// <summary>`onReady` comes once the service can load.</summary>
    void Start(Action onReady);

    IFullScreenAds Interstitials { get; }
    IFullScreenAds Rewarded { get; }
    IBanners Banners { get; }

    /// <summary>What its makers offer to look inside.</summary>
    void ShowDebugger();
}

/// <summary>What the service is told before it starts, and consent at any time.</summary>
public sealed class AdSettings
{
    public string Key { get; set; } = "";
    public string UserId { get; set; } = "";
    public bool IsVerbose { get; set; }
    public bool DoNotSell { get; set; }
    public bool HasUserConsent { get; set; }
    public Dictionary<string, string> Extras { get; } = [];

    /// <summary>Which values hold for the player, by the number of the segment.</summary>
    public Dictionary<int, List<int>> Segments { get; } = [];
}

/// <summary>Advertisements that cover the whole screen, one for each unit at a time.</summary>
public interface IFullScreenAds
{
    AdEvents Events { get; }

    /// <summary>A second load of one that is loading or ready starts nothing, and one answer comes.</summary>
    void Load(string unit);

    /// <summary>From loaded until displayed.</summary>
    bool IsReady(string unit);
    void Show(string unit);

    /// <summary>A price set right before a load is the least that this load accepts.</summary>
    void SetExtra(string unit, string key, string value);
}

/// <summary>A strip at the lower edge. It loads by itself as soon as it is made.</summary>
public interface IBanners
{
    AdEvents Events { get; }

    /// <summary>In units of the interface.</summary>
    float Height { get; }
    void Create(string unit, string placement);
    void SetExtra(string unit, string key, string value);
    void SetBackground(string unit, Colour colour);
    void Show(string unit);
    void Hide(string unit);
    void Destroy(string unit);
}
