/*
 * Draws a single sheet with samples of the interface's parts, so that their looks can be compared
 * in one picture. Build goes down the sheet with fixed distances: Row writes a heading and returns
 * an empty strip, an Add method fills that strip, and the panel with tabs and cards closes the
 * sheet. States such as off, closed or filled are set by hand on the finished parts, not reached
 * through play.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Scenes;

/// <summary>
/// Every part of the interface in its states on one sheet, to judge a change of look by its picture.
/// </summary>
static class KitScene
{
    const float Margin = 44;
    const float Gap = 28;
    /// <summary>
    /// The sheet counts on a screen 1080 wide, which leaves 992 between the margins.
    /// </summary>
    const float Width = 1080 - 2 * Margin;

    public static void Build()
    {
        var camera = Entity.New("Camera").Add<Camera>(camera => camera.ClearColour = Palette.Well);
        Engine.World.Camera = camera;
        var sheet = Kit.Screen("Sheet");
        Kit.Picture(sheet, "Ground", ground, Spot.All);
        Kit.Ribbon(sheet, "ASHBRAND KIT", ButtonColour.Orange, Spot.Top(88, 640, 108));
        // The distance is the middle of the heading, so a row's height and the next distance
        // belong together. This row ends at 212 + 26 + 108 = 346, and the next heading, 36 high
        // around 392, begins at 374.
        AddButtons(Row(sheet, 212, "READY, PRESSED, OFF", 108));
        AddSpecialButtons(Row(sheet, 392, "PRICE, TOO DEAR, REWARDED", 108));
        AddIconButtons(Row(sheet, 572, "ICON BUTTONS, BADGES, CLOSE", 116));
        AddPillsAndBars(Row(sheet, 760, "PILLS AND BARS", 80));
        AddSwitches(Row(sheet, 912, "SWITCHES, RING, STARS", 192));
        AddPanel(sheet);
    }

    static readonly Painter ground = (canvas, area, _) =>
    {
        canvas.Box(area, 0, Palette.LowPaper, Palette.LowWell);
        canvas.Diamonds(area, 0, 72, Colour.White.Fade(.5f), Colour.White.Fade(.15f));
    };

    /// <summary>Writes a small heading and returns the place under it.</summary>
    static Entity Row(Entity sheet, float down, string heading, float height)
    {
        Kit.Quiet(sheet, heading, 25, Spot.TopStrip(down, 36, Margin), Align.Left);
        // Spots are given by their middle, hence half the height. The heading reaches 18 below its
        // middle, so 26 leaves 8 free above the row.
        return Kit.Part(sheet, "Row", Spot.TopStrip(down + 26 + height / 2, height, Margin));
    }

    /// <summary>
    /// The index runs from 0 to 2.
    /// </summary>
    static Spot Third(int index, float height) => Spot.Middle(Width, height).Column(index, 3, Gap);

    static void AddButtons(Entity row)
    {
        Kit.Button(row, "NEXT", ButtonColour.Green, Third(0, 108));
        Kit.Button(row, "NEXT", ButtonColour.Green, Third(1, 108));
        Kit.Button(row, "NEXT", ButtonColour.Green, Third(2, 108), "Off").Usable = false;
    }

    static void AddSpecialButtons(Entity row)
    {
        Kit.PriceButton(row, "450", Third(0, 108));
        // No purse is asked here: the button looks too dear because it is switched off by hand.
        Kit.PriceButton(row, "9,000", Third(1, 108)).Usable = false;
        Kit.RewardedButton(row, "GET", Third(2, 108));
    }

    static void AddIconButtons(Entity row)
    {
        const float Size = 116;
        // The first button's middle lies at 58, so its edge touches the row's. A step of 148
        // leaves 32 between buttons of 116. The sixth ends at 856, again 32 before the close
        // button, which begins at 888.
        static Spot At(int index) => Spot.Left(Size / 2 + index * 148, Size, Size);
        var pause = Kit.IconButton(row, "Pause", Signs.Pause, ButtonColour.White, At(0));
        // This button does something when pressed: the component finds it on the same entity and
        // ties the settings window to it.
        pause.Entity.Add<OpensSettings>();
        Kit.IconButton(row, "Back", Signs.Back, ButtonColour.White, At(1));
        var magnet = Kit.IconButton(row, "Magnet", Icons.Of("magnet"), ButtonColour.Blue, At(2));
        Kit.Badge(magnet.Entity, "3", Spot.TopRight(8, 8, 56, 56));
        var flame = Kit.IconButton(row, "Flame", Icons.Of("flame"), ButtonColour.Purple, At(3));
        Kit.Picture(flame.Entity, "Film", Signs.Film, Spot.TopRight(8, 8, 56, 56));
        var bolt = Kit.IconButton(
            row,
            "Bolt",
            Icons.Stat(SwordPartsType.Speed),
            ButtonColour.Green,
            At(4)
        );
        Kit.Picture(bolt.Entity, "Tick", Signs.Tick, Spot.TopRight(8, 8, 60, 60));
        Kit.IconButton(row, "Forge", Icons.Of("forge"), ButtonColour.Orange, At(5));
        Kit.CloseButton(row, Spot.Right(52, 104, 104));
    }

    static void AddPillsAndBars(Entity row)
    {
        // Middles and widths are fitted by hand: this pill covers 0 to 236, the next 264 to 436,
        // the bar 468 to 712, and the progress bar the last 252. A wider part needs its neighbours
        // moved.
        Kit.Pill(row, "Coins", Icons.Coin, "1,250", Spot.Left(118, 236, 80));
        Kit.Pill(row, "Tickets", Icons.Of("ticket"), "3", Spot.Left(350, 172, 80));
        Kit.Bar(row, "Bar", ButtonColour.Green, Spot.Left(590, 244, 52)).Fill = .7f;
        var spot = Spot.Right(126, 252, 52);
        Kit.ProgressBar(row, "Progress", "2/5", ButtonColour.Orange, spot, out var bar);
        // The text "2/5" does not set the bar; its fill is given apart and has to agree with it.
        bar.Fill = .4f;
    }

    static void AddSwitches(Entity row)
    {
        // Two switches of 86, moved 53 up and down from the middle, leave 20 between them.
        Kit.Switch(row, "Open", Spot.Left(116, 232, 86, 53));
        var closed = Kit.Switch(row, "Closed", Spot.Left(116, 232, 86, -53));
        // The closed look is put on by hand, picture and word both, since the switch comes in its
        // open look.
        closed.Get<Picture>()!.Image = Faces.SwitchClosed;
        closed.Below<Label>(hidden: true)!.Text = "CLOSED";
        var ring = Kit.Ring(row, "Ring", 28, Spot.Left(372, 180, 180));
        // The ring's fill and the label in it are set apart, so a change of one needs the other.
        ring.Fill = .67f;
        Kit.Plain(ring.Entity, "67%", 40, Spot.All);
        Kit.Stars(row, 2, Spot.Right(240, 460, 200, -8));
    }

    static void AddPanel(Entity sheet)
    {
        // With its middle at 1526 the panel spans 1184 to 1868, below the switches, which end at
        // 1130.
        var panel = Kit.TitledPanel(
            sheet,
            "HEADER, TABS, CARDS",
            Spot.Top(1526, Width, 684),
            Parts.TabRoom
        );
        var tabs = Kit.Tabs(
            panel,
            ("OUTFITS", Icons.Of("shirt")),
            ("HANDS", Icons.Hand(HandCostume.Bare)),
            ("SWORDS", Icons.Of("sword"))
        );
        // The cards below show hands, so the tab of the hands is the chosen one.
        tabs.Chosen = 1;
        AddCard(panel, 0, HandCostume.Robot, CardState.Worn, "WEARING");
        // Being chosen is apart from the state: this card is owned and chosen, while the first is
        // worn and not chosen.
        AddCard(panel, 1, HandCostume.Frost, CardState.Owned, "OWNED", isChosen: true);
        AddCard(panel, 2, HandCostume.Cactus, CardState.ForSale, "700");
        AddCard(panel, 3, HandCostume.Dragon, CardState.Locked, "Lv24");
    }

    static void AddCard(
        Panel panel,
        int column,
        HandCostume hand,
        CardState state,
        string note,
        bool isChosen = false
    )
    {
        // Four columns share 892, which is 100 less than the panel's width, so that the cards keep
        // clear of its sides.
        var spot = Spot.Middle(Width - 100, 340).Column(column, 4, Gap);
        Kit.Card(panel.Paper!, $"{hand}", Icons.Hand(hand), spot).Show(state, note, isChosen);
    }

    /// <summary>The pause button opens a whole window.</summary>
    sealed class OpensSettings : Component
    {
        /// <summary>
        /// Needs a Button on its own entity. The window is built and constructed before the click
        /// is tied to it. No ManagerConstructor is set up in this scene, so Construct is called
        /// here directly.
        /// </summary>
        protected override void OnFirstFrame()
        {
            var settings = Entity.New("SettingsManager").Add<SettingsManager>();
            SettingsScreen.Build(settings);
            settings.Construct();
            Get<Button>()!.Clicked.Add(settings.OpenWindow);
        }
    }
}
