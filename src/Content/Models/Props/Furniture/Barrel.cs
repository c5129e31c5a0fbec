/*
 * Turns a barrel from one outline, paints its staves by the angle of each point, and then lays
 * four metal hoops around it through AddHoop. The stave colouring has to be removed before the
 * hoops are added, as it would take the place of their paint.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Barrel()
    {
        const int Staves = 14;
        uint light = Tint.Of(0xD6813F);
        uint dark = Tint.Of(0xB9652E);
        ProfilePoint[] side = Profile.Smooth(
            [new(.40f, .02f), new(.5f, .35f), new(.53f, .62f), new(.5f, .9f), new(.40f, 1.24f)],
            4
        );
        var barrel = new MeshBuilder { Finish = Surface.Pack(.25f) };
        barrel.Recolour = (point, _, _) =>
        {
            // Maps the angle to 0 to 1, starting at the back. Fourteen staves, an even number,
            // alternate cleanly across that seam, and 42 sides give three to each.
            float turn = (MathF.Atan2(point.X, point.Z) + MathF.PI) / MathF.Tau;
            return (int)MathF.Floor(turn * Staves) % 2 == 0 ? light : dark;
        };
        barrel.Lathe(
            [new(0, 0), new(.38f, 0), .. side, new(.36f, 1.24f), new(.36f, 1.18f), new(0, 1.18f)],
            42
        );
        barrel.Recolour = null;
        barrel.Paint(0x8FA3C8, .7f, .85f);
        AddHoop(barrel, .2f, .465f);
        AddHoop(barrel, .48f, .528f);
        AddHoop(barrel, .76f, .528f);
        AddHoop(barrel, 1.04f, .465f);
        return barrel.At();
    }

    static void AddHoop(MeshBuilder barrel, float height, float radius)
    {
        // The inner edge is .03 inside the given radius, so it sinks into the wood. The radii
        // passed in follow the bulge and must change with it.
        ProfilePoint[] hoop =
        [
            new(radius - .03f, -.05f),
            new(radius + .022f, -.05f),
            new(radius + .022f, .05f),
            new(radius - .03f, .05f),
        ];
        barrel.At(0, height).Lathe(Profile.Round(hoop, .012f), 36);
    }
}
