/*
 * Builds single gates that shift the power by levels, and offers them as templates in the Catalog.
 * Raising and Lowering both go through Of, which registers Build under a path made of sign, levels
 * and hits. Build lays out the pane, the texts, the bar and the badge, then hands them to
 * AdjustablePowerUpgradeDoor, which is told how many hits arm it. PowerGateShow waits for that
 * door's `armed` event and then recolours the pane.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Gates that change the power by whole levels. One that raises it has to be armed with bullets; the first
/// bullet arms one that lowers it, so who keeps away from it doesn't wake it.
/// </summary>
static class PowerGates
{
    const float BarWidth = 1.7f;
    const float BarHeight = .26f;
    const int Edge = 0x7A3A00;
    const int LoweringEdge = 0x8E1040;
    static readonly Vector3 badgePlace = new(0, 2.85f, 0);

    public static string Raising(int hits, int levels) => Of(hits, levels, raises: true);

    public static string Lowering(int levels) => Of(1, levels, raises: false);

    static string Of(int hits, int levels, bool raises)
    {
        // Sign, levels and hits are all that Build depends on, so gates that agree in them share a
        // template. Lowering by 2 gives "-2, 1", since its hits are fixed at 1.
        string path = $"GunRun/Power gates/{(raises ? "+" : "-")}{levels}, {hits}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => Build(hits, levels, raises));
        return path;
    }

    static Entity Build(int hits, int levels, bool raises)
    {
        int edge = raises ? Edge : LoweringEdge;
        var root = Entity.New("Power gate");
        root.Layer = TargetLayers.Targets;
        root.AddSensor(new Vector3(2.36f, 3, .5f));
        var door = Entity.New("Door", root);
        var posts = door.Show("Posts", GunRunModels.Of(raises ? "Arming posts" : "Lowering posts"));
        var pane = door.Shine(
            LightKind.Field,
            UpgradeGate.PaneMiddle,
            new Vector2(UpgradeGate.Width - .26f, 2.3f),
            0xB9C6EE,
            0x6A74B8,
            .75f
        );
        GunGates.Write(door, .74f, .4f).With("POWER", edge);
        // In the measure of the other gates. Arming it earns one level more.
        string gain = $"{(raises ? "+" : "-")}{(levels + 1) * GunValues.PowerRung}";
        // With 2 levels the text shows three rungs of power, with a plus or a minus before them.
        GunGates.Write(door, .06f, 1).With(gain, edge);
        var (bar, fill) = AddBar(door);
        var progress = GunGates.Write(bar, 0, .26f).With("", edge);
        // Write places a text from the middle of the pane, but the bar already stands at the pane,
        // so the place is set again, now counted from the bar.
        progress.Entity.LocalPosition = new Vector3(0, 0, -.08f);
        var ready = GunGates.Write(door, -.76f, .36f).With(raises ? "READY!" : "CAREFUL!", edge);
        // Hidden at first; the door receives it as the holder of its full text.
        ready.Entity.Shown = false;
        var badge = door.Show("Ore", GunRunModels.Of("Badge"), badgePlace);
        var ore = door.Write("", badgePlace + new Vector3(.3f, .2f, -.3f), .42f, new(1, .5f), edge);
        var upgrade = root.Add<AdjustablePowerUpgradeDoor>(it =>
        {
            it.doorPowerHolder = badge;
            it.oreMaterials = Ores;
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
            // The same component serves both directions; this flag, the hits and the levels are
            // what tell a raising gate from a lowering one.
            it.increaseDoor = raises;
            it.hitCount = hits;
            it.powerLevelDifference = levels;
            it.levelTextField = ore;
            it.healthTextField = progress;
            it.healthFill = fill;
            it.sliderHolder = bar;
            it.fullTextHolder = ready.Entity;
            it.doorRoot = door;
            it.bulletHitSfx = SfxData.Of("Sounds/SFX_GateHit", changePitch: true);
            it.doorEnableSfx = SfxData.Of("Sounds/SFX_GateArmed");
            it.playerEnterSfx = SfxData.Of("Sounds/SFX_GateArmed");
        });
        root.Add<PowerGateShow>(show =>
        {
            show.Door = upgrade;
            show.Pane = pane;
        });
        return root;
    }

    /// <summary>By level: what would have to be melted for the same power.</summary>
    static List<Material> Ores
    {
        get
        {
            // One list for all power gates, made under this path the first time it is missing. The
            // position in the list is the level, from 0 up to and including the highest, hence the
            // + 1. Level 0 borrows the colour of level 1: with a highest level of 5 there would be
            // six materials, the first two alike.
            const string Path = "GunRun/Ores of power";
            if (!Catalog.Has(Path))
                Catalog.Add(
                    Path,
                    () =>
                        Enumerable
                            .Range(0, SessionStatic.MaxSwordPartLevel + 1)
                            .Select(level => Coloured(OreModel.Colour(Math.Max(level, 1))))
                            .ToList()
                );
            return Catalog.Load<List<Material>>(Path)!;
        }
    }

    public static MeshBuilder Badge() => new MeshBuilder().Gem(0xFFFFFF, .3f).Crystal(.24f, .62f);

    /// <summary>
    /// Returns the same text, so that writing and dressing it fit in one expression.
    /// </summary>
    static WorldText With(this WorldText text, string words, int edge)
    {
        text.Text = words;
        text.Edge = Colour.Of(edge);
        return text;
    }

    /// <summary>The filling grows from its left end.</summary>
    static (Entity Bar, Entity Fill) AddBar(Entity door)
    {
        // The fill entity sits at the left end, at -.85, and its model is moved right by the same
        // .85. Scaling the entity in X therefore keeps the left edge in place: at .5 the filling
        // reaches from -.85 to 0. Both offsets have to stay half of BarWidth.
        var bar = Entity.New("Bar", door);
        bar.LocalPosition = UpgradeGate.PaneMiddle + new Vector3(0, -.76f, -.1f);
        bar.Show("Back", GunRunModels.Of("Bar")).Shared = [Coloured(0x2B2468)];
        var fill = Entity.New("Fill", bar);
        fill.LocalPosition = new Vector3(-BarWidth / 2, 0, -.03f);
        // A width of 0 shows an empty bar; the height of .74 leaves a rim of the back visible
        // above and below.
        fill.LocalScale = new Vector3(0, .74f, 1);
        fill.Show("Front", GunRunModels.Of("Bar"), new Vector3(BarWidth / 2, 0, 0)).Shared =
        [
            Coloured(0xFFC73A),
        ];
        return (bar, fill);
    }

    /// <summary>
    /// Painted white because the back and the filling share this model and get their colours from
    /// their materials.
    /// </summary>
    public static MeshBuilder Bar() =>
        new MeshBuilder().Paint(0xFFFFFF, .5f).Box(BarWidth, BarHeight, .05f, .02f);

    static Material Coloured(int colour) => new() { Colour = Colour.Of(colour), Glow = .3f };
}

/// <summary>Grey until it is armed, then golden, or red where power is lost.</summary>
public sealed class PowerGateShow : Component
{
    public AdjustablePowerUpgradeDoor? Door;
    public LightPanel? Pane;

    /// <summary>
    /// Until the door is armed, the pane keeps the pale colours that Build gave it.
    /// </summary>
    protected override void OnCreated() => Door?.armed.Add(Light);

    void Light()
    {
        if (Pane == null)
            return;
        // The direction is read when the door is armed, so it follows the door's own flag and
        // needs no copy here.
        bool raises = Door is { increaseDoor: true };
        Pane.First = Colour.Of(raises ? 0xFFE27A : 0xFF8A7A).Fade(.8f);
        Pane.Second = Colour.Of(raises ? 0xFF9A2E : 0xFF2E5E).Fade(.8f);
        Tween.PunchScale(Entity, new Vector3(.12f), .35f, 4);
    }
}
