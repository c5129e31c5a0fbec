/*
 * Keeps two running totals, one for advertisements and one for purchases. The single instance
 * loads them from Preferences when first asked for, and each update adds to the total and saves it
 * at once.
 */
namespace Ashbrand.Game.Shell;

/// <summary>What this install has earned its publisher, in dollars.</summary>
public sealed partial class LtvManager
{
    const string Tag = "LtvManager";
    /// <summary>
    /// The tag is part of the stored key, so changing it would lose sight of totals already saved.
    /// </summary>
    const string RevenueKey = Tag + "ltv_storage_key";
    const string PurchaseKey = Tag + "iap_ltv_storage_key";

    static LtvManager? instance;

    public static LtvManager GetInstance() => instance ??= new LtvManager();

    /// <summary>From advertisements.</summary>
    public float LifeTimeRevenue { get; set; } = Preferences.GetFloat(RevenueKey);
    public float IapLifetimeRevenue { get; set; } = Preferences.GetFloat(PurchaseKey);
    /// <summary>
    /// Not stored itself, but derived at loading from a purchase total above zero.
    /// </summary>
    public bool IsBuyer { get; set; } = Preferences.GetFloat(PurchaseKey) > 0;

    /// <summary>Adds the revenue of one impression.</summary>
    public void UpdateRevenue(double rev)
    {
        LifeTimeRevenue += (float)rev;
        Preferences.Set(RevenueKey, LifeTimeRevenue);
        Preferences.Flush();
        // Follows the saving, so the total is already stored when the events are sent.
        TamselEventUtils.GetInstance().SendRevenueEvents(rev);
        TamselEventUtils.GetInstance().CheckDynamicEvents();
    }

    public void UpdateIAPRevenue(double rev)
    {
        IsBuyer = true;
        IapLifetimeRevenue += (float)rev;
        Preferences.Set(PurchaseKey, IapLifetimeRevenue);
        Preferences.Flush();
    }

    [OnReset]
    static void Clear() => instance = null;
}
