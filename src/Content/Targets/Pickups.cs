/*
 * Registers the templates of what lies on the road and of the effects that go with it. Build joins
 * a sensor box, a CollectableBase with its kind, value, sound and glitter, and a turning model
 * from Show for each sword mode. Coin, mend and ore differ only in the arguments they hand to
 * Build, while the level coin is a copy of the plain coin with one more component. Register has to
 * run before any of these paths is loaded.
 */
using Ashbrand.Content.Moments;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>What lies on the road to be picked up: "Pickups/coin", "Pickups/mend", "Pickups/ore".</summary>
static class Pickups
{
    public const string Coin = "Pickups/coin";

    /// <summary>A coin that is worth more from level to level.</summary>
    public const string LevelCoin = "Pickups/level coin";
    public const string Mend = "Pickups/mend";
    public const string Ore = "Pickups/ore";
    public const string OreDropPath = "Effects/Ore drop";

    /// <summary>
    /// Handed to Build as the value of the mend pickup, where coin and ore have 1.
    /// </summary>
    const int MendedDurability = 30;
    const float Height = .62f;
    const float Reach = .75f;

    public static void Register()
    {
        MadeOnce.Add("Models/Whetstone", () => Whetstone().ToMesh("whetstone"));
        Catalog.Template(
            Coin,
            () =>
                Build(
                    "Coin",
                    CollectableTypes.Money,
                    1,
                    "Models/Coin",
                    1,
                    0xFFD64A,
                    SfxTypes.SfxCollect
                )
        );
        Catalog.Template(
            LevelCoin,
            () =>
            {
                // Starting from the finished coin keeps model, sound, reach and glitter the same
                // for both; a change to the plain coin reaches this one too. The copy keeps
                // PaysWithLevel off the plain coin.
                var coin = Catalog.Load<Entity>(Coin)!.Copy();
                coin.Add<PaysWithLevel>();
                return coin;
            }
        );
        Catalog.Template(
            Mend,
            () =>
                Build(
                    "Mend",
                    CollectableTypes.Durability,
                    MendedDurability,
                    "Models/Whetstone",
                    1.35f,
                    0x5BE07A,
                    SfxTypes.SfxCollect2
                )
        );
        Catalog.Template(
            Ore,
            () =>
                Build(
                    "Ore",
                    CollectableTypes.Ore,
                    1,
                    "Models/Ores/1",
                    .9f,
                    0xB98CFF,
                    SfxTypes.SfxCollect2
                )
        );
        Catalog.Template(OreDropPath, BuildOreDrop);
        SuperOrePickup.Register();
    }

    static Entity Build(
        string name,
        CollectableTypes type,
        int value,
        string model,
        float size,
        int glow,
        SfxTypes sound
    )
    {
        var root = Entity.New(name);
        var collider = root.Add<Collider>(it =>
        {
            // Centred at .62 and 1.4 high, the box reaches from -.08 to 1.32, so it begins just
            // below the ground and leaves no gap under it.
            it.Shape = new Box { Size = new Vector3(Reach, 1.4f, Reach) };
            it.Centre = Vector3.UnitY * Height;
            it.IsSensor = true;
        });
        root.Add<CollectableBase>(it =>
        {
            it.collectableType = type;
            it.value = value;
            it.myCollider = collider;
            it.collectAudio = sound;
            // Only money changes its pitch; mend and ore keep the sound as it is.
            it.changePitch = type == CollectableTypes.Money;
            it.particleTemplate = Glitter(glow);
            // The root stands on the ground but the model floats at Height, so the glitter is
            // raised to burst from the model.
            it.particleOffset = Vector3.UnitY * Height;
            // Each weapon has a root of its own, since all others are hidden.
            foreach (var mode in Enum.GetValues<SwordModeTypes>())
                it.swordModeRootDict[mode] = Show(root, model, size);
        });
        return root;
    }

