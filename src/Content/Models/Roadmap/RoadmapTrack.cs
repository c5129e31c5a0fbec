using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>How far a piece of the roadmap has come.</summary>
enum RoadmapState
{
    Passed,
    Next,
    Locked,
}

/// <summary>
/// The way of the level roadmap. It swings from side to side and its points lie at the turns.
/// Places along it are counted in points: 2.5 is halfway between the third and the fourth.
/// </summary>
static class RoadmapTrack
{
    public const int Points = 12;
    public const int LevelsApart = 3;
    public const float Spacing = 3;
    const float Swing = .95f;
    const float HalfWidth = .52f;
    const float FillWidth = .15f;

    /// <summary>Colours of the fill, in the order of the states.</summary>
    static readonly int[] fills = [0x1FDB6E, 0xFFC21F, 0x9F98CC];

    public static Vector3 At(float point) =>
        new(Swing * MathF.Cos(MathF.PI * point), 0, -Spacing * point);

    /// <summary>On which side of the road's middle a point lies: 1 is right.</summary>
    public static int SideOf(int point) => point % 2 == 0 ? 1 : -1;

    public static int LevelOf(int point) => (point + 1) * LevelsApart;

    public static Theme ThemeOf(int point) =>
        (Math.Clamp(point, 0, Points - 1) / 3) switch
        {
            0 => Theme.Daylight,
            1 => Theme.Sunset,
            2 => Theme.Frost,
            _ => Theme.Midnight,
        };

    /// <summary>The road from one point to the next, with kerb stones and an empty groove.</summary>
    public static MeshBuilder Road(int from)
    {
        const int Slabs = 6;
        var theme = ThemeOf(from + 1);
        var road = new MeshBuilder();
        for (int slab = 0; slab < Slabs; slab++)
        {
            float start = from + slab / (float)Slabs;
            float end = start + 1f / Slabs;
            bool odd = slab % 2 == 1;
            road.Paint(odd ? theme.RoadDark : theme.RoadLight, .25f);
            Strip(road, start, end, Slab());
            road.Paint(theme.Underside, .3f);
            Strip(road, start, end, Keel());
            foreach (int side in new[] { -1, 1 })
            {
                road.Paint(odd ? theme.KerbStone : theme.Kerb, .6f, glow: theme.KerbGlow * .6f);
                Strip(road, start + .004f, end - .004f, Pipe(side * HalfWidth, 0, .1f, .1f));
            }
        }
        road.Paint(Tint.Deeper(theme.RoadDark, .42f), .3f);
        Strip(road, from, from + 1, Pipe(0, -.03f, FillWidth + .06f, .05f));
        return road;
    }

    /// <summary>What fills the groove of the track, in the colour of its state.</summary>
    public static MeshBuilder Fill(float from, float to, RoadmapState state)
    {
        var fill = new MeshBuilder();
        int colour = fills[(int)state];
        bool dull = state == RoadmapState.Locked;
        fill.Paint(colour, dull ? .3f : .85f, glow: dull ? 0 : .12f);
        Strip(fill, from, to, Pipe(0, .01f, FillWidth, dull ? .05f : .12f));
        return fill;
    }

    static Vector2[] Slab() =>
        [new(-HalfWidth, -.2f), new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, -.2f)];

    static Vector2[] Keel() =>
        [new(-.34f, -.42f), new(-.42f, -.18f), new(.42f, -.18f), new(.34f, -.42f)];

    static Vector2[] Pipe(float across, float height, float width, float rise)
    {
        int corners = MeshBuilder.Detail < .7f ? 6 : 10;
        var section = new Vector2[corners];
        for (int i = 0; i < corners; i++)
        {
            float angle = MathF.PI - MathF.Tau * i / corners;
            section[i] = new(across + width * MathF.Cos(angle), height + rise * MathF.Sin(angle));
        }
        return section;
    }

    /// <summary>
    /// Pulls a section along the way. Its corners run up on the left and down on the right.
    /// </summary>
    static void Strip(MeshBuilder mesh, float from, float to, Vector2[] section)
    {
        int steps = Math.Max(1, (int)MathF.Ceiling((to - from) * 24 * MeshBuilder.Detail));
        var rings = new List<Vector3[]>();
        for (int step = 0; step <= steps; step++)
        {
            float point = from + (to - from) * step / steps;
            var centre = At(point);
            var along = At(point + .01f) - At(point - .01f);
            var right = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitY));
            rings.Add([.. section.Select(c => centre + right * c.X + Vector3.UnitY * c.Y)]);
        }
        mesh.Loft(rings);
    }
}
