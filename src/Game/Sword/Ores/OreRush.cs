using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>Offers two ores for the price of one, for some seconds and again and again.</summary>
public sealed class OreRush : Component
{
    public PopupMiniOfferData? rushOfferData;
    public Entity? rushRoot;

    static GameManagerBase? Game => Singleton.Get<GameManagerBase>();

    /// <summary>Who has it for good needs no offer.</summary>
    protected override void OnFirstFrame()
    {
        if (Game is not { CoreSaveData.IsTutorialComplete: true } game)
            return;
        if (
            game.OreSaveData.IsDoubleOreActive
            || rushOfferData?.OpenPopup(rushRoot) is not { } popup
        )
            return;
        popup.OnRewardedClaimedAction += () => SetRush(true);
        popup.SetAdditionalAction(() => SetRush(false), PopupMiniOfferData.DurationEndKey);
    }

    static void SetRush(bool isActive)
    {
        Game?.OreSaveData.IsRushActive = isActive;
        ReactiveMessageHelper.Publish(new DoubleOreUpdateREvent());
    }
}
