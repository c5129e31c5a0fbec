using Ashbrand.Content.Battle;
using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What the player sees of the interface in the arena: his league above, health and breath of both, his
/// skills below.
/// </summary>
sealed class BattleScreen
{
    const string SkillPath = "Battle/Skill button";
    const float SkillSize = 184;
    const float SkillGap = 60;

    const float BarWidth = 472;
    const float BarHeight = 60;
    const float BarsDown = 336;

    BattleScreen()
    {
        // The boss's name stands below the money.
        Scene = new SceneInterface(Signs.Pause, tokens: Spot.TopLeft(262, 104, 196, 64));
        Fight = Kit.Part(Scene.Canvas, "Fight", Spot.All);
        // Each hit pays: they must not hide the fighters.
        var paid = FlyingCoins.Build(Scene.Canvas).collectBurst!;
        paid.Size = 56;
        paid.Spread = 130;
    }

    public SceneInterface Scene { get; }

    public StartUpgradeManager? Boosts { get; private set; }

    /// <summary>Hidden until the arena is open.</summary>
    Entity Fight { get; }

    public static BattleSkillButton SkillButton =>
        Catalog.Load<Entity>(SkillPath)!.Get<BattleSkillButton>()!;

    public static void Register() => Catalog.Template(SkillPath, BuildSkillButton);

    public static BattleScreen Build() => new();

