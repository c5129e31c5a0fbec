/*
 * Builds the blades, guards and handles of swords for each level from 0 to MetalAge.Highest, and
 * supplies the building blocks that axes use too. Register stores one factory per part under the
 * key from PathOf, and Of loads the part by the same key. NewPart makes the common base, an entity
 * with a turned model below it and a SwordPartBase that knows its renderer; Blade and Fitting then
 * hang their extras on that base. Much of what they add starts hidden, switched off or held, and
 * is handed to the part's lists, through which it can be reached later.
 */
using Ashbrand.Content.Battle;
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Sword;

/// <summary>
/// The models of a sword's parts at every level, as templates. They lie along z: from the grip to the
/// tip, with the flat side up.
/// </summary>
static class PartModels
{
    /// <summary>Meshes stand upright; weapons lie.</summary>
    public static readonly Vector3 Lying = new(90, 0, 0);

    /// <summary>Length of a plain blade, before width and length stretch it.</summary>
    static readonly float plainLength = BladeModel.Length * SwordModel.LengthOf(0);
    /// <summary>
    /// Height of the cutting box across the flat side. It is the same at every level, while the
    /// width grows.
    /// </summary>
    const float EdgeThickness = .3f;

    /// <summary>Where each shard of a broken blade sits, in blade lengths.</summary>
    static readonly float[] shardPlaces = [.12f, .36f, .61f, .87f];

    public static void Register()
    {
        for (int level = 0; level <= MetalAge.Highest; level++)
        {
            // A fresh copy for each round, because the factories may run after the loop has moved
            // on; capturing `level` would give them all its last value.
            int of = level;
            Catalog.Template(PathOf(SwordPartsType.Power, of), () => Blade(of));
            Catalog.Template(
                PathOf(SwordPartsType.Durability, of),
                () => Fitting(SwordPartsType.Durability, "Guards", of)
            );
            Catalog.Template(
                PathOf(SwordPartsType.Speed, of),
                () => Fitting(SwordPartsType.Speed, "Handles", of)
            );
        }
    }

    /// <summary>
    /// Register and Of must agree on this key, so both build it here. Axes use a prefix of their
    /// own, which keeps the two sets apart.
    /// </summary>
    static string PathOf(SwordPartsType type, int level) => $"Swords/{type}/{level}";

    /// <summary>Width and length have no model.</summary>
    public static SwordPartBase? Of(SwordPartsType type, int level) =>
        Catalog.Load<Entity>(PathOf(type, level))?.Get<SwordPartBase>();

    /// <summary>Builds a guard or a handle.</summary>
    static Entity Fitting(SwordPartsType type, string meshes, int level)
    {
        var part = NewPart(type, SwordModeTypes.Sword, meshes, level, out _);
        if (type == SwordPartsType.Durability)
            AddDiamondPlaces(part);
        return part;
    }

    /// <summary>Places for diamonds on both flat sides of the guard, over its own stone.</summary>
    static void AddDiamondPlaces(Entity guard)
    {
        var holder = Entity.New("Diamonds", guard);
        // Moves the holder along z to the height of the guard, so both sides below can be placed
        // from one point.
        holder.LocalPosition = new Vector3(0, 0, GuardModel.Height);
        guard.Add<BattleDiamondPlacer>(placer =>
        {
            placer.battleDiamondCatalog = LeagueLists.Diamonds;
            placer.socketTemplate = LeagueLists.Socket;
            placer.mainRootHolder = holder;
            (placer.diamondRoot, placer.socketRoot) = Mount("Front", 0);
            (placer.diamondRootBack, placer.socketRootBack) = Mount("Back", 180);
        });

        (Entity Diamond, Entity Socket) Mount(string name, float turn)
        {
            const float Thickness = .16f;

            // The placer lifts the stone by this share of its size; it has to stay in its ring.
            const float Lift = .227f;
            var side = Entity.New(name, holder);
            // Turning the back side by 180 degrees about z flips its y axis: the same offset of
            // .16 that lifts the front mount above the guard puts the back one at -.16.
            side.LocalAngles = new Vector3(0, 0, turn);
            return (Part("Diamond", .42f, Lift), Part("Socket", .36f, 0));

            Entity Part(string part, float size, float lift)
            {
                var mount = Entity.New(part, side);
                // Cancels the placer's lift beforehand. A diamond of size .42 is set back by .42 *
                // .227, about .095, along z; the socket has lift 0 and stays in the middle.
                mount.LocalPosition = new Vector3(0, Thickness, -size * lift);
                mount.LocalAngles = Lying;
                mount.LocalScale = new Vector3(size);
                return mount;
            }
        }
    }

