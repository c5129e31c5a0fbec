namespace Ashbrand.Game.Shell;

/// <summary>Lets the SDK core hand revenue over to the store of lifetime values.</summary>
public sealed partial class TamselQuendalManager : ISdkAdapter
{
    public void OnLevelEvent(string name, int level) { }

    /// <summary>Dollars from purchases.</summary>
    public static void LogIapLtv(float revenue) =>
        LtvManager.GetInstance().UpdateIAPRevenue(revenue);
}

/// <summary>Makes the advertisements known to the publisher's SDK.</summary>
static class TamselAdsLoad
{
    [AfterFirstScene]
    static void FirstSceneLoading()
    {
        if (QuendalCore.Instance is { } core)
            core.AddAdapters(new TamselQuendalManager());
        else
            Log.Note(
                "TamselAds failed to load due to uninitialized QuendalCore. "
                    + "Check scene loading order."
            );
    }
}
