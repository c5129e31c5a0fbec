/*
 * Fills the fields of a reward popup and leads its claim through one button. OnCreated ties
 * closing and onClaimedEvent to the click of claimButton, other code adds to that with
 * AddClaimEvent, and InvokeClaim presses the same button so that a claim from code takes the same
 * path.
 */
namespace Ashbrand.Game.Store;

/// <summary>
/// Shows something that the player gets, with one button to take it.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class PopupReward : PopupBase
{
    public Label? titleTextField;
    public Label? descriptionTextField;
    public Picture? rewardImage;
    public PopupButton? claimButton;
    public List<Label> additionalDescriptionTextFieldList = [];
    public Listeners onClaimedEvent = new();

    public PopupButton? ClaimButton => claimButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        AddClaimEvent(ClosePopup);
        AddClaimEvent(onClaimedEvent.Raise);
    }

    public void SetTitle(string text) => titleTextField?.Text = text;

    public void SetDescription(string text) => descriptionTextField?.Text = text;

    public void SetOfferImage(object? sprite) => rewardImage?.Image = sprite;

    /// <summary>
    /// An index outside the list is ignored, because ElementAtOrDefault gives null for it.
    /// </summary>
    public void SetAdditionalTextField(string text, int index) =>
        additionalDescriptionTextFieldList.ElementAtOrDefault(index)?.Text = text;

    public void SetClaimButton(string text, object? sprite) => claimButton?.Set(text, sprite);

    public void ReplaceButtonText(string value, string identifier) =>
        claimButton?.AppendClaimButtonText(value, identifier);

    /// <summary>
    /// Without a claimButton or its myButton the listener is dropped without a word.
    /// </summary>
    public void AddClaimEvent(Action listener) => claimButton?.myButton?.Clicked.Add(listener);

    public void InvokeClaim() => claimButton?.myButton?.Press();
}
