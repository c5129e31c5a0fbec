/*
 * Builds the ivy as one Beam and separate strands, so that a strand can be dropped without
 * touching the others. Strand gets its stem and the places of its leaves and flower from
 * StemPoint, so they stay together when the curve changes. AddLeaf and AddFlower serve both the
 * beam and the strands. The variation comes from formulas on the numbers of strands and leaves,
 * not from chance, so the same number gives the same shape.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A curtain of ivy before a gate: single strands that fall one after the other.</summary>
public static class IvyCurtain
{
    /// <summary>
    /// Strand numbers run from 0 to Strands - 1; Strand uses the count to centre the row.
    /// </summary>
    public const int Strands = 7;

    /// <summary>Where the strands hang.</summary>
    public const float Top = 2.66f;

    public static MeshBuilder Beam()
    {
        var beam = new Sculptor().Use(Paint.Matte(0x2A8F4C));
        var points = new Vector3[9];
        for (int index = 0; index < points.Length; index++)
        {
            // Runs from -1 to 1, so the beam reaches 1.42 to either side.
            float along = index / 8f * 2 - 1;
            points[index] = new(
                along * 1.42f,
                Top + .06f * MathF.Sin(along * 9),
                .05f * MathF.Cos(along * 7)
            );
        }
        beam.Tube(points, _ => .075f, 10);
        // The remainder scatters the rolls between -35 and 34 degrees: the first three leaves get
        // -35, 12 and -11.
        for (int leaf = 0; leaf < 13; leaf++)
            AddLeaf(beam, new((leaf - 6) * .22f, Top + .08f, .09f), leaf * 47 % 70 - 35, leaf);
        foreach (float x in new[] { -1.1f, -.25f, .75f })
            AddFlower(beam, new(x, Top + .1f, .2f));
        return beam.Cast();
    }

    public static MeshBuilder Strand(int number)
    {
        // The middle strand, number 3, hangs at 0 and the outer ones at -1.11 and 1.11.
        float x = (number - (Strands - 1) / 2f) * .37f;
        // Lengths stay between 1.9 and 2.4, so the lowest tip is still at least .26 above the
        // ground.
        float length = 2.15f + .25f * MathF.Sin(number * 2.4f);
        var strand = new Sculptor().Use(Paint.Matte(0x2A8F4C));
        var points = new Vector3[10];
        for (int index = 0; index < points.Length; index++)
            points[index] = StemPoint(x, length, index / 9f, number);
        strand.Tube(points, _ => .028f, 7);
        for (int leaf = 0; leaf < 9; leaf++)
        {
            var stem = StemPoint(x, length, (leaf + .6f) / 9, number);
            // Leaves alternate sides, and the roll swings each tip outwards to its own side.
            int side = leaf % 2 == 0 ? 1 : -1;
            AddLeaf(strand, stem + new Vector3(side * .09f, 0, .06f), side * 52, leaf + number);
        }
        if (number % 3 == 1)
            AddFlower(strand, StemPoint(x, length, .45f, number) + new Vector3(0, 0, .13f));
        return strand.Cast().Creased(30);
    }

    /// <summary>
    /// The share down goes from 0 at the top to 1 at the tip; number shifts the waves so that
    /// neighbours don't sway alike.
    /// </summary>
    static Vector3 StemPoint(float x, float length, float down, int number) =>
        new(
            x + .05f * MathF.Sin(down * 7 + number),
            Top - length * down,
            .05f * MathF.Cos(down * 6 + number)
        );

    static void AddLeaf(Sculptor plant, Vector3 place, float roll, int shade)
    {
        int[] greens = [0x35C568, 0x5BDD74, 0x24A85C];
        List<Vector2> outline =
        [
            new(0, -.20f),
            new(.11f, -.06f),
            new(.12f, .05f),
            new(.05f, .11f),
            new(0, .07f),
            new(-.05f, .11f),
            new(-.12f, .05f),
            new(-.11f, -.06f),
        ];
        // The leaf is a Sculptor of its own, so it can be tilted and scaled as a whole. Shade must
        // not be negative, or the remainder would index before the list.
        var leaf = new Sculptor().Use(Paint.Satin(greens[shade % 3]));
        leaf.Cutout(default, Outlines.Round(outline, .03f, 1), .035f, .012f);
        plant.Add(leaf, place, new(-16, 0, roll), 1.22f);
    }

    static void AddFlower(Sculptor plant, Vector3 centre)
    {
        plant.Use(Paint.Satin(0xFF8AC8));
        // Petals stand 72 degrees apart and overlap; the gold ball covers the gap in their middle.
        for (int petal = 0; petal < 5; petal++)
        {
            float angle = petal * MathF.Tau / 5;
            var offset = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * .085f;
            plant.Egg(centre + offset, new(.065f, .065f, .03f), detail: 10);
        }
        plant.Use(Paint.Satin(ModelColours.Gold));
        plant.Ball(centre + new Vector3(0, 0, .03f), .045f, 10);
    }
}
