using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Can(int colour = Purple)
    {
        ProfilePoint[] tin =
        [
            new(0, .0f),
            new(.28f, 0),
            new(.36f, .08f),
            new(.36f, .98f),
            new(.28f, 1.08f),
            new(.28f, 1.1f),
            new(.25f, 1.06f),
            new(0, 1.06f),
        ];
        ProfilePoint[] print =
        [
            new(.365f, .1f, colour),
            new(.367f, .3f, Yellow),
            new(.367f, .37f, colour),
            new(.367f, .75f, Pink),
            new(.367f, .8f, colour),
            new(.365f, .96f),
        ];
        var can = new MeshBuilder();
        can.Paint(Steel, .8f, .9f).Lathe(Profile.Round(tin, .02f), 30);
        can.Paint(colour, .8f, .25f).Lathe(print, 30);
        new Decals(can, .367f).Add(Outlines.Star(6, .16f, .08f), 0, .56f, Yellow, .01f);
        can.Paint(Steel, .8f, .9f).At(0, 1.08f, .06f).Box(.1f, .02f, .2f, .008f);
        return can.At();
    }
}
