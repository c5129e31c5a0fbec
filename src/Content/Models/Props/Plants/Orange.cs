using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder OrangeFruit()
    {
        var orange = new MeshBuilder();
        orange.Paint(Orange, .5f).At(0, .42f).Sphere(.43f, 30, 18, .95f);
        orange.At(0, .82f).Paint(Leaf, .3f).Extrude(Outlines.Star(5, .1f, .05f), .05f, .01f);
        AddLeaf(orange, Placing.At(0, .82f, 0, turnY: -.9f), .32f, .2f);
        AddLeaf(orange, Placing.At(0, .82f, 0, turnY: 1.9f), .26f, .18f);
        return orange;
    }
}
