/*
 * Runs the store of looks from opening to closing, including choosing, buying and wearing.
 * OpenStore remembers the game state and camera, moves to the podium and reopens the current tab,
 * whose worn card calls Choose. Choose sets Chosen, offers the fitting action button and refreshes
 * the cards; the buttons then act on Chosen, and each way of getting a look ends in Select, which
 * puts it on. CloseStore brings back the remembered state and tells listeners whether anything was
 * put on. Initialization must have filled the tabs before the store is opened.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// The store of looks: a tab for each kind, the chosen one on a podium, and the one button that fits it.
/// It can be opened as long as the run hasn't begun.
/// </summary>
public sealed class StoreUIManager : ManagerBase
{
    public List<StoreTab> storeTabList = [];
    public Label? titleText;
    public Label? descriptionText;
    public Label? costText;

    // What can be done with the chosen look; at most one of them shows.
    public Button? rewardedButton;
    public Button? buyButton;
    public Button? selectButton;
    public Button? selectedButton;
    public Button? freeButton;

    /// <summary>Where the camera stands.</summary>
    public Entity? podiumCameraTransform;

    /// <summary>Shown only while the store is open.</summary>
    public List<Entity> storeObjectList = [];
    public Button? openButton;
    public Button? closeButton;

    StateDrivenCameraManager? cameras;
    VelmorCameraState oldCameraState;
    float oldBlendSeconds;
    GameState oldState;
    /// <summary>
    /// Set by each Select and cleared on closing, so it covers one visit. Putting the first look
    /// back on still counts as a change.
    /// </summary>
    bool isWornChanged;
    /// <summary>
    /// Kept so that Refresh can mark it again after the cards have cleared their marks.
    /// </summary>
    StoreItemButton? chosenCard;

    /// <summary>Cards look at their item again.</summary>
    public Listeners OnChange { get; } = new();
    public Listeners<CosmeticData> OnSelect { get; } = new();
    public Listeners OnStoreOpen { get; } = new();
    public Listeners OnStoreClose { get; } = new();

    /// <summary>The player wears something else than before.</summary>
    public Listeners OnStoreCloseWithChanges { get; } = new();

    /// <summary>Won by an advertisement, not bought.</summary>
    public Listeners<CosmeticData> OnCosmeticPurchased { get; } = new();

    public bool StoreIsOpen { get; private set; }

    /// <summary>On the podium.</summary>
    public CosmeticData? Chosen { get; private set; }

    static CosmeticManager Looks => Singleton.Get<CosmeticManager>()!;

    Button?[] ActionButtons =>
        [rewardedButton, buyButton, selectButton, selectedButton, freeButton];

    public override void Construct() => MakeSingleton<StoreUIManager>();

    public override void StartInitialization()
    {
        cameras = Singleton.Get<StateDrivenCameraManager>();
        GameStateHandler.Instance?.OnGameStateChanged += CheckState;
        // This button only states that the look is worn; it has no action to offer.
        selectedButton?.Usable = false;
        CloseButtons();
        foreach (var tab in storeTabList)
        {
            // Added before Initialize so that the others are closed from the first opening on.
            tab.OnTabOpen.Add(() => CloseOthers(tab));
            tab.Initialize(this, Looks);
        }
        openButton?.Clicked.Add(OpenStore);
        closeButton?.Clicked.Add(CloseStore);
        ShowObjects(false);
        // The event tells only of later changes, so the open button is set by hand once.
        CheckState(GameStateHandler.Instance?.CurrentState ?? GameState.Init);
    }

    protected override void OnSwitchedOff() =>
        GameStateHandler.Instance?.OnGameStateChanged -= CheckState;

    void CheckState(GameState state) =>
        openButton?.Entity.Shown = state == GameState.Init && Records.Core.IsTutorialComplete;

    void CloseOthers(StoreTab opened)
    {
        foreach (var tab in storeTabList)
            if (tab != opened)
                tab.CloseTab();
    }

    void ShowObjects(bool areShown)
    {
        foreach (var part in storeObjectList)
            part.Shown = areShown;
    }

    // ---- in and out ----

    public void OpenStore()
    {
        if (StoreIsOpen)
            return;
        StoreIsOpen = true;
        ShowObjects(true);
        ShowPodium();
        // Must be read before the change below, or closing would lead back to the store state.
        oldState = GameStateHandler.Instance?.CurrentState ?? GameState.Init;
        GameStateHandler.Instance?.ChangeGameState(GameState.Store);
        OnStoreOpen.Raise();
        // Comes last: it chooses the worn look, so each visit starts with what the player wears
        // and not with the last one looked at.
        storeTabList.Find(tab => tab.IsOpen)?.OpenTab();
    }

    void ShowPodium()
    {
        if (cameras == null || podiumCameraTransform == null)
            return;
        // Both are read before they are overwritten, because LeavePodium needs them for the way
        // back.
        oldCameraState = cameras.CurrentState;
        oldBlendSeconds = cameras.StateDriven?.BlendSeconds ?? 0;
        cameras.ChangeCameraState(VelmorCameraState.Finish);
        cameras.ChangeEaseInOutTime(0);
        cameras
            .GetCameraByState(VelmorCameraState.Finish)
            ?.Force(podiumCameraTransform.Position, podiumCameraTransform.Rotation);
    }

    public void CloseStore()
    {
        if (!StoreIsOpen)
            return;
        StoreIsOpen = false;
        ShowObjects(false);
        if (cameras != null)
            LeavePodium(cameras);
        GameStateHandler.Instance?.ChangeGameState(oldState);
        OnStoreClose.Raise();
        // Raised after OnStoreClose, with the old game state already asked for. The flag is
        // cleared only afterwards, for the next visit.
        if (isWornChanged)
            OnStoreCloseWithChanges.Raise();
        isWornChanged = false;
    }

    /// <summary>The way back is a cut; what comes after it blends as before.</summary>
    void LeavePodium(StateDrivenCameraManager cameras)
    {
        cameras.ChangeCameraState(oldCameraState);
        cameras.ChangeEaseInOutTime(0);
        // Bringing the old blend time back at once could turn the cut into a blend, so it waits a
        // tenth of a second.
        Tween.Delay(.1f, () => cameras.ChangeEaseInOutTime(oldBlendSeconds));
    }

    // ---- the chosen look ----

    public void Choose(StoreItemButton card, CosmeticData item)
    {
        Chosen = item;
        titleText?.Text = item.storeName;
        // Goes before OfferAction, which replaces the words for a locked look with the level that
        // opens it.
        Describe(item.storeDescription);
        OfferAction(item);
        // Must be set before Refresh, or the mark would go to the card chosen before.
        chosenCard = card;
        Refresh();
        OnSelect.Raise(item);
    }

    void Describe(string words) => descriptionText?.Text = words;

    /// <summary>The first that holds decides.</summary>
    void OfferAction(CosmeticData item)
    {
        // Takes the last look's actions off first. Otherwise they would pile up, and one click
        // would run several.
        CloseButtons();
        // The order matters: a look that is both purchased and priced gets the wear button and
        // isn't sold again, and a locked one offers nothing whatever its other flags say.
        if (item.IsLocked)
            Describe($"Unlock at Level {item.endGameRewardOrder}");
        else if (item.flags.purchased)
            ShowWorn(item);
        else if (item.flags.priced)
            OfferPrice(item);
        else if (item.flags.rewarded)
            Offer(rewardedButton, RewardedSelected);
        else if (item.flags.free)
            Offer(freeButton, FreeGetSelected);
    }

    void ShowWorn(CosmeticData item)
    {
        if (Looks.KindOf(item).Current == item)
            selectedButton?.Entity.Shown = true;
        else
            Offer(selectButton, Select);
    }

    void OfferPrice(CosmeticData item)
    {
        costText?.Text = Numbers.Text(item.cost, "#,0");
        Offer(buyButton, BuySelected);
        // The exact amount is enough: at a cost of 500, a score of 500 can buy and 499 can't.
        buyButton?.Usable = Records.Core.ActiveScore >= item.cost;
    }

    /// <summary>
    /// Callers pass named methods, not lambdas, so that CloseButtons can remove the same action
    /// again. Call it only after CloseButtons.
    /// </summary>
    static void Offer(Button? button, Action action)
    {
        button?.Clicked.Add(action);
        button?.Entity.Shown = true;
    }

    public void CloseButtons()
    {
        foreach (var button in ActionButtons)
            button?.Entity.Shown = false;
        buyButton?.Clicked.Remove(BuySelected);
        selectButton?.Clicked.Remove(Select);
        rewardedButton?.Clicked.Remove(RewardedSelected);
        freeButton?.Clicked.Remove(FreeGetSelected);
    }

    // ---- what the buttons do ----

    public void Select()
    {
        // Needs a chosen look; the buttons leading here are offered only by Choose, which sets it.
        var kind = Looks.KindOf(Chosen!);
        kind.ChangeCurrent(Chosen!.cosmeticName);
        isWornChanged = true;
        CloseButtons();
        selectedButton?.Entity.Shown = true;
        if (kind == Looks.Accessories)
            PlayFx.StoreSelect();
        // Comes after ChangeCurrent, so that the cards of both the old and the new look read the
        // new current one.
        Refresh();
    }

    void Refresh()
    {
        // This order is needed: OnChange makes each card hide its mark, and only then is the
        // chosen one marked.
        OnChange.Raise();
        chosenCard?.Selected();
    }

    public void BuySelected()
    {
        // Checked again at the click, as the button's usability was worked out when the look was
        // chosen and the score may have changed.
        if (Chosen is not { } item || Records.Core.ActiveScore < item.cost)
            return;
        Singleton.Get<ScoreManager>()?.DecreaseScore(item.cost);
        Records.Core.Save();
        FreeGetSelected();
    }

    public void FreeGetSelected()
    {
        // Owned first, then worn: Select refreshes the cards, which should find the purchase done
        // already.
        Looks.KindOf(Chosen!).Purchase(Chosen!);
        Select();
    }

    /// <summary>The store shows no advertisement: these looks are presents.</summary>
    public void RewardedSelected()
    {
        FreeGetSelected();
        PlayFx.StorePurchase();
        OnCosmeticPurchased.Raise(Chosen!);
    }
}
