using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using R3;

namespace Ashbrand.Game.Store;

/// <summary>What offers remember about this player.</summary>
public static class OfferStatic
{
    const string ConvertedKey = "Current_Converted_";
    const string PriceGap = "<price>";

    static bool isModeDetermined;

    /// <summary>Which offers were shown at which level; the texts belong to the chains of offers.</summary>
    public static Dictionary<int, string> OfferShownDict { get; } = [];

    public static RewardedBasedOfferModeTypes CurrentRewardedBasedOfferType { get; private set; }

    /// <summary>
    /// Waits for the purchase that an offer led to. There is one at a time: who waits next ends it first.
    /// </summary>
    public static IDisposable? IapDisposable { get; set; }

    public static void SetOfferShownDict()
    {
        OfferShownDict.Clear();
        foreach (var shown in Saved ?? [])
            OfferShownDict[shown.Key] = shown.Value;
    }

    /// <summary>Into the record; writing the file is up to the caller.</summary>
    public static void SaveOfferShowDict()
    {
        if (Saved is not { } saved)
            return;
        saved.Clear();
        foreach (var (level, names) in OfferShownDict)
            saved.Add(new IntToString { Key = level, Value = names });
    }

    static List<IntToString>? Saved =>
        Singleton.Get<GameManager>()?.UpgradeSaveData.PresentOfferShownList;

    // ---- offers for money ----

    /// <summary>
    /// Asks for a product. Once any purchase is done it counts for the offer, which closes.
    /// </summary>
    public static void BuyFrom(PopupOffer popup, VelmorParams report, IAPProductBase product)
    {
        IapDisposable?.Dispose();
        IapDisposable = ReactiveMessageHelper
            .OnEvent<PopupShopProductPurchasedREvent>()
            .Take(1)
            .Subscribe(_ =>
            {
                PopupPublisherEventAdapter.DirectClaimed(report);
                if (popup.IsAlive())
                    popup.ClosePopup();
            });
        IAPProductManagerConnector.TryPurchaseProduct(product);
    }

    /// <summary>The club, by the week or by the month.</summary>
    public static PopupOffer? OpenSubscriptionOffer(
        PopupDataOffer popData,
        IAPProductBase weeklyProduct,
        IAPProductBase monthlyProduct,
        Action? onClosedAction,
        bool ignoreEvent
    )
    {
        if (popData.OpenPopup(null) is not { } popup)
            return null;
        foreach (var image in popup.additionalImageList)
            image.Entity.Shown = false;
        Sell(0, weeklyProduct);
        Sell(1, monthlyProduct);
        if (onClosedAction != null)
            popup.AddCloseButtonAction(onClosedAction);
        return popup;

        void Sell(int place, IAPProductBase product)
        {
            if (popup.GetAdditionalTextField(place) is { } words)
                words.Text = words.Text.Replace(PriceGap, product.GetPriceText());
            if (popup.GetAdditionalButton(place) is not { } button)
                return;
            button.Clicked.Add(() =>
            {
                var report = popData.DirectClaimVelmorParams.Set("product", product.storeKey);
                if (ignoreEvent)
                    report.Set("from", "SHOP");
                BuyFrom(popup, report, product);
            });
        }
    }

    // ---- players who watch many advertisements ----

    /// <summary>Once a process.</summary>
    public static void DetermineRewardedBasedOfferMode()
    {
        if (isModeDetermined)
            return;
        isModeDetermined = true;
        int mode = PublisherExtension.GetRemoteInt(RemoteKeys.RewardedBaseOfferMode, 0);
        CurrentRewardedBasedOfferType = Enum.IsDefined((RewardedBasedOfferModeTypes)mode)
            ? (RewardedBasedOfferModeTypes)mode
            : RewardedBasedOfferModeTypes.Default;
    }

    /// <summary>How many of the thresholds the player has reached by watching.</summary>
    public static int GetRewardedBaseOfferLevel()
    {
        int claimed = AdsStatic.GetTotalClaimedRewardedCount();
        int level = 0;
        var thresholds = PublisherExtension
            .GetRemoteString(RemoteKeys.RewardedBaseOfferRewardCounts, "10,20,30,40")
            .Split(',');
        foreach (string text in thresholds)
        {
            if (!Numbers.TryRead(text, out int threshold))
                continue;
            if (threshold > claimed)
                break;
            level++;
        }
        return level;
    }

