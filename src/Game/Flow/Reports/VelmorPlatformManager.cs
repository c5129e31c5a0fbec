using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// The studio's own account. Its values belong to the settings of the machine, not to the game.
/// </summary>
public sealed class VelmorPlatformSettings : DataAsset
{
    public string AppID => PublisherSettings.TelemetryAppId;
    public string AuthorizationKey => PublisherSettings.TelemetryKey;
}

/// <summary>Starts the studio's two reporters; they outlive the scene.</summary>
public sealed class VelmorPlatformManager : Component
{
    public bool canAddComManager = true;
    public bool canAddAnalytics = true;

    protected override void OnCreated()
    {
        if (Catalog.Load<VelmorPlatformSettings>() is not { } settings)
        {
            Log.Error("Platform settings is null");
            return;
        }
        if (settings.AppID == "")
            Log.Note("Platform settings AppID is null or whitespace");
        if (settings.AuthorizationKey == "")
            Log.Note("Platform settings AuthorizationKey is null or whitespace");
        if (canAddComManager && !ComManager.Instance.IsAlive())
            Entity.New("ComManager").Add<ComManager>().Init(settings);
        if (canAddAnalytics && !VelmorAnalyticsManager.Instance.IsAlive())
            Entity.New("VelmorAnalyticsManager").Add<VelmorAnalyticsManager>().Init(settings);
    }
}
