using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// What awaits the player when he comes to the forge: a weapon that has opened since his last visit.
/// </summary>
public sealed class MeltAreaStartOfferAdapter : Component
{
    protected override void OnFirstFrame() => StartOfferWaterfall();

    /// <summary>Goes on behind every notice, as there may be another one.</summary>
    public void StartOfferWaterfall()
    {
        if (GameModeHelper.IsTargetGameMode(GameModesType.Sword))
            Singleton.Get<SwordModeManager>()?.CheckStartOffers(StartOfferWaterfall);
    }
}
