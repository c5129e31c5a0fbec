/*
 * Builds the offer to go on after the sword broke, in a RibbonOffer frame with a red ribbon. Fill
 * puts the broken weapon in the window, two gains side by side below it, and the button that costs
 * an advertisement. Because that button is set, the frame keeps its way out.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>The sword broke: go on with what is left of it, which cuts harder.</summary>
static class ReviveScreen
{
    const float Width = 880;

    /// <summary>
    /// The ordinary and the boss offer share this one template; their titles come from their own
    /// data.
    /// </summary>
    public static PopupOffer Load() =>
        RibbonOffer.Load("Revive", new Vector2(Width, 1240), ButtonColour.Red, Fill);

    static void Fill(PopupOffer offer, Entity paper)
    {
        offer.OpensWith("SFX_Breathless");
        // Nothing twinkles here, and the light has no colour that a blade could have.
        var window = RibbonOffer.Window(paper, 600, Palette.WellEdge);
        var weapon = Kit.Icon(window, "broken sword", Spot.Middle(0, -34, 470, 470));
        weapon.Outline = 7;
        weapon.Entity.Add<Floats>();
        weapon.Entity.Add<ShowsBrokenWeapon>(it => it.Offer = offer);
        // The middle is at 768, so the strip runs from 650 to 886, 32 below the window.
        var gains = Spot.TopStrip(18 + 632 + 118, 236, 18);
        var view = new ReviveView(offer);
        view.Health = Gain(paper, SwordPartsType.Durability, "<health>% LEFT", gains, 0);
        view.Power = Gain(paper, SwordPartsType.Power, "+<power>%", gains, 1);
        offer.rewardedButton = RibbonOffer.Watch(paper, "REVIVE", 680);
    }

    static Label Gain(Entity paper, SwordPartsType part, string much, Spot row, int place)
    {
        // Half the paper's inner width after a gap of 28: 408 less the frame's width.
        const float Half = (Width - 2 * (Panel.FrameWidth + 18) - 28) / 2;
        string of = SwordStat.All[(int)part].Name;
        float side = place == 0 ? -1 : 1;
        // The strip's offset counts downwards as negative, so its sign is turned for Spot.Top.
        var well = Kit.Well(
            paper,
            of,
            Spot.Top(-row.Offset.Y, Half, row.Size.Y, side * (Half + 28) / 2)
        );
        Kit.Icon(well, Icons.SignOf(part), Spot.Left(92, 128, 128));
        var amount = Kit.Plain(well, much, 64, Spot.Inside(172, 76, 12, 24), Align.Left);
        Kit.Quiet(well, of, 32, Spot.Inside(172, 24, 12, 136), Align.Left);
        return amount;
    }
}
