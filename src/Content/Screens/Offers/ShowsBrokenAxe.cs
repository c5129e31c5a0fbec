using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>The offer speaks of the sword; when the axe broke, this puts that into words and picture.</summary>
public sealed class ShowsBrokenAxe : Component
{
    public PopupOffer Offer = null!;

    protected override void OnFirstFrame()
    {
        if (!SessionStatic.IsAxeProgressActive)
            return;
        Get<Picture>()!.Image = Icons.Of("broken axe");
        Offer.SetTitle(Offer.GetTitle().Replace("SWORD", "AXE"));
    }
}
