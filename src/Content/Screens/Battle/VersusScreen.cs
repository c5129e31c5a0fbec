/*
 * Builds the popup that invites to a fight and registers it in the catalog with what it draws on.
 * Register stores builders under paths; the adapter loads the offer and the offer loads the view,
 * each by its path, so Register has to run before Adapter is read. BuildView lays out the screen,
 * and AddReels adds five columns to its cabinet, each with a blue reel above a red one. The
 * SlotMachine that comes back is then given the labels and the flag that tell of the boss.
 */
using Ashbrand.Content.Battle;
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>The invitation to a fight: both fighters on their sides, and the machine that rolls the boss.</summary>
static class VersusScreen
{
    const string OfferPath = "Offers/Battle/Versus";
    const string ViewPath = "Popups/Battle/Versus";
    const string AdapterPath = "Battle/Invitation";
    const string PedestalPath = "Models/Battle/Pedestal";
    const int Order = 30;

    const float Cell = 168;
    const float CellGap = 22;
    const float WindowHeight = 212;

    /// <summary>Metres, for the tallest boss with his sword.</summary>
    const float SeenHeight = 3.6f;

    /// <summary>The parts from left to right, as the boss is rolled.</summary>
    static readonly SwordPartsType[] columns =
    [
        SwordPartsType.Durability,
        SwordPartsType.Power,
        SwordPartsType.Speed,
        SwordPartsType.Width,
        SwordPartsType.Length,
    ];

    /// <summary>
    /// The ores are registered here as well, because AddReels loads them through ReelOres.All while
    /// the view is being built.
    /// </summary>
    public static void Register()
    {
        MadeOnce.Add(PedestalPath, () => Pedestals.Plain(.8f, .12f).Cast().ToMesh("pedestal"));
        ReelOres.Register();
        Catalog.Template(ViewPath, BuildView);
        Catalog.Template(AdapterPath, BuildAdapter);
        Catalog.Add(
            OfferPath,
            () =>
                new PopupDataOffer
                {
                    popupID = "Battle_Versus",
                    popupTemplate = Catalog.Load<Entity>(ViewPath)!.Get<PopupOffer>(),
                    ignoreInitalSet = true,
                    hasDirectButton = true,
                }
        );
    }

    /// <summary>Opens the popup for who asks.</summary>
    public static VersusAdapter Adapter => Catalog.Load<Entity>(AdapterPath)!.Get<VersusAdapter>()!;

    static Entity BuildAdapter()
    {
        var entity = Entity.New("Invitation");
        entity.Add<VersusAdapter>(versus =>
        {
            versus.versusPopupData = Catalog.Load<PopupDataOffer>(OfferPath);
            versus.playerTemplate = FigureTemplates.Hero;
            versus.bossTemplatePathList = FigureTemplates.BossPaths;
            versus.armorSetCatalog = ArmourTemplates.Sets;
            versus.bossStatsCatalog = BossList.All;
            versus.randomEquipData = ArmourTemplates.Equips;
        });
        return entity;
    }

    static Entity BuildView()
    {
        var screen = Kit.Screen("Versus", Order);
        // A margin of -4 lets the ground reach a little past the screen on all sides.
        var ground = Kit.Picture(screen, "Ground", halves, Spot.Inside(-4));
        ground.TakesHits = true;
        var challenge = Kit.Bold(screen, "<name> CHALLENGES YOU!", 66, Spot.TopStrip(92, 96, 120));
        // Some bosses hold their swords far out: not before the player's face.
        var boss = Stage(screen, "Boss", 262, ButtonColour.Red);
        var player = Stage(screen, "Player", -232, ButtonColour.Blue);
        // Late swords reach up to the names.
        Kit.Picture(screen, "Flag", BattleFaces.Flag(0), Spot.Top(196, 80, 56, -390));
        Kit.Bold(screen, "YOU", 52, Spot.Top(196, 240, 70, -210), align: Align.Left);
        // The player's flag and name are fixed, but no boss is rolled yet when this is built: his
        // flag and name start blank and go to the machine below.
        var flag = Kit.Picture(screen, "Boss's flag", null, Spot.Top(196, 80, 56, 140));
        var name = Kit.Bold(screen, "", 52, Spot.Top(196, 300, 70, 350), align: Align.Left);
        var versus = Kit.Bold(screen, "VS", 150, Spot.Top(960, 320, 180), ButtonColour.Red.Letters);
        versus.Colour = Palette.PaleGold;
        var cabinet = Kit.Picture(
            screen,
            "Machine",
            BattleFaces.Cabinet,
            Spot.Top(1318, 1012, 590)
        ).Entity;
        var machine = AddReels(cabinet);
        machine.bossNameTextField = name;
        machine.bossCountryImage = flag;
        machine.challengeTextField = challenge;
        var advice = Kit.Picture(screen, "Advice", Faces.Pill, Spot.Top(1662, 1000, 64)).Entity;
        var words = Kit.Plain(advice, "", 38, Spot.Inside(24, 0, 24, 0));
        var fight = Kit.Button(screen, "FIGHT!", ButtonColour.Orange, Spot.Top(1796, 600, 172))
            .Clicks();
        fight.Entity.Add<Inviting>();
        var close = Kit.CloseButton(screen, Spot.TopRight(76, 80, 96, 96)).Clicks();
        screen.Add<GetsFightReady>(it => it.IsArena = true);
        // The offer comes last because it takes the close button, the fight button and the words
        // made above. The VersusView is made from the offer itself, so it can only be built in
        // here.
        screen.Add<PopupOffer>(offer =>
        {
            offer.closeButton = close;
            offer.directClaimButton = fight.Entity.Add<PopupButton>(it => it.myButton = fight);
            offer.descriptionTextField = words;
            var view = new VersusView(offer);
            (view.Player, view.Boss, view.Reels) = (player, boss, cabinet);
            view.Advice = advice;
        });
        return screen;
    }

