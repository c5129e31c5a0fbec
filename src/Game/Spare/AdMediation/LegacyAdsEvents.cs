namespace Ashbrand.Game.AdMediation;

/// <summary>What an advertisement earned, as the older interface would tell it.</summary>
public sealed class LegacyAdsImpressionData
{
    public string adNetwork = "";
    public string instanceName = "";
    public string adUnit = "";
    public double? revenue;
    public string precision = "";
}

/// <summary>Where in the game an advertisement was shown.</summary>
public sealed class LegacyAdsPlacement;

/// <summary>
/// The older interface of the advertisements. Whoever still listens may go on doing so, and never hears anything.
/// Nobody calls it.
/// </summary>
public static class LegacyAdsEvents
{
    public static event Action<LegacyAdsImpressionData>? OnImpressionDataReadyEvent
    {
        add { }
        remove { }
    }

    public static event Action<LegacyAdsImpressionData>? OnImpressionSuccessEvent
    {
        add { }
        remove { }
    }

    public static event Action? OnSdkInitializationCompletedEvent
    {
        add { }
        remove { }
    }

    public static event Action<LegacyAdsPlacement>? OnRewardedOpenedEvent
    {
        add { }
        remove { }
    }

    public static event Action<LegacyAdsPlacement>? OnRewardedClosedEvent
    {
        add { }
        remove { }
    }

    public static event Action? OnInterstitialOpenedEvent
    {
        add { }
        remove { }
    }

    public static event Action? OnInterstitialClosedEvent
    {
        add { }
        remove { }
    }

    public static event Action? OnOfferwallOpenedEvent
    {
        add { }
        remove { }
    }

    public static event Action? OnOfferwallClosedEvent
    {
        add { }
        remove { }
    }

    public static event Action? OnBannerLoadedEvent
    {
        add { }
        remove { }
    }

    public static event Action<LegacyAdsError>? OnBannerFailedEvent
    {
        add { }
        remove { }
    }

    public static event Action<string>? OnSegmentReceivedEvent
    {
        add { }
        remove { }
    }
}
