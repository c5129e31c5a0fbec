/*
 * Copies the popup template and either fills and opens the copy or, for an instant reward, claims
 * it at once without opening it.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Store;

/// <summary>Defines how a reward is handed over. Nobody calls it.</summary>
public sealed class PopupDataReward : PopupDataBase<PopupReward>
{
    public string title = "";
    public string description = "";
    public object? rewardSprite;

    /// <summary>Taken without asking.</summary>
    public bool instantReward;

    public bool overrideClaimButton;
    public string claimButtonText = "";
    public object? claimButtonSprite;

    /// <summary>Whether "&lt;level&gt;" is filled in everywhere; the title always gets it.</summary>
    public bool applyLevelIdentifiers;

    public override PopupReward? OpenPopup(Entity? parent)
    {
        // Without a template there is no popup, so a caller must expect null.
        if (popupTemplate?.Copy(parent) is not { } popup)
            return null;
        if (instantReward)
        {
            // This presses the claim button before the caller has the popup, so a claim listener
            // added to the returned popup misses this claim. The texts and picture aren't set on
            // this path.
            popup.InvokeClaim();
            return popup;
        }
        popup.SetTitle(StringReplacer.ReplaceLevel(title));
        popup.SetDescription(WithLevel(description));
        popup.SetOfferImage(rewardSprite);
        popup.OpenPopup(popupOpeningData);
        if (overrideClaimButton)
            popup.SetClaimButton(WithLevel(claimButtonText), claimButtonSprite);
        return popup;
    }

    string WithLevel(string text) =>
        applyLevelIdentifiers ? StringReplacer.ReplaceLevel(text) : text;
}
