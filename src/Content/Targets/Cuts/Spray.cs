/*
 * Turns each kind of spray into settings for a particle system. CutStage calls Describe for every
 * value of Spray while it builds its template, and later plays the systems with the place,
 * direction, size and palette of a cut. Describe first writes shared defaults, then the case of
 * the spray overrides them, with Burst for count and ranges and Bits for sprays made of small
 * meshes. Those meshes come from Piece, which registers each of them under its name.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Targets.Cuts;

/// <summary>What flies out of things that are cut.</summary>
public enum Spray
{
    // With every cut.
    Stars,
    /// <summary>
    /// CutStage finds a spray's particles by its number: Splinters is 1, so with three sets its
    /// clouds are 3 to 5. The values must therefore run on from 0 without gaps.
    /// </summary>
    Splinters,
    Blocks,
    Ring,

    // By what was cut.
    Juice,
    Water,
    Bubbles,
    Smoke,
    Dust,
    Crumbs,
    Chips,
    Straw,
    Confetti,
    Glass,
    Snow,
    Sparks,
    /// <summary>
    /// CutShow throws these after the last blow on a target, and never tints them with the target's
    /// colours.
    /// </summary>
    Coins,
}

/// <summary>
/// How each of them is born and lives. Their up axis is the way of the stroke; the colours come with
/// what was cut.
/// </summary>
static class Sprays
{
    const float Floor = .03f;

    public static void Describe(Spray spray, Particles it)
    {
        // The stage plays a spray when a cut needs it; playing at the start would set off all of
        // them as soon as the stage comes into the scene.
        it.PlaysAtStart = false;
        it.Seconds = 0;
        it.Shape = BirthShape.Ball;
        it.Extent = new Vector3(.15f);
        it.Floor = Floor;
        it.Gravity = 9;
        it.Drag = 1.5f;
        // What a case leaves out keeps the defaults above, so changing one of those changes every
        // spray that does not set it. Juice, for instance, falls with gravity 9 and drag 1.5.
        switch (spray)
        {
            case Spray.Stars:
                Burst(it, 20, speed: new(3.2f, 9.6f), size: new(.12f, .34f), life: new(.24f, .48f));
                it.Sprite = Sprite.Star;
                it.Light = 1;
                it.Spread = 60;
                break;
            case Spray.Splinters:
                Burst(it, 14, speed: new(2.5f, 6.5f), size: new(.07f, .17f), life: new(.5f, 1));
                Bits(it, Cube);
                it.Spread = 80;
                break;
            case Spray.Blocks:
                Burst(it, 16, speed: new(3, 7.5f), size: new(.2f, .5f), life: new(.7f, 1.2f));
                Bits(it, Cube);
                // Bits leaves Extent alone, so this only widens the ball of birth from .15 to .6,
                // and the blocks start spread over the target instead of at one point.
                it.Extent = new Vector3(.6f);
                it.Spread = 80;
                break;
            case Spray.Ring:
                // A single particle without speed, extent, gravity or turn: it stays just where
                // CutStage puts it, and only its size changes during its .2 seconds.
                Burst(it, 1, speed: 0, size: 1.15f, life: .2f);
                it.Sprite = Sprite.Ring;
                it.Extent = Vector3.Zero;
                it.Gravity = 0;
                it.Turn = 0;
                it.Light = .6f;
                it.StartColour = Colour.White.Fade(.32f);
                it.Sizes = Curve.Of((0, .25f), (.35f, .65f), (1, .8f));
                break;
            case Spray.Juice:
                Burst(it, 44, speed: new(2.8f, 8.4f), size: new(.07f, .21f), life: new(.33f, .66f));
                it.Sprite = Sprite.Drop;
                it.Spread = 62;
                break;
            case Spray.Water:
                Burst(it, 70, speed: new(3, 9), size: new(.05f, .15f), life: new(.4f, .8f));
                it.Sprite = Sprite.Drop;
                it.Stretch = .03f;
                it.Spread = 75;
                break;
            case Spray.Bubbles:
                Burst(it, 34, speed: new(.8f, 4), size: new(.08f, .3f), life: new(.6f, 1.3f));
                it.Sprite = Sprite.Drop;
                it.StartColour = Colour.White.Fade(.7f);
                // Negative gravity makes bubbles rise, while the strong drag soon takes the speed
                // of the burst from them. Smoke works in the same way.
                it.Gravity = -1.2f;
                it.Drag = 3;
                it.Waver = .5f;
                break;
            case Spray.Smoke:
                Burst(it, 14, speed: new(.5f, 2.4f), size: new(.25f, .5f), life: new(.5f, .9f));
                it.Sprite = Sprite.Smoke;
                it.StartColour = Colour.White.Fade(.65f);
                it.Sizes = Curve.Of((0, .5f), (1, 1.6f));
                it.Gravity = -2;
                it.Drag = 3;
                break;
            case Spray.Dust:
                Burst(it, 22, speed: new(1, 5), size: new(.25f, .55f), life: new(.4f, .8f));
                it.Sprite = Sprite.Smoke;
                it.StartColour = Colour.White.Fade(.8f);
                it.Sizes = Curve.Of((0, .6f), (1, 1.5f));
                it.Gravity = 2;
                it.Drag = 4;
                break;
            case Spray.Crumbs:
                Burst(it, 46, speed: new(2, 6), size: new(.03f, .1f), life: new(.5f, 1));
                Bits(it, Cube);
                it.Spread = 80;
                break;
            case Spray.Chips:
                Burst(it, 30, speed: new(2.5f, 7), size: new(.12f, .3f), life: new(.6f, 1.1f));
                Bits(it, Stick);
                it.Spread = 75;
                break;
            case Spray.Straw:
                Burst(it, 60, speed: new(1.5f, 5), size: new(.2f, .42f), life: new(.8f, 1.5f));
                Bits(it, Stalk);
                // Gravity and drag must be set after Bits, which writes 11 and .8 for heavier
                // pieces; the other way round straw would drop like stones. Confetti depends on
                // the same order.
                it.Gravity = 4;
                it.Drag = 2.5f;
                it.Waver = .5f;
                break;
            case Spray.Confetti:
                Burst(it, 54, speed: new(2, 7), size: new(.08f, .16f), life: new(.8f, 1.6f));
                Bits(it, Flake);
                it.Gravity = 4;
                it.Drag = 2.5f;
                it.Waver = .9f;
                break;
            case Spray.Glass:
                Burst(it, 40, speed: new(3, 8), size: new(.07f, .2f), life: new(.5f, .9f));
                Bits(it, Shard);
                it.Glow = .25f;
                it.Spread = 85;
                break;
            case Spray.Snow:
                Burst(it, 50, speed: new(1.5f, 6), size: new(.06f, .2f), life: new(.6f, 1.2f));
                it.Sprite = Sprite.Star;
                it.Gravity = 2.5f;
                it.Drag = 3;
                it.Waver = .4f;
                it.Light = .4f;
                break;
            case Spray.Sparks:
                Burst(it, 60, speed: new(4, 11), size: new(.04f, .1f), life: new(.25f, .6f));
                it.Stretch = .05f;
                it.Light = .7f;
                it.Spread = 70;
                break;
            case Spray.Coins:
                Burst(it, 7, speed: new(4.4f, 7), size: .62f, life: new(.6f, .75f));
                it.Mesh = Catalog.Load<Mesh>("Models/Coin");
                it.Shape = BirthShape.Disc;
                it.Extent = new Vector3(.6f);
                it.Spread = 32;
                it.Gravity = 11;
                it.Drag = .4f;
                it.Spin = new(280, 460);
                // Coins pop up from .6 of their size, are full from 15% to 75% of their life and
                // then shrink to nothing. With size .62 they start at about .37.
                it.Sizes = Curve.Of((0, .6f), (.15f, 1), (.75f, 1), (1, 0));
                break;
            default:
                // A new value of Spray without a case stops the building of the whole stage here,
                // since CutStage describes every value.
                throw new ArgumentOutOfRangeException(nameof(spray));
        }
    }

    static void Burst(Particles it, int count, Between speed, Between size, Between life)
    {
        // The one burst comes at time 0 and Seconds is 0, so all particles are born together when
        // the spray is played.
        it.Bursts = [new(0, count)];
        it.Speed = speed;
        it.Size = size;
        it.Life = life;
    }

    /// <summary>Small things instead of pictures; they shrink away in the end.</summary>
    static void Bits(Particles it, Mesh mesh)
    {
        // Gravity, drag, spin and sizes are all overwritten here, so a case has to call this
        // before it sets its own.
        it.Mesh = mesh;
        it.Gravity = 11;
        it.Drag = .8f;
        it.Spin = new(200, 700);
        it.Sizes = Curve.Of((0, 1), (.75f, 1), (1, 0));
    }

    // White, so that they take any colour.
    static Mesh Cube => Piece("cube", bit => bit.Box(1, 1, 1, .18f, 2));
    /// <summary>
    /// One unit long, so the particle's size is its length: a chip of size .3 is .3 long and .066
    /// wide.
    /// </summary>
    static Mesh Stick => Piece("stick", bit => bit.Box(.22f, 1, .14f, .03f));
    static Mesh Stalk => Piece("stalk", bit => bit.Box(.07f, 1, .07f));
    static Mesh Flake => Piece("flake", bit => bit.Box(1, .7f, .06f));
    static Mesh Shard => Piece("shard", bit => bit.Extrude(Outlines.Polygon(3, .6f), .12f));

    /// <summary>
    /// The name is the key of the mesh. Splinters, Blocks and Crumbs all ask for "cube" and share
    /// one; a different shape under a name in use would be ignored, and the first one returned.
    /// </summary>
    static Mesh Piece(string name, Action<MeshBuilder> shape)
    {
        string path = $"Models/Bits/{name}";
        if (!Catalog.Has(path))
            MadeOnce.Add(
                path,
                () =>
                {
                    var bit = new MeshBuilder().Paint(0xFFFFFF, .5f);
                    shape(bit);
                    return bit.ToMesh(name);
                }
            );
        return Catalog.Load<Mesh>(path)!;
    }
}