    /// <summary>Two colours, parted by a leaning line of gold.</summary>
    static readonly Painter halves = (canvas, area, _) =>
    {
        const float Lean = -.15f;
        var blue = ButtonColour.Blue;
        var red = ButtonColour.Red;
        // Blue fills the whole area before the turn and stays upright; red and gold are then
        // painted over it.
        canvas.Box(area, 0, blue.Top, blue.Lip);
        var middle = area.Centre + new Vector2(-24, 0);
        // Whatever is painted from here to the end of the painter leans around the middle.
        using var turned = canvas.Turned(middle, Lean);
        float height = area.Height * 1.2f;
        // The centre lies one area's width to the right and the rectangle is two widths wide, so
        // its left edge falls on the middle: for a width of 1000 it runs from 0 to 2000 beyond it.
        // The extra fifth of height makes up for the lean at the top and bottom.
        var right = Rect.Around(middle + new Vector2(area.Width, 0), area.Width * 2, height);
        canvas.Box(right, 0, red.Top.Darker(.05f), red.Lip);
        // Painted last, so that it covers the seam between the two colours.
        canvas.Box(Rect.Around(middle, 34, height), 0, Palette.PaleGold, Palette.Gold);
    };

    /// <summary>Where a figure stands on its pedestal.</summary>
    static Entity Stage(Entity screen, string name, float x, ButtonColour colour)
    {
        var stage = Kit.Part(screen, name, Spot.Top(558, 900, 844, x));
        stage.Add<Preview>(it => it.Height = SeenHeight);
        var pedestal = stage.Show("Pedestal", Catalog.Load<Mesh>(PedestalPath)!);
        // Both pedestals load their mesh from the same path; what tells them apart is this
        // material, made anew for each stage.
        pedestal.Shared = [new Material { Colour = colour.Top }];
        return stage;
    }

    // ---- the machine ----

    static SlotMachine AddReels(Entity cabinet)
    {
        // Both lists are filled from left to right in the order of columns, so the same index
        // means the same part in each.
        var own = new List<SlotMachineBox>();
        var boss = new List<SlotMachineBox>();
        for (int i = 0; i < columns.Length; i++)
        {
            // The 2 is the index of the middle one of five columns and centres the row: with steps
            // of 168 + 22 = 190, x runs from -380 to 380. It doesn't follow the length of columns
            // and has to change with it.
            float x = (i - 2) * (Cell + CellGap);
            own.Add(Reel(cabinet, i, Spot.Middle(x, 150, Cell, Cell), ButtonColour.Blue));
            // The number of the enum value is the index into SwordStat.All, so the names are right
            // only while both keep the same order.
            string part = SwordStat.All[(int)columns[i]].Name;
            Kit.Icon(cabinet, Icons.SignOf(columns[i]), Spot.Middle(x, 56, 54, 54));
            Kit.Bold(cabinet, part, 30, Spot.Middle(x, 14, Cell + 16, 40));
            boss.Add(Reel(cabinet, i, Spot.Middle(x, -118, Cell, WindowHeight), ButtonColour.Red));
        }
        return cabinet.Add<SlotMachine>(machine =>
        {
            machine.leaderDataContainer = LeagueLists.Leaders;
            machine.oreTemplateList = ReelOres.All;
            machine.slotMachineBoxList = boss;
            machine.slotMachineBoxList2 = own;
        });
    }

    /// <summary>The reels to the right turn a little longer.</summary>
    static SlotMachineBox Reel(Entity cabinet, int column, Spot spot, ButtonColour colour)
    {
        const float FirstPause = .05f;
        const float LastPause = .17f;
        const float LaterReel = .06f;
        const int Steps = 14;
        var window = Kit.Picture(cabinet, "Window", BattleFaces.ReelWindow(colour), spot).Entity;
        var root = Kit.Part(window, "Ore", Spot.All);
        Kit.Picture(window, "Shade", BattleFaces.ReelShade, Spot.All);
        // Scales both pauses below: the leftmost column gets 1 - .06 * 4 = .76, the last one gets
        // 1.
        float pace = 1 - LaterReel * (columns.Length - 1 - column);
        return window.Add<SlotMachineBox>(box =>
        {
            box.swordPartType = columns[column];
            box.spawnRoot = root;
            // The pause grows from step 0 to step 14, so a reel slows down: column 0 goes from
            // .038 to about .129, column 4 from .05 to .17.
            box.machineCurve = Curve.Of((0, FirstPause * pace), (Steps, LastPause * pace));
            // Red marks the reels of the boss, so the colour decides the sounds as well as the
            // look; blue reels leave here with theirs unset.
            if (colour != ButtonColour.Red)
                return;
            box.rouletteSfx = SfxData.Of("Sounds/SFX_ReelTick", changePitch: true);
            box.rouletteFinishedSfx = SfxData.Of("Sounds/SFX_ReelStop");
        });
    }
}
