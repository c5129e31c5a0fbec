/*
 * Shows and hides the melt board's buttons and turns presses into bus messages, some of which it
 * hears itself. OnCreated hides the panel, wires the clicks and subscribes; OnFirstFrame then
 * publishes the message that runs OpenBoard. A release press passes CheckBuyOreOffer, which may
 * put a popup in between, and ends in Release, whose timer sends the melt message. Several steps
 * run from Tween delays, so flags such as isReleased keep a late callback from bringing back a
 * button that was closed.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// The buttons of the melt board. They only say what was pressed; ores, slots and the bowl do the
/// work. A button that content leaves out is one that the game doesn't have.
/// </summary>
public sealed partial class MergeUI : Component
{
    const float PanelDelay = .65f;
    const float SuperOreDelay = 3;
    const float SuperOrePause = 1;
    const float MeltDelay = 1;
    const int MostBoughtAtOnce = 19;

    public Entity? root;
    public Entity? magnetRoot;
    public Button? meltButton;
    public Button? releaseButton;
    public Button? buyOreButton;
    public Button? buyOreRewardedButton;
    public Button? superOreButton;
    public Button? oreLevelUpButton;
    public Entity? oreLevelUpRoot;

    /// <summary>Two ores for the price of one.</summary>
    public Entity? doubleOreRoot;
    public Label? orePriceTextField;
    public Label? oreLevelTextField;
    public Label? rewardedOreLevelTextField;

    /// <summary>Pictures of the ores by level, from level 1 on.</summary>
    public List<object> oreSpriteList = [];

    /// <summary>Reminds the player of money that he could spend.</summary>
    public PopupDataOffer? checkBuyOreOfferData;

    readonly BusListener bus = new();
    /// <summary>
    /// Set only after the popup has opened and not cleared again, so a failed opening doesn't use
    /// up the reminder.
    /// </summary>
    bool isReminderShown;
    /// <summary>
    /// Guards the delayed CheckSuperOreButton calls: a release within 3 seconds of opening would
    /// otherwise be followed by the super ore button appearing during the melt.
    /// </summary>
    bool isReleased;
    /// <summary>
    /// CheckRewardedButton can run before OpenBoard, which would show the button again if this
    /// didn't remember the result.
    /// </summary>
    bool isRewardedButtonClosed;
    static OreController? Ores => Singleton.Get<OreController>();

    protected override void OnCreated()
    {
        Singleton.AddEngineObject<MergeUI>(this);
        root?.Shown = false;
        oreLevelUpRoot?.Shown = false;
        WireButtons();
        bus.Hear<OnMergeAreaOpenedREvent>(_ => OpenBoard());
        bus.Hear<OnSuperOreButtonClickedREvent>(_ => PauseSuperOreButton());
        bus.Hear<OnReleaseButtonClickedREvent>(_ => Release());
        bus.Hear<OnMeltButtonClickedREvent>(CloseMeltButton);
        bus.Hear<DoubleOreUpdateREvent>(_ => ShowDoubleOre());
        bus.Hear<PopupShopProductPurchasedREvent>(_ => CheckRewardedButton());
        bus.Hear<PlayerSwordMeltedREvent>(_ => root?.Shown = false);
        ShowDoubleOre();
        CheckRewardedButton();
    }

    void WireButtons()
    {
        buyOreButton?.Clicked.Add(() =>
        {
            CountPurchase();
            Buy(ignoreOre: false);
        });
        buyOreRewardedButton?.Clicked.Add(() =>
        {
            CountPurchase();
            ReactiveMessageHelper.Publish(
                new OnBuyOreRewardedButtonClickedREvent(
                    buyOreRewardedButton,
                    rewardedOreLevelTextField
                )
            );
        });
        superOreButton?.Clicked.Add(() =>
            ReactiveMessageHelper.Publish(new OnSuperOreButtonClickedREvent(superOreButton))
        );
        releaseButton?.Clicked.Add(() =>
        {
            // When the offer opens, nothing is released yet; the popup's close button then calls
            // SayRelease.
            if (!CheckBuyOreOffer())
                SayRelease();
        });
        oreLevelUpButton?.Clicked.Add(() =>
        {
            if (AdsManager.Instance is { } ads)
                ads.PlayRewardedAd(new OreLevelUpAdReward(this));
            else
                LevelUpMinimumOre();
        });
    }

    protected override void OnFirstFrame()
    {
        // Listeners receive this instance before the board opens. The second message reaches
        // OpenBoard because OnCreated has already subscribed.
        ReactiveMessageHelper.Publish(new MergeUIBuildREvent(this));
        ReactiveMessageHelper.Publish(new OnMergeAreaOpenedREvent());
        CheckTutorial();
        CheckOreLevelUpButton();
    }

    static void Show(Button? button, bool isShown) => button?.Entity.Shown = isShown;

    // ---- what is there to press ----

    void OpenBoard()
    {
        // Only the panel waits; the buttons below it are set at once, so they are in their right
        // state when it appears.
        Tween.Delay(PanelDelay, () => root?.Shown = true);
        Show(meltButton, false);
        Show(releaseButton, true);
        Show(buyOreButton, true);
        Show(buyOreRewardedButton, !isRewardedButtonClosed);
        Show(superOreButton, false);
        Tween.Delay(SuperOreDelay, CheckSuperOreButton);
        ReactiveMessageHelper.Publish(new MergeUIOpenedREvent(this));
    }

    /// <summary>
    /// Listens for the end of the tutorial only while it is still running; a repeated call in that
    /// time adds another listener.
    /// </summary>
    public void CheckTutorial()
    {
        SwitchLateButtons(Records.Core.IsTutorialComplete);
        if (!Records.Core.IsTutorialComplete)
            bus.Hear<OnTutorialCompletedREvent>(_ => SwitchLateButtons(true));
    }

    void SwitchLateButtons(bool areUsable)
    {
        buyOreRewardedButton?.Usable = areUsable;
        releaseButton?.Usable = areUsable;
    }

    void ShowDoubleOre() => doubleOreRoot?.Shown = Records.Ore.HasDoubleOre;

    /// <summary>Who never has to watch an advertisement needs no button for one.</summary>
    void CheckRewardedButton()
    {
        if (!Records.Upgrade.LimitlessSkipRewarded)
            return;
        isRewardedButtonClosed = true;
        Show(buyOreRewardedButton, false);
    }

    public void CheckSuperOreButton()
    {
        // The active level number is raised by one before comparing, so a show level of 5 is met
        // from number 4 on.
        int firstLevel = SwordRemote.SuperOreButtonShowLevel;
        Show(
            superOreButton,
            !isReleased
                && SwordRemote.EnableSuperOreButton
                && Records.Core.ActiveLevelNumber + 1 >= firstLevel
                && Records.Ore.ClaimedSuperOreCount < SessionStatic.MaxSuperOreCount
        );
    }

    /// <summary>
    /// After the pause the conditions are checked afresh, so the button stays away once the claimed
    /// count has reached its maximum.
    /// </summary>
    void PauseSuperOreButton()
    {
        Show(superOreButton, false);
        Tween.Delay(SuperOrePause, CheckSuperOreButton);
    }

    // ---- the level of bought ores ----

    /// <summary>Shows the ore that is sold now, while the player has earned a better one.</summary>
    public void CheckOreLevelUpButton()
    {
        // Pictures start at level 1, so level 3 takes index 2. With five pictures, level 4 is the
        // last that can be offered, even when the player has earned level 6.
        int level = Records.Ore.ActiveMinimumOreLevel;
        bool canRise =
            level > 0 && level < OreHelper.GetMinimumOreLevel() && level < oreSpriteList.Count;
        oreLevelUpRoot?.Shown = canRise;
        if (canRise)
            oreLevelUpButton?.Get<Picture>()?.Image = oreSpriteList[level - 1];
    }

    /// <summary>
    /// Rises one step without checking the limit itself; CheckOreLevelUpButton keeps the button
    /// hidden when no rise is due. Calling that again at the end shows the next picture or hides
    /// the button.
    /// </summary>
    public void LevelUpMinimumOre()
    {
        Records.Ore.ActiveMinimumOreLevel++;
        Records.Ore.Save();
        Ores?.CheckOreLevelUps();
        CheckOreLevelUpButton();
    }

    // ---- buying ----

    static void CountPurchase() =>
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.BuyOre, 1));

    void Buy(bool ignoreOre) =>
        ReactiveMessageHelper.Publish(
            new OnBuyOreButtonClickedREvent(buyOreButton, orePriceTextField, ignoreOre)
        );

    /// <summary>
    /// Worked out at each use, because a purchase can change both money and price. Without an ore
    /// controller it is false.
    /// </summary>
    static bool CanBuy => Ores is { } ores && ores.CanBuy(ores.CurrentButtonPrice);

    /// <summary>Once a visit, whether the player wants to leave with money for another ore.</summary>
    public bool CheckBuyOreOffer()
    {
        int level = Records.Core.ActiveTotalSectorLevel + 1;
        // Both ends of the level range count: with a start level of 3, an ActiveTotalSectorLevel
        // of 2 is already due.
        bool isDue =
            !isReminderShown
            && Records.Core.IsTutorialComplete
            && level >= SwordRemote.BuyOreReminderOfferStartLevel
            && level <= SwordRemote.BuyOreReminderOfferMaxLevel
            && CanBuy;
        if (!isDue || checkBuyOreOfferData?.OpenPopup(null) is not { } popup)
            return false;
        isReminderShown = true;
        popup.directClaimButton?.buttonText?.Text = "Buy All";
        Describe(popup);
        popup.OnDirectClaimedAction += BuyAll;
        popup.AddCloseButtonAction(SayRelease);
        return true;
    }

    /// <summary>What "Buy All" brings: number, level and price.</summary>
    static void Describe(PopupOffer popup)
    {
        if (Ores is not { } ores || ores.Get<OreShop>() is not { } shop)
            return;
        int level = ores.GetMinimumOreLevel();
        // Uses the same limit as BuyAll, so the text doesn't promise more ores than the loop there
        // would try to buy.
        var (count, cost) = shop.WhatMoneyBuys(MostBoughtAtOnce);
        popup.SetDescription(
            $"{count} {(count == 1 ? "ore" : "ores")} of level {level}\nfor {cost}$"
        );
        popup.descriptionTextField?.Money = MoneySign.Coin;
        if (Catalog.Load<ModelImage>($"Icons/Ores/{level}") is { } picture)
            popup.offerImage?.Image = picture;
    }

    void BuyAll()
    {
        // Each ore is an ordinary purchase with its own quest count. If the money runs out after
        // four, the loop ends with four.
        for (int i = 0; i < MostBoughtAtOnce && CanBuy; i++)
        {
            Buy(ignoreOre: false);
            CountPurchase();
        }
    }

    // ---- the melt ----

    void SayRelease() =>
        ReactiveMessageHelper.Publish(new OnReleaseButtonClickedREvent(releaseButton));

    /// <summary>The ores fly into the bowl, and a second later it melts by itself.</summary>
    void Release()
    {
        isReleased = true;
        MeltCamera.GlideTo(VelmorCameraState.Special2);
        Show(buyOreButton, false);
        Show(buyOreRewardedButton, false);
        Show(superOreButton, false);
        Show(releaseButton, false);
        oreLevelUpRoot?.Shown = false;
        // Visible but not usable during the delay, so a press can't get ahead of the timer.
        meltButton?.Usable = false;
        Show(meltButton, true);
        Tween.Delay(
            MeltDelay,
            () =>
            {
                // Must come before the message: CloseMeltButton answers it by switching the button
                // off, which this line could otherwise undo.
                meltButton?.Usable = true;
                ReactiveMessageHelper.Publish(new OnMeltButtonClickedREvent(meltButton));
            }
        );
    }

    /// <summary>A second press would melt the same ores again.</summary>
    void CloseMeltButton(OnMeltButtonClickedREvent melt)
    {
        // The message's button is locked for the sum of the three durations; .5, 2 and 1 would
        // give 3.5 seconds. Afterwards it is usable again, but meltButton stays hidden until the
        // next release.
        Show(meltButton, false);
        melt.TargetButton?.Usable = false;
        Tween.Delay(
            melt.LavaStartDuration + melt.LavaEndDuration + melt.EndShowDuration,
            () => melt.TargetButton?.Usable = true
        );
    }
}
