/*
 * Looks up the offer data for an id and hands the kind it finds to OfferStar; the answer is true
 * only if every step succeeds.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Progression;

public sealed partial class StartUpgradeManager
{
    /// <summary>For a kind that the player has chosen.</summary>
    public bool CheckSwordItemUpgradeById(
        out PopupOffer? shownOffer,
        string id,
        string saveName,
        string source,
        Action? onPresentClosed
    )
    {
        // Stays null when the manager or the data is not there.
        shownOffer = null;
        return Singleton.Get<SliceTargetManager>() is { } targets
            && targets.TryGetSliceTargetOfferData(out var kind, id)
            && OfferStar(out shownOffer, kind, saveName, source, onPresentClosed);
    }
}