    /// <summary>A part with its mesh, its growth and the metal of its level.</summary>
    public static Entity NewPart(
        SwordPartsType type,
        SwordModeTypes mode,
        string meshes,
        int level,
        out SwordPartBase part
    )
    {
        var entity = Entity.New($"{meshes} {level}");
        // There is no mesh for level 0, so it borrows that of level 1 and differs by its material
        // and weights. The model is a child, which keeps its turn away from the part's own axes:
        // edges, trails and shards can be laid out along z.
        var renderer = Model(entity, "Model", $"Models/{meshes}/{Math.Max(level, 1)}");
        renderer.Shared = [level == 0 ? SwordLooks.RawIron : SwordLooks.Metal];
        var form = PartShapes.WeightsOf(level);
        // The renderer needs a weight for each shape by position, so shapes that the form leaves
        // out are filled with 0.
        if (level == 0)
            renderer.Weights =
            [
                .. Enumerable
                    .Range(0, PartShapes.Count)
                    .Select(shape => form.GetValueOrDefault(shape)),
            ];
        part = entity.Add<SwordPartBase>(it =>
        {
            it.swordPartType = type;
            it.swordMode = mode;
            it.skinnedRendererList = [renderer];
            it.elementalRendererList = [renderer];
            it.elementalSwordCatalog = SwordLooks.Elements;
            // Spread into a list of its own, so a change to one part's list does not reach
            // PartShapes.Growth or other parts.
            it.upgradeableBlendIndexList = [.. PartShapes.Growth];
            // Done at every level, not just at level 0: the part's cached blends start from the
            // form of its level.
            foreach (var (shape, weight) in form)
                it.CachedBlendsList[shape] = weight;
        });
        return entity;
    }

    /// <summary>
    /// Returns the renderer rather than the entity; callers reach the child through its Entity. The
    /// mesh must already be in the catalog under the given key.
    /// </summary>
    public static Renderer Model(Entity under, string name, string mesh)
    {
        var model = Entity.New(name, under);
        model.LocalAngles = Lying;
        return model.Add<Renderer>(it => it.Mesh = Catalog.Load<Mesh>(mesh));
    }

    /// <summary>
    /// NewPart comes first, since each later step hangs something on the part it hands out. Sharpen
    /// must come before anything that reads colList.
    /// </summary>
    static Entity Blade(int level)
    {
        var entity = NewPart(
            SwordPartsType.Power,
            SwordModeTypes.Sword,
            "Blades",
            level,
            out var part
        );
        // From .62 at level 0, each level adds .014, so level 5 is .69 wide. Length does not
        // depend on the level here.
        float width = .62f + .014f * level;
        // With its middle at half the length, the box runs from the origin at the guard to the
        // tip.
        Sharpen(part, new Vector3(width, EdgeThickness, plainLength), plainLength / 2);
        AddTrail(part, MetalAge.Of(level), plainLength, plainLength / 2);
        AddGlowingEdges(part, level);
        AddImplants(part, level);
        AddCompany(part, level);
        // The blade's own body is the first entry and the shards follow from guard to tip, so
        // shard 0 is at index 1.
        part.breakablePartsList = [entity.Add<Body>(body => body.Held = true)];
        for (int shard = 0; shard < shardPlaces.Length; shard++)
            part.breakablePartsList.Add(Shard(entity, level, shard));
        return entity;
    }

    /// <summary>Gives it what cuts, for the time of a run.</summary>
    public static void Sharpen(SwordPartBase part, Vector3 size, float middle)
    {
        // ElementOnBlade places its flames and ice by the first collider in colList and does
        // nothing unless that has a Box shape. Keep the edge first and keep it a box. Adding its
        // entity to inRunObjectsList covers the breaker too, which is a child of the edge.
        var edge = Cutter(part.Entity, size, middle);
        part.colList = [edge];
        part.inRunObjectsList.Add(edge.Entity);
        ElementOnBlade.AddBoth(part);
    }

