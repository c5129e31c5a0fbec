using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// After a run: how far the next free look is, and a swinging needle that multiplies the money.
/// </summary>
static class SpinScreen
{
    public static PopupOffer Load() =>
        RibbonOffer.Load("Spin", new Vector2(912, 1320), ButtonColour.Orange, Fill);

    static void Fill(PopupOffer offer, Entity paper)
    {
        var window = RibbonOffer.Window(paper, 536, Palette.Sky);
        AddPrize(offer, window);
        var meter = Kit.SpinMeter(paper, Spot.Top(18 + 744, 780, 160));
        var needle = Kit.Part(paper, "Needle", Spot.Middle(0, 0));
        meter.NeedleRoot = needle;
        var watch = Kit.Ground(
            paper,
            "Watch",
            ButtonColour.Pink,
            Spot.Bottom(RibbonOffer.ButtonUp, 744, 184),
            out var face
        );
        var film = Kit.Picture(face, "Film", Signs.Film, Spot.Left(196, 112, 112));
        AdPrice.PutOn(watch.Entity, null, film);
        var money = Kit.Bold(
            face,
            "0",
            84,
            Spot.Inside(262, 0, 60, 0),
            ButtonColour.Pink.Letters,
            Align.Left
        );
        Kit.Lead(money, Icons.Coin);
        watch.Entity.Add<Inviting>();
        offer.rewardedButton = OfferTemplate.Wrap(watch);
        Kit.MoneyPill(paper.Parent!.Parent!, "").Entity.Add<ShowsMoney>();
        paper.Add<SpinController>(spin =>
        {
            spin.offer = offer;
            spin.rotateRoot = needle;
            spin.spinButton = watch;
            spin.skipButton = offer.closeButton;
            spin.claimTextField = money;
        });
    }

    /// <summary>The prize fills up from below, and the bar beside it with it.</summary>
    static void AddPrize(PopupOffer offer, Entity window)
    {
        var prize = Kit.Prize(window, "Prize", Icons.Of("gift"), Spot.Left(244, 416, 416, -30));
        const float Left = 464;
        var edge = Palette.Groove;
        Kit.Bold(window, "NEXT PRIZE", 34, Spot.Inside(Left, 320, 30, 156), edge, Align.Left);
        offer.descriptionTextField = Kit.Bold(
            window,
            "",
            54,
            Spot.Inside(Left, 256, 30, 210),
            edge,
            Align.Left
        );
        var bar = Kit.Bar(window, "Progress", ButtonColour.Orange, Spot.Inside(Left, 188, 36, 300));
        bar.Entity.Add<FillsLike>(like => like.Other = prize);
        var percent = Kit.Bold(window, "", 96, Spot.Inside(Left, 64, 30, 362), edge, Align.Left);
        var unlocked = Kit.Bold(
            window,
            "YOURS!",
            84,
            Spot.BottomLeft(244, 84, 400, 110),
            ButtonColour.Green.Letters
        );
        unlocked.Foot = ButtonColour.Green.Top;
        offer.additionalImageList = [prize];
        offer.additionalDescriptionTextFieldList = [percent, unlocked];
    }
}
