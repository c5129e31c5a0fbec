/*
 * Builds the separate pieces of a plunger charge: the box, its handle, a flying stick and the
 * scorch mark of the fuse. The box stands on the ground, while the handle and the stick have their
 * origin within their length.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The plunger that lights a charge, and the sticks that fly out of it.</summary>
public static class TntModel
{
    public const float BoxHeight = .95f;
    /// <summary>
    /// These colours are separate from those in Props: Red is 0xFF4D5E there, so a change to one
    /// doesn't reach the other.
    /// </summary>
    const int Red = 0xF23A4E;
    const int DarkRed = 0xB81F3C;
    const int Wood = 0xE9A55C;
    const int Gold = 0xFFC73A;
    const int Dark = 0x3B3160;

    public static MeshBuilder PlungerBox()
    {
        var box = new MeshBuilder();
        box.Paint(Red, gloss: .5f)
            .At(0, BoxHeight / 2)
            .Box(1.3f, BoxHeight, 1.05f, edge: .1f, steps: 3);
        box.Paint(DarkRed, gloss: .5f);
        box.At(0, .1f).Box(1.46f, .2f, 1.2f, edge: .08f, steps: 2);
        box.At(0, BoxHeight).Box(1.42f, .16f, 1.16f, edge: .07f, steps: 2);
        // Spans .27 to .77, between the lower band's top at .2 and the upper band's bottom at .87,
        // and stands .025 out of the front.
        box.Paint(0xFFF1D8, gloss: .4f).At(0, .52f, .52f).Box(1.02f, .5f, .06f, edge: .025f);
        for (int side = -1; side <= 1; side += 2)
        {
            box.Paint(Gold, gloss: .8f, metal: .7f);
            box.At(side * .45f, BoxHeight + .12f, .2f).Cylinder(.09f, .07f, 0, .14f, sides: 16);
        }
        return box.At();
    }

    /// <summary>The T-shaped handle; its origin is where the rod enters the box.</summary>
    public static MeshBuilder Handle()
    {
        var handle = new MeshBuilder();
        // The rod goes .5 below the origin, so it still reaches into the box when the handle is
        // raised by less than that. Its top at .62 ends inside the grip.
        handle.Paint(0xC9D6F0, gloss: .8f, metal: .6f).Cylinder(.07f, .07f, -.5f, .62f, .02f, 16);
        handle.Paint(Dark, gloss: .5f).At();
        handle.Capsule(new(-.52f, .66f, 0), new(.52f, .66f, 0), .12f, .12f, 16);
        return handle.At();
    }

    public static MeshBuilder Stick()
    {
        var stick = new MeshBuilder();
        stick.Paint(Red, gloss: .5f).Cylinder(.17f, .17f, -.5f, .5f, .05f, 20);
        stick.Paint(Wood, gloss: .3f).Cylinder(.18f, .18f, -.18f, .18f, .02f, 20);
        return stick.At();
    }

    /// <summary>What a burnt fuse leaves on the road.</summary>
    public static MeshBuilder Scorch(IReadOnlyList<Vector3> line)
    {
        var scorch = new MeshBuilder().Paint(0x6E5AA6, gloss: .05f);
        // The points are taken in order and used as they are, so the mark lies wherever `line`
        // runs.
        return scorch.Tube([.. line], _ => .055f, 6);
    }
}
