using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// An offer on the screen. Whoever opens it hangs the reward on its actions. Its `OfferView` names
/// what stands in the numbered places of its template.
/// </summary>
public sealed class PopupOffer : PopupBase
{
    /// <summary>After the opening, so that a finger that was still playing takes nothing.</summary>
    const float RewardedButtonDelay = .25f;

    public Label? titleTextField;
    public Label? descriptionTextField;
    public Picture? offerImage;

    // For free, for an advertisement, for a price.
    public PopupButton? directClaimButton;
    public PopupButton? rewardedButton;
    public PopupButton? priceButton;

    public List<Label?> additionalDescriptionTextFieldList = [];
    public List<Picture?> additionalImageList = [];
    public List<Entity?> additionalRootList = [];
    public List<Button?> additionalButtonList = [];
    public ExtrasRootContainer? extrasContainer;

    /// <summary>Further actions that features find by name.</summary>
    public Dictionary<string, Action> AdditionalActionDict { get; } = [];

    public Action? OnClaimedCommonAction { get; set; }
    public Action? OnDirectClaimedAction { get; set; }
    public Action? OnPriceClaimedAction { get; set; }
    public Action? OnRewardedClaimedAction { get; set; }
    public Action? OnRewardedFailedAction { get; set; }
    public Action? OnRewardedSkippedAction { get; set; }

    // Whether the buttons show.
    public bool IsDirectActive { get; private set; }
    public bool IsRewardedActive { get; private set; }
    public bool IsPriceActive { get; private set; }

    /// <summary>What was last asked for.</summary>
    public decimal LastPrice { get; private set; }

    /// <summary>The rewarded button pays without an advertisement.</summary>
    public bool IgnoreAd { get; set; }

    /// <summary>One has been watched for this popup.</summary>
    public bool IsAdWatchedOnce { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ActivateRewarded(false);
        ActivatePrice(false);
        ActivateDirect(false);
        if (rewardedButton == null)
            return;
        rewardedButton.SetInteractable(false);
        OnPopupOpeningEndAction += () => Later(RewardedButtonDelay, EnableRewarded);
    }

    void EnableRewarded() => rewardedButton?.SetInteractable(true);

    /// <summary>Lets the next offer come.</summary>
    public override void ClosePopup()
    {
        if (Singleton.Get<OfferManager>() is { } offers)
        {
            offers.CurrentShownPopup = null;
            offers.ShowQueuePop();
        }
        base.ClosePopup();
    }

    // ---- what it says and shows ----

    public void SetTitle(string text) => titleTextField?.Text = text;

    public string GetTitle() => titleTextField?.Text ?? "";

    public void SetDescription(string text) => descriptionTextField?.Text = text;

    public string GetDescription() => descriptionTextField?.Text ?? "";

    public void SetOfferImage(object? sprite) => offerImage?.Image = sprite;

    public object? GetOfferSprite() => offerImage?.Image;

    public void DisableMainImage() => offerImage?.Entity.Shown = false;

    public Label? GetAdditionalTextField(int index) =>
        additionalDescriptionTextFieldList.ElementAtOrDefault(index);

    public void SetAdditionalTextField(string text, int index) =>
        GetAdditionalTextField(index)?.Text = text;

    public Picture? GetAdditionalImage(int index) => additionalImageList.ElementAtOrDefault(index);

    public void SetAdditionalImage(object? sprite, int index) =>
        GetAdditionalImage(index)?.Image = sprite;

    public Entity? GetAdditionalRoot(int index) => additionalRootList.ElementAtOrDefault(index);

    public Button? GetAdditionalButton(int index) => additionalButtonList.ElementAtOrDefault(index);

    public void SetAdditionalAction(Action action, string key) =>
        AdditionalActionDict[key] = action;

    public Action? GetAdditionalAction(string key) => AdditionalActionDict.GetValueOrDefault(key);

    /// <summary>
    /// Puts the panel where something in the world is seen. It hangs on the same share of its width as
    /// that point of the screen's, so it stays inside.
    /// </summary>
    public void SetPanelPos(Vector3 worldPosition)
    {
        if (World.Camera is not { } eye || midGroundRoot is not { } panel)
            return;
        var point = eye.ScreenPoint(worldPosition);
        panel.Position = new Vector3(point.X, point.Y, 0);
        if (panel.Get<Area>() is not { } area)
            return;
        area.Pivot = area.Pivot with { X = point.X / Interface.Size.X };
        panel.Position = new Vector3(point.X, point.Y, 0);
    }

    // ---- buttons ----

    public void ActivateDirect(bool status) =>
        IsDirectActive = Activate(directClaimButton, status, IsDirectActive);

    public void ActivateRewarded(bool status) =>
        IsRewardedActive = Activate(rewardedButton, status, IsRewardedActive);

    public void ActivatePrice(bool status) =>
        IsPriceActive = Activate(priceButton, status, IsPriceActive);

    static bool Activate(PopupButton? button, bool status, bool before)
    {
        if (button == null)
            return before;
        button.Entity.Shown = status;
        return status;
    }

    public void AddDirectClaimEvent(Action listener) =>
        directClaimButton?.myButton?.Clicked.Add(listener);

    public void RemoveDirectClaimEvent(Action listener) =>
        directClaimButton?.myButton?.Clicked.Remove(listener);

    public void AddRewardedButtonClickedEvent(Action listener) =>
        rewardedButton?.myButton?.Clicked.Add(listener);

    public void AddPriceButtonClickedEvent(Action listener) =>
        priceButton?.myButton?.Clicked.Add(listener);

    public void SetDirectClaimButton(string text, object? sprite) =>
        directClaimButton?.Set(text, sprite);

    public void SetRewardedButton(string text, object? sprite) => rewardedButton?.Set(text, sprite);

    public void SetPriceButton(string text, object? sprite) => priceButton?.Set(text, sprite);

    public void ReplaceDirectClaimButtonText(string value, string identifier) =>
        directClaimButton?.AppendClaimButtonText(value, identifier);

    public void ReplaceNoAdsButtonText(string value, string identifier) =>
        rewardedButton?.AppendClaimButtonText(value, identifier);

    public void ReplacePriceButtonText(string value, string identifier) =>
        priceButton?.AppendClaimButtonText(value, identifier);

    public void SetPriceText(decimal price) => SetPriceButton($"{price:0}$", null);

    /// <summary>Whether there is enough; only then the button can be pressed.</summary>
    public bool CheckPrice(decimal current, decimal target)
    {
        LastPrice = target;
        bool isEnough = current >= target;
        priceButton?.SetInteractable(isEnough);
        return isEnough;
    }

    // ---- claims ----

    public void ClaimDirect() => Claim(OnDirectClaimedAction);

    public void ClaimRewarded() => Claim(OnRewardedClaimedAction);

    public void ClaimPrice() => Claim(OnPriceClaimedAction);

    void Claim(Action? own)
    {
        OnClaimedCommonAction?.Invoke();
        own?.Invoke();
    }
}