    public static Collider Cutter(Entity under, Vector3 size, float middle)
    {
        var edge = Entity.New("Edge", under);
        edge.Add<Slicer>(it => it.isPlayer = true);
        // The breaker gets the same box on a child of its own because it needs another layer. It
        // is also solid, while the edge is only a sensor that passes through what it touches.
        AddBreaker(edge, size, middle);
        return edge.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = size };
            it.Centre = new Vector3(0, 0, middle);
            it.IsSensor = it.Swept = true;
        });
    }

    /// <summary>Barrels and the like burst at something solid.</summary>
    static void AddBreaker(Entity edge, Vector3 size, float middle)
    {
        var breaker = Entity.New("Breaker", edge);
        breaker.Layer = TargetLayers.Breakables;
        breaker.Add<Breaker>();
        breaker.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = size };
            it.Centre = new Vector3(0, 0, middle);
            it.Swept = true;
        });
    }

    public static void AddTrail(SwordPartBase part, MetalAge age, float length, float middle)
    {
        var trail = Entity.New("Trail", part.Entity);
        // The trail leaves out the part nearest the grip. For a blade of length L with its middle
        // at L / 2 it starts at .25 L, and .72 L further on it ends at .97 L, just short of the
        // tip.
        trail.LocalPosition = new Vector3(0, 0, middle - length * .25f);
        var light = Colour.Of(age.Core);
        trail.Add<Trail>(it =>
        {
            it.Blade = new Vector3(0, 0, length * .72f);
            it.Seconds = .2f;
            it.Colours = Gradient.Of(
                (0, light.Fade(.9f)),
                (.45f, light.Fade(.5f)),
                (1, light.Fade(0))
            );
        });
        part.inRunObjectsList.Add(trail);
    }

    /// <summary>One side of the blade at a time is held against the grindstone.</summary>
    static void AddGlowingEdges(SwordPartBase part, int level)
    {
        // Each side goes to a list of its own, left to the first and right to the second, so that
        // one can glow without the other. Swapping them would heat the side that is not being
        // ground.
        foreach (bool isLeft in new[] { true, false })
        {
            string side = isLeft ? "Left" : "Right";
            var edge = Model(
                part.Entity,
                $"{side}Edge",
                $"Models/{side}Edges/{Math.Max(level, 1)}"
            );
            edge.CastsShadow = false;
            edge.Shared = [SwordLooks.GroundEdge];
            (isLeft ? part.sharpenerHeatRendererList : part.sharpener2HeatRendererList).Add(edge);
            part.inRunObjectsList.Add(edge.Entity);
        }
        // Takes the metal renderer that NewPart listed first, so the blade's body heats as well as
        // its edges.
        part.heatRendererList = [part.skinnedRendererList[0]];
    }

    static void AddImplants(SwordPartBase part, int level)
    {
        var root = Entity.New("Implants", part.Entity);
        // Hides the whole group at once; the thorns below stay as they are and appear together
        // with their root.
        root.Shown = false;
        var thorns = Model(root, "Thorns", $"Models/Implants/{Math.Max(level, 1)}");
        part.implantRoot = root;
        part.implantRootList =
        [
            thorns.Entity.Add<ImplantRoot>(it =>
            {
                // The renderer and both animations sit on the thorns' entity, and ImplantRoot
                // holds references to them, so whoever has the root can start the animations that
                // ShootOut and SlideUp leave switched off.
                it.implantRenderer = thorns;
                it.animationScaler = thorns.Entity.Add<AnimationScaler>(ShootOut);
                it.animationMover = thorns.Entity.Add<AnimationMover>(SlideUp);
            }),
        ];
        part.implantCatalog = SwordLooks.Implants;
    }

    /// <summary>
    /// Used by both the scaling and the sliding. With the durations of .2 and .45 set in each, the
    /// times add up to 2.4 seconds; change them in both methods, or the two movements drift apart.
    /// </summary>
    const float SecondsOut = 1.6f;
    const float SecondsGone = .15f;

    /// <summary>Thorns that are handed over draw back into the blade and shoot out of it, again and again.</summary>
    static void ShootOut(AnimationScaler thorns)
    {
        thorns.On = false;
        (thorns.scaleValueAxis1, thorns.scaleValueAxis2) = (new(.3f, 1, 1), Vector3.One);
        (thorns.delay1, thorns.delay2) = (SecondsOut, SecondsGone);
        (thorns.duration1, thorns.duration2) = (.2f, .45f);
        // OutBack runs a little past full size before it settles, which gives the thorns their
        // snap on the way out.
        thorns.ease2 = Ease.OutBack;
    }

    /// <summary>Meanwhile they come up from the guard.</summary>
    static void SlideUp(AnimationMover thorns)
    {
        thorns.On = false;
        // A quarter of a unit towards the guard, reached while the thorns are drawn in to .3 of
        // their size along x.
        thorns.localTarget1 = new Vector3(0, 0, -.25f);
        (thorns.delay1, thorns.delay2) = (SecondsOut, SecondsGone);
        (thorns.duration1, thorns.duration2) = (.2f, .45f);
    }

    /// <summary>Nothing lives around the blade before it has an element.</summary>
    static void AddCompany(SwordPartBase part, int level)
    {
        var company = Entity.New("Company", part.Entity);
        company.LocalAngles = Lying;
        company.Shown = false;
        // Clamped like the mesh keys, so a part of level 0 counts as level 1. The renderer below
        // gets no mesh here.
        part.companyLevel = Math.Max(level, 1);
        part.companyRenderer = company.Add<Renderer>(it => it.CastsShadow = false);
    }

    /// <summary>A piece of the blade, out of sight until the blade breaks.</summary>
    static Body Shard(Entity blade, int level, int index)
    {
        var shard = Entity.New($"Shard {index}", blade);
        // Each box is a quarter of the blade long, and the four places spread them over its whole
        // length: the one at .36 covers about .235 to .485, the next at .61 goes on from .485 to
        // .735.
        shard.LocalPosition = new Vector3(0, 0, plainLength * shardPlaces[index]);
        var renderer = Model(shard, "Model", $"Models/Shards/{Math.Max(level, 1)}/{index}");
        // Only the model is hidden and only the collider is off; the shard itself stays active so
        // that BreaksOff can watch for the moment it loses its parent. It then shows the model and
        // switches the collider on.
        renderer.Entity.Shown = false;
        var collider = shard.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(.5f, .15f, plainLength / 4) };
            it.On = false;
        });
        shard.Add<BreaksOff>(it =>
        {
            it.Look = renderer.Entity;
            it.Collider = collider;
        });
        // Held like the blade's own body, so the shard stays in place until the blade breaks.
        return shard.Add<Body>(body => body.Held = true);
    }
}
