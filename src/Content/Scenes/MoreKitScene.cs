/*
 * Lays out one sheet of interface parts with made-up values, so that their looks can be checked
 * together. Build sets up the camera and the sheet, and each Add method then places one group on
 * it at fixed spots. The groups do not depend on each other, except that the showcase needs the
 * money pill as the goal of its flying coins. No managers are built here, so numbers and fills
 * stay as they are written.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Scenes;

/// <summary>The rest of the kit: what turns, scrolls, flies and fills.</summary>
static class MoreKitScene
{
    /// <summary>
    /// Free space left and right of the scrolling strip and of the row of list cards.
    /// </summary>
    const float Margin = 44;

    public static void Build()
    {
        var camera = Entity.New("Camera").Add<Camera>(camera => camera.ClearColour = Palette.Sky);
        Engine.World.Camera = camera;
        var sheet = Kit.Screen("Sheet");
        Kit.Light(sheet, Festive.Confetti(30), Spot.All);
        var money = Kit.MoneyPill(sheet, "1,250");
        AddShowcase(sheet, money);
        Kit.SpinMeter(sheet, Spot.Top(760, 760, 160));
        AddScroll(sheet);
        AddLists(sheet);
        AddBattle(sheet);
        // The panel hands back its label and, through the out parameter, its bar. They are set
        // separately, so text and fill have to be kept in step by hand: 72 of 100 is .72.
        var durability = Kit.DurabilityPanel(sheet, Icons.Of("sword"), out var bar);
        durability.Text = "72/100";
        bar.Fill = .72f;
        Kit.ForgeLevel(sheet, Spot.Bottom(230, 480, 88)).Text = "7";
        AddHints(sheet);
    }

    /// <summary>
    /// The light and the tag hang on the parent of the stage, beside it, while the ore mesh goes
    /// into the stage itself. The money label is passed in because the burst sits on it.
    /// </summary>
    static void AddShowcase(Entity sheet, Label money)
    {
        var stage = Kit.Showcase(sheet, "Window", Palette.Gold, Spot.Top(380, 520, 420, -216));
        Kit.Light(stage.Entity.Parent!, Festive.Twinkles(7, Colour.White), Spot.Inside(40));
        Kit.Tag(stage.Entity.Parent!, "BEST", Spot.TopLeft(60, 24, 140, 68));
        Entity.New("Ore", stage.Entity).Add<Renderer>(ore => ore.Mesh = OreModel.ToMesh(9));
        // The burst aims at the first picture below the parent of the label, and hidden ones count
        // too. The pill must therefore contain a picture, or there is no area to fly to.
        var burst = money.Entity.Add<Burst>(burst =>
        {
            burst.Image = Icons.Coin;
            burst.Goal = money.Entity.Parent!.Below<Picture>(hidden: true)!.Get<Area>();
        });
        var get = Kit.RewardedButton(sheet, "GET", Spot.Top(500, 420, 148, 300));
        // The centre of the button is read at the click, not now, so the coins start from wherever
        // the layout has put it by then.
        get.Clicked.Wire(() => burst.Play(get.Get<Area>()!.Rect.Centre, 12));
        get.Entity.Add<Inviting>();
        Kit.WayOut(sheet, "NO, THANKS", Spot.Top(610, 420, 60, 300));
        Kit.Callout(
            sheet,
            "POWER",
            9,
            ButtonColour.Pink,
            Spot.Top(290, 300, 124, 300),
            new Vector2(-220, -60)
        );
    }

    /// <summary>
    /// Two nested parts do the work: the outer window scrolls sideways, and the inner one stacks
    /// the cards in a row with a gap of 24.
    /// </summary>
    static void AddScroll(Entity sheet)
    {
        var window = Kit.Part(sheet, "Scroll", Spot.TopStrip(1040, 300, Margin));
        window.Add<Scroll>(scroll =>
        {
            scroll.Sideways = true;
            scroll.Place = 0;
        });
        var cards = Kit.Part(window, "Cards", Spot.Middle(100, 300));
        cards.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = 24;
            stack.Margin = 20;
            stack.Fits = true;
        });
        // Ores 1 to 8 are for sale and 9 to 12 locked, so both states can be seen by scrolling.
        // The price is a hundred times the level, from 100 to 1200, and is passed for locked cards
        // as well.
        for (int level = 1; level <= 12; level++)
            Kit.Card(cards, $"Ore {level}", Icons.Ore(level), Spot.Middle(200, 250))
                .Show(level > 8 ? CardState.Locked : CardState.ForSale, $"{level * 100}");
    }

    /// <summary>
    /// Small parts for the lower end of the sheet; the prize is filled to .6 so that its partly
    /// filled look can be judged.
    /// </summary>
    static void AddHints(Entity sheet)
    {
        const string Rule = "Merge two equal ores to get a better one";
        Kit.InfoBox(sheet, "Rule", Rule, Spot.BottomLeft(145, 236, 270, 130));
        Kit.OreLevel(sheet, 12, Spot.BottomRight(60, 330, 58, 58));
        Kit.Prize(
            sheet,
            "Prize",
            Icons.Hand(HandCostume.Frost),
            Spot.BottomRight(120, 130, 200, 200)
        ).Fill = .6f;
        Kit.Picture(sheet, "Hand", Signs.PointingHand(), Spot.BottomLeft(160, 130, 180, 180));
    }

    static void AddLists(Entity sheet)
    {
        // One card for each ground. A fourth ground would also need the column count below raised
        // from 3.
        Painter[] grounds = [Faces.ListCard, Faces.WaitingCard, Faces.FinishedCard];
        for (int i = 0; i < grounds.Length; i++)
        {
            // A width of 1080 less 44 on both sides leaves 992 for the three columns and the gaps
            // between them.
            var spot = Spot.Top(1262, 1080 - 2 * Margin, 96).Column(i, 3, 28);
            Kit.Picture(sheet, "Card", grounds[i], spot);
        }
    }

    /// <summary>
    /// Shows a fight frozen in the middle: the reels, a flag, a health bar and two buttons, none of
    /// them tied to a real battle.
    /// </summary>
    static void AddBattle(Entity sheet)
    {
        var cabinet = Kit.Picture(
            sheet,
            "Cabinet",
            BattleFaces.Cabinet,
            Spot.Top(1480, 620, 270, -190)
        ).Entity;
        for (int i = 0; i < 3; i++)
        {
            // Only the middle window, with i at 1, is blue; the outer two are red.
            var colour = i == 1 ? ButtonColour.Blue : ButtonColour.Red;
            var window = Kit.Picture(
                cabinet,
                "Window",
                BattleFaces.ReelWindow(colour),
                Spot.Middle(530, 170).Column(i, 3, 30)
            );
            // Gives ores 4, 7 and 10, far enough apart to tell the three windows from each other.
            Kit.Picture(window.Entity, "Ore", Icons.Ore(i * 3 + 4), Spot.Inside(8));
            Kit.Picture(window.Entity, "Shade", BattleFaces.ReelShade, Spot.All);
        }
        Kit.Picture(sheet, "Flag", BattleFaces.Flag(2), Spot.Top(1376, 68, 48, 200));
        var (now, before) = Kit.HealthBar(
            sheet,
            "Health",
            ButtonColour.Green,
            Spot.Top(1440, 330, 60, 330)
        );
        // The two fills differ on purpose: between .5 and .7 the earlier health can be seen behind
        // the present one.
        now.Fill = .5f;
        before.Fill = .7f;
        var skill = Spot.Top(1560, 150, 150, 260);
        Kit.SkillButton(
            sheet,
            "KICK",
            Icons.Stat(SwordPartsType.Speed),
            ButtonColour.Purple,
            skill,
            out var filler
        );
        // The filler belongs to the skill button and comes back through the out parameter; hiding
        // it shows the button without it.
        filler.Entity.Shown = false;
        Kit.SideButton(
            sheet,
            "BOOST",
            Icons.Of("magnet"),
            ButtonColour.Purple,
            Spot.Top(1560, 150, 150, 440)
        );
    }
}