    /// <summary>Gives the manager of the fight all that it writes into.</summary>
    public void Fill(BattleManager battle)
    {
        battle.battleCanvasRoot = Fight;
        AddLeague(battle);
        battle.playerBattleSlider = Bars("Player", ButtonColour.Green, -1);
        battle.bossBattleSlider = Bars("Boss", ButtonColour.Red, 1);
        AddNames(battle);
        AddVictory();
        battle.skillButtonHolder = Kit.Part(Fight, "Skills", Spot.BottomStrip(172, SkillSize, 40));
        battle.skillButtonHolder.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = SkillGap;
            stack.Packing = Align.Centre;
        });
        Boosts = ArenaBoosts.Build(Scene.Holder, battle.skillButtonHolder, SkillSize, SkillGap);
        battle.tapToStartRoot = StartHint();
        AddWayOut();
    }

    // ---- the league ----

    void AddLeague(BattleManager battle)
    {
        battle.leagueTextField = Kit.Bold(Fight, "LEAGUE", 44, Spot.Top(72, 400, 60));
        var bar = Kit.Bar(Fight, "League", ButtonColour.Orange, Spot.Top(136, 300, 28));
        var won = new List<Entity>();
        var current = new List<Entity>();
        for (int fight = 0; fight < 3; fight++)
        {
            var spot = Spot.Left(fight * 100, 36, 36);
            Kit.Picture(bar.Entity, "Later", BattleFaces.LaterDot, spot);
            won.Add(Kit.Picture(bar.Entity, "Won", BattleFaces.WonDot, spot).Entity);
            current.Add(Kit.Picture(bar.Entity, "Next", BattleFaces.NextDot, spot).Entity);
        }
        var glow = Kit.Light(
            bar.Entity,
            Festive.Twinkles(4, Colour.White),
            Spot.Right(-14, 100, 100)
        );
        var prize = Kit.Picture(bar.Entity, "Prize", null, Spot.Right(-14, 92, 92));
        battle.battleProgressBar = bar.Entity.Add<ProgressBarBase>(league =>
        {
            league.fillImage = bar;
            league.activeDotsList = won;
            league.currentDotsList = current;
            league.battleDiamondCatalog = LeagueLists.Diamonds;
            league.leagueCompleteImage = prize;
            league.leagueCompleteExtension = glow;
        });
    }

    // ---- the two fighters ----

    /// <summary>`side` is -1 for the left one.</summary>
    BattleSlider Bars(string name, ButtonColour colour, int side)
    {
        var root = Kit.Part(Fight, name, Spot.Top(BarsDown, BarWidth, 140, side * 268));
        var (now, before) = Kit.HealthBar(
            root,
            "Health",
            colour,
            Spot.Top(30, BarWidth, BarHeight)
        );
        before.Entity.Add<FollowsLoss>(it => it.Now = now);
        var health = Kit.Bold(now.Entity, "", 38, Spot.All);
        float width = BarWidth * .8f;
        var breath = Kit.Picture(
            root,
            "Breath",
            breathFace,
            Spot.Top(94, width, 46, side * (BarWidth - width) / 2)
        );
        Kit.Bold(breath.Entity, "BREATH", 30, Spot.All);
        breath.Entity.Add<WarnsOfBreath>(it => it.IsHeard = side < 0);
        if (side < 0)
            AddCallToBreathe(breath);
        return root.Add<BattleSlider>(slider =>
        {
            slider.healthSlider = now;
            slider.staminaSlider = breath;
            slider.healthTextField = health;
            slider.fullColor = Colour.Of(0xFFE14A);
            slider.lowColor = Colour.Of(0xFF6A3D);
        });
    }

    /// <summary>Where the eye is in a fight: between the fighters' feet and the thumb.</summary>
    void AddCallToBreathe(Picture breath)
    {
        var call = Kit.Part(Fight, "Call", Spot.Bottom(452, 1000, 260));
        Kit.Bold(call, "CATCH YOUR BREATH", 88, Spot.Middle(0, 56, 980, 120), Palette.Groove);
        var bar = Kit.Bar(call, "Back", ButtonColour.Orange, Spot.Middle(0, -46, 560, 64));
        call.Shown = false;
        breath.Entity.Add<CallsToBreathe>(it => (it.Call, it.Back) = (call, bar));
    }

    /// <summary>Where the bars were.</summary>
    void AddVictory()
    {
        var words = Kit.Bold(
            Fight,
            "YOU WIN!",
            190,
            Spot.Top(BarsDown + 40, 1000, 240),
            ButtonColour.Orange.Letters
        );
        (words.Colour, words.Foot) = (Colour.Of(0xFFF6B8), Colour.Of(0xFFB81F));
        words.Entity.Shown = false;
        Fight.Add<SaysVictory>(it => it.Words = words.Entity);
    }

    /// <summary>A bar in the colour of its picture.</summary>
    static readonly Painter breathFace = (canvas, area, picture) =>
    {
        float corner = area.Height / 2;
        if (picture.Filled < .25f)
            canvas.Box(area.Grow(8, 8), corner + 8, ButtonColour.Red.Top, ButtonColour.Red.Bottom);
        canvas.Box(area, corner, Palette.Groove, Palette.LowGroove);
        var inside = area.Shrink(4);
        float width = inside.Width * picture.Filled;
        if (width < inside.Height)
            return;
        var colour = picture.Colour with { A = 1 };
        canvas.Box(
            inside.LeftPart(width),
            corner,
            colour.Lighter(.2f),
            Colour.Mix(colour, ButtonColour.Orange.Bottom, .35f)
        );
    };

    void AddNames(BattleManager battle)
    {
        const float Down = 222;
        Kit.Picture(Fight, "Flag", BattleFaces.Flag(0), Spot.TopLeft(70, Down, 64, 44));
        Kit.Bold(Fight, "YOU", 42, Spot.TopLeft(260, Down, 280, 56), align: Align.Left);
        battle.bossCountryImage = Kit.Picture(
            Fight,
            "Boss's flag",
            BattleFaces.Flag(1),
            Spot.TopRight(70, Down, 64, 44)
        );
        battle.bossNameField = Kit.Bold(
            Fight,
            "",
            42,
            Spot.TopRight(264, Down, 290, 56),
            align: Align.Right
        );
        battle.bossLevelField = Kit.Bold(
            Fight,
            "",
            32,
            Spot.TopRight(426, Down + 4, 160, 44),
            align: Align.Left
        );
    }

    // ---- before the first tap ----

    Entity StartHint()
    {
        var hint = Kit.Part(Fight, "Hint", Spot.Bottom(480, 900, 240));
        Kit.Picture(hint, "Finger", Signs.PointingHand(), Spot.Middle(0, 60, 170, 170))
            .Entity.Add<Taps>();
        Kit.Bold(hint, "TAP TO FIGHT", 66, Spot.Middle(0, -74, 800, 84));
        return hint;
    }

    // ---- skills ----

    static Entity BuildSkillButton()
    {
        var root = Entity.New("Skill");
        root.Add<Area>(area => area.Size = new Vector2(SkillSize));
        var button = Kit.SkillButton(
                root,
                "SKILL",
                Icons.Of("whirl"),
                ButtonColour.Orange,
                Spot.Middle(SkillSize, SkillSize),
                out var filler
            )
            .Clicks();
        var word = button.Entity.Below<Label>(hidden: true)!;
        root.Add<BattleSkillButton>(skill =>
        {
            skill.mButton = button;
            skill.icon = button.Entity.BelowNamed("Picture")!.Get<Picture>();
            skill.label = word;
            skill.unlockFiller = filler;
        });
        button.Entity.Add<ShowsReadiness>(it =>
        {
            it.Word = word;
            it.Filler = filler;
        });
        return root;
    }

    /// <summary>A fight can be left at any time, but not by a finger that only wants to strike.</summary>
    void AddWayOut() =>
        Kit.Button(
                Scene.Settings.panel!,
                "LEAVE THE FIGHT",
                ButtonColour.Purple,
                Spot.Bottom(230, 640, 140)
            )
            .Clicks()
            .Clicked.Wire(() => Singleton.Get<BattleManager>()?.CloseBattleArea());
}
