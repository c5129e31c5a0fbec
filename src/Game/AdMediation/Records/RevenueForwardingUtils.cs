/*
 * Adds up advertisement revenue and reports it to the social network as a purchase once the sum
 * reaches a threshold. GetInstance restores the sums from the preferences, and UpdateRevenue adds
 * each advertisement, stores the totals, sets the lock and lets ForwardRevenue send if it is open.
 * The first report lowers the threshold for all later ones.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// Collects what advertisements earn and passes it on to the social network in larger sums. The first
/// one must be reached within a day of the first start; after that smaller ones are enough.
/// </summary>
public sealed class RevenueForwardingUtils
{
    const string Tag = "RevenueForwardingUtils";
    const string LifetimeKey = "ltv_storage_key";
    const string RevenueToSendKey = "revenue_to_send_key";
    const string LockKey = "revenue_forwarding_lock_key";
    const string FirstForwardKey = "first_forward_key";
    const long MillisecondsInADay = 86_400_000;

    static RevenueForwardingUtils? instance;

    readonly double _frequency;
    /// <summary>
    /// The full threshold until the first report, then equal to _frequency.
    /// </summary>
    double _threshold;

    // In dollars. Sums of many small numbers need more digits than the preferences keep.
    double _revenueToSend;
    double _lifeTimeRevenue;
    bool _isRevenueForwardingUnlocked;
    bool _firstForwarding;

    /// <summary>The first call decides; the frequency is a share of the threshold in percent.</summary>
    public static RevenueForwardingUtils GetInstance(double threshold, int frequencyPercentage) =>
        instance ??= new RevenueForwardingUtils(threshold, frequencyPercentage);

    RevenueForwardingUtils(double threshold, int frequencyPercentage)
    {
        _threshold = threshold;
        // With a threshold of 2 and 25 percent this is 0.5: the first report needs 2 dollars,
        // later ones 0.5.
        _frequency = frequencyPercentage * threshold / 100;
        _lifeTimeRevenue = Preferences.GetFloat(LifetimeKey);
        _revenueToSend = Preferences.GetFloat(RevenueToSendKey);
        _isRevenueForwardingUnlocked = Preferences.GetText(LockKey) == bool.TrueString;
        _firstForwarding = Preferences.GetText(FirstForwardKey) == bool.TrueString;
        if (_firstForwarding)
            _threshold = _frequency;
        QuendalLog.Log(Tag, $"_isRevenueForwardingUnlocked value = {_isRevenueForwardingUnlocked}");
    }

    public void UpdateRevenue(AdInfo ad)
    {
        _revenueToSend += ad.Revenue;
        _lifeTimeRevenue += ad.Revenue;
        // Stored before sending, so a sum that is not yet due survives a restart.
        Keep(RevenueToSendKey, _revenueToSend);
        Keep(LifetimeKey, _lifeTimeRevenue);
        // After a first report the day no longer matters. Without one, the lock stays shut once
        // the day is over, though both totals keep growing.
        bool isInTime = _firstForwarding || IsInFirst24Hours();
        SetLock(isInTime && _revenueToSend >= _threshold);
        ForwardRevenue(_revenueToSend);
    }

    void ForwardRevenue(double amount)
    {
        if (!_isRevenueForwardingUnlocked)
            return;
        Services.SocialNetwork.LogPurchase(amount);
        Quendal.Event(
            "fb_revenue_forwarding",
            MonitoringUtils.GetInstance().CurrentLevel.level,
            Params
                .New()
                .Set("lifetime_revenue", _lifeTimeRevenue)
                .Set("revenue_to_send", amount)
                .Set("frequency", _frequency)
                .Set("threshold", _threshold),
            ""
        );
        // The sum is cleared only after it was sent and logged, and the whole of it goes out,
        // including what exceeds the threshold.
        Keep(RevenueToSendKey, _revenueToSend = 0);
        _firstForwarding = true;
        _threshold = _frequency;
        Keep(FirstForwardKey, true);
        SetLock(false);
    }

    void SetLock(bool value) => Keep(LockKey, _isRevenueForwardingUnlocked = value);

    static bool IsInFirst24Hours()
    {
        // A missing time reads as 0 and counts as outside the first day.
        long firstOpen = Utils.ReadLongFromFile(QuendalCore.FirstOpenFile, 0);
        return firstOpen > 0 && Utils.Timestamp() - firstOpen < MillisecondsInADay;
    }

    static void Keep(string key, double amount)
    {
        // Stored as a float, so a restart resumes from a slightly rounded sum, while the running
        // session adds in doubles.
        Preferences.Set(key, (float)amount);
        Preferences.Flush();
    }

    static void Keep(string key, bool value)
    {
        Preferences.Set(key, $"{value}");
        Preferences.Flush();
    }

    /// <summary>
    /// The next GetInstance call then reads the preferences again and takes its own arguments.
    /// </summary>
    [OnReset]
    static void Clear() => instance = null;
}
