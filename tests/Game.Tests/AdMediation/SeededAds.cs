namespace Ashbrand.Game.Tests.AdMediation;

/// <summary>An advertisement service that does what its test says, or what chance says.</summary>
sealed class SeededAds : IAds
{
    public SeededFilms Inter { get; } = new("INTERSTITIAL");
    public SeededFilms Reward { get; } = new("REWARDED");

    public AdSettings Settings { get; } = new();

    /// <summary>What the service knew of the player when it started.</summary>
    public (bool DoNotSell, bool HasConsent, string UserId) KnownAtStart { get; private set; }

    public IFullScreenAds Interstitials => Inter;
    public IFullScreenAds Rewarded => Reward;
    public IBanners Banners { get; } = new LocalBanners();

    public void Start(Action onReady)
    {
        KnownAtStart = (Settings.DoNotSell, Settings.HasUserConsent, Settings.UserId);
        Loop.Post(onReady);
    }

    public void ShowDebugger() { }
}

/// <summary>Films that cover the screen. The test ends them, or they end by themselves.</summary>
sealed class SeededFilms(string format) : IFullScreenAds
{
    readonly Dictionary<string, string> floors = [];
    readonly Dictionary<string, AdInfo> ready = [];
    readonly HashSet<string> loading = [];

    /// <summary>Dollars for a thousand views of this unit; none: nobody wants to pay.</summary>
    public Func<string, double?> Offer { get; set; } = _ => 10;

    /// <summary>Seconds until a load is answered.</summary>
    public Func<float> Latency { get; set; } = () => .05f;
    public Func<bool> CanDisplay { get; set; } = () => true;

    /// <summary>Each with its floor, if it had one: "B 3.00".</summary>
    public List<string> Loads { get; } = [];
    public AdInfo? OnScreen { get; private set; }

    public AdEvents Events { get; } = new();

    public bool IsReady(string unit) => ready.ContainsKey(unit);

    public void SetExtra(string unit, string key, string value)
    {
        if (key == "jC7Fp")
            floors[unit] = value;
    }

    public void Load(string unit)
    {
        Loads.Add(floors.Remove(unit, out var floor) ? $"{unit} {floor}" : unit);
        if (loading.Add(unit))
            Tween.Delay(Latency(), () => Answer(unit));
    }

    void Answer(string unit)
    {
        loading.Remove(unit);
        if (Offer(unit) is not { } ecpm)
        {
            Events.LoadFailed.Raise(unit, new AdError(204, "NO_FILL", "Nobody pays."));
            return;
        }
        ready[unit] = new AdInfo(unit, format) { Network = "Seeded", Revenue = ecpm / 1000 };
        Events.Loaded.Raise(ready[unit]);
    }

    public void Show(string unit) =>
        Loop.Post(() =>
        {
            bool canShow = OnScreen == null && CanDisplay();
            if (!ready.Remove(unit, out var ad) || !canShow)
            {
                Events.DisplayFailed.Raise(unit, new AdError(-1, "NOT_SHOWN", "It broke."));
                return;
            }
            OnScreen = ad;
            Events.Displayed.Raise(ad);
            Events.RevenuePaid.Raise(ad);
        });

    public void End(bool isWatched)
    {
        var ad = OnScreen!;
        OnScreen = null;
        if (isWatched)
            Events.RewardEarned.Raise(ad);
        Events.Hidden.Raise(ad);
    }
}
