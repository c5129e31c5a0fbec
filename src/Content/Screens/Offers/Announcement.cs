using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Tells of a small offer that has just come: a strip over the forge that leaves the board free and goes by
/// itself. It comes once after each start of the game, and waits while another offer is open.
/// </summary>
static class Announcement
{
    const int Order = 24;
    const float Width = 940;
    const float Height = 190;

    public static void Give(PopupMiniOfferData offer, string icon, string title, string words)
    {
        string name = $"{offer.popupID} announced";
        offer.presentWithPopup = true;
        offer.presentationOffer = new PopupDataOffer
        {
            popupID = name.Replace(' ', '_'),
            popupTemplate = OfferTemplate.LoadOwn(name, () => Build(offer, icon)),
            popupOpeningData = StartOffers.Opening,
            title = title,
            description = words,
            hasRewardedButton = true,
            closeOnClaim = true,
        };
    }

    static Entity Build(PopupMiniOfferData announced, string icon)
    {
        var screen = Kit.Screen("Announcement", Order);
        var panel = Kit.PlainPanel(screen, "Panel", Spot.Top(400, Width, Height));
        var paper = panel.Paper!;
        Kit.Icon(paper, icon, Spot.Left(92, 150, 150));
        var title = Kit.Bold(paper, "", 46, Spot.Inside(176, 78, 330, 14), Palette.Groove);
        var words = Kit.Quiet(paper, "", 32, Spot.Inside(176, 20, 330, 86));
        var button = Kit.RewardedButton(paper, "GET IT", Spot.Right(166, 300, 122));
        button.Clicks();
        screen.Add<PopupOffer>(offer =>
        {
            offer.midGroundRoot = panel.Entity;
            offer.titleTextField = title;
            offer.descriptionTextField = words;
            offer.rewardedButton = OfferTemplate.Wrap(button);
        });
        screen.Add<ComesOnce>(it => it.Announced = announced);
        return screen;
    }
}

/// <summary>Closes its popup after some seconds; from then on the offer comes without a word.</summary>
public sealed class ComesOnce : Component
{
    const float Seconds = 5;

    public PopupMiniOfferData? Announced;

    protected override void OnFirstFrame() => Get<PopupOffer>()?.FadeClose(Seconds);

    protected override void OnRemoved() => Announced?.presentWithPopup = false;
}
