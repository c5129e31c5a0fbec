/*
 * Opens up the offers: views of popup data, a stop and start for the offer queue, and setters that
 * load a small offer's settings from remote lists. Each setter takes the key of one list, such as
 * those in OfferRemoteKeys, and reads it by place, so the order of the numbers in a list is fixed
 * by the code here. What a list leaves out keeps its current value, so setters can be called in
 * any order and again.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

public abstract partial class PopupDataBase<T>
{
    public string PopupID => popupID;
    public T? PopupTemplate => popupTemplate;
    public PopupOpeningDataBase? PopupOpeningData => popupOpeningData;

    public void DirectOpen(Entity spawnTransform) => OpenPopup(spawnTransform);
}

public partial class PopupDataOffer
{
    public RewardedAdSourceTypes RewardedAdSource => rewardedAdSource;
    public RewardedAdCategoryTypes RewardedAdCategory => rewardedAdCategory;
}

public sealed partial class OfferManager
{
    public void StopQueue() => isQueueStopped = true;

    public void StartQueue()
    {
        isQueueStopped = false;
        // A request noted while the queue stood still is served now, after the stop was lifted.
        if (isRequestAttempt)
            ShowQueuePop();
        // Lowered in either case, so the next start shows nothing unless a new request was noted.
        isRequestAttempt = false;
    }
}

public sealed partial class PopupMiniOfferData
{
    /// <summary>
    /// Place 0 is the switch for ignoreFilling, 1 the duration in seconds and 2 the rate in
    /// percent.
    /// </summary>
    public void SetGeneralSettings(string key)
    {
        var values = Read(key);
        ignoreFilling = IsOn(values, 0, ignoreFilling);
        duration = Seconds(values, 1, duration);
        // 150 gives 1.5; unlike the seconds, the rate isn't held to a range.
        incrementalRate = values.GetValueOrDefault(2, incrementalRate * 100) / 100;
    }

    public void SetFadeRemote(string key)
    {
        var values = Read(key);
        enableFade = IsOn(values, 0, enableFade);
        fadeMin = Seconds(values, 1, fadeMin);
        fadeMax = Seconds(values, 2, fadeMax);
    }

    /// <summary>
    /// Uses places 0 to 4: the switch, the two bounds in seconds, then two more switches.
    /// </summary>
    public void SetRespawnRemote(string key)
    {
        var values = Read(key);
        enableRespawn = IsOn(values, 0, enableRespawn);
        respawnDurationMin = Seconds(values, 1, respawnDurationMin);
        respawnDurationMax = Seconds(values, 2, respawnDurationMax);
        presentWithPopup = IsOn(values, 3, presentWithPopup);
        presentAtRespawn = IsOn(values, 4, presentAtRespawn);
    }

    public void SetStartDelayRemote(string key)
    {
        var values = Read(key);
        enableStartDelay = IsOn(values, 0, enableStartDelay);
        startDelayMin = Seconds(values, 1, startDelayMin);
        startDelayMax = Seconds(values, 2, startDelayMax);
    }

    static Dictionary<int, float> Read(string key) => GeneralHelper.SetRemoteVariables(key, 5);

    /// <summary>
    /// Asks with TryGetValue because a zero in the list is a setting of its own and must not be
    /// taken for a missing place.
    /// </summary>
    static bool IsOn(Dictionary<int, float> values, int place, bool before) =>
        values.TryGetValue(place, out float value) ? GeneralHelper.ConvertToBool(value) : before;

    /// <summary>Up to an hour.</summary>
    static int Seconds(Dictionary<int, float> values, int place, int before) =>
        (int)Math.Clamp(values.GetValueOrDefault(place, before), 0, 3600);
}

public static partial class OfferRemoteKeys
{
    // The small offers have four lists each.

    public const string MoneyGeneralSettingsKey = "of_money_mini_offer_general_settings";
    /// <summary>
    /// Each kind of list belongs to one setter: this one to SetFadeRemote, the next to
    /// SetStartDelayRemote and the respawn list to SetRespawnRemote. With another setter the places
    /// would be read with the wrong meaning.
    /// </summary>
    public const string MoneyOfferFadeKey = "of_money_mini_offer_fade_settings";
    public const string MoneyOfferStartDelayKey = "of_money_mini_offer_start_delay_settings";
    public const string MoneyOfferRespawnKey = "of_money_mini_offer_respawn_settings";

    public const string VipGeneralSettingsKey = "of_vip_mini_offer_general_settings";
    public const string VipOfferFadeKey = "of_vip_mini_offer_fade_settings";
    public const string VipOfferStartDelayKey = "of_vip_mini_offer_start_delay_settings";
    public const string VipOfferRespawnKey = "of_vip_mini_offer_respawn_settings";

    public const string OverflowGeneralSettingsKey = "of_overflow_mini_offer_general_settings";
    public const string OverflowOfferFadeKey = "of_overflow_mini_offer_fade_settings";
    public const string OverflowOfferStartDelayKey = "of_overflow_mini_offer_start_delay_settings";
    public const string OverflowOfferRespawnKey = "of_overflow_mini_offer_respawn_settings";

    /// <summary>
    /// Keys are looked up as text, so the capital in carSpeed, and in trainSpeed below, has to
    /// stay.
    /// </summary>
    public const string CarSpeedGeneralSettingsKey = "of_carSpeed_mini_offer_general_settings";
    public const string CarSpeedOfferFadeKey = "of_carSpeed_mini_offer_fade_settings";
    public const string CarSpeedOfferStartDelayKey = "of_carSpeed_mini_offer_start_delay_settings";
    public const string CarSpeedOfferRespawnKey = "of_carSpeed_mini_offer_respawn_settings";

    public const string TrainSpeedGeneralSettingsKey = "of_trainSpeed_mini_offer_general_settings";
    public const string TrainSpeedOfferFadeKey = "of_trainSpeed_mini_offer_fade_settings";
    public const string TrainSpeedOfferStartDelayKey =
        "of_trainSpeed_mini_offer_start_delay_settings";
    public const string TrainSpeedOfferRespawnKey = "of_trainSpeed_mini_offer_respawn_settings";
}
