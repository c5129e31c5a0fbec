using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>Offers two ores for the price of one, for some seconds and again and again.</summary>
public sealed class OreRush : Component
{
    public PopupMiniOfferData? rushOfferData;
    public Entity? rushRoot;

    /// <summary>Who has it for good needs no offer.</summary>
    protected override void OnFirstFrame()
    {
        if (!Records.Core.IsTutorialComplete)
            return;
        if (Records.Ore.IsDoubleOreActive || rushOfferData?.OpenPopup(rushRoot) is not { } popup)
            return;
        popup.OnRewardedClaimedAction += () => SetRush(true);
        popup.SetAdditionalAction(() => SetRush(false), PopupMiniOfferData.DurationEndKey);
    }

    static void SetRush(bool isActive)
    {
        Records.Ore.IsRushActive = isActive;
        ReactiveMessageHelper.Publish(new DoubleOreUpdateREvent());
    }
}
