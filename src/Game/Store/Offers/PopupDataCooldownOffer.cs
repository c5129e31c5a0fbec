using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Follows an offer that the player has closed, for some seconds.</summary>
public sealed class PopupDataCooldownOffer : PopupDataOffer
{
    const float Tick = .01f;

    /// <summary>Seconds; longer by this share of it for every time it was shown.</summary>
    public int duration;
    public float incrementalRate = .5f;
    public object? cooldownSprite;

    /// <summary>Whether title and picture come from the offer before; what of it, say the others.</summary>
    public bool overrideCooldown;
    public bool useOfferSprite;
    public bool useDescriptionAsCooldownTitle;
    public bool useAdditionalTextAsTitle;
    public int additionalTextIndex;
    public bool useCustomCooldownTitle;
    public string customCooldownTitleText = "";

    public int ShownCount { get; set; }
    public bool OverrideCooldown => overrideCooldown;

    public override PopupOffer? OpenPopup(Entity? parent)
    {
        if (base.OpenPopup(parent) is not { } popup)
            return null;
        popup.Entity.Shown = true;
        popup.RemoveDirectClaimEvent(DirectClaimVelmorEvent);
        TimeCheck(popup);
        return popup;
    }

    /// <summary>Empties the clock and closes the popup at its end.</summary>
    public void TimeCheck(PopupOffer popup)
    {
        var fill = new TimedView(popup).Ring;
        fill?.Fill = 1;
        var timer = new VelmorTimer(popup, GetIncrementalDuration(), Tick);
        timer.OnTickingAction = () =>
            fill?.Fill = 1 - Math.Clamp(timer.CurrentTime / timer.TargetTime, 0, 1);
        timer.OnTickingEndAction = popup.ClosePopup;
    }

    public int GetIncrementalDuration() =>
        Math.Max(Numbers.Round(duration + incrementalRate * duration * ShownCount), 1);

    public string GetFinalTitleText(PopupOffer before)
    {
        if (useAdditionalTextAsTitle)
            return before.GetAdditionalTextField(additionalTextIndex)?.Text ?? "";
        if (useCustomCooldownTitle)
            return customCooldownTitleText;
        return useDescriptionAsCooldownTitle ? before.GetDescription() : before.GetTitle();
    }

    public object? GetFinalSprite(PopupOffer before) =>
        useOfferSprite ? before.GetOfferSprite() : cooldownSprite;
}
