/*
 * Chooses which offer opens at the start of a level, with one chain for each game mode. BeginRound
 * lets a sword or shooter round start and blocks further ones until CheckOffersAgain, the usual
 * close action of the popups, lifts the block. The checks are joined by ||, so the first that
 * returns true ends the round. Boosts and fight invitations return true when they are merely
 * planned, and OpenLater opens them after a delay. lastShownPop holds the latest popup, so that a
 * new round can close it.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>
/// The offers of a level's start in their order. Each is asked whether its turn has come; the first one
/// that opens ends the round, and closing it begins another.
/// </summary>
public sealed partial class StartUpgradeManager
{
    /// <summary>
    /// These keys become part of the names that OfferRules.TakeTurn stores, which keeps the modes
    /// apart where their level numbers are equal.
    /// </summary>
    const string SwordKey = "sword";
    const string ShooterKey = "shooter";
    const string CommonKey = "common";
    const string BattleKey = "battle";

    // Levels that have an offer of their own.
    const int SecondHandLevel = 7;
    const int FirstHelperLevel = 13;
    const int FirstShooterOfferLevel = 2;
    /// <summary>
    /// Also the last level that counts as early, where the shooter chain draws another boost in
    /// place of the second hand.
    /// </summary>
    const int FirstShooterHelperLevel = 4;
    const int ShooterPresentLevel = 5;

    public PopupDataOffer? miniOfferPresentData;
    public VersusAdapter? versusOfferData;
    public PopupDataOffer? noAdsPresentData;
    public PopupDataOffer? iapProductPopup;
    public PopupDataOffer? iapSubsPopup;
    public IAPProductBase? noAdsProduct;
    public IAPProductBase? specialDealProductWeekly;
    public IAPProductBase? specialDealProductMonthly;
    public IAPProductCatalog? iapProductCatalog;

    /// <summary>A round has ended, and nobody has closed its popup yet.</summary>
    bool preventMultipleOfferCall;
    /// <summary>
    /// Kept by this object and not saved.
    /// </summary>
    bool isShooterPresentShown;

    public void CheckOffersAgain()
    {
        if (isMapOpen || OfferStatic.IsCovered)
        {
            // OpenLater waits and comes back here, so the round starts when neither the map nor
            // another popup is in the way.
            OpenLater(CheckOffersAgain);
            return;
        }
        // This has to come before the chains, as BeginRound refuses while the flag is set.
        preventMultipleOfferCall = false;
        switch (GameModeHelper.CurrentGameMode)
        {
            case GameModesType.Sword:
                CheckSwordOfferWaterfall();
                break;
            case GameModesType.Shooter:
                CheckShooterOfferWaterfall();
                break;
            case GameModesType.Battle:
                CheckBattleOfferWaterfall();
                break;
        }
    }

    void CloseLastOffer()
    {
        if (lastShownPop.IsAlive())
            lastShownPop.ClosePopup();
        lastShownPop = null;
    }

    /// <summary>
    /// A missing offer or one that doesn't open gives null, which also replaces the popup
    /// remembered before.
    /// </summary>
    PopupOffer? Open(PopupDataOffer? offer) => lastShownPop = offer?.OpenPopup(null);

    bool BeginRound()
    {
        if (!IsTutorialComplete || isGameStarted || preventMultipleOfferCall)
            return false;
        // The flag stays set even if no offer opens, so calling a chain directly again does
        // nothing until CheckOffersAgain has run.
        preventMultipleOfferCall = true;
        CloseLastOffer();
        return true;
    }

    public void CheckSwordOfferWaterfall()
    {
        if (!BeginRound())
            return;
        int level = OfferRules.SwordLevel;
        // Checks mark their turn as they are asked, so moving a line changes which offers use it
        // up. The fixed offers of levels 7 and 13 stand first, ahead of anything for sale; if they
        // refuse, the chain goes on as at other levels.
        _ =
            level == SecondHandLevel && PresentBoost(StartUpgradeType.DualHand, isFree: false)
            || level == FirstHelperLevel && CheckSwordHelperOffer(CheckOffersAgain)
            || CheckIAPProduct()
            || CheckSubscriptionOffer()
            || CheckNoAds()
            || CheckBattlePresent()
            || CheckSwordHelperOffer(null)
            || CheckSwordHelperAmmoOffer()
            || CheckSwordItemUpgrade(
                out _,
                ProgressionRemote.StarOfferSettings,
                "SliceTargetUpgradeOffer",
                "Start",
                null
            )
            || MiniOfferPresent();
    }

    public void CheckShooterOfferWaterfall()
    {
        int level = OfferRules.ShooterLevel;
        // The level is tested first, so that level 1 leaves the round unopened and the last popup
        // alone.
        if (level < FirstShooterOfferLevel || !BeginRound())
            return;
        bool isEarly = level <= FirstShooterHelperLevel;
        // Levels 2 to 4 don't take the second hand from the rotation; a new index is drawn
        // instead.
        if (isEarly && presentIndex == (int)StartUpgradeType.DualHand)
            presentIndex = Dice.Int(0, (int)StartUpgradeType.DualHand);
        _ =
            level == FirstShooterHelperLevel && ShowHelperPresentOffer()
            || CheckIAPProduct()
            || CheckSubscriptionOffer()
            || CheckNoAds()
            || level == ShooterPresentLevel && PresentOnceToShooter()
            || ShowHelperPresentOffer()
            || ShowAmmoPresentOffer()
            || ShowArrowPresentOffer()
            || MiniOfferPresent();
    }

    bool PresentOnceToShooter()
    {
        // The flag is set after the present has been accepted, so a refused one may be tried again
        // in a later round.
        if (isShooterPresentShown || !MiniOfferPresent())
            return false;
        presentIndex = (int)StartUpgradeType.DualHand;
        return isShooterPresentShown = true;
    }

    /// <summary>An armour that was declined comes again, and the second fight has a boost for free.</summary>
    public void CheckBattleOfferWaterfall()
    {
        if (!IsTutorialComplete)
            return;
        // Closing the reminder calls this method again. It doesn't go through BeginRound, so the
        // flag of the other chains has no say here.
        var reminder = Singleton
            .Get<BattleManager>()
            ?.ShowSkinReminderPop(CheckBattleOfferWaterfall);
        // Boss index 1 is the second fight, as the index starts at 0. TakeTurn in PresentBoost
        // keeps repeated calls from giving the boost twice.
        if (reminder == null && OfferRules.BattleLevel == 1)
            PresentBoost(StartUpgradeType.Income, isFree: true);
    }

    // ---- a boost ----

    /// <summary>The next one in turn; with the sword once after each start of the game.</summary>
    bool MiniOfferPresent()
    {
        const string counter = "targetUpgradeType";
        var shown = SessionStatic.ShownSwordMiniOfferDict;
        bool isSword = GameModeHelper.IsCurrentGameMode(GameModesType.Sword);
        // The threshold is measured in sword levels in the other modes, too.
        if (OfferRules.SwordLevel <= ProgressionRemote.MiniOfferPresentShowLevel)
            return false;
        if (isSword && shown.GetValueOrDefault(counter) > 0)
            return false;
        if (!PresentBoost((StartUpgradeType)presentIndex, isFree: false))
            return false;
        // Counted after PresentBoost has agreed, so a refusal for want of an ad doesn't use up the
        // one present of the session.
        if (isSword)
            shown[counter] = 1;
        return true;
    }

    bool PresentBoost(StartUpgradeType type, bool isFree)
    {
        if (!ProgressionRemote.EnableMiniOfferPresents || miniOfferPresentData == null)
            return false;
        // A boost for an ad needs one that is ready; a free one skips the test. If there is no
        // AdsManager at all, the pattern doesn't match and the offer goes on.
        if (!isFree && AdsManager.Instance is { IsRewardedAdsReady: false })
            return false;
        // Level and key belong together: sword level 5 and shooter level 5 share one entry in the
        // dictionary of turns, and just the key tells their names apart.
        var (level, key) = GameModeHelper.CurrentGameMode switch
        {
            GameModesType.Shooter => (OfferRules.ShooterLevel, ShooterKey),
            GameModesType.Battle => (OfferRules.BattleLevel, BattleKey),
            _ => (OfferRules.SwordLevel, SwordKey),
        };
        if (!OfferRules.TakeTurn(level, "MiniOfferPresent", key))
            return false;
        // A bonus road has no room for two hands, and a fight none for two swords.
        if (type == StartUpgradeType.DualHand && IsOnBonusRoad)
            type = StartUpgradeType.Fire;
        if (type == StartUpgradeType.DualHand && key == BattleKey)
            type = StartUpgradeType.Income;
        // True means planned, not open. The chain must end here, or a later offer would open
        // during the delay.
        OpenLater(() => OpenBoost(type, isFree));
        return true;
    }

    static bool IsOnBonusRoad =>
        GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
        && Singleton.Get<SectorManager>()?.CurrentSector?.sectorType == SectorTypes.Bonus;

    void OpenLater(Action open)
    {
        // One plan at a time: a new request replaces the one still waiting.
        popShowTween.Stop();
        popShowTween = Tween.Delay(
            PopupDelay,
            () =>
            {
                // The plan is dropped for good if this object is gone or a fight has begun. A map
                // or another popup merely starts the delay again.
                if (!this.IsAlive() || Singleton.Get<BattleManager>() is { IsFightStarted: true })
                    return;
                if (isMapOpen || OfferStatic.IsCovered)
                    OpenLater(open);
                else
                    open();
            }
        );
    }

    void OpenBoost(StartUpgradeType type, bool isFree)
    {
        if (!buttonControllers.TryGetValue(type, out var boost))
            return;
        // The boost was chosen before the delay; without a controller or a popup the method ends
        // here and the rotation doesn't move.
        if (Open(miniOfferPresentData) is not { } popup)
            return;
        miniOfferPresentData!.RewardedParams.Set(
            "pop_name",
            $"Mini_{boost.displayName}_{GameModeHelper.CurrentGameMode}"
        );
        popup.SetOfferImage(boost.displaySprite);
        popup.SetTitle(boost.displayName);
        popup.SetDescription(boost.displayDesc);
        if (isFree)
        {
            // A free boost swaps the ad button for a direct one and has no close button, so
            // claiming is the way on.
            popup.ActivateRewarded(false);
            popup.ActivateDirect(true);
            popup.HideCloseButton();
        }
        OfferStatic.SetCommonOfferExtrasRoot(popup, 0);
        popup.OnRewardedClaimedAction += boost.Claim;
        popup.OnDirectClaimedAction += boost.Claim;
        popup.AddCloseButtonAction(CheckOffersAgain);
        // The rotation runs 0, 1, 2, 0 and is saved at once. It moves after the popup has opened,
        // and also after a boost that didn't come from it.
        presentIndex = (presentIndex + 1) % 3;
        Records.Offer.LastShownPresentOffer = presentIndex;
        Records.Offer.Save();
    }

    // ---- for money ----

    static bool CanBuyClub =>
        Singleton.Get<StartUpgradeManager>()
            is { specialDealProductWeekly: { } week, specialDealProductMonthly: { } month }
        && week.IsProductAvailableToPurchase()
        && month.IsProductAvailableToPurchase();

    bool CheckIAPProduct()
    {
        // The session count is asked before TakeTurn, which would otherwise save a turn for an
        // offer that may not come.
        if (
            SessionStatic.ShownIAPProductCount > 0
            || !OfferRules.TakeTurn(
                ProgressionRemote.BundleSettings,
                ProgressionRemote.BundleLevels,
                ref Records.Offer.LastShownIAPOfferLevel
            )
            || iapProductCatalog?.GetRandomAvailableProductForOffer() is not { } bundle
        )
            return false;
        // A bundle may bring its own popup; the common one serves the rest.
        var offer = bundle.offerPopup ?? iapProductPopup;
        if (Open(offer) is not { } popup)
            return false;
        Show(bundle, new BundleView(popup));
        Sell(popup, offer!, bundle);
        return true;
    }

    static void Show(IAPProductBase bundle, BundleView view)
    {
        view.Title?.Text = bundle.offerTitle;
        for (int i = 0; i < BundleView.MostCards; i++)
        {
            var (card, picture, name, amount) = view[i];
            // Past the end this is null: a bundle of two parts hides the third card and empties
            // its texts. Parts beyond the third aren't shown.
            var part = bundle.iapOfferDataList.ElementAtOrDefault(i);
            card?.Shown = part != null;
            picture?.Image = part?.ProductSprite;
            name?.Text = part?.ProductNameText ?? "";
            amount?.Text = part?.ProductValueText ?? "";
        }
    }

    /// <summary>The price stands on the button. The offer closes once it is paid.</summary>
    void Sell(PopupOffer popup, PopupDataOffer offer, IAPProductBase product)
    {
        // The same parameters go to BuyFrom when the player pays, so the product has to be set on
        // them before.
        offer.DirectClaimVelmorParams.Set("product", product.storeKey);
        new SaleView(popup).Price?.Text = product.GetPriceText();
        popup.AddDirectClaimEvent(() =>
            OfferStatic.BuyFrom(popup, offer.DirectClaimVelmorParams, product)
        );
        popup.AddCloseButtonAction(CheckOffersAgain);
    }

    bool CheckSubscriptionOffer()
    {
        // CanBuyClub stands before TakeTurn, so a club that can't be bought costs no turn. It also
        // requires both products to be present, which the calls below rely on.
        if (
            !PopupShop.EnableSubscription
            || iapSubsPopup == null
            || !CanBuyClub
            || !OfferRules.TakeTurn(
                ProgressionRemote.ClubSettings,
                ProgressionRemote.ClubLevels,
                ref Records.Offer.LastShownSubsOfferLevel
            )
        )
            return false;
        lastShownPop = OfferStatic.OpenSubscriptionOffer(
            iapSubsPopup,
            specialDealProductWeekly!,
            specialDealProductMonthly!,
            CheckOffersAgain,
            ignoreEvent: false
        );
        return lastShownPop != null;
    }

    /// <summary>Once after each start of the game.</summary>
    bool CheckNoAds()
    {
        const int Interval = 6;
        if (
            IAPProductManagerConnector.HasNoAds
            || !IAPProductManagerConnector.IsReady
            || ProgressionRemote.DisableIapForAndroid
            || noAdsProduct == null
            || !CanBuyClub
        )
            return false;
        // With first 5, sword mode is due at level 5 and then at 10, 16 and so on, where level + 2
        // divides by 6. The other modes add first itself: with first 4 they are due at 8, 14 and
        // 20.
        int first = ProgressionRemote.NoAdsShowLevel;
        bool isSword = GameModeHelper.IsCurrentGameMode(GameModesType.Sword);
        bool isDue = isSword
            ? OfferRules.CheckLoop(OfferRules.ActiveLevel, first, Interval, 2)
                && OfferRules.TakeTurn(OfferRules.SwordLevel, "NoAds", SwordKey)
            : (OfferRules.CommonLevel + first) % Interval == 0
                && OfferRules.CommonLevel >= first
                && OfferRules.TakeTurn(OfferRules.CommonLevel, "NoAds", CommonKey);
        if (!isDue || SessionStatic.ShownNoAdsCount > 0 || Open(noAdsPresentData) is not { } popup)
            return false;
        // Counted once the popup is open, so a failed opening doesn't use up the one showing of
        // the session.
        SessionStatic.ShownNoAdsCount++;
        noAdsPresentData!.DirectClaimVelmorParams.Set("pop_name", "NoAds");
        Sell(popup, noAdsPresentData, noAdsProduct);
        return true;
    }

    // ---- a fight ----

    public static bool InvitesToFight(int level) =>
        ProgressionRemote.EnableBattlePresent
        && ProgressionRemote.BattlePresentLevels.Value.Contains(level);

    /// <summary>Each level asks once, however often it is played and with whatever weapon.</summary>
    bool CheckBattlePresent()
    {
        // The list of invitations goes by the level of the weapon being played, while the turn is
        // counted by sword and axe levels together.
        int level = OfferRules.ActiveLevel;
        if (
            versusOfferData == null
            || !OfferRules.TakeTurn(OfferRules.SwordLevel, "Versus", SwordKey)
            || !InvitesToFight(level)
        )
            return false;
        OpenLater(() => Invite(level));
        return true;
    }

    void Invite(int level)
    {
        lastShownPop = versusOfferData?.ShowOfferPop();
        if (lastShownPop is not { } popup)
            return;
        popup.AddCloseButtonAction(CheckOffersAgain);
        // The level is noted when the popup closes, not when it opens. The test before it keeps a
        // level from standing in the saved list twice.
        popup.OnPopupClosedAction += () =>
        {
            if (Records.Core.BattlePresentShownLevelList.Contains(level))
                return;
            Records.Core.BattlePresentShownLevelList.Add(level);
            Records.Core.Save();
        };
    }
}
