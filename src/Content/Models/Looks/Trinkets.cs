/*
 * Builds a small wrist trinket as one MeshBuilder. Make always lays down the ring with its bead
 * first, then one Add method puts the chosen shape below it. The methods share the builder they
 * are given, whose paint and placement both stay in force until the next call that sets them, so
 * the order of calls matters. Matrix products apply from left to right: the first factor acts on
 * the shape first. AddFeather differs in that it works in a builder of its own, bends the result
 * and appends it to the shared one.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

enum Trinket
{
    /// <summary>Only the ring.</summary>
    Ring,
    Bell,
    Clover,
    Comet,
    Feather,
}

/// <summary>
/// Small things that hang from the wrist. The ring of each is at the origin, the rest hangs below
/// it; they are about 1 high.
/// </summary>
static class Trinkets
{
    const int Cord = 0xFF5C8A;

    public static MeshBuilder Make(Trinket trinket)
    {
        var model = new MeshBuilder();
        AddRing(model);
        // Ring has no case because AddRing has already made all of it; a value outside the enum
        // would likewise give the bare ring.
        switch (trinket)
        {
            case Trinket.Bell:
                AddBell(model);
                break;
            case Trinket.Clover:
                AddClover(model);
                break;
            case Trinket.Comet:
                AddComet(model);
                break;
            case Trinket.Feather:
                AddFeather(model);
                break;
        }
        return model.At();
    }

    static void AddRing(MeshBuilder model)
    {
        // The quarter turn stands the torus upright, so that its hole faces the front.
        model.Gold().At(Placing.At(0, 0, 0, MathF.PI / 2)).Torus(.085f, .026f, 24, 10);
        // The ball reaches from y -.182 up to -.058 and so overlaps the lower rim of the ring,
        // which keeps the two joined.
        model.Paint(Cord, .4f).At(0, -.12f).Sphere(.062f, 16, 10);
        // Drops the ball's offset, so that the next part does not start from it.
        model.At();
    }

    /// <summary>A round bell with a slot and a bow.</summary>
    static void AddBell(MeshBuilder model)
    {
        model.Gold().At(0, -.56f).Sphere(.36f, 34, 22);
        // The band's radius is a hair under the bell's .36, so about half of its thickness shows
        // outside.
        model.Paint(0xFFE38A, .85f, .8f).At(0, -.56f).Torus(.358f, .04f, 40, 10);
        AddSlot(model);
        // Multiplying x and the turns about Y and Z by the side mirrors the loop and its ribbon.
        // The paint set at the top of the pass serves both.
        foreach (int side in new[] { -1, 1 })
        {
            model.Paint(0xFF3F6A, .55f);
            model.At(Placing.At(side * .17f, -.2f, .06f, 0, side * -.3f, side * .3f));
            model.Placed(Matrix4x4.CreateScale(1.2f, .8f, .6f), loop => loop.Sphere(.15f, 20, 14));
            model
                .At(Placing.At(side * .13f, -.36f, .3f, -.5f, 0, side * .5f))
                .Box(.09f, .26f, .04f, .018f, 2);
        }
        model.Paint(0xD9204C, .6f).At(0, -.21f, .1f).Sphere(.085f, 18, 12);
    }

    /// <summary>The dark opening below, with a round hole at each end.</summary>
    static void AddSlot(MeshBuilder model)
    {
        // Gives a point .352 from the bell's centre, just inside its radius of .36, so a tube of
        // radius .026 lies half sunk in the surface. A turn of 0 gives about (0, -.76, .29), the
        // lowest point of the slot's front.
        static Vector3 OnBell(float turn) =>
            new Vector3(0, -.56f, 0)
            + .352f * Vector3.Normalize(new Vector3(MathF.Sin(turn), -.62f, .9f * MathF.Cos(turn)));
        model.Paint(0x6A3410, .25f).At();
        // Nine points run from turn -.76 to .76 in steps of .19. The holes below use the same .76,
        // so both numbers must change together.
        model.Tube([.. Enumerable.Range(0, 9).Select(i => OnBell((i - 4) * .19f))], _ => .026f, 10);
        foreach (int side in new[] { -1, 1 })
        {
            var end = OnBell(side * .76f);
            model.At(end.X, end.Y, end.Z).Sphere(.056f, 14, 10);
        }
    }

    /// <summary>Four hearts around a small golden heart.</summary>
    static void AddClover(MeshBuilder model)
    {
        var middle = Matrix4x4.CreateTranslation(0, -.58f, 0);
        for (int leaf = 0; leaf < 4; leaf++)
        {
            // Each heart is first moved up, then turned about the clover's centre. The other order
            // would spin all four on one spot. The tip of Leaf(.5f) lies at -.25 before rounding,
            // so after the shift of .235 the tips meet near the centre.
            var turn =
                Matrix4x4.CreateTranslation(0, .235f, 0)
                * Matrix4x4.CreateRotationZ(MathF.PI / 4 + leaf * MathF.PI / 2);
            var heart = Leaf(.5f);
            model.Paint(0x0F9A4A, .7f).At(turn * middle).Extrude(heart, .16f, .05f, 3);
            model.Paint(0x38E07A, .8f);
            // The scale comes first and so shrinks the heart about its own origin, which leaves a
            // dark border round it; the last step brings it forward.
            model.At(
                Matrix4x4.CreateScale(.8f, .8f, 1)
                    * turn
                    * middle
                    * Matrix4x4.CreateTranslation(0, 0, .03f)
            );
            model.Extrude(heart, .16f, .05f, 3);
        }
        model.Gold().At(middle * Matrix4x4.CreateTranslation(0, 0, .1f));
        model.Extrude(Outlines.Heart(.2f), .12f, .035f, 3);
        // The stem's points are given in the trinket's own space, so the golden heart's placement
        // has to be cleared first.
        model.Paint(0x0F9A4A, .6f).At();
        model.Tube(
            [new(.02f, -.72f, 0), new(.08f, -.92f, .02f), new(.2f, -1.06f, .03f)],
            _ => .04f
        );
    }

    /// <summary>A heart with soft lobes; its tip lies below the origin.</summary>
    static List<Vector2> Leaf(float size) =>
        Outlines.Round(
            Outlines.Mirrored(
                size,
                new(0, -.5f),
                new(.3f, -.2f),
                new(.5f, .1f),
                new(.44f, .38f),
                new(.2f, .44f),
                new(0, .25f)
            ),
            .13f * size,
            5
        );

    /// <summary>A star with a burning tail of three colours.</summary>
    static void AddComet(MeshBuilder model)
    {
        (int Colour, float Width, float Length, float Depth)[] tails =
        [
            (0x6A3DFF, .34f, .98f, .12f),
            (0x3DA8FF, .24f, .78f, .17f),
            (0xBFF6FF, .13f, .56f, .22f),
        ];
        // The turn comes before the move, so the comet leans about its own origin. The longest
        // tail's tip, (.034, .98), ends near (.53, .16), up and to the right.
        var lean = Matrix4x4.CreateRotationZ(-.42f) * Matrix4x4.CreateTranslation(.1f, -.72f, 0);
        // The tails share one origin; each narrower one is also deeper, so its colour stands out
        // of the wider one around it.
        foreach (var (colour, width, length, depth) in tails)
        {
            List<Vector2> flame =
            [
                new(-width, 0),
                new(-width * .5f, -width * .62f),
                new(width * .5f, -width * .62f),
                new(width, 0),
                new(width * .85f, length * .5f),
                new(width * .35f, length * .42f),
                new(width * .1f, length),
                new(-width * .4f, length * .46f),
                new(-width * .8f, length * .66f),
            ];
            model.Paint(colour, .7f, glow: .12f).At(lean);
            model.Extrude(Outlines.Round(flame, .05f, 3), depth, .03f, 2);
        }
        model.Paint(0xFFB41F, .8f, .2f).At(lean * Matrix4x4.CreateTranslation(0, -.06f, .08f));
        model.Extrude(Outlines.Round(Outlines.Star(5, .35f, .18f), .04f, 3), .24f, .08f, 3);
        model.Paint(0xFFE98A, .7f, glow: .06f);
        // No new placement is set, so the small star sits on the large one, and its greater depth
        // lets it show.
        model.Extrude(Outlines.Round(Outlines.Star(5, .2f, .1f), .03f, 3), .32f, .05f, 2);
    }

    /// <summary>
    /// A bent feather in three layers, with an eye near its tip and a golden quill.
    /// </summary>
    static void AddFeather(MeshBuilder model)
    {
        (int Root, int Tip, float Size, float Depth)[] layers =
        [
            (0xFF7A1F, 0xC81E6A, 1, .06f),
            (0xFFB52E, 0xFF4F2E, .8f, .1f),
            (0xFFF3B0, 0xFFC23A, .56f, .14f),
        ];
        // A separate builder keeps the later Warp away from the ring that is already in the model.
        var feather = new MeshBuilder();
        // Barbs scales from the origin, so all layers share their root, and the smaller, deeper
        // ones stand out of the lower part.
        foreach (var (root, tip, size, depth) in layers)
            feather.Rising(
                root,
                tip,
                part => part.Paint(0xFFFFFF, .6f, glow: .1f).Extrude(Barbs(size), depth, .02f, 2)
            );
        feather.Gem(0x2FD6FF, .5f);
        feather.At(
            Matrix4x4.CreateScale(.7f, 1.2f, .5f) * Matrix4x4.CreateTranslation(0, .68f, .08f)
        );
        feather.Sphere(.085f, 20, 14);
        // Without this reset the quill would be squeezed and moved like the eye.
        feather.Gold().At();
        // Nine points along a straight line give the bend below something to act on; two would
        // leave the quill straight.
        feather.Tube(
            [.. Enumerable.Range(0, 9).Select(i => new Vector3(0, .075f * i, .07f))],
            _ => .022f,
            8
        );
        // Must follow all the parts, so that they bend as one. X shifts by -.06 at the root and by
        // .24 at y 1.
        feather.Warp(point => point with { X = point.X + .3f * point.Y * point.Y - .06f });
        // Half a turn and a little more makes the feather hang. Its root lands near (.01, -.16),
        // at the height of the ball under the ring.
        model.Append(
            feather,
            Matrix4x4.CreateRotationZ(MathF.PI + .22f)
                * Matrix4x4.CreateTranslation(-.05f, -.17f, 0)
        );
    }

    /// <summary>A slim leaf with a few notches where barbs have parted.</summary>
    static List<Vector2> Barbs(float size)
    {
        // This side climbs from root to tip and the left one comes back down, so joined they form
        // one loop. A step back towards the middle, as from .19 to .13, makes a notch.
        Vector2[] right =
        [
            new(0, .04f),
            new(.12f, .2f),
            new(.19f, .42f),
            new(.13f, .46f),
            new(.21f, .66f),
            new(.15f, .69f),
            new(.17f, .84f),
            new(.07f, 1),
        ];
        Vector2[] left =
        [
            new(-.05f, .96f),
            new(-.17f, .78f),
            new(-.21f, .56f),
            new(-.14f, .53f),
            new(-.18f, .32f),
            new(-.1f, .16f),
        ];
        var outline = new List<Vector2>();
        foreach (var point in right.Concat(left))
            outline.Add(point * size);
        // The rounding grows with the size, so every layer keeps the same shape.
        return Outlines.Round(outline, .045f * size, 4);
    }
}
