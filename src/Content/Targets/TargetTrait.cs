/*
 * Turns each trait of a target kind into entities and components on one target that is being
 * built. Register enters the splat and drop meshes, which AddPuddle later loads by path, so it
 * must run before any trait with a puddle is added. Add then picks the helpers for one trait. What
 * hangs on the root, on the model or on a single part differs, because these do not last equally
 * long. Traits can build on each other: splashes look for a puddle that is already there.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>What some kinds do besides being cut.</summary>
public enum TargetTrait
{
    /// <summary>Leaves a puddle on the road.</summary>
    Puddle,

    /// <summary>Spills drops with every blow.</summary>
    Splashes,

    /// <summary>Springs a leak after the other, and the puddle grows with them.</summary>
    Leaks,

    /// <summary>Has a flame, which goes on burning on a piece that stands.</summary>
    Burns,

    /// <summary>Water that goes on rising where it stood.</summary>
    Fountain,

    /// <summary>Loses coins with every blow.</summary>
    Spills,

    /// <summary>Claps its lid.</summary>
    Rattles,

    /// <summary>Coins hop out of it in the end, now to the left and now to the right of the road.</summary>
    Treasure,

    /// <summary>Throws coins ahead in the end, which lie together.</summary>
    Hoard,
}

/// <summary>Gives a target what its traits need.</summary>
sealed class TargetTraits(
    Entity root,
    Entity model,
    TargetKind kind,
    Mesh mesh,
    IReadOnlyList<SliceRigid> parts
)
{
    const string SplatPath = "Models/Puddles/Splat";
    const string DropPath = "Models/Puddles/Drop";

    /// <summary>Above the road, and the puddles of neighbours above each other.</summary>
    const float Height = .012f;
    /// <summary>
    /// The right edge is its negative, so the road reaches from -2.85 to 2.85 across.
    /// </summary>
    const float LeftEdge = -2.85f;

    public static void Register()
    {
        MadeOnce.Add(
            SplatPath,
            () =>
            {
                var splat = PuddleModel.Splat();
                // The mesh carries a second shape, "start", made by moving the splat through
                // PuddleModel.Shrink. SpreadsWithWear begins from it; a plain puddle leaves it
                // alone and is scaled instead.
                return splat.ToMesh("splat", blends: ("start", splat.Moved(PuddleModel.Shrink)));
            }
        );
        MadeOnce.Add(DropPath, () => PuddleModel.Drop().ToMesh("drop"));
    }

    /// <summary>
    /// Call it once for each trait, since every call adds new entities and components. Puddle or
    /// Leaks should come before Splashes, which searches the root for the puddle at that moment. A
    /// new trait needs a case here, or it throws.
    /// </summary>
    public void Add(TargetTrait trait)
    {
        switch (trait)
        {
            case TargetTrait.Puddle:
                // The whole splat pops up at the end, while under Leaks the same splat is there
                // from the beginning and spreads with the damage.
                AppearsInTheEnd(AddPuddle().Entity);
                break;
            case TargetTrait.Splashes:
                AddSplashes();
                break;
            case TargetTrait.Leaks:
                SpreadsWithWear(AddPuddle());
                AddLeaks();
                break;
            case TargetTrait.Burns:
                AddFlame();
                break;
            case TargetTrait.Fountain:
                model.Add<SliceTargetParticlePlayer>(it =>
                    (it.playOnDeath, it.particleList) = (true, [Fountain()])
                );
                break;
            case TargetTrait.Spills:
                model.Add<SliceTargetParticlePlayer>(it =>
                    (it.playOnHit, it.particleList) = (true, [Coins()])
                );
                break;
            case TargetTrait.Rattles:
                // The model must already have an entity named "Whole" below it; without one this
                // fails on null.
                model
                    .BelowNamed("Whole")!
                    .Add<SkinnedMeshBlender>(it => (it.minSpeed, it.maxSpeed) = (1, 6));
                break;
            case TargetTrait.Treasure:
                AddTreasure();
                break;
            case TargetTrait.Hoard:
                AddHoard();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(trait));
        }
    }

    /// <summary>
    /// Needs a kind with at least one colour, as an empty list fails here. Puddle, drops and leaks
    /// share it, so they match.
    /// </summary>
    Colour Juice => kind.Colours[0];

    // ---- on the road ----

    /// <summary>It stays when the target goes. Drops that would lie beside the road are hidden.</summary>
    Renderer AddPuddle()
    {
        // Everything that must outlast the target hangs below this one entity, because the
        // UnparentTrigger is given only this. A new piece of the puddle belongs here, not directly
        // on the root.
        var whole = Entity.New("On the road", root);
        whole.LocalPosition = Vector3.UnitY * Height;
        // AddSplashes finds this entity by the name "Puddle", so the two must be changed together.
        var puddle = whole.Show("Puddle", Catalog.Load<Mesh>(SplatPath)!);
        puddle.CastsShadow = false;
        puddle.Shared = [new Material { Colour = Juice }];
        var drops = new List<Entity>();
        // One drop on each side of the splat. With an unturned, unscaled root at x = 2, the right
        // one lies at 3, past the edge at 2.85, while the left one at 1.05 is still on the road.
        foreach (var place in new Vector3[] { new(-.95f, 0, -.3f), new(1, 0, .25f) })
        {
            var drop = whole.Show("Drop", Catalog.Load<Mesh>(DropPath)!, place);
            (drop.CastsShadow, drop.Shared) = (false, puddle.Shared);
            AppearsInTheEnd(drop.Entity);
            drops.Add(drop.Entity);
        }
        root.Add<SliceTargetRoadBoundChecker>(it =>
            (it.targetList, it.roadBound) = (drops, new Vector2(LeftEdge, -LeftEdge))
        );
        root.Add<UnparentTrigger>(it => it.targetTransform = whole);
        return puddle;
    }

    static void AppearsInTheEnd(Entity thing)
    {
        // Starts at a hundredth of its size and, when the target dies, grows to full size in .35
        // seconds after a delay of .05. OutBack overshoots a little before it settles.
        thing.LocalScale = new Vector3(.01f);
        thing.Add<SliceTargetAutoScaler>(it =>
        {
            (it.targetTransform, it.targetScale) = (thing, Vector3.One);
            (it.duration, it.delay, it.ease) = (.35f, .05f, Ease.OutBack);
            it.startOnDeath = true;
        });
    }

    static void SpreadsWithWear(Renderer puddle)
    {
        // Full weight on "start", the splat's only blend shape, so the puddle begins in its
        // shrunken form. The filler takes over the weight from there.
        puddle.Weights = [100];
        puddle.Entity.Add<SliceTargetSkinnedFiller>(it =>
            (it.skinnedMeshRenderers, it.smooth) = ([puddle], true)
        );
    }

    // ---- out of the target ----

    void AddSplashes()
    {
        var entity = Entity.New("Splash", model);
        // The middle of the mesh's bounds, halfway between its lowest and highest corner.
        entity.LocalPosition = (mesh.Min + mesh.Max) / 2;
        var splash = entity.Add<Particles>(it =>
        {
            Sprays.Describe(Spray.Juice, it);
            it.Bursts = [new(0, 16)];
            it.Size = new(.09f, .26f);
        });
        model.Add<SliceTargetParticleModule>(it =>
        {
            (it.particleList, it.playOnEveryHit) = ([splash], true);
            // Null when no puddle has been added yet, so the order of the traits decides whether
            // there is a renderer to copy the colour from.
            it.colorCopyRenderer = root.BelowNamed("Puddle")?.Get<Renderer>();
        });
    }

    /// <summary>Towards the player, who comes from there.</summary>
    void AddLeaks()
    {
        var leaks = new List<Particles>();
        // Shares, not metres: x goes across the half width and must stay within -1 and 1, or the
        // root below gives NaN; height is a share of the mesh's top.
        foreach (var (x, height) in new[] { (-.4f, .5f), (.35f, .36f), (.05f, .66f) })
        {
            var leak = Entity.New("Leak", root);
            // Puts the hole on a circle seen from above: x = -.4 gives a reach of about .92, x =
            // .05 nearly 1. Holes further to the side thus lie further back on a round body, and
            // the .9 below keeps them slightly inside the bounds.
            float reach = MathF.Sqrt(1 - x * x);
            leak.LocalPosition = new Vector3(
                mesh.Max.X * .9f * x,
                mesh.Max.Y * height,
                mesh.Min.Z * .9f * reach
            );
            // Points outwards from the hole, towards negative Z, and a little up. That upward .35
            // also keeps it from ever being parallel to the X axis, where the cross product in the
            // next step would be zero and give no direction.
            var way = Vector3.Normalize(new Vector3(x, .35f, -reach));
            leak.LocalRotation = Entity.RotationTowards(Vector3.Cross(Vector3.UnitX, way), way);
            leaks.Add(
                leak.Add<Particles>(it =>
                {
                    (it.PlaysAtStart, it.Loops, it.Rate) = (false, true, 55);
                    (it.Speed, it.Spread, it.Gravity) = (new(2, 3), 8, 9);
                    (it.Life, it.Size, it.Floor) = (.6f, new(.05f, .12f), .03f);
                    (it.Extent, it.Sprite, it.Stretch) = (new(.02f), Sprite.Drop, .02f);
                    it.StartColour = Juice;
                })
            );
        }
        root.Add<SliceTargetPlayBlendedParticle>(it => it.particleList = leaks);
    }

    void AddFlame()
    {
        // Hung on the first part, not on the model, so that the flame moves with that piece after
        // the cut. The list of parts must not be empty.
        var top = parts[0].Entity;
        var flame = Entity.New("Flame", top);
        // The mesh's height is measured from the model, the flame's place from the part, hence the
        // subtraction. With a mesh top of 1.4 and a part at height 1 the flame sits at .2 within
        // the part.
        flame.LocalPosition = Vector3.UnitY * (mesh.Max.Y - .2f) - top.LocalPosition;
        flame.Add<Particles>(it =>
        {
            (it.Loops, it.Rate, it.Life) = (true, 9, new(.35f, .6f));
            (it.Speed, it.Spread, it.Gravity) = (new(.5f, 1.1f), 20, -1);
            (it.Extent, it.Size) = (new(.05f), new(.1f, .2f));
            (it.Sprite, it.Light) = (Sprite.Glow, .5f);
            it.Palette = [Colour.Of(0xFFD86A), Colour.Of(0xFF9A2E)];
        });
        top.Add<SliceTargetTrailChecker>(it => (it.target, it.startOnDeath) = (flame, true));
    }

    Particles Fountain() =>
        Entity
            .New("Fountain", model)
            .Add<Particles>(it =>
            {
                // Silent until the player component set up in Add starts it on death.
                it.PlaysAtStart = false;
                it.Seconds = 2.5f;
                it.Rate = 120;
                it.Spread = 9;
                it.Speed = new(6, 9);
                it.Life = new(.8f, 1.3f);
                it.Size = new(.07f, .17f);
                it.Gravity = 11;
                it.Floor = .03f;
                it.Stretch = .02f;
                it.Sprite = Sprite.Drop;
                it.Palette = [Colour.Of(0xD8F6FF), Colour.Of(0x8FD8FF), Colour.White];
            });

    // ---- onto the road; below the model, which outlives the target ----

    /// <summary>Metres ahead: by the time that they have landed the player is nearly there.</summary>
    const float Throw = 7.5f;

    void AddTreasure()
    {
        model.Add<SliceTargetInsideItemPointContainer>(it =>
        {
            (it.shotCount, it.throwOffset) = (3, new Vector3(0, 0, 1.8f));
            it.blueprint = Catalog.Load<Entity>(Pickups.LevelCoin);
        });
        var landing = Entity.New("Landing", model);
        // The throw offset of 1.8 and these 5.7 metres together make the 7.5 of Throw. Change the
        // offset in both places.
        landing.LocalPosition = Vector3.UnitZ * (Throw - 1.8f);
        model.Add<SliceTargetInsideItemPoint>(it =>
            (it.point, it.duration, it.jumpPower) = (landing, .6f, 2)
        );
    }

    void AddHoard()
    {
        var landing = Entity.New("Landing", model);
        // The full distance, since no throw offset is set here as it is in AddTreasure.
        landing.LocalPosition = Vector3.UnitZ * Throw;
        model.Add<SliceTargetItemSpawner>(it =>
        {
            var coin = Catalog.Load<Entity>(Pickups.LevelCoin)!;
            it.spawnableObjectTemplates = [coin, coin, coin, coin];
            it.spawnEndRoot = landing;
            (it.useRandomSpawn, it.randomSpawnRadius) = (true, 1);
        });
    }

    Particles Coins()
    {
        var coins = Entity.New("Coins", model);
        coins.LocalPosition = Vector3.UnitY * mesh.Max.Y;
        return coins.Add<Particles>(it =>
        {
            // Describe goes first, so that nothing it sets can replace the smaller burst chosen
            // after it.
            Sprays.Describe(Spray.Coins, it);
            it.Bursts = [new(0, 4)];
        });
    }
}
