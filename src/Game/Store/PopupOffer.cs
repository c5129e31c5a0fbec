/*
 * Gives callers null-tolerant access to the parts of an offer's template: a write to a missing
 * part is dropped, and reading a missing description yields an empty string. The claim actions are
 * plain delegates, so listeners are combined with +=, while an assignment discards those added
 * before.
 */
namespace Ashbrand.Game.Store;

/// An offer on the screen. Each feature says what the numbered slots of its own template are for.
public class PopupOffer : PopupBase
{
    public Label? descriptionTextField;
    public PopupButton? directClaimButton;
    public PopupButton? rewardedButton;
    public List<Label> additionalDescriptionTextFieldList = [];
    public List<Picture> additionalImageList = [];
    public List<Entity> additionalRootList = [];
    public ExtrasRootContainer? extrasContainer;

    public Action? OnClaimedCommonAction { get; set; }
    public Action? OnDirectClaimedAction { get; set; }
    public Action? OnRewardedClaimedAction { get; set; }

    public void SetDescription(string text) => descriptionTextField?.Text = text;

    public string GetDescription() => descriptionTextField?.Text ?? "";

    /// <summary>
    /// With two labels, index 1 writes the second; 2 or -1 finds null, and the text is dropped
    /// without an exception.
    /// </summary>
    public void SetAdditionalTextField(string text, int index) =>
        additionalDescriptionTextFieldList.ElementAtOrDefault(index)?.Text = text;

    public void SetAdditionalImage(object? sprite, int index) =>
        additionalImageList.ElementAtOrDefault(index)?.Image = sprite;

    public Entity? GetAdditionalRoot(int index) => additionalRootList.ElementAtOrDefault(index);
}
