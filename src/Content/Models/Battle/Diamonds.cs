/*
 * Builds each stone from one running index that holds both colour and cut. NameOf and Make split
 * it alike: with four cuts, index / 4 picks the colour and index % 4 the cut, so index 6 gives 1
 * and 2, the "Green Square". In Make, Use sets the paint for the shapes after it, so the body
 * comes first and its lighter facet follows.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>One diamond for each league: four cuts, first all in blue, then in the next colour.</summary>
public static class Diamonds
{
    static readonly (string Name, int Colour)[] colours =
    [
        ("Blue", 0x3DC8FF),
        ("Green", 0x3DE08A),
        ("Violet", 0xA35CFF),
        ("Red", 0xFF4D6E),
        ("Gold", 0xFFC233),
    ];

    static readonly string[] cuts = ["Round", "Drop", "Square", "Star"];

    public static int Count => colours.Length * cuts.Length;

    /// <summary>
    /// The index must lie in 0 to Count - 1; 20 / 4 gives 5, one past the last colour, and throws.
    /// </summary>
    public static string NameOf(int index) =>
        $"{colours[index / cuts.Length].Name} {cuts[index % cuts.Length]}";

    /// <summary>The middle lies at the origin, and it is about one metre high.</summary>
    public static MeshBuilder Make(int index)
    {
        int colour = colours[index / cuts.Length].Colour;
        var stone = new Sculptor().Use(new Paint(colour, .95f, .15f, .5f));
        var light = new Paint(Tint.Lighter(colour, .6f), .95f, .1f, .5f);
        switch (index % cuts.Length)
        {
            case 0:
                stone.Turned(default, [(0, -.55f), (.5f, .1f), (.3f, .36f), (0, .36f)], .001f, 8);
                stone.Use(light);
                // The cap starts at .362, just above the flat top at .36, so the two faces don't
                // share one plane.
                stone.Turned(default, [(0, .362f), (.3f, .362f), (0, .38f)], .001f, 8);
                break;
            case 1:
                stone.Turned(default, [(0, -.42f), (.34f, -.22f), (.36f, 0), (0, .6f)], .001f, 7);
                stone.Use(light);
                stone.Turned(default, [(0, .3f), (.18f, .3f), (0, .61f)], .001f, 7);
                break;
            case 2:
                stone.Turned(default, [(0, -.5f), (.52f, -.05f), (.4f, .3f), (0, .3f)], .001f, 4);
                stone.Use(light);
                stone.Turned(default, [(0, .302f), (.4f, .302f), (0, .34f)], .001f, 4);
                break;
            // Cut 3, the Star, lands here, as would a cut added to the list without its own case.
            default:
                stone.Cutout(default, Outlines.Star(5, .58f, .3f), .3f, .12f);
                stone.Use(light);
                stone.Cutout(new(0, 0, .14f), Outlines.Star(5, .36f, .18f), .1f, .04f);
                break;
        }
        return stone.Cast(10);
    }

    /// <summary>The gold ring that holds one.</summary>
    public static MeshBuilder Socket()
    {
        var ring = new Sculptor().Use(Paint.Metallic(ModelColours.Gold));
        ring.Hoop(default, .5f, .12f);
        return ring.Cast();
    }
}
