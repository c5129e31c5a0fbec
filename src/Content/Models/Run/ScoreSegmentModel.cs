using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Score segments of the finale and the marks beside them.</summary>
public static class ScoreSegmentModel
{
    public const float Depth = .88f;
    public const float HalfWidth = 2.75f;

    /// <summary>The slanted face carries the number; it leans back by 38 degrees.</summary>
    public const float FaceLean = .663f;
    public static readonly Vector3 FaceMiddle = new(0, .8f, .13f);
    const int Gold = 0xFFC73A;

    static readonly Vector2[] profile =
    [
        new(-Depth / 2, 0),
        new(Depth / 2, 0),
        new(Depth / 2, .42f),
        new(-.02f, 1),
        new(-Depth / 2, 1),
    ];

    static MeshBuilder Begin(int side)
    {
        var middle = new Vector3(side * HalfWidth / 2, 0, 0);
        return new MeshBuilder()
            .Paint(0xFFFFFF, gloss: .55f)
            .At(Placing.Basis(Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX, middle));
    }

    /// <summary>One half lies on its side of the middle; the cut face is at x = 0.</summary>
    public static MeshBuilder Half(int side)
    {
        var half = Begin(side);
        half.Extrude(Outlines.Round(profile, .09f), HalfWidth - .01f, edge: .07f, steps: 3);

        // The cut face shines; a closed segment hides it.
        var core = profile.Select(point => new Vector2(point.X * .8f, .5f + (point.Y - .5f) * .8f));
        var face = new Vector3(side * .004f, 0, 0);
        half.Paint(0xFFFFFF, gloss: .2f, glow: .25f);
        half.At(Placing.Basis(Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX, face));
        half.Extrude(Outlines.Round([.. core], .07f), .02f, edge: .005f);
        return half.At();
    }

    /// <summary>Closed and seen from afar: corners without rounding, and nothing within.</summary>
    public static MeshBuilder FarHalf(int side)
    {
        var half = Begin(side);
        return half.Extrude(profile, HalfWidth - .01f, edge: .07f).At();
    }

    /// <summary>
    /// A half with its blend shape: the cut gapes, most of all at the top, while the far end stays. It
    /// is half as wide as it will be, since a finale draws its halves out to twice their width.
    /// </summary>
    public static Mesh Opening(string name, MeshBuilder half, int side)
    {
        var narrow = new Vector3(.5f, 1, 1);
        return half.Moved(point => point * narrow)
            .ToMesh(
                name,
                blends:
                [
                    (
                        "open",
                        half.Moved(point =>
                        {
                            float near = 1 - Math.Clamp(MathF.Abs(point.X) / HalfWidth, 0, 1);
                            float gap = side * (.3f + .5f * point.Y) * near;
                            return (point + new Vector3(gap, 0, 0)) * narrow;
                        })
                    ),
                ]
            );
    }

    /// <summary>A segment that is cut across: the upper part slides off the lower one.</summary>
    public static Mesh Layer(bool upper)
    {
        const float Cut = .52f;
        float height = upper ? 1 - Cut : Cut;
        float middle = upper ? (1 + Cut) / 2 : Cut / 2;
        var layer = new MeshBuilder().Paint(0xFFFFFF, gloss: .55f).At(0, middle);
        layer.Box(HalfWidth * 2, height - .01f, TowerDepth, edge: .1f, steps: 3);
        layer.Paint(0xFFFFFF, gloss: .2f, glow: .9f).At(0, upper ? Cut + .004f : Cut - .004f);
        layer.Box(HalfWidth * 2 - .3f, .02f, TowerDepth - .3f, edge: .005f);
        var lean = Matrix4x4.CreateRotationZ(upper ? .1f : -.02f);
        return layer
            .At()
            .ToMesh(
                upper ? "upper segment" : "lower segment",
                blends: [("open", layer.Moved(point => Vector3.Transform(point, lean)))]
            );
    }

    /// <summary>Half of a tower segment; its face is upright.</summary>
    public static MeshBuilder TowerHalf(int side)
    {
        var half = new MeshBuilder().Paint(0xFFFFFF, gloss: .55f);
        half.At(side * HalfWidth / 2, .5f).Box(HalfWidth - .01f, 1.02f, TowerDepth, .13f, 3);
        half.Paint(0xFFFFFF, gloss: .2f, glow: .25f);
        half.At(side * .004f, .5f).Box(.02f, .72f, TowerDepth - .3f, edge: .005f);
        return half.At();
    }

    public const float TowerDepth = 1.7f;

    /// <summary>A fat arrow that points to +X; the tip is at the origin.</summary>
    public static MeshBuilder Arrow()
    {
        List<Vector2> outline =
        [
            new(0, 0),
            new(-.95f, .82f),
            new(-.95f, .36f),
            new(-1.9f, .36f),
            new(-1.9f, -.36f),
            new(-.95f, -.36f),
            new(-.95f, -.82f),
        ];
        var arrow = new MeshBuilder().Paint(0xFFFFFF, gloss: .6f);
        arrow.Extrude(Outlines.Round(outline, .12f), .42f, edge: .12f, steps: 3);
        var inner = outline.Select(point => new Vector2(point.X * .74f - .24f, point.Y * .7f));
        arrow.Paint(0xFF4D6A, gloss: .6f);
        arrow.Extrude(Outlines.Round([.. inner], .08f), .54f, edge: .06f, steps: 2);
        return arrow;
    }

    /// <summary>Round steps for the prize; the top is at `ShrineTop`.</summary>
    public const float ShrineTop = 1.5f;

    public static MeshBuilder Shrine()
    {
        var shrine = new MeshBuilder();
        shrine.Paint(0xFFFFFF, gloss: .5f).Cylinder(3.1f, 3.1f, 0, .5f, .12f, 48);
        shrine.Paint(0x8E55FF, gloss: .5f).Cylinder(2.5f, 2.4f, .45f, .95f, .12f, 48);
        shrine.Paint(Gold, gloss: .8f, metal: .7f).Cylinder(1.85f, 1.95f, .9f, 1.15f, .08f, 48);
        shrine.Paint(0xFFFFFF, gloss: .5f).Cylinder(1.6f, 1.5f, 1.1f, ShrineTop, .1f, 48);
        for (int i = 0; i < 6; i++)
            AddColumn(shrine, MathF.Tau * (i + .5f) / 6);
        return shrine.At();
    }

    static void AddColumn(MeshBuilder shrine, float angle)
    {
        float x = 2.75f * MathF.Sin(angle);
        float z = 2.75f * MathF.Cos(angle);
        shrine
            .Paint(Gold, gloss: .8f, metal: .7f)
            .At(x, .45f, z)
            .Cylinder(.2f, .14f, 0, .75f, .05f, 18);
        shrine.Paint(0xFFE9A0, gloss: .3f, glow: 1).At(x, 1.38f, z).Sphere(.2f, 16, 10);
    }
}