    static Entity Show(Entity root, string model, float size)
    {
        var look = Entity.New("Look", root);
        // Model and sensor share Height, so what is seen stays in the middle of what can be
        // touched.
        look.LocalPosition = Vector3.UnitY * Height;
        look.LocalScale = new Vector3(size);
        look.Add<Renderer>(it =>
        {
            it.Mesh = Catalog.Load<Mesh>(model);
            it.GroundShade = .32f;
        });
        look.Add<Rotator>(it => it.rotateAngle = 150);
        return look;
    }

    internal static Entity Glitter(int colour)
    {
        // The colour is the key, written as six hex digits: the coin's glitter is
        // "Effects/Glitter/FFD64A". Pickups of one colour share a template, and the check keeps it
        // from being registered twice.
        string path = $"Effects/Glitter/{colour:X6}";
        if (!Catalog.Has(path))
            Catalog.Template(
                path,
                () =>
                    Entity
                        .New("Glitter")
                        .Add<Particles>(it =>
                        {
                            it.Bursts = [new(0, 14)];
                            it.Seconds = 0;
                            // The effect takes itself away after its burst, so whoever plays it
                            // need not keep hold of it.
                            it.RemoveWhenDone = true;
                            it.Speed = new(1.5f, 4);
                            it.Life = new(.25f, .5f);
                            it.Size = new(.1f, .3f);
                            it.Sprite = Sprite.Star;
                            it.Light = .6f;
                            it.Drag = 3;
                            it.Palette = [Colour.Of(colour), Colour.White];
                        })
                        .Entity
            );
        return Catalog.Load<Entity>(path)!;
    }

    /// <summary>An ore that was won by chance: it jumps up and is gone.</summary>
    static Entity BuildOreDrop() =>
        Entity
            .New("Ore drop")
            .Add<Particles>(it =>
            {
                it.Mesh = Catalog.Load<Mesh>("Models/Ores/1");
                it.Bursts = [new(0, 1)];
                it.Seconds = 0;
                it.RemoveWhenDone = true;
                // Against gravity 8 and without drag it climbs for about .69 seconds to 1.9 above
                // its start, and is still 1.5 above it when its life of 1 ends.
                it.Speed = 5.5f;
                it.Life = 1;
                it.Size = .55f;
                it.Spread = 4;
                it.Gravity = 8;
                it.Spin = 260;
                it.Glow = .2f;
                // It swells during the first fifth of its life and shrinks to nothing in the last,
                // so it does not vanish at full size in mid-air.
                it.Sizes = Curve.Of((0, .3f), (.2f, 1), (.8f, 1), (1, 0));
            })
            .Entity;

    /// <summary>A block of two grains with a blade's green gleam: what it mends is plain from afar.</summary>
    static MeshBuilder Whetstone()
    {
        var stone = new MeshBuilder();
        stone.Paint(0x8A86B8, .25f).At(0, .1f).Box(.62f, .2f, .3f, .05f, 3);
        // This block spans -.17 to .01 in height and the one above it 0 to .2; the overlap of .01
        // keeps a gap from showing between the two grains.
        stone.Paint(0xE9E4FF, .2f).At(0, -.08f).Box(.62f, .18f, .3f, .05f, 3);
        stone.Paint(0x5BE07A, .6f, glow: .6f);
        // The stone's face is at .15 and this bar spans .145 to .195, so it is rooted in the stone
        // and stands out by .045.
        stone.At(0, .02f, .17f).Box(.3f, .1f, .05f, .015f);
        // Place and paint still hold from the calls before, so this upright bar crosses the level
        // one and makes a plus.
        stone.Box(.1f, .3f, .05f, .015f);
        // The same plus on the back, so that the sign shows from both sides as the pickup turns.
        stone.At(0, .02f, -.17f).Box(.3f, .1f, .05f, .015f);
        stone.Box(.1f, .3f, .05f, .015f);
        return stone.At();
    }
}
