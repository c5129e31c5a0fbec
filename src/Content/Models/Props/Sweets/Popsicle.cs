/*
 * Builds an ice lolly on a stick and colours its upper part.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Popsicle()
    {
        Vector2[] corners = [new(-.3f, .35f), new(.3f, .35f), new(.3f, 1.45f), new(-.3f, 1.45f)];
        var ice = new MeshBuilder();
        ice.Paint(0xE9B77A, .15f).At(0, .25f).Box(.14f, .5f, .07f, .03f);
        ice.Paint(Pink, .7f).At().Extrude(Outlines.Round(corners, .28f, 7), .3f, .08f);
        // The plane lies at Y = .95. Cutting there gives the lemon a straight edge; the recoloured
        // copies then rejoin the rest, whose stick lies wholly below the cut.
        var (top, rest) = ice.Slice(new Plane(0, 1, 0, -.95f));
        uint lemon = Tint.Of(0xFFE066);
        foreach (var triangle in top.Triangles)
            rest.Triangles.Add(triangle with { ColourA = lemon, ColourB = lemon, ColourC = lemon });
        return rest;
    }
}
