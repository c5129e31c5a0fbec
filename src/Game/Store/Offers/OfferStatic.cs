using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using R3;

namespace Ashbrand.Game.Store;

/// <summary>What offers remember about this player.</summary>
public static partial class OfferStatic
{
    const string PriceGap = "<price>";

    /// <summary>Which offers were shown at which level; the texts belong to the chains of offers.</summary>
    public static Dictionary<int, string> OfferShownDict { get; } = [];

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

    static List<IntToString>? Saved => Records.Upgrade.PresentOfferShownList;

    // ---- one window at a time ----

    /// <summary>For so long the player sees what he has bought.</summary>
    const float SecondsOfPurchase = 2.2f;

    static float purchaseEnd;

    /// <summary>
    /// Something lies over the game already, or the player leaves. What opens by itself waits for its end, as for
    /// that of a pause.
    /// </summary>
    public static bool IsCovered =>
        Clock.RealNow < purchaseEnd
        || SceneChange.IsUnderWay
        || Singleton.Get<OfferManager>()?.CurrentShownPopup.IsAlive() == true
        || Scenes.First<PopupShop>() != null
        || GameStateHandler.Instance is { CurrentState: GameState.Store };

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
                purchaseEnd = Clock.RealNow + SecondsOfPurchase;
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
            image?.Entity.Shown = false;
        var view = new ClubView(popup);
        Sell(view.Week, weeklyProduct);
        Sell(view.Month, monthlyProduct);
        if (onClosedAction != null)
            popup.AddCloseButtonAction(onClosedAction);
        return popup;

        void Sell((Label? Price, Button? Buy) term, IAPProductBase product)
        {
            term.Price?.Text = term.Price.Text.Replace(PriceGap, product.GetPriceText());
            if (term.Buy is not { } button)
                return;
            button.Clicked.Add(() =>
            {
                var report = popData.DirectClaimVelmorParams.Set("product", product.storeKey);
                if (ignoreEvent)
                    report.Set("from", "SHOP");
                BuyFrom(popup, report, product);
                button.Usable = false;
            });
        }
    }

    [OnReset]
    static void Clear()
    {
        isModeDetermined = false;
        IapDisposable = null;
        purchaseEnd = 0;
        OfferShownDict.Clear();
        CurrentRewardedBasedOfferType = RewardedBasedOfferModeTypes.Default;
    }
}
