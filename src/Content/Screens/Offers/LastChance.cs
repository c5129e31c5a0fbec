/*
 * Registers a cooldown offer of 8 seconds and builds the small button that stands for it. Register
 * has to run before Offer is read, since Offer looks the entry up in the Catalog by the same path.
 * Build makes the template with an empty title and no picture, and hands both to the PopupOffer to
 * be filled.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What follows an offer that was closed: for some seconds the same thing can still be taken, from a small
/// button at the edge of the screen.
/// </summary>
static class LastChance
{
    const string Path = "Offers/Last chance";
    const int Seconds = 8;
    const float Size = 120;

    public static PopupDataCooldownOffer Offer => Catalog.Load<PopupDataCooldownOffer>(Path)!;

    public static void Register() =>
        Catalog.Add(
            Path,
            () =>
                new PopupDataCooldownOffer
                {
                    popupID = "Last_chance",
                    popupTemplate = OfferTemplate.LoadOwn("Last chance", Build),
                    popupOpeningData = StartOffers.Opening,
                    hasRewardedButton = true,
                    closeOnClaim = true,
                    duration = Seconds,
                    overrideCooldown = true,
                    useDescriptionAsCooldownTitle = true,
                    cooldownSprite = Icons.Of("gift"),
                }
        );

    static Entity Build()
    {
        // The root gets a size but no place and no screen of its own, unlike a template that
        // starts from Kit.Screen.
        var root = Entity.New("Last chance");
        root.Add<Area>(area => area.Size = new Vector2(Size, Size));
        var middle = Kit.Part(root, "Middle", Spot.All);
        var button = Kit.Ground(middle, "Take", ButtonColour.Purple, Spot.All, out var face);
        button.Clicks();
        var picture = Kit.Picture(face, "Picture", null, Spot.Middle(0, 4, 84, 84));
        // At 144 units across, the ring reaches 12 beyond the button of 120 on each side.
        var ring = Kit.Ring(middle, "Ring", 12, Spot.Middle(Size + 24, Size + 24));
        Kit.FilmOn(button, Spot.TopRight(2, 6, 60, 60));
        var title = Kit.Bold(middle, "", 30, Spot.Bottom(-10, Size + 72, 44));
        root.Add<PopupOffer>(offer =>
        {
            offer.midGroundRoot = middle;
            offer.titleTextField = title;
            offer.offerImage = picture;
            offer.rewardedButton = OfferTemplate.Wrap(button);
            // PopupOffer isn't given the ring, so the view that is made for this offer gets it
            // instead.
            new TimedView(offer).Ring = ring;
        });
        return root;
    }
}
