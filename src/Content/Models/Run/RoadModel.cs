/*
 * Builds one piece of road from four slabs, a kerb stone on either side of each, and a continuous
 * underside. Build walks along -Z and alternates two sets of theme colours. Because the slab count
 * is even, a piece begins light and ends dark, so pieces laid end to end keep the pattern.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Ten metres of road in the colours of a theme; it starts at the origin and runs towards -Z.
/// </summary>
public static class RoadModel
{
    public const float Length = 10;
    public const float HalfWidth = 3;
    const int SlabCount = 4;
    const float SlabLength = Length / SlabCount;

    public static MeshBuilder Build(Theme theme)
    {
        var road = new MeshBuilder();
        for (int slab = 0; slab < SlabCount; slab++)
        {
            // Slab middles lie at -1.25, -3.75, -6.25 and -8.75.
            float middle = -SlabLength * (slab + .5f);
            bool odd = slab % 2 == 1;
            AddSlab(road, odd ? theme.RoadDark : theme.RoadLight, middle);
            AddKerbStone(road, theme, odd, -1, middle);
            AddKerbStone(road, theme, odd, +1, middle);
        }
        AddUnderside(road, theme);
        return road.At();
    }

    static void AddSlab(MeshBuilder road, int colour, float middle)
    {
        // Half the thickness down, so that the driving surface lies at y = 0. The slight
        // shortening leaves a visible joint between slabs.
        road.Paint(colour, gloss: .2f).At(0, -.25f, middle);
        road.Box(HalfWidth * 2, .5f, SlabLength - .012f, edge: .02f);
    }

    static void AddKerbStone(MeshBuilder road, Theme theme, bool odd, int side, float middle)
    {
        int colour = odd ? theme.KerbStone : theme.Kerb;
        road.Paint(colour, gloss: .55f, glow: theme.KerbGlow);
        // The kerb overlaps the slab's edge by .06 and rises to .19 above the road.
        road.At(side * (HalfWidth + .12f), -.02f, middle);
        road.Box(.36f, .42f, SlabLength - .03f, edge: .12f, steps: 3);
    }

    static void AddUnderside(MeshBuilder road, Theme theme)
    {
        road.Paint(theme.Underside, gloss: .3f);
        // Unlike the slabs, these parts run the full length, so they close the joints from below
        // and meet the next piece. The plate's top at -.445 reaches into the slabs, whose bottom
        // is at -.5.
        road.At(0, -.62f, -Length / 2).Box(HalfWidth * 2 - .6f, .35f, Length);
        road.At(-HalfWidth + .1f, -.55f, -Length / 2).Box(.5f, .6f, Length, edge: .08f);
        road.At(HalfWidth - .1f, -.55f, -Length / 2).Box(.5f, .6f, Length, edge: .08f);
    }
}
