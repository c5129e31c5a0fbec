/*
 * Cuts a finished sword or axe along a jagged line, lays the two pieces apart and scales them into
 * a square. Sword and Axe settle where the break lies, how wide it is and which metal the
 * splinters take; Snapped then does the work in a fixed order. Split runs first, in the weapon's
 * own coordinates. Then both pieces are moved so that the break is the origin, and the splinters
 * are placed in that frame. Fit comes last, because it measures whatever has been added by then.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A weapon in two whole pieces, as a picture: the end has snapped off and hangs its head.</summary>
public static class BrokenWeapon
{
    const float HandleLean = -.5f;
    const float EndLean = -1.86f;

    /// <summary>The jagged line: shares of the width across it, and how far up.</summary>
    static readonly Vector2[] crack =
    [
        new(-9, .1f),
        new(-.5f, .1f),
        new(-.2f, -.16f),
        new(.14f, .2f),
        new(.5f, -.08f),
        new(9, -.08f),
    ];

    /// <summary>With the guard and the handle of the element, if there is one.</summary>
    public static MeshBuilder Sword(SwordLevels levels, MetalAge? element)
    {
        const float CrackAt = .44f;
        float width = SwordModel.WidthOf(levels.Width);
        float length = SwordModel.LengthOf(levels.Length);
        // Sides -1 and 1 give the two edges at the height of the break. Their mean is its middle
        // and their distance in X its width, so the crack points at -.5 and .5 fall on the edges.
        Vector3 Edge(int side) => BladeModel.EdgeAt(levels.Power, width, length, CrackAt, side);
        return Snapped(
            SwordModel.Make(levels, element),
            (Edge(-1) + Edge(1)) / 2,
            (Edge(1) - Edge(-1)).X,
            MetalAge.Of(levels.Power)
        );
    }

    public static MeshBuilder Axe(SwordLevels levels)
    {
        const float Width = .26f;
        float height = AxeModel.HeadHeight(levels.Length) * .55f;
        var shaft = MetalAge.Of(levels.Speed);
        return Snapped(AxeModel.Make(levels), new(0, height, 0), Width, shaft);
    }

    static MeshBuilder Snapped(MeshBuilder weapon, Vector3 middle, float width, MetalAge metal)
    {
        var (end, handle) = Split(weapon, middle, width);
        var toMiddle = Matrix4x4.CreateTranslation(-middle);
        // Matrices apply from left to right: the end first turns about the break, some 107 degrees
        // clockwise, and is pushed aside afterwards, so the shift itself is not turned.
        var fallen =
            Matrix4x4.CreateRotationZ(EndLean) * Matrix4x4.CreateTranslation(.74f, .06f, 0);
        var pieces = new MeshBuilder()
            .Append(handle, toMiddle * Matrix4x4.CreateRotationZ(HandleLean))
            .Append(end, toMiddle * fallen);
        AddSplinters(pieces, metal);
        return Fit(pieces);
    }

    /// <summary>Into a square from -1 to 1, however long the weapon was.</summary>
    static MeshBuilder Fit(MeshBuilder pieces)
    {
        var (low, high) = pieces.Bounds();
        var size = high - low;
        var centre = (low + high) / 2;
        // The longer side fills the square, and the depth takes the same factor: pieces 3 wide and
        // 2 high are scaled by 2/3 and reach 1 sideways but .67 upwards.
        return pieces.Warp(point => (point - centre) * 2 / MathF.Max(size.X, size.Y));
    }

    /// <summary>Strip by strip, from the right to the left.</summary>
    static (MeshBuilder End, MeshBuilder Handle) Split(
        MeshBuilder weapon,
        Vector3 middle,
        float width
    )
    {
        var (end, handle) = (new MeshBuilder(), new MeshBuilder());
        for (int i = crack.Length - 1; i > 0; i--)
        {
            var from = middle + new Vector3(crack[i - 1], 0) * width;
            var along = new Vector3(crack[i] - crack[i - 1], 0);
            // This normal points up only while the crack points run from left to right; otherwise
            // above and below would change places.
            var upwards = Vector3.Normalize(new Vector3(-along.Y, along.X, 0));
            (var strip, weapon) = weapon.Slice(new Plane(Vector3.UnitX, -from.X));
            var (above, below) = strip.Slice(new Plane(upwards, -Vector3.Dot(upwards, from)));
            end.Append(above, Matrix4x4.Identity);
            handle.Append(below, Matrix4x4.Identity);
        }
        return (end, handle);
    }

    /// <summary>They fall out of the gap.</summary>
    static void AddSplinters(MeshBuilder mesh, MetalAge metal)
    {
        (float X, float Y, float Size, int Colour)[] splinters =
        [
            (.2f, -1.22f, .08f, metal.BodyHigh),
            (.5f, -.42f, .13f, metal.BodyHigh),
            (.28f, -.78f, .09f, metal.Edge),
            (.66f, -.98f, .1f, metal.Core),
        ];
        foreach (var (x, y, size, colour) in splinters)
            mesh.Metal(colour)
                .Placed(
                    Placing.At(x, y, 0, 0, 0, x * 9, size),
                    splinter => splinter.Lathe([new(0, -1.5f), new(1, 0), new(0, 1.5f)], 4)
                );
    }
}
