using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The frame of offers that a player meets at a turning point: a ribbon says what happened, one large
/// button costs an advertisement, and a quiet way out lies below the panel.
/// </summary>
static class RibbonOffer
{
    const int Order = 30;

    /// <summary>From the lower edge of the paper to the middle of the large button.</summary>
    public const float ButtonUp = 158;

    /// <summary>The upper part of the paper, in which the thing is seen that it is about.</summary>
    public static Entity Window(Entity paper, float height, Colour light) =>
        Kit.Picture(
            paper,
            "Window",
            Faces.Showcase(light),
            Spot.TopStrip(18 + height / 2, height, 18)
        ).Entity;

    public static PopupOffer Load(
        string name,
        Vector2 size,
        ButtonColour ribbon,
        Action<PopupOffer, Entity> fill,
        Painter? behindPanel = null
    ) =>
        OfferTemplate.LoadOwn(
            name,
            () =>
            {
                var screen = Kit.Screen(name, Order);
                var behind = OfferTemplate.Behind(screen);
                if (behindPanel != null)
                    Kit.Light(screen, behindPanel, Spot.All);
                var panel = Kit.PlainPanel(screen, "Panel", Spot.Middle(0, 8, size.X, size.Y));
                var wayOut = Kit.WayOut(
                    screen,
                    "NO, THANKS",
                    Spot.Middle(0, -size.Y / 2 - 96, 480, 110)
                );
                // The popup itself lets it come late.
                wayOut.Get<ComesLate>()!.Delay = 0;
                screen.Add<PopupOffer>(offer =>
                {
                    offer.closeButton = wayOut;
                    offer.backgroundImage = behind;
                    offer.midGroundRoot = panel.Entity;
                    fill(offer, panel.Paper!);
                    // What is the player's already can only be taken.
                    if (offer.rewardedButton == null)
                    {
                        wayOut.Entity.Shown = false;
                        offer.closeButton = null;
                        offer.directClaimButton!.Entity.Add<AnswersEscape>();
                    }
                    offer.titleTextField = Kit.RibbonOn(panel, "", ribbon);
                });
                foreach (var button in screen.AllBelow<Button>(hidden: true))
                    button.Clicks();
                return screen;
            }
        );

    /// <summary>The large one; it swells now and then.</summary>
    public static PopupButton Watch(Entity paper, string text, float width)
    {
        var button = Kit.RewardedButton(paper, text, Spot.Bottom(ButtonUp, width, 180));
        button.Entity.Add<Inviting>();
        return OfferTemplate.Wrap(button);
    }

    /// <summary>The button of what costs nothing.</summary>
    public static PopupButton Take(Entity paper, string text, float width) =>
        OfferTemplate.Wrap(
            Kit.Button(paper, text, ButtonColour.Green, Spot.Bottom(ButtonUp, width, 180), "Take")
        );
}
