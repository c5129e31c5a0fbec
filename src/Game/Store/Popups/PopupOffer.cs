/*
 * Carries the parts of one offer and turns clicks on its three buttons into claims. PopupDataOffer
 * copies the template, activates the buttons it needs and adds click listeners; these lead to a
 * Claim method, for the rewarded button sometimes only after an advertisement, and that runs the
 * actions hung on the popup. OnCreated hides the buttons, so activation has to come after it.
 * Closing also empties the current place in OfferManager and calls on its queue.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// An offer on the screen. Whoever opens it hangs the reward on its actions. Its `OfferView` names
/// what stands in the numbered places of its template.
/// </summary>
public sealed partial class PopupOffer : PopupBase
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

    /// <summary>
    /// These lists may have gaps: filling place 2 of an empty one through OfferPlaces leaves 0 and
    /// 1 null.
    /// </summary>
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

    /// <summary>The rewarded button pays without an advertisement.</summary>
    public bool IgnoreAd { get; set; }

    /// <summary>One has been watched for this popup.</summary>
    public bool IsAdWatchedOnce { get; set; }

    protected override void OnCreated()
    {
        // Puts ClosePopup on the close button before callers can add their own listeners, which is
        // why those come after the close.
        base.OnCreated();
        ActivateRewarded(false);
        ActivatePrice(false);
        ActivateDirect(false);
        if (rewardedButton == null)
            return;
        // Not permanent, or EnableRewarded could not undo it. By default the opening takes .5
        // seconds, and the button waits another .25 after its end.
        rewardedButton.SetInteractable(false);
        OnPopupOpeningEndAction += () => Later(RewardedButtonDelay, EnableRewarded);
    }

    /// <summary>
    /// Changes nothing if the button was locked with isPermanent in the meantime.
    /// </summary>
    void EnableRewarded() => rewardedButton?.SetInteractable(true);

    /// <summary>Lets the next offer come.</summary>
    public override void ClosePopup()
    {
        if (Singleton.Get<OfferManager>() is { } offers)
        {
            // Emptied first, so that an offer started by ShowQueuePop does not find this one still
            // current.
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

    /// <summary>
    /// A null sprite is written too and clears the picture, whereas the button setters below keep
    /// theirs.
    /// </summary>
    public void SetOfferImage(object? sprite) => offerImage?.Image = sprite;

    public object? GetOfferSprite() => offerImage?.Image;

    public void DisableMainImage() => offerImage?.Entity.Shown = false;

    public Label? GetAdditionalTextField(int index) =>
        additionalDescriptionTextFieldList.ElementAtOrDefault(index);

    /// <summary>
    /// A second action under the same key replaces the first. PopupMiniOfferData runs those whose
    /// key contains its DurationEndKey when the effect ends.
    /// </summary>
    public void SetAdditionalAction(Action action, string key) =>
        AdditionalActionDict[key] = action;

    // ---- buttons ----

    public void ActivateDirect(bool status) =>
        IsDirectActive = Activate(directClaimButton, status, IsDirectActive);

    public void ActivateRewarded(bool status) =>
        IsRewardedActive = Activate(rewardedButton, status, IsRewardedActive);

    public void ActivatePrice(bool status) =>
        IsPriceActive = Activate(priceButton, status, IsPriceActive);

    /// <summary>
    /// Without a button the flag keeps its old value, so ActivatePrice(true) on a template that has
    /// none leaves IsPriceActive false.
    /// </summary>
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

    // ---- claims ----

    public void ClaimDirect() => Claim(OnDirectClaimedAction);

    /// <summary>
    /// Does not check for an advertisement; AskForReward in PopupDataOffer decides whether one
    /// comes first.
    /// </summary>
    public void ClaimRewarded() => Claim(OnRewardedClaimedAction);

    public void ClaimPrice() => Claim(OnPriceClaimedAction);

    /// <summary>
    /// The common action runs before the specific one. As the latter is read before the call, a
    /// listener that the common action adds to it is first heard at the next claim.
    /// </summary>
    void Claim(Action? own)
    {
        OnClaimedCommonAction?.Invoke();
        own?.Invoke();
    }
}
