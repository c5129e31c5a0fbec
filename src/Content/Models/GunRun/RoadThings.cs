/*
 * Builds the signs, ramps, pads, obstacles and rewards of the road, each as one finished mesh
 * about its own origin. The methods don't depend on each other, apart from the arrow outline that
 * ArrowSign takes from Arrow. A Sculptor keeps its paint until the next Use, so the order of
 * paints and shapes matters throughout. The road runs along -Z, and what has a direction points
 * that way. Ramp, Honey and Brick take their size from the caller; the others have fixed sizes.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>What stands on the gun's road or lies in it, besides gates and targets.</summary>
static class RoadThings
{
    const int Ink = ModelColours.Ink;

    /// <summary>Points to the right; the way round a hole is there.</summary>
    public static MeshBuilder ArrowSign()
    {
        var sign = new Sculptor().Use(Paint.Shiny(ModelColours.White));
        sign.Limb(default, new(0, 1, 0), .06f, .06f);
        sign.Use(Paint.Satin(ModelColours.Gold));
        // The board reaches from .89 to 1.61, so the post's end at 1 is hidden in it. Its front is
        // at z = .06, and the arrow sits just before that.
        sign.Block(new(0, 1.25f, 0), new(1.1f, .72f, .12f), .06f);
        sign.Use(Paint.Satin(Ink));
        sign.Cutout(new(0, 1.25f, .07f), Arrow(1), .04f, .01f);
        return sign.Cast();
    }

    /// <summary>
    /// The points go round the outline in order, from the lower left of the shaft along its
    /// underside to the tip and back above.
    /// </summary>
    static List<Vector2> Arrow(float size) =>
        Outlines.Round(
            Outlines.Of(
                size,
                new(-.34f, -.1f),
                new(.04f, -.1f),
                new(.04f, -.24f),
                new(.36f, 0),
                new(.04f, .24f),
                new(.04f, .1f),
                new(-.34f, .1f)
            ),
            .03f,
            1
        );

    /// <summary>A ramp as wide as the road, with chevrons that say up.</summary>
    public static MeshBuilder Ramp(float length, float height)
    {
        const float Width = 5.7f;
        var ramp = new Sculptor().Use(Paint.Shiny(0x5B3BE0));
        float slope = MathF.Atan2(height, length) * 180 / MathF.PI;
        // Length and height are measured along the ground and upwards, so the slab itself needs
        // the slanted length: a ramp 4 long and 3 high is 5 along its surface and rises at about
        // 37 degrees.
        float way = MathF.Sqrt(length * length + height * height);
        var middle = new Vector3(0, height / 2, -length / 2);
        // The foot is at the origin and the upper end at z = -length. Lowering the slab by nearly
        // half its thickness brings its top, not its middle, close to that line.
        ramp.Block(middle - new Vector3(0, .14f, 0), new(Width, .3f, way), .06f, new(slope, 0, 0));
        ramp.Use(Paint.Light(0xFFD23D, .45f));
        for (int row = 0; row < 3; row++)
        for (int side = -1; side <= 1; side += 2)
        {
            float along = (row + .5f) / 3;
            var place = new Vector3(side * .62f, height * along + .03f, -length * along);
            // The opposite turns put the outer ends of both bars further down the slope, so that
            // they meet in a point that shows upwards. Without the slope in the same turn they
            // would cut into the ramp.
            ramp.Block(place, new(1.5f, .05f, .2f), .02f, new(slope, side * -28, 0));
        }
        ramp.Use(Paint.Shiny(ModelColours.White));
        for (int side = -1; side <= 1; side += 2)
            ramp.Block(
                middle + new Vector3(side * Width / 2, .04f, 0),
                new(.22f, .34f, way),
                .08f,
                new(slope, 0, 0)
            );
        return ramp.Cast();
    }

    /// <summary>A plate whose arrows shine: here it goes faster.</summary>
    public static MeshBuilder SpeedPad()
    {
        var pad = new Sculptor().Use(Paint.Shiny(0x231A6E));
        pad.Block(new(0, .03f, 0), new(2.1f, .08f, 3), .03f);
        for (int row = 0; row < 3; row++)
        {
            pad.Use(Paint.Light(row % 2 == 0 ? 0x35E0FF : 0x8CFFF2, .8f));
            // Each pair of bars meets in the middle with its outer ends turned back, which makes
            // an arrow along -Z.
            for (int side = -1; side <= 1; side += 2)
                pad.Block(
                    new(side * .36f, .08f, .85f - row * .85f),
                    new(.95f, .05f, .26f),
                    .02f,
                    new(0, side * -32, 0)
                );
        }
        return pad.Cast();
    }

    /// <summary>A low wave across half of the road.</summary>
    public static MeshBuilder Hump()
    {
        const int Stripes = 6;
        // This is the width of one stripe, .35; all six together cover 2.1.
        const float Width = 2.1f / Stripes;
        var hump = new Sculptor();
        for (int i = 0; i < Stripes; i++)
        {
            hump.Use(Paint.Shiny(i % 2 == 0 ? 0xFFC73A : 0x2F2A6E));
            float x = (i - (Stripes - 1) / 2f) * Width;
            hump.Block(new(x, .04f, 0), new(Width, .16f, .62f), .07f);
            // A shorter, higher block on the long low one makes the step of the wave, with its top
            // at .19.
            hump.Block(new(x, .12f, 0), new(Width, .14f, .34f), .06f);
        }
        return hump.Cast();
    }

    /// <summary>Honey on the road: here it goes slower.</summary>
    public static MeshBuilder Honey(float length)
    {
        var honey = new Sculptor().Use(new Paint(0xFFB21E, .95f, 0, .12f));
        // The eggs are centred at ground level, so just their upper halves show, at most .07 high.
        // The two side pools reach the ends of the large one but not past them: .3 + .2 and .26 +
        // .24 both make half the length.
        honey.Egg(new(0, 0, 0), new(1.15f, .07f, length / 2), default, 26);
        honey.Egg(new(.55f, 0, length * .3f), new(.75f, .06f, length * .2f), default, 20);
        honey.Egg(new(-.6f, 0, -length * .26f), new(.7f, .06f, length * .24f), default, 20);
        honey.Use(new Paint(0xFFE08A, .95f, 0, .3f));
        // The bright spot moves with the length but keeps its own size, so it doesn't stretch on a
        // long puddle.
        honey.Egg(new(-.3f, .05f, length * .12f), new(.22f, .03f, .5f), default, 14);
        return honey.Cast();
    }

    /// <summary>A brick of the wall that can be shot down.</summary>
    public static MeshBuilder Brick(Vector3 size) =>
        new Sculptor().Use(Paint.Matte(0xF08A5A)).Block(default, size, .07f).Cast();

    /// <summary>A steel box with a wheel on its door: hard to open, and worth it.</summary>
    public static MeshBuilder Safe()
    {
        var safe = new Sculptor().Use(Paint.Shiny(0x4A5BC8));
        safe.Block(new(0, .74f, 0), new(1.36f, 1.3f, 1.1f), .1f);
        safe.Use(Paint.Shiny(0x6E83F2));
        safe.Block(new(0, .74f, .52f), new(1.1f, 1.04f, .14f), .06f);
        safe.Use(Paint.Metallic(ModelColours.Gold));
        safe.Hoop(new(.12f, .74f, .66f), .24f, .045f, new(90, 0, 0), 28);
        safe.Ball(new(.12f, .74f, .64f), .1f, 16);
        // Each bar runs through the hub, so three bars 60 degrees apart make six spokes.
        for (int spoke = 0; spoke < 3; spoke++)
            safe.Block(new(.12f, .74f, .65f), new(.46f, .05f, .05f), .02f, new(0, 0, spoke * 60));
        // One loop serves two pairs: side means below and above for the hinges, but left and right
        // for the feet.
        for (int side = -1; side <= 1; side += 2)
        {
            safe.Block(new(-.55f, .74f + side * .34f, .56f), new(.14f, .24f, .14f), .04f);
            safe.Use(Paint.Shiny(0x2F3A94));
            safe.Block(new(side * .5f, .05f, 0), new(.3f, .14f, .9f), .04f);
            // The hinge of the next round is drawn before any other Use, so the gold has to be set
            // again here.
            safe.Use(Paint.Metallic(ModelColours.Gold));
        }
        return safe.Cast();
    }
}
