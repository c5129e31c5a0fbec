using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>Gates that are armed with bullets and then raise the power by whole levels.</summary>
static class PowerGates
{
    const float BarWidth = 1.7f;
    const float BarHeight = .26f;
    const int Edge = 0x7A3A00;

    public static string Of(int hits, int levels)
    {
        string path = $"GunRun/Power gates/{hits}, {levels}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => Build(hits, levels));
        return path;
    }

    static Entity Build(int hits, int levels)
    {
        var root = Entity.New("Power gate");
        root.Layer = TargetLayers.Targets;
        root.AddSensor(new Vector3(2.36f, 3, .5f));
        var door = Entity.New("Door", root);
        var posts = door.Show("Posts", GunRunModels.Of("Arming posts"));
        var pane = door.Shine(
            LightKind.Field,
            UpgradeGate.PaneMiddle,
            new Vector2(UpgradeGate.Width - .26f, 2.3f),
            0xB9C6EE,
            0x6A74B8,
            .75f
        );
        GunGates.Write(door, .74f, .4f).With("POWER", Edge);
        var number = GunGates.Write(door, .06f, 1).With("", Edge);
        var (bar, fill) = AddBar(door);
        var progress = GunGates.Write(bar, 0, .26f).With("", Edge);
        progress.Entity.LocalPosition = new Vector3(0, 0, -.08f);
        var ready = GunGates.Write(door, -.76f, .36f).With("READY!", Edge);
        ready.Entity.Shown = false;
        var upgrade = root.Add<AdjustablePowerUpgradeDoor>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
            it.hitCount = hits;
            it.powerLevelDifference = levels;
            it.levelTextField = number;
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

    static WorldText With(this WorldText text, string words, int edge)
    {
        text.Text = words;
        text.Edge = Colour.Of(edge);
        return text;
    }

    /// <summary>The filling grows from its left end.</summary>
    static (Entity Bar, Entity Fill) AddBar(Entity door)
    {
        var bar = Entity.New("Bar", door);
        bar.LocalPosition = UpgradeGate.PaneMiddle + new Vector3(0, -.76f, -.1f);
        bar.Show("Back", GunRunModels.Of("Bar")).Shared = [Coloured(0x2B2468)];
        var fill = Entity.New("Fill", bar);
        fill.LocalPosition = new Vector3(-BarWidth / 2, 0, -.03f);
        fill.LocalScale = new Vector3(0, .74f, 1);
        fill.Show("Front", GunRunModels.Of("Bar"), new Vector3(BarWidth / 2, 0, 0)).Shared =
        [
            Coloured(0xFFC73A),
        ];
        return (bar, fill);
    }

    public static Shaping.MeshBuilder Bar() =>
        new Shaping.MeshBuilder().Paint(0xFFFFFF, .5f).Box(BarWidth, BarHeight, .05f, .02f);

    static Material Coloured(int colour) => new() { Colour = Colour.Of(colour), Glow = .3f };
}

/// <summary>Grey until it is armed, then golden.</summary>
public sealed class PowerGateShow : Component
{
    public AdjustablePowerUpgradeDoor? Door;
    public LightPanel? Pane;

    protected override void OnCreated() => Door?.armed.Add(Light);

    void Light()
    {
        if (Pane == null)
            return;
        Pane.First = Colour.Of(0xFFE27A).Fade(.8f);
        Pane.Second = Colour.Of(0xFF9A2E).Fade(.8f);
        Tween.PunchScale(Entity, new Vector3(.12f), .35f, 4);
    }
}
