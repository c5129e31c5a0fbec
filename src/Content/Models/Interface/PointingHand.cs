/*
 * Builds the pointing hand from a distance field: Distance joins palm, fingers, thumb and wrist
 * into one skin, and Colour tints it point by point. Make samples both inside a fixed box and then
 * appends the cuff, which is made of plain cylinders. The functions keep no state, but their
 * numbers depend on each other, as the box must hold the hand and the cuff must cover its cut
 * wrist.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A hand that shows where to touch: its first finger points up, its back faces the viewer.
/// </summary>
public static class PointingHand
{
    const int Skin = 0xFFC9A4;
    const int SkinShade = 0xF59A78;

    /// <summary>The tip of the first finger.</summary>
    public static readonly Vector2 Tip = new(-.25f, .98f);

    public static MeshBuilder Make()
    {
        var hand = new MeshBuilder { Finish = Surface.Pack(.35f) };
        // The wrist reaches down to about -1.19 but the box ends at -1.05, so the field is cut
        // there. The cuff spans -1.36 to -.92 and hides the cut.
        hand.Field(Distance, Colour, new(-.75f, -1.05f, -.4f), new(.75f, 1.1f, .55f), 64);
        return hand.Append(Cuff(), Matrix4x4.Identity);
    }

    static uint Colour(Vector3 point)
    {
        // Shade grows downwards and to the back. At the fingertip (y .84, z .02) the share is 0;
        // at y -1, z 0 it would be .65 and is held at .6.
        float share = Math.Clamp(.3f - point.Y * .35f - point.Z * .3f, 0, .6f);
        return Tint.MixPacked(Tint.Of(Skin), Tint.Of(SkinShade), share);
    }

    static float Distance(Vector3 point)
    {
        float palm = Field.HalfBox(point, new(.05f, -.28f, 0), new(.43f, .38f, .2f), .18f);
        // Ends at .84 + .135 = .975, which Tip repeats as .98; move both together.
        float first = Field.Limb(point, new(-.25f, 0, .02f), new(-.25f, .84f, .02f), .155f, .135f);
        float hand = Field.Join(palm, first, .06f);
        // Three fingers at x .03, .265 and .5 with knuckles at .2, .15 and .1. Their small blend
        // of .025 keeps the folds between them visible.
        for (int finger = 0; finger < 3; finger++)
            hand = Field.Join(
                hand,
                Curled(point, .03f + .235f * finger, .2f - .05f * finger),
                .025f
            );
        hand = Field.Join(hand, Thumb(point), .05f);
        float wrist = Field.Limb(point, new(.06f, -.5f, 0), new(.08f, -.95f, 0), .25f, .24f);
        return Field.Join(hand, wrist, .14f);
    }

    static float Curled(Vector3 point, float x, float height)
    {
        // The tips share one height, so a lower knuckle gives a shorter finger.
        var knuckle = new Vector3(x, height, .06f);
        var tip = new Vector3(x, -.12f, .26f);
        return Field.Limb(point, knuckle, tip, .135f, .12f);
    }

    static float Thumb(Vector3 point)
    {
        // Both parts of the thumb meet here with the same radius of .14, so no step shows.
        var joint = new Vector3(-.47f, -.2f, .14f);
        float low = Field.Limb(point, new(-.26f, -.5f, .08f), joint, .16f, .14f);
        return Field.Join(low, Field.Limb(point, joint, new(-.3f, .06f, .27f), .14f, .12f), .04f);
    }

    static MeshBuilder Cuff()
    {
        var cuff = new MeshBuilder();
        cuff.Paint(0x6A45EC, .5f).At(.07f, -1.02f).Cylinder(.42f, .36f, -.34f, .1f, .07f, 34);
        cuff.Paint(0xFFC73A, .8f, .85f).At(.07f, -.9f).Cylinder(.39f, .39f, -.06f, .06f, .05f, 34);
        return cuff.At();
    }
}
