/*
 * Passes impressions on to the analytics service through one surviving component. Code that shows
 * advertisements raises the static Impressions, and the component that became Instance listens and
 * logs each one under two event names. Clear resets the static state that would otherwise outlast
 * the component.
 */
namespace Ashbrand.Game.Shell;

/// <summary>What an advertisement network says about one view.</summary>
public readonly record struct ImpressionData(
    string Network,
    string AdUnit,
    string InstanceName,
    double Revenue,
    string Precision
);

/// <summary>Forwards what each advertisement earned to the analytics service.</summary>
public sealed class CrashReportController : Component
{
    const string Platform = "mediation";

    public static CrashReportController? Instance { get; private set; }

    /// <summary>Whoever shows advertisements raises it.</summary>
    public static Listeners<ImpressionData> Impressions { get; } = new();

    protected override void OnCreated()
    {
        // A second copy removes its whole entity and returns before it subscribes, so no
        // impression is logged twice. Because the test asks for a living instance, a new component
        // can take over from a removed one.
        if (Instance.IsAlive())
        {
            Entity.Shown = false;
            Entity.Remove();
            return;
        }
        Instance = this;
        Entity.Survive();
        if (!Services.CrashReports.IsReady)
            QuendalLog.OnCrashReporterUnavailable("it isn't ready");
        Impressions.Add(OnImpressionTrackedEvent);
    }

    protected override void OnRemoved()
    {
        // A rejected copy is removed as well, but it never subscribed and has nothing to take
        // back.
        if (Instance == this)
            Impressions.Remove(OnImpressionTrackedEvent);
    }

    void OnImpressionTrackedEvent(ImpressionData impression)
    {
        var values = new Dictionary<string, object>
        {
            ["ad_platform"] = Platform,
            ["ad_source"] = impression.Network,
            ["ad_unit_name"] = impression.AdUnit,
            ["ad_format"] = impression.InstanceName,
            ["value"] = impression.Revenue,
            ["currency"] = "USD",
            ["precision"] = impression.Precision,
        };
        Services.Analytics.Log("ad_impression", values);
        // Both events share one dictionary, so a change to its entries shows in both.
        Services.Analytics.Log("custom_ad_impression", values);
    }

    [OnReset]
    static void Clear()
    {
        Instance = null;
        Impressions.Clear();
    }
}
