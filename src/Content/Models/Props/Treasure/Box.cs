/*
 * Builds a taped parcel with four drooping flaps and two arrows on its front. The loops run over
 * -1 and 1, so that the sign mirrors a part to the opposite side.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>A parcel with its flaps a little open.</summary>
    public static MeshBuilder Box()
    {
        const int Card = 0xE3AE6E;
        const int Tape = 0xFFE9B8;
        var box = new MeshBuilder();
        box.Paint(Card, .12f).At(0, .42f).Box(.96f, .84f, .8f, .025f);
        // The tape spans .355 to .845 and is .025 deeper than the card, so it stands out .005 on
        // top and .0125 at front and back.
        box.Paint(Tape, .5f).At(0, .6f).Box(.2f, .49f, .825f, .01f);
        box.Paint(0xC98C4A, .12f);
        foreach (int side in new[] { -1, 1 })
        {
            var hinge = Placing.At(side * .47f, .83f, 0, turnZ: side * -.5f);
            // The flap is moved outwards before the hinge turns it, so it swings around its inner
            // edge: .18 of half width less .17 leaves that edge .01 behind the hinge.
            box.At(Matrix4x4.CreateTranslation(side * .17f, .012f, 0) * hinge);
            box.Box(.36f, .03f, .78f, .01f);
            // The sign differs from that of the side flaps: a positive turn about X lowers +Z,
            // while a negative one about Z lowers +X.
            var flap = Placing.At(0, .83f, side * .39f, side * .95f);
            box.At(Matrix4x4.CreateTranslation(0, .012f, side * .13f) * flap);
            box.Box(.9f, .03f, .28f, .01f);
        }
        box.At(0, .27f, .4f).Paint(Red, .3f);
        List<Vector2> arrow =
        [
            new(-.05f, -.15f),
            new(.05f, -.15f),
            new(.05f, .02f),
            new(.13f, .02f),
            new(0, .17f),
            new(-.13f, .02f),
            new(-.05f, .02f),
        ];
        foreach (int side in new[] { -1, 1 })
            box.At(side * .3f, .3f, .402f).Extrude(arrow, .02f, .004f);
        return box.At();
    }
}
