/*
 * Models an arena and what belongs in it. `Build` joins the floor with `AboveFloor`, which holds
 * the wall and stands and can also be had alone. `Seats`, the brazier, the flame and the
 * spectators are separate, for the caller to place. Nearly everything is set by
 * `ArmourShapes.Around` from a yaw in degrees, a radius and a height, with the stands centred on
 * yaw 180. Radii and heights are repeated between methods, so a change to the tiers must be
 * carried over to `Seats`, `Pennant` and `Garland`.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Colours of one arena; the league number chooses the next one in turn.</summary>
public sealed record ArenaTheme(int Floor, int FloorShade, int Inlay, int Wall, int Banner)
{
    public static readonly ArenaTheme Meadow = new(
        0xD9CCFF,
        0xC4B4FA,
        0xA78BFF,
        0x8E6BFF,
        0xFF5F8A
    );
    public static readonly ArenaTheme Glacier = new(
        0xD4F1FF,
        0xB9E2FC,
        0x6FC4F8,
        0x4F9CF0,
        0x7A5CFF
    );
    public static readonly ArenaTheme Ember = new(0xFFD9C2, 0xF7BFA6, 0xFF8A5C, 0xC9506A, 0xFFC233);

    /// <summary>The leagues take them in turn.</summary>
    public static readonly ArenaTheme[] InTurn = [Meadow, Glacier, Ember];
}

/// <summary>A round floor with an inlaid star, a low wall, and stands full of spectators.</summary>
public static class ArenaModel
{
    /// <summary>
    /// Outer edge of the floor. The wall blocks, .42 deep about radius 4.98, begin just outside it
    /// at 4.77.
    /// </summary>
    const float FloorRadius = 4.7f;
    const int Rows = 2;
    /// <summary>
    /// An odd number, so that seat 6 is the middle one; `Seats` counts from it.
    /// </summary>
    const int SeatsInRow = 13;

    /// <summary>They lie behind everything else.</summary>
    const float BackgroundDetail = .7f;

    /// <summary>Where the two fires burn.</summary>
    public static readonly Vector3[] Fires =
    [
        ArmourShapes.Around(145, 4.3f, 0),
        ArmourShapes.Around(215, 4.3f, 0),
    ];

    public static MeshBuilder Build(ArenaTheme theme) =>
        new Sculptor().Add(Floor(theme), default).Add(AboveFloor(theme), Matrix4x4.Identity).Cast();

    /// <summary>What can cast a shadow.</summary>
    public static MeshBuilder AboveFloor(ArenaTheme theme)
    {
        // Wall and stands get .7 of the detail in force at the call, while the floor in `Build`
        // keeps all of it.
        float detail = MeshBuilder.Detail * BackgroundDetail;
        return new Sculptor()
            .Add(Meshes.AtDetail(detail, () => Wall(theme)), default)
            .Add(Meshes.AtDetail(detail, () => Stands(theme)), default)
            .Cast();
    }

    /// <summary>Where spectators stand, looking at the middle.</summary>
    public static IEnumerable<Matrix4x4> Seats()
    {
        for (int row = 0; row < Rows; row++)
        for (int seat = 0; seat < SeatsInRow; seat++)
        {
            // Row 0 runs from 123 to 237 degrees in steps of 9.5. Row 1 is shifted by 4.5, nearly
            // half a step, so its spectators look between the heads in front.
            float yaw = 180 + (seat - 6) * 9.5f + row * 4.5f;
            // The heights .95 and 1.8 are the tops of the two lower tiers in `Stands`, and the
            // radii 6.5 and 7.85 fall within their depth.
            var place = ArmourShapes.Around(yaw, 6.5f + row * 1.35f, .95f + row * .85f);
            yield return Placing.Stand(place, yaw + 180, .68f);
        }
    }

    /// <summary>
    /// It fills half the picture, so what lies on top comes first and hides the rest, and the lower discs are
    /// rings that end below the upper ones.
    /// </summary>
    static Sculptor Floor(ArenaTheme theme)
    {
        // The tops step down outwards: the middle disc at .035, the main ring at .01, the shaded
        // ring at 0. These small steps keep the surfaces from lying in one plane and flickering.
        var floor = new Sculptor().Use(Paint.Matte(theme.Floor));
        floor.Turned(new(0, -.2f, 0), [(1.05f, .1f), (1.05f, .235f), (0, .235f)], .01f, 48);
        floor.Use(Paint.Satin(theme.Inlay));
        // The star is cut standing up, so -90 degrees about x lays it flat.
        floor.Cutout(
            new(0, -.02f, 0),
            Outlines.Round(Outlines.Star(8, 2.5f, 1.35f), .05f, 1),
            .08f,
            .01f,
            new(-90, 0, 0)
        );
        floor.Hoop(new(0, -.02f, 0), 3.75f, .045f, detail: 64);
        floor.Use(Paint.Matte(theme.Floor));
        // It runs from 3.75 in to 1, ending .05 under the middle disc of 1.05. The shaded ring
        // likewise reaches in to 3.7, and the hoop above covers the seam at 3.75.
        floor.Turned(new(0, -.29f, 0), [(3.75f, .2f), (3.75f, .3f), (1, .3f)], .01f, 64);
        floor.Use(Paint.Matte(theme.FloorShade));
        floor.Turned(
            new(0, -.3f, 0),
            [(FloorRadius, 0), (FloorRadius, .3f), (3.7f, .3f)],
            detail: 64
        );
        floor.Use(Paint.Matte(theme.Wall));
        // The bowl under the floor. Its rim is at -1.2 + .95 = -.25 and turns in to 4.6, below the
        // floor's edge at 4.7.
        floor.Turned(new(0, -1.2f, 0), [(0, 0), (3.6f, 0), (5.1f, .95f), (4.6f, .95f)], .1f, 64);
        return floor;
    }

    static Sculptor Wall(ArenaTheme theme)
    {
        const int Blocks = 30;
        var wall = new Sculptor();
        for (int block = 0; block < Blocks; block++)
        {
            float yaw = block * 360f / Blocks;
            // Leaves the side around yaw 0 open. Blocks stand every 12 degrees and those below 62
            // or above 298 are skipped, so 19 of 30 remain, from 72 to 288.
            bool front = MathF.Abs(yaw - 180) > 118;
            if (front)
                continue;
            wall.Use(Paint.Shiny(block % 2 == 0 ? theme.Wall : ModelColours.White));
            wall.Block(
                ArmourShapes.Around(yaw, 4.98f, .2f),
                new(1.02f, .62f, .42f),
                .12f,
                new(0, yaw, 0)
            );
        }
        return wall;
    }

    static Sculptor Stands(ArenaTheme theme)
    {
        var stands = new Sculptor();
        // Tiers are 1.35 apart but 1.4 deep, and each foot lies .05 under the top of the tier
        // before, so no slit shows between them.
        Tier(stands, 5.9f, -.6f, .95f, theme.FloorShade);
        Tier(stands, 7.25f, .9f, 1.8f, theme.Floor);
        Tier(stands, 8.6f, 1.75f, 2.5f, theme.Wall);
        // `Garland` has these two yaws written into its own sums (136, and 136 + 88 = 224). Move
        // both together.
        foreach (float yaw in new[] { 136f, 224f })
            Pennant(stands, yaw, theme.Banner);
        Garland(stands, 1.5f, 0);
        return stands;
    }

    /// <summary>
    /// Straight pieces in a bow. Only those at the ends are whole: of the others nobody sees more than the
    /// front and the top, down to `foot`.
    /// </summary>
    static void Tier(Sculptor stands, float radius, float foot, float height, int colour)
    {
        const int Steps = 18;
        const float Turn = 7.6f;
        const float Depth = 1.4f;
        const float Edge = .08f;
        // The middle of a rounded edge: the point at 45 degrees on a quarter circle of radius .08
        // lies about .023 in from both faces. Two flat strips then pass for the curve.
        float corner = Edge * (1 - MathF.Sqrt(.5f));
        Vector2[] profile =
        [
            new(radius, foot),
            new(radius, height - Edge),
            new(radius + corner, height - corner),
            new(radius + Edge, height),
            new(radius + Depth, height),
        ];
        var paint = Paint.Matte(colour);
        stands.Use(paint);
        var pieces = new MeshBuilder().Paint(colour, paint.Gloss);
        // `<=` gives 19 pieces, centred from 111.6 to 248.4 degrees. The first and last are whole
        // blocks, because their outer sides can be seen.
        for (int step = 0; step <= Steps; step++)
        {
            float yaw = 180 + (step - Steps / 2f) * Turn;
            if (step is > 0 and < Steps)
            {
                AddPiece(pieces, profile, yaw, Turn / 2);
                continue;
            }
            // Centre and size together make the end block reach from -.6 up to `height`, whatever
            // `foot` is.
            var centre = ArmourShapes.Around(yaw, radius + Depth / 2, height / 2 - .3f);
            var size = new Vector3(radius * .155f + .1f, height + .6f, Depth);
            stands.Block(centre, size, Edge, new(0, yaw, 0));
        }
        stands.Add(pieces, Matrix4x4.Identity);
    }

    /// <summary>The profile runs away from the middle of the arena, which the piece faces.</summary>
    static void AddPiece(MeshBuilder pieces, Vector2[] profile, float yaw, float halfTurn)
    {
        // Corners lie on a circle, but the flat front between them cuts inside it. Dividing by the
        // cosine of half the turn brings the middle of the front back to `radius`: with 3.8
        // degrees, 5.9 becomes about 5.913 at the corners.
        float stretch = 1 / MathF.Cos(halfTurn * MathF.PI / 180);
        Vector3 Corner(Vector2 point, float side) =>
            ArmourShapes.Around(yaw + side * halfTurn, point.X * stretch, point.Y);
        pieces.NewGroup();
        // Each pair of neighbouring points makes one strip, so five points give four. The back,
        // the sides and the underside stay open.
        for (int i = 0; i + 1 < profile.Length; i++)
            pieces.AddQuad(
                Corner(profile[i], 1),
                Corner(profile[i], -1),
                Corner(profile[i + 1], -1),
                Corner(profile[i + 1], 1),
                pieces.Colour
            );
    }

    /// <summary>Small flags on a cord from one pennant to the other, over the heads of the crowd.</summary>
    static void Garland(Sculptor stands, float up, int first)
    {
        const int Flags = 22;
        int[] colours = [0xFF5F8A, 0xFFC233, 0x3FC8FF, 0x4FD98A, 0xA35CFF, 0xFF8748];
        List<Vector2> flag = [new(-.2f, 0), new(.2f, 0), new(0, -.46f)];
        Vector3 At(float share)
        {
            // A parabola: 0 at both ends and .45 at the middle. With `up` at 1.5 the cord hangs
            // from 3.7 at the pennants to 3.25 between them.
            float sag = .45f * (1 - MathF.Pow(share * 2 - 1, 2));
            return ArmourShapes.Around(136 + 88 * share, 8.62f, 2.2f + up - sag);
        }
        // Each step lays one piece of cord and hangs a flag at its middle. A piece ends where the
        // next begins, so the cord has no gaps. The six colours repeat, and `first` shifts where
        // they start.
        for (int i = 0; i < Flags; i++)
        {
            float from = i / (float)Flags;
            var (left, right) = (At(from), At(from + 1f / Flags));
            stands.Use(Paint.Shiny(ModelColours.White));
            stands.Limb(left, right, .025f, .025f);
            stands.Use(Paint.Satin(colours[(i + first) % colours.Length]));
            stands.Cutout(
                (left + right) / 2,
                flag,
                .05f,
                .01f,
                new(0, 136 + 88 * (from + .5f / Flags) + 180, 0)
            );
        }
    }

    static void Pennant(Sculptor stands, float yaw, int colour)
    {
        var foot = ArmourShapes.Around(yaw, 8.7f, 2.2f);
        stands.Use(Paint.Shiny(ModelColours.White));
        stands.Limb(foot, foot + new Vector3(0, 2.9f, 0), .07f, .06f);
        stands.Use(Paint.Metallic(ModelColours.Gold));
        stands.Ball(foot + new Vector3(0, 3.0f, 0), .15f, 12);
        // `across` and `down` run from 0 to 1. The notch lifts the middle of the lower edge by
        // .35, so the cloth ends at .9 on its sides and 1.25 in the middle, in two tails. The wave
        // moves it by up to .12 and changes only with height.
        Vector3 Cloth(float across, float down)
        {
            float notch = .35f * (1 - MathF.Abs(across * 2 - 1)) * down;
            float wave = .12f * MathF.Sin(down * 4 + yaw);
            return foot + new Vector3(.1f + across * .95f, 2.8f - 1.9f * down + notch, .1f + wave);
        }
        stands.Use(Paint.Satin(colour));
        stands.Sheet(Cloth, (_, down) => down < .12f ? ModelColours.Gold : colour, .04f, 8);
    }

    /// <summary>
    /// The parts are sunk into each other: the bowl starts at 1.02, under the stem's top at 1.05.
    /// The glowing heap rises from 1.27 to 1.33 and stays below the rim at 1.38.
    /// </summary>
    public static MeshBuilder Brazier()
    {
        var brazier = new Sculptor().Use(Paint.Shiny(ModelColours.White));
        brazier.Turned(
            default,
            [(0, 0), (.36f, 0), (.2f, .25f), (.16f, .95f), (.3f, 1.05f), (0, 1.05f)],
            .05f,
            26
        );
        brazier.Use(Paint.Metallic(ModelColours.Gold));
        brazier.Turned(
            new(0, 1.02f, 0),
            [(0, 0), (.22f, 0), (.46f, .36f), (.38f, .36f), (.3f, .26f), (0, .26f)],
            .04f,
            30
        );
        brazier.Use(Paint.Light(0xFF7A1F, 1));
        brazier.Turned(new(0, 1.27f, 0), [(0, 0), (.32f, 0), (0, .06f)], .01f, 20);
        return brazier.Cast();
    }

    /// <summary>A flame that stands on a brazier, 1.42 m above the floor.</summary>
    public static MeshBuilder Flame()
    {
        // Built about its own foot at the origin, so whoever places it has to add the height of
        // the brazier.
        var flame = new Sculptor();
        FlameShape.Add(flame, default, .8f, 0xFF7A1F, 0xFFD23A);
        return flame.Cast();
    }

    /// <summary>
    /// Five figures for the 26 places of `Seats`, so a full crowd has to repeat them. Each call
    /// builds them anew.
    /// </summary>
    public static MeshBuilder[] Spectators() =>
        [
            Props.Doll(),
            Props.Doll(Props.Purple, Props.Yellow),
            Props.Doll(Props.Teal, Props.Pink),
            Props.Robot(),
            Props.Doll(Props.Orange, Props.Green),
        ];
}
