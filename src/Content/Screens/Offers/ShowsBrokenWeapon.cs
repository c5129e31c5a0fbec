using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The picture is the player's own weapon in two pieces. The offer speaks of a sword: when the axe broke, the
/// title says so.
/// </summary>
public sealed class ShowsBrokenWeapon : Component
{
    public PopupOffer Offer = null!;

    protected override void OnFirstFrame()
    {
        bool isAxe = SessionStatic.IsAxeProgressActive;
        if (Engine.Scenes.All<ShowsHeldWeapon>().FirstOrDefault()?.Held is { } levels)
            Get<Picture>()!.Image = Icons.BrokenWeapon(levels, Records.Ore.ElementalLevel, isAxe);
        if (isAxe)
            Offer.SetTitle(Offer.GetTitle().Replace("SWORD", "AXE"));
    }
}