    /// <summary>The number at a place of a remote list, or its last one.</summary>
    public static int CheckRewardedBasedOfferValue(
        string remoteKey,
        string defaultValue,
        int offerLevel,
        int baseValue
    )
    {
        string[] values = PublisherExtension.GetRemoteString(remoteKey, defaultValue).Split(',');
        string text = values[Math.Clamp(offerLevel, 0, values.Length - 1)];
        return Numbers.TryRead(text, out int value) ? value : baseValue;
    }

    /// <summary>Forge levels and money on top of an offer. The popup says so.</summary>
    public static void SetCommonOfferExtrasRoot(PopupOffer popup, int extrasStartLevel)
    {
        int level = GetRewardedBaseOfferLevel();
        if (
            CurrentRewardedBasedOfferType != RewardedBasedOfferModeTypes.AdjustRewards
            || level <= extrasStartLevel
            || popup.extrasContainer is not { } extras
        )
            return;
        int forge =
            level >= StoreRemote.ForgeExtrasStartLevel
                ? CheckRewardedBasedOfferValue(
                    "v22_rewarded_based_offer_forge_level_settings",
                    "3,5,7,10",
                    level - 1,
                    3
                )
                : 0;
        int money =
            level >= StoreRemote.MoneyExtrasStartLevel
                ? CheckRewardedBasedOfferValue(
                    "v22_rewarded_based_offer_money_settings",
                    "1000,2500,5000,10000",
                    level - 1,
                    1000
                )
                : 0;
        extras.extrasRoot?.Shown = forge > 0 || money > 0;
        string words = forge > 0 ? $"+{forge} Forge Level" : "";
        extras.extrasTextField?.Text = money > 0 ? $"{words}\n+{money}$" : words;
        if (forge > 0)
            popup.OnRewardedClaimedAction += () =>
                Singleton.Get<ForgeManager>()?.LevelUpForge(forge);
        if (money > 0)
            popup.OnRewardedClaimedAction += () =>
                Singleton.Get<ScoreManager>()?.IncreaseScore(money);
    }

    /// <summary>
    /// How many more of something players get who watch many advertisements, and -1 for all others. The
    /// popup says so.
    /// </summary>
    public static int SetDoubleOfferExtrasRoot(
        PopupOffer popup,
        float rate,
        string prefix,
        string suffix,
        int extrasStartLevel
    )
    {
        int level = GetRewardedBaseOfferLevel();
        bool hasExtras =
            CurrentRewardedBasedOfferType == RewardedBasedOfferModeTypes.AdjustRewards
            && level >= extrasStartLevel;
        if (!hasExtras || popup.extrasContainer is not { } extras)
            return -1;
        extras.extrasRoot?.Shown = true;
        int most = PublisherExtension.GetRemoteInt(
            RemoteKeys.RewardedBasedOfferMaxExtraOreCount,
            3
        );
        int count = Numbers.Round(Math.Min(most, level) * rate);
        if (count <= 0)
            return -1;
        extras.extrasTextField?.Text = $"{prefix}{count}{suffix}";
        return count;
    }

    /// <summary>
    /// What a thing gives now and what it will give. Players who watch many advertisements are promised
    /// more, and what they were promised with the last claim counts as what they have.
    /// </summary>
    public static float ConvertCompareValues(
        string id,
        float currentValue,
        ref float nextValue,
        PopupOffer? pop,
        float rate
    )
    {
        if (CurrentRewardedBasedOfferType != RewardedBasedOfferModeTypes.AdjustRewards)
            return currentValue;
        float boosted =
            nextValue + Numbers.Round(nextValue * (rate / 100 * GetRewardedBaseOfferLevel()));
        if (boosted <= currentValue)
            boosted = currentValue + 1;
        pop?.OnClaimedCommonAction += () => SetCurrentOfferValue(id, (int)boosted);
        int stored = ConvertCurrentOfferValue(id, (int)currentValue);
        nextValue = boosted;
        return boosted <= stored ? currentValue : stored;
    }

    public static int ConvertCurrentOfferValue(string id, int currentValue) =>
        Preferences.GetInt(ConvertedKey + id, currentValue);

    public static void SetCurrentOfferValue(string id, int newValue) =>
        Preferences.Set(ConvertedKey + id, newValue);

    [OnReset]
    static void Clear()
    {
        isModeDetermined = false;
        IapDisposable = null;
        OfferShownDict.Clear();
        CurrentRewardedBasedOfferType = RewardedBasedOfferModeTypes.Default;
    }
}
