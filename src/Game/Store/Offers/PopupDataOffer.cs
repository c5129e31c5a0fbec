using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Defines an offer. One without a template is never shown. Its runtime values belong to the popup that
/// it opened last.
/// </summary>
public partial class PopupDataOffer : PopupDataBase<PopupOffer>
{
    public string title = "";
    public string description = "";

    /// <summary>Any claim closes it.</summary>
    public bool closeOnClaim;
    public object? offerSprite;
    public bool disableMainImage;

    // Without the other two it always has the direct one.
    public bool hasDirectButton;
    public bool hasRewardedButton;
    public bool hasPriceButton;

    /// <summary>Pays for every advertisement, not only for the first.</summary>
    public bool hasMultipleRewarded;

    /// <summary>Texts and pictures stay as the template has them.</summary>
    public bool ignoreInitalSet;

    public bool overrideClaimButton;
    public string claimButtonText = "";
    public object? claimButtonSprite;

    /// <summary>Whether "&lt;level&gt;" is filled in everywhere; the title always gets it.</summary>
    public bool applyLevelIdentifiers;

    /// <summary>Others don't wait for it.</summary>
    public bool ignoreQueue;

    /// <summary>Dropped where others would wait.</summary>
    public bool dontShowWhenQueued;

    /// <summary>Who closes it gets a second chance for some seconds.</summary>
    public bool hasCooldown;
    public PopupDataCooldownOffer? cooldownOfferData;

    public RewardedAdSourceTypes rewardedAdSource;
    public RewardedAdCategoryTypes rewardedAdCategory;

    public bool DontShowWhenQueued => dontShowWhenQueued;

    // What is reported with a claim.
    public VelmorParams DirectClaimVelmorParams { get; private set; } = VelmorParams.New();
    public VelmorParams PriceClaimVelmorParams { get; private set; } = VelmorParams.New();
    public VelmorParams RewardedParams { get; private set; } = VelmorParams.New();
    public VelmorParams RewardedFailParams { get; private set; } = VelmorParams.New();

    PopupDataCooldownOffer? Follower => hasCooldown ? cooldownOfferData : null;

    static OfferManager? Offers => Singleton.Get<OfferManager>();

    public override PopupOffer? OpenPopup(Entity? parent)
    {
        if (popupTemplate?.Copy(parent) is not { } popup)
            return null;
        popup.ActivateRewarded(hasRewardedButton);
        SetOffer(popup);
        popup.OpenPopup(popupOpeningData);
        ConnectDirect(popup);
        ConnectRewarded(popup);
        ConnectPrice(popup);
        if (!ignoreQueue && Offers is { } offers)
        {
            offers.CurrentShownPopup = popup;
            popup.OnPopupClosedAction += () => offers.CurrentShownPopup = null;
        }
        popup.DestroyOnClose = Follower == null;
        popup.AddCloseButtonAction(() => SetCooldown(popup));
        return popup;
    }

    public void SetOffer(PopupOffer popup)
    {
        if (ignoreInitalSet)
            return;
        popup.SetTitle(StringReplacer.ReplaceLevel(title));
        popup.SetDescription(WithLevel(description));
        popup.SetOfferImage(offerSprite);
        if (disableMainImage)
            popup.DisableMainImage();
    }

    string WithLevel(string text) =>
        applyLevelIdentifiers ? StringReplacer.ReplaceLevel(text) : text;

    VelmorParams NewParams() => VelmorParams.New().Set("offer_name", popupID);

    void CloseAfterClaim(PopupOffer popup)
    {
        if (!closeOnClaim)
            return;
        // Nobody comes back to it.
        popup.DestroyOnClose = true;
        popup.ClosePopup();
    }

    // ---- for free ----

    public void ConnectDirect(PopupOffer popup)
    {
        if (overrideClaimButton)
            popup.SetDirectClaimButton(WithLevel(claimButtonText), claimButtonSprite);
        DirectClaimVelmorParams = NewParams();
        popup.AddDirectClaimEvent(DirectClaimVelmorEvent);
        popup.AddDirectClaimEvent(() =>
        {
            popup.ClaimDirect();
            CloseAfterClaim(popup);
        });
        popup.ActivateDirect(hasDirectButton || !(hasRewardedButton || hasPriceButton));
    }

    public void DirectClaimVelmorEvent() =>
        PopupPublisherEventAdapter.DirectClaimed(DirectClaimVelmorParams);

    // ---- for an advertisement ----

    public void ConnectRewarded(PopupOffer popup)
    {
        if (!hasRewardedButton)
            return;
        popup.ActivateRewarded(true);
        RewardedParams = NewParams();
        var failed = RewardedFailParams = NewParams();
        popup.OnRewardedClaimedAction += RegisterRewardedClaimEvent;
        popup.OnRewardedClaimedAction += () =>
        {
            if (!hasMultipleRewarded)
                popup.rewardedButton?.SetInteractable(false);
            CloseAfterClaim(popup);
        };
        popup.OnRewardedFailedAction += () => PopupPublisherEventAdapter.RewardedFailed(failed);
        popup.AddRewardedButtonClickedEvent(() => AskForReward(popup));
    }

    public void RegisterRewardedClaimEvent() =>
        PopupPublisherEventAdapter.RewardedClaimed(RewardedParams);

    void AskForReward(PopupOffer popup)
    {
        if (popup.IgnoreAd || AdsManager.Instance is not { } ads)
            popup.ClaimRewarded();
        else if (hasMultipleRewarded || !popup.IsAdWatchedOnce)
            ads.PlayRewardedAd(new OfferAdReward(popup, this));
    }

    // ---- for a price ----

    public void ConnectPrice(PopupOffer popup)
    {
        if (!hasPriceButton)
            return;
        popup.ActivatePrice(true);
        var claimed = PriceClaimVelmorParams = NewParams();
        popup.OnPriceClaimedAction += () =>
        {
            PopupPublisherEventAdapter.PriceClaimed(claimed);
            CloseAfterClaim(popup);
        };
        popup.AddPriceButtonClickedEvent(popup.ClaimPrice);
    }

    // ---- the second chance ----

    /// <summary>
    /// The closed popup stays hidden, and what the player claims later comes out of its own button.
    /// </summary>
    public void SetCooldown(PopupOffer popup)
    {
        if (Follower is not { } next)
            return;
        popup.OnRewardedClaimedAction -= RegisterRewardedClaimEvent;
        if (next.OpenPopup(Offers?.CooldownOfferSpawnRoot) is not { } follower)
        {
            popup.DestroyPop();
            return;
        }
        next.RewardedParams = RewardedParams.Set("offer_name", next.popupID);
        if (next.OverrideCooldown)
        {
            follower.SetTitle(next.GetFinalTitleText(popup));
            follower.SetOfferImage(next.GetFinalSprite(popup));
        }
        follower.OnPopupClosedAction += popup.DestroyPop;
        popup.IgnoreAd = true;
        follower.OnRewardedClaimedAction += () => popup.rewardedButton?.myButton?.Press();
    }
}
