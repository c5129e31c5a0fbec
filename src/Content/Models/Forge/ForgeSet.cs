/*
 * Builds the meshes of the casting room from simple solids: planks, ore table, slots, bowl with
 * its lava, hearth, pillars and mould. The builder keeps its colour and place until they are set
 * again, so shapes in a row share them, and a bare `At()` returns the place to the origin. Bowl
 * and lava are tied together: `BowlLava` takes its width from `BowlRadius`, which follows the
 * hollow that `Bowl` turns.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Furniture of the forge.</summary>
public static class ForgeSet
{
    public static MeshBuilder Planks()
    {
        var mesh = new MeshBuilder();
        // Planks are 1.5 apart and 1.47 wide, which leaves gaps of .03. In C# -1 % 2 is -1, so
        // comparing with 0 keeps the colours alternating on the negative side too.
        for (int plank = -9; plank <= 9; plank++)
            mesh.Matte(plank % 2 == 0 ? 0x5B3A8C : 0x513282)
                .At(plank * 1.5f, -.2f)
                .Box(1.47f, .4f, 40);
        mesh.At();
        return mesh;
    }

    /// <summary>The planks as a wall behind things that hang; its face lies at z = 0.</summary>
    public static MeshBuilder Wall() =>
        new MeshBuilder().Append(Planks(), Matrix4x4.CreateRotationX(MathF.PI / 2));

    const float WallHeight = .42f;
    const float WallThickness = .3f;

    /// <summary>
    /// A table with a wall all round, so that loose ores stay on it. Its top lies at y = 0, its
    /// middle at the origin; width and depth are what the ores have.
    /// </summary>
    public static MeshBuilder WalledTable(float width, float depth)
    {
        var mesh = new MeshBuilder();
        mesh.Matte(0x33266F).At(0, -.25f).Box(width + .1f, .5f, depth + .1f);
        float outerWidth = width + 2 * WallThickness;
        // Half a wall's thickness is added, so the inner faces lie at width / 2 and depth / 2 and
        // the ores keep their full space.
        float sideX = (width + WallThickness) / 2;
        float sideZ = (depth + WallThickness) / 2;
        // The walls are .92 high, so a centre at -.04 puts their foot at -.5, level with the
        // slab's, and their top at `WallHeight`.
        float middle = WallHeight / 2 - .25f;
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Lacquer(0x6A4FD0).At(side * sideX, middle);
            mesh.Box(WallThickness, WallHeight + .5f, depth, .09f, 3);
            mesh.At(0, middle, side * sideZ);
            mesh.Box(outerWidth, WallHeight + .5f, WallThickness, .09f, 3);
            mesh.Gold().At(side * sideX, WallHeight).Box(.09f, .05f, depth, .02f, 2);
            mesh.At(0, WallHeight, side * sideZ).Box(width, .05f, .09f, .02f, 2);
            // The corner posts take the gold that is still set. They rise .07 above the wall and
            // reach .08 into the hollow.
            foreach (int end in new[] { -1, 1 })
                mesh.At(side * sideX, middle + .04f, end * sideZ)
                    .Box(.46f, WallHeight + .56f, .46f, .13f, 3);
        }
        return mesh.At();
    }

    /// <summary>The step behind the table that carries the slots; its top lies at y = 0.</summary>
    public static MeshBuilder SlotBench(float width, float depth)
    {
        // The inlay ends at y = .015, just above the box, so that it shows. Its border of .12
        // means width and depth must exceed .24.
        var mesh = new MeshBuilder();
        mesh.Lacquer(0x4A37A4).At(0, -.4f).Box(width, .8f, depth, .12f, 3);
        mesh.Paint(0x3A2A88, .3f).At(0, -.01f).Box(width - .24f, .05f, depth - .24f, .02f);
        return mesh.At();
    }

    /// <summary>A round hollow for one ore, with a rim in the colour of its part.</summary>
    public static MeshBuilder Slot(int colour)
    {
        var mesh = new MeshBuilder();
        mesh.Metal(0x8A7CD8);
        mesh.Lathe(
            Profile.Round([new(.4f, 0), new(.56f, 0), new(.5f, .16f), new(.4f, .16f)], .03f),
            36
        );
        // The floor is wider than the ring's inner radius of .4, so no gap shows between them.
        mesh.Matte(0x1C1450).Cylinder(.43f, .43f, 0, .05f, .01f, 32);
        mesh.Paint(colour, .6f, glow: .55f).At(0, .15f).Torus(.44f, .055f, 40, 10);
        return mesh.At();
    }

    /// <summary>The melting bowl stands on y = 0; its rim lies at `BowlRim`.</summary>
    public const float BowlRim = 1.35f;

    /// <summary>
    /// The profile climbs the outside to the rim and comes down the inside. `BowlRadius` repeats
    /// that inner wall as a formula, .9 at height .3 and 1.58 at 1.3, so change both together or
    /// the lava's edge leaves the wall. The gold ring's 1.69 is the middle of the rim, between 1.58
    /// and 1.80.
    /// </summary>
    public static MeshBuilder Bowl()
    {
        var mesh = new MeshBuilder();
        mesh.Paint(0x4E4682, .6f, .35f)
            .Lathe(
                Profile.Round(
                    [
                        new(0, 0),
                        new(.95f, 0),
                        new(1.55f, .5f),
                        new(1.80f, 1.3f),
                        new(1.58f, 1.3f),
                        new(1.36f, .7f),
                        new(.9f, .3f),
                        new(0, .22f),
                    ],
                    .09f,
                    4
                ),
                44
            );
        mesh.Gold().Placed(0, BowlRim - .05f, 0, rim => rim.Torus(1.69f, .125f, 46, 10));
        mesh.Around(
            10,
            1.69f,
            (part, _) =>
                part.Metal(0xFFE08A).Placed(0, BowlRim + .03f, 0, stud => stud.Sphere(.095f, 10, 7))
        );
        mesh.Gold()
            .Placed(
                0,
                .62f,
                0,
                belt =>
                    belt.Lathe(
                        [new(1.58f, -.09f), new(1.66f, -.05f), new(1.72f, .07f), new(1.67f, .1f)],
                        44
                    )
            );
        foreach (int side in new[] { -1, 1 })
            mesh.Metal(0x7A70C0)
                .Placed(
                    Placing.At(side * 1.92f, .95f, 0, MathF.PI / 2),
                    handle => handle.Torus(.3f, .085f, 24, 10)
                );
        return mesh;
    }

    /// <summary>Half the width of the bowl's hollow at a height.</summary>
    public static float BowlRadius(float height) =>
        .9f + .68f * MathF.Sqrt(Math.Clamp((height - .3f) / 1f, 0, 1));

    /// <summary>Molten metal in the bowl: low at first, blend shape 0 fills it.</summary>
    public static Mesh BowlLava()
    {
        const float Low = .6f;
        const float Full = 1.16f;
        const int Rings = 12;
        const int Sides = 44;
        var lava = new MeshBuilder { Finish = Surface.Pack(.35f, glow: .5f) };
        Vector3 Corner(int ring, int side)
        {
            // The wave is 0 at the centre, so ring 0 is a single point for all sides, and it fades
            // to 0 at the edge, where the lava must meet the wall at an even height.
            float share = ring / (float)Rings;
            var (sine, cosine) = MathF.SinCos(MathF.Tau * side / Sides);
            float wave = .035f * MathF.Sin(cosine * share * 5) * MathF.Cos(sine * share * 6);
            float radius = BowlRadius(Low) * share;
            return new(radius * cosine, Low + wave * (1 - share), radius * sine);
        }

        for (int ring = 0; ring < Rings; ring++)
        for (int side = 0; side < Sides; side++)
        {
            // `side + 1` reaches 44 in the last step, a full turn, which closes the surface. In
            // ring 0 `a` and `b` coincide, so the first triangle there has no area.
            var (a, b) = (Corner(ring, side), Corner(ring, side + 1));
            var (c, d) = (Corner(ring + 1, side + 1), Corner(ring + 1, side));
            var (heatA, heatB) = (LavaColour(a), LavaColour(b));
            var (heatC, heatD) = (LavaColour(c), LavaColour(d));
            lava.AddTriangle(a, b, c, heatA, heatB, heatC);
            lava.AddTriangle(a, c, d, heatA, heatC, heatD);
        }
        // The full shape is the low one moved point by point, so their corners match one to one,
        // as a blend shape needs. The factor, 1.53 / 1.27 or about 1.2, brings the edge to the
        // wall at the higher level.
        float wider = BowlRadius(Full) / BowlRadius(Low);
        var full = lava.Moved(point => new(point.X * wider, point.Y + Full - Low, point.Z * wider));
        return lava.ToMesh("bowl lava", blends: [("full", full)]);
    }

    /// <summary>Streams of different heat that flow around each other.</summary>
    static uint LavaColour(Vector3 point)
    {
        // Each round shifts the place by waves of its own coordinates, which bends the stripes of
        // the last sine into swirls.
        var place = new Vector2(point.X, point.Z) * 2.4f;
        for (int wave = 0; wave < 4; wave++)
            place +=
                .55f
                * new Vector2(
                    MathF.Sin(place.Y * 1.7f + wave),
                    MathF.Cos(place.X * 1.5f + wave * 1.7f)
                );
        // Squaring this below leaves more of the surface cool: the result runs from .26 to .82,
        // but a `heat` of .5 gives only .40.
        float heat = .5f + .5f * MathF.Sin(place.X * 1.6f + place.Y * 1.3f);
        return Tint.Of(Heat.ColourOf(.26f + .56f * heat * heat));
    }

    public static MeshBuilder Hearth()
    {
        var mesh = new MeshBuilder();
        // Twelve is even, so the two colours alternate all the way round.
        mesh.Around(
            12,
            1.95f,
            (part, number) =>
                part.Matte(number % 2 == 0 ? 0x6B5A94 : 0x7D6BA8)
                    .Placed(0, .2f, 0, stone => stone.Box(.96f, .5f, .6f, .13f, 3))
        );
        // The stones' inner faces lie closer in than 1.7, so the edge of the glowing disc is
        // hidden in them.
        mesh.Paint(0xFF5A14, .1f, glow: .8f).Cylinder(1.7f, 1.7f, .0f, .06f, .02f, 30);
        return mesh;
    }

    /// <summary>A pillar with a lantern; a pair of them frames the bowl.</summary>
    public static MeshBuilder Pillar()
    {
        var mesh = new MeshBuilder();
        mesh.Matte(0x4A3288).Placed(0, 5, 0, shaft => shaft.Box(1.1f, 12, 1.1f, .12f, 2));
        mesh.Lacquer(0x6A4FC0);
        foreach (float height in new[] { .5f, 5.6f })
            mesh.Placed(0, height, 0, band => band.Box(1.22f, .2f, 1.22f, .06f, 2));
        // The lantern's cap has a radius of .33 and so reaches back to z = .49, into the shaft,
        // whose face lies at .55. Moved further out, the lantern would float.
        mesh.Placed(0, 3.2f, .82f, Lantern);
        return mesh;
    }

    /// <summary>
    /// Works around its own origin, which `Pillar` puts in place. The gold set after the glass
    /// holds for foot, cap, bars and ring.
    /// </summary>
    static void Lantern(MeshBuilder mesh)
    {
        mesh.Light(0xFFC04A)
            .Lathe(
                Profile.Round(
                    [new(0, -.34f), new(.17f, -.34f), new(.21f, .22f), new(0, .22f)],
                    .04f
                ),
                14
            );
        mesh.Gold();
        mesh.Placed(0, -.38f, 0, foot => foot.Cylinder(.27f, .22f, -.06f, .06f, sides: 14));
        mesh.Lathe(
            [new(.33f, .2f), new(.29f, .27f), new(.1f, .48f), new(.06f, .6f), new(0, .6f)],
            14
        );
        mesh.Around(5, .215f, (bar, _) => bar.Cylinder(.022f, .022f, -.36f, .22f, .005f, 6));
        mesh.Placed(Placing.At(0, .66f, 0, MathF.PI / 2), ring => ring.Torus(.08f, .025f, 14, 6));
    }

    /// <summary>
    /// The stone that gives the sword its shape. It stands upright, its face lies at z = 0.
    /// </summary>
    public static MeshBuilder Mould(float width, float height)
    {
        // The inner panel stands .01 in front of the face so that it shows; its border of .2 means
        // width and height must exceed .4. The gold corners stick out .14 past the edges and .13
        // to the front.
        var mesh = new MeshBuilder();
        mesh.Matte(0x8573B2).At(0, 0, -.3f).Box(width, height, .6f, .16f, 3);
        mesh.Matte(0x65529A).At(0, 0, -.02f).Box(width - .4f, height - .4f, .06f, .02f);
        mesh.Gold();
        foreach (int side in new[] { -1, 1 })
        foreach (int end in new[] { -1, 1 })
            mesh.At(side * (width / 2 - .14f), end * (height / 2 - .14f), -.18f)
                .Box(.56f, .56f, .62f, .14f, 3);
        mesh.At();
        return mesh;
    }
}
