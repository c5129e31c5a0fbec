using Ashbrand.Content.Interface;
using Ashbrand.Game;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>The sword broke: go on with a whole one that cuts harder.</summary>
static class ReviveScreen
{
    const float Width = 880;

    public static PopupOffer Load() =>
        RibbonOffer.Load("Revive", new Vector2(Width, 1240), ButtonColour.Red, Fill);

    static void Fill(PopupOffer offer, Entity paper)
    {
        offer.OpensWith("SFX_Breathless");
        var window = RibbonOffer.Window(paper, 600, Palette.Sky);
        var weapon = Kit.Icon(window, "broken sword", Spot.Middle(0, -28, 524, 524)).Entity;
        weapon.Add<Floats>();
        weapon.Add<ShowsBrokenAxe>(it => it.Offer = offer);
        Kit.Light(window, Festive.Twinkles(9, Colour.White), Spot.Middle(0, -28, 600, 360));
        var gains = Spot.TopStrip(18 + 632 + 118, 236, 18);
        var view = new ReviveView(offer);
        view.Health = Gain(paper, "heart", "<health>%", "DURABILITY", gains, 0);
        view.Power = Gain(paper, "bolt", "+<power>%", "POWER", gains, 1);
        offer.rewardedButton = RibbonOffer.Watch(paper, "REVIVE", 680);
    }

    static Label Gain(Entity paper, string icon, string much, string of, Spot row, int place)
    {
        const float Half = (Width - 2 * (Panel.FrameWidth + 18) - 28) / 2;
        float side = place == 0 ? -1 : 1;
        var well = Kit.Well(
            paper,
            of,
            Spot.Top(-row.Offset.Y, Half, row.Size.Y, side * (Half + 28) / 2)
        );
        Kit.Icon(well, icon, Spot.Left(92, 148, 148));
        var amount = Kit.Plain(well, much, 64, Spot.Inside(172, 76, 12, 24), Align.Left);
        Kit.Quiet(well, of, 32, Spot.Inside(172, 24, 12, 136), Align.Left);
        return amount;
    }
}
