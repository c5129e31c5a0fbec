/*
 * Builds the ores of the board in code and hands them out through the catalogue. Register files a
 * builder for each level from 0 to the highest and for the super ore; Of and the properties above
 * it load by the same path, so Register has to run first. Build puts what is touched and dragged
 * on the root, hangs the model, the lights and the number badge under a "Look" child, and wires
 * the drag events to OreLife and OreBase. BadgeGround keeps the badge's plate in step with its
 * number.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Scenes;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// The ores of the board: "Ores/1" and so on, and the super ore. The root carries what is touched; all
/// that is seen stands below it and may lean, bounce and squash.
/// </summary>
public static class OreTemplates
{
    /// <summary>
    /// Scales the model alone. The collider goes by Radius, so a change to one leaves the other as
    /// it was.
    /// </summary>
    const float Size = 1.12f;
    public const float Radius = .44f;

    static readonly Colour ink = Colour.Of(0x2B2468);

    /// <summary>
    /// Starts at 1, which leaves out the slag of level 0. Each read loads the ores again and makes
    /// a new list.
    /// </summary>
    public static List<OreBase> All =>
        [.. Enumerable.Range(1, OreModel.HighestLevel).Select(level => Of(level))];

    public static OreBase Super => Of(SessionStatic.SuperOreLevel);

    /// <summary>What an empty slot throws into the bowl.</summary>
    public static OreBase Slag => Of(0);

    /// <summary>
    /// Takes only levels that Register has added: 0 to OreModel.HighestLevel, and
    /// SessionStatic.SuperOreLevel. The ! marks rest on that and check nothing when it runs.
    /// </summary>
    public static OreBase Of(int level) => Catalog.Load<Entity>(PathOf(level))!.Get<OreBase>()!;

    public static void Register()
    {
        for (int level = 0; level <= OreModel.HighestLevel; level++)
            Add(level);
        Add(SessionStatic.SuperOreLevel);
    }

    /// <summary>
    /// The badge mesh is filed along with its ore because AddBadge loads it by the same path while
    /// Build runs.
    /// </summary>
    static void Add(int level)
    {
        Catalog.Template(PathOf(level), () => Build(level));
        Catalog.Add(BadgeOf(level), () => new Mesh($"badge {level}", () => Badge(level)));
    }

    static string PathOf(int level) => $"Ores/{level}";

    static string BadgeOf(int level) => $"Models/Badges/{level}";

    static Entity Build(int level)
    {
        var ore = Entity.New(PathOf(level));
        ore.Layer = Layers.Of(GameLayers.Draggable);
        var body = ore.Add<Body>(it =>
        {
            // It slides and bounces, but its front stays in view.
            it.LockedTurns = Vector3.One;
            it.Drag = .6f;
        });
        // The centre sits one radius up, so the lowest point of the ball is the root's own origin
        // and the ore rests on it. OreLife.MakeRoom keeps to this when it swaps the shape.
        var collider = ore.Add<Collider>(it =>
        {
            it.Shape = new Ball { Radius = Radius };
            it.Centre = new Vector3(0, Radius, 0);
        });
        var drag = ore.Add<DraggableItemExample>(it => it.throwSpeed = .5f);
        var look = Entity.New("Look", ore);
        var model = Entity.New("Model", look);
        model.LocalScale = new Vector3(Size);
        var renderer = model.Add<Renderer>(it =>
        {
            // Level 0 borrows the model of level 1 and is then covered in raw iron.
            it.Mesh = Catalog.Load<Mesh>($"Models/Ores/{Math.Max(level, 1)}");
            if (level == 0)
                it.Shared = [SwordLooks.RawIron];
            it.GroundShade = .5f;
        });
        Pool(look, "Light", 1.35f, ColourOf(level).Fade(.55f));
        var highlight = Pool(look, "Highlight", 2.1f, Colour.Of(0xFFE28A)).Entity;
        // Must start hidden: OreLife takes an ore as unwanted at first, and its ShowWanted returns
        // early when nothing changes.
        highlight.Shown = false;
        var text = AddBadge(look, level);
        var life = ore.Add<OreLife>(it =>
        {
            it.Look = look;
            it.Model = model;
            it.Highlight = highlight;
            // The badge, not the text, carries StaysInSight, hence the step up to the parent.
            // OreLife scales its Place with the stone, so the number stays at the rim.
            it.Number = text.Entity.Parent?.Get<StaysInSight>();
        });
        // Taking the ore stops a leap back to the table, which would otherwise go on moving it
        // under the finger.
        drag.onDragStartEvent.Wire(life.Take);
        ore.Add<OreBase>(it =>
        {
            // In this order: an ore that comes back to its own slot ends there held.
            drag.onDragEndEvent.Wire(it.CheckNearbyOre);
            drag.onDragEndEvent.Wire(it.CheckSlot);
            drag.onDragEndEvent.Wire(it.CheckSnap);
            // A lost drag runs CheckSnap alone, without the two checks that come first at a normal
            // end.
            drag.onDragLostEvent.Wire(it.CheckSnap);
            it.oreLevel = level;
            it.isSuperOre = level == SessionStatic.SuperOreLevel;
            it.meshRoot = look;
            it.highlightRoot = highlight;
            it.oreLayer = Layers.Mask(GameLayers.Draggable);
            it.slotLayer = Layers.Mask(GameLayers.Slot);
            // These dictionaries have an entry for the sword mode only, so a lookup for another
            // mode finds nothing.
            it.swordModeOreTextFieldDict = new() { [SwordModeTypes.Sword] = text };
            it.swordModeRbDict = new() { [SwordModeTypes.Sword] = body };
            it.swordModeColDict = new() { [SwordModeTypes.Sword] = collider };
            it.swordModeBlendSkinnedMeshRendererDict = new() { [SwordModeTypes.Sword] = renderer };
        });
        return ore;
    }

    /// <summary>
    /// Level 0 gets a fixed colour and is not passed on to OreModel.Colour. The pool of light and
    /// the badge's ring both use the result.
    /// </summary>
    static Colour ColourOf(int level) =>
        level == 0 ? Colour.Of(0x8A7C9A) : Colour.Of(OreModel.Colour(level));

    static LightPanel Pool(Entity under, string name, float size, Colour colour)
    {
        var pool = Entity.New(name, under);
        pool.LocalPosition = new Vector3(0, .03f, 0);
        return pool.Add<LightPanel>(it =>
        {
            it.Kind = LightKind.Pool;
            it.Size = new Vector2(size);
            it.First = colour;
            it.Second = it.Rim = colour.Fade(0);
            it.Detail = 0;
        });
    }

    // ---- the number ----

    const float BadgeHeight = .36f;

    /// <summary>
    /// Except for the super ore, width equals height, and Pill then gives a circle.
    /// </summary>
    static float BadgeWidth(int level) => level == SessionStatic.SuperOreLevel ? .62f : BadgeHeight;

    /// <summary>The level's number at the lower right of the ore, flat to the eye.</summary>
    static WorldText AddBadge(Entity look, int level)
    {
        var badge = Entity.New("Badge", look);
        badge.Add<StaysInSight>(it => it.Place = new Vector3(.36f, .2f, -.32f));
        badge.LocalAngles = BoardPlan.FacingEye;
        var ground = badge.Add<Renderer>(it =>
        {
            it.Mesh = Catalog.Load<Mesh>(BadgeOf(level));
            it.CastsShadow = false;
        });
        var number = Entity.New("Number", badge);
        number.LocalPosition = new Vector3(0, 0, -.09f);
        var text = number.Add<WorldText>(it =>
        {
            it.Height = .21f;
            it.Box = new Vector2(BadgeWidth(level) - .1f, .3f);
            it.Colour = ink;
            it.EdgeWidth = 0;
        });
        badge.Add<BadgeGround>(it =>
        {
            it.Text = text;
            it.Ground = ground;
        });
        return text;
    }

    /// <summary>A white plate in a ring of the ore's colour.</summary>
    static Mesh Badge(int level)
    {
        var badge = new MeshBuilder();
        float width = BadgeWidth(level);
        badge.Finish = Surface.Pack(.2f, fill: .9f);
        badge.Colour = ColourOf(level).Packed;
        badge.At(0, 0, 0).Extrude(Pill(width, BadgeHeight), .06f, .012f);
        badge.Colour = Tint.Of(0xFFFFFF);
        // The plate is .08 smaller both ways, which leaves .04 of the ring on each side. The shift
        // along Z keeps the faces of the two equally deep bodies apart.
        badge.At(0, 0, .03f).Extrude(Pill(width - .08f, BadgeHeight - .08f), .06f, .012f);
        return badge.ToMesh($"badge {level}");
    }

    /// <summary>
    /// Two half circles, pushed apart by the straight part. The half step puts the first point at
    /// 7.5 degrees and none at 90 or 270, where the cosine would be 0 and belong to neither side.
    /// For .62 by .36 the radius is .18 and each half moves out by .13. The width must not be less
    /// than the height, or the halves would cross.
    /// </summary>
    static List<Vector2> Pill(float width, float height)
    {
        const int Points = 24;
        float radius = height / 2;
        float straight = (width - height) / 2;
        var outline = new List<Vector2>();
        for (int point = 0; point < Points; point++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (point + .5f) / Points);
            outline.Add(new(cos * radius + MathF.Sign(cos) * straight, sin * radius));
        }
        return outline;
    }
}

/// <summary>The plate behind a number goes with it.</summary>
public sealed class BadgeGround : Component
{
    public WorldText? Text;
    public Renderer? Ground;

    /// <summary>
    /// The state goes one way, from the text to the plate, and is written only when the two differ.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (Text != null && Ground != null && Ground.On != Text.On)
            Ground.On = Text.On;
    }
}
