/*
 * Supplies the shapes and colours for the run from a start line, past coloured walls, to a podium.
 * RoadColour works out a blend from a share of the way, while the other methods build geometry
 * from fixed sizes. Podium is put together by Step, Arch and Cannon, which draw into the Sculptor
 * they are given and choose their own paint before each shape. Road and Column stay white because
 * their colour is applied later.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Colours and models of the bonus run at the end of a gun level.</summary>
public static class FinaleModels
{
    /// <summary>
    /// Must match the number of rows in podiumColours, which Podium indexes without a check.
    /// </summary>
    public const int Podiums = 4;

    /// <summary>The three steps of each podium, from the ground up.</summary>
    static readonly int[][] podiumColours =
    [
        [0x6A3DF0, 0x8E5CFF, 0xB58BFF],
        [0x1E6BE0, 0x35A8FF, 0x8CE0FF],
        [0xD0357A, 0xFF5FB0, 0xFFB0D8],
        [0xE0761E, 0xFFA83A, 0xFFDC8A],
    ];

    /// <summary>One colour a wall, repeated.</summary>
    public static readonly int[] WallColours =
    [
        0x35C8FF,
        0x5A7BFF,
        0xA35CFF,
        0xFF5FB0,
        0xFF8748,
        0xFFC533,
    ];

    /// <summary>The road changes its colour from the start line to the podium.</summary>
    public static int RoadColour(float share)
    {
        int[] steps = [0x9FE6FF, 0xB9B4FF, 0xE9B4FF, 0xFFB9CF, 0xFFD79A];
        // Five colours make four stretches, so a share of .3 gives place 1.2: the second colour,
        // mixed .2 of the way to the third. Shares outside 0 to 1 take the colour at the nearer
        // end.
        float place = Math.Clamp(share, 0, 1) * (steps.Length - 1);
        // At share 1 the place is 4, which has no colour after it. Holding first at 3 mixes the
        // last pair with a fraction of 1 and so gives the last colour.
        int first = Math.Min((int)place, steps.Length - 2);
        return Tint.Mix(steps[first], steps[first + 1], place - first);
    }

    /// <summary>White; the scene tints it with the colour of its wall.</summary>
    public static Sculptor Column()
    {
        var column = new Sculptor().Use(Paint.Shiny(0xFFFFFF));
        // Foot, shaft and cap overlap in height (0 to .22, .15 to 1.35, 1.27 to 1.49), so no gap
        // shows between them.
        column.Block(new(0, .11f, 0), new(1.9f, .22f, 1.5f), .08f);
        column.Block(new(0, .75f, 0), new(1.66f, 1.2f, 1.28f), .16f);
        column.Block(new(0, 1.38f, 0), new(1.9f, .22f, 1.5f), .08f);
        return column;
    }

    public static Sculptor BestSign()
    {
        var sign = new Sculptor();
        foreach (int side in new[] { -1, 1 })
        {
            sign.Use(Paint.Shiny(ModelColours.White));
            sign.Turned(
                new(side * 3.1f, 0, 0),
                [(0, 0), (.3f, 0), (.26f, .25f), (0, .25f)],
                .06f,
                24
            );
            sign.Use(Paint.Shiny(0xFF4D7E));
            sign.Limb(new(side * 3.1f, .2f, 0), new(side * 3.1f, 3.9f, 0), .13f, .13f);
            sign.Use(Paint.Metallic(ModelColours.Gold));
            sign.Ball(new(side * 3.1f, 4.1f, 0), .24f);
        }
        sign.Use(Paint.Shiny(0xFF4D7E));
        // The board ends at 3.05 on either side, inside the posts, whose inner faces are at 2.97.
        // The gold strips overlap its upper and lower edges and stand out a little in front and
        // behind.
        sign.Block(new(0, 3.3f, 0), new(6.1f, 1.15f, .22f), .1f);
        sign.Use(Paint.Metallic(ModelColours.Gold));
        sign.Block(new(0, 2.68f, 0), new(6.1f, .12f, .26f), .05f);
        sign.Block(new(0, 3.92f, 0), new(6.1f, .12f, .26f), .05f);
        return sign;
    }

    /// <summary>
    /// Two metres of road in two slots, white for the scene to colour. It lies a hair above the road of the
    /// level, which reaches under it.
    /// </summary>
    public static MeshBuilder Road()
    {
        const float Above = .012f;
        var slab = new MeshBuilder().Paint(0xFFFFFF, .25f);
        // Half the slab's height is taken off, so that its top lies at Above and not its middle.
        slab.At(0, Above - .25f).Box(RoadModel.HalfWidth * 2 + .5f, .5f, 2, edge: 0);
        var under = new MeshBuilder().Paint(0xB8B8D8, .3f);
        under.At(0, -.62f).Box(RoadModel.HalfWidth * 2 - .3f, .3f, 2, edge: 0);
        // The lower part is moved to slot 1 while it is still a builder of its own; after the
        // Append its triangles would be mixed with those of the slab.
        for (int i = 0; i < under.Triangles.Count; i++)
            under.Triangles[i] = under.Triangles[i] with { Slot = 1 };
        return slab.At().Append(under, Matrix4x4.Identity);
    }

    /// <summary>Two rows of squares across the road.</summary>
    public static MeshBuilder StartLine()
    {
        const float Size = .5f;
        var line = new MeshBuilder();
        for (int row = 0; row < 2; row++)
        for (int i = 0; i < 12; i++)
        {
            line.Paint((row + i) % 2 == 0 ? 0xFFFFFF : ModelColours.Ink, .5f);
            // Twelve squares of .5 have their centres from -2.75 to 2.75, so the line is 6 wide
            // and centred; the two rows meet at z = 0.
            line.At((i - 5.5f) * Size, .02f, (row - .5f) * Size).Box(Size, .03f, Size, edge: 0);
        }
        return line.At();
    }

    /// <summary>Three round steps, a star arch behind them and two confetti cannons.</summary>
    public static Sculptor Podium(int number)
    {
        var podium = new Sculptor();
        int[] colours = podiumColours[number];
        // Each bottom is the top of the step before: .8, then 1.6, and the highest step ends at
        // 2.5. Whoever changes one height must move the steps above it.
        Step(podium, 4.4f, 0, .8f, colours[0]);
        Step(podium, 3.1f, .8f, .8f, colours[1]);
        Step(podium, 1.9f, 1.6f, .9f, colours[2]);
        Arch(podium);
        foreach (int side in new[] { -1, 1 })
            Cannon(podium, side);
        return podium;
    }

    static void Step(Sculptor podium, float radius, float bottom, float height, int colour)
    {
        podium.Use(Paint.Shiny(colour));
        podium.Turned(
            new(0, bottom, 0),
            [(0, 0), (radius, 0), (radius, height), (0, height)],
            .08f,
            56
        );
        podium.Use(Paint.Metallic(ModelColours.Gold));
        // The gold ring is centred on the upper rim, slightly inside the radius, and covers the
        // edge.
        podium.Hoop(new(0, bottom + height, 0), radius - .03f, .09f, detail: 56);
    }

    static void Arch(Sculptor podium)
    {
        var points = new Vector3[21];
        for (int index = 0; index < points.Length; index++)
        {
            // Twenty steps over half a turn lead from the right foot over the top, at 6.8, to the
            // left foot.
            float angle = MathF.PI * index / 20;
            points[index] = new(MathF.Cos(angle) * 3.4f, 2.4f + MathF.Sin(angle) * 4.4f, -1.6f);
        }
        podium.Use(Paint.Shiny(ModelColours.White));
        podium.Tube(points, _ => .28f, 14);
        podium.Use(Paint.Light(0xFFE27A, .8f));
        // Only the odd points carry a bulb, ten in all, which leaves the feet and the top free for
        // the star. The shift of .27 puts each centre just inside the tube's front, so that about
        // half the bulb stands out.
        for (int bulb = 1; bulb < 20; bulb += 2)
            podium.Ball(points[bulb] + new Vector3(0, 0, .27f), .14f, 10);
        podium.Use(new Paint(ModelColours.Gold, .8f, .5f, .25f));
        podium.Cutout(
            new(0, 6.9f, -1.5f),
            Outlines.Round(Outlines.Star(5, 1.35f, .66f), .1f, 2),
            .5f,
            .14f
        );
    }

    static void Cannon(Sculptor podium, int side)
    {
        podium.Use(Paint.Shiny(0xFF5FB0));
        // The outline climbs the outside to 1.3 and returns inside to .9, which leaves a mouth .4
        // deep. The foot is sunk .1 into the lowest step, and the turn by side leans each cannon
        // outwards.
        podium.Turned(
            new(side * 3.7f, .7f, .6f),
            [(0, 0), (.34f, 0), (.5f, 1.3f), (.38f, 1.3f), (.3f, .9f), (0, .9f)],
            .05f,
            24,
            new(0, 0, -side * 24)
        );
        podium.Use(Paint.Metallic(ModelColours.Gold));
        podium.Ball(new(side * 3.65f, .8f, .6f), .4f);
    }
}
