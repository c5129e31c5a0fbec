/*
 * Builds the meshes of a knife stand: Holder makes the pole, Grip the ring with its handle, and
 * Blade the metal parts. Grip and Blade share an origin in the middle of the ring, with the handle
 * towards -X and the tip towards +X, so both must get the same transform. The ring's hole of .2
 * leaves room around the pole's radius of .15; change these together.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The holder and its throwing knives; each knife has a ring that slides on the pole.</summary>
public static class KnifeModels
{
    public const float Spacing = .75f;
    public const float FirstHeight = .95f;
    public const float TipRadius = 1.45f;
    public static readonly int[] Colours = [0xFF4D6A, 0xFFB01F, 0x17C3C9, 0x8E55FF, 0xFF4FA0];

    const int Gold = 0xFFC73A;
    const int Ink = 0x3B2F86;
    const int White = 0xFFFFFF;

    /// <summary>The pole for a number of knives.</summary>
    public static MeshBuilder Holder(int knives)
    {
        // One Spacing for each knife above FirstHeight: five knives give .95 + .75 * 5 = 4.7.
        float top = FirstHeight + Spacing * knives;
        var holder = new MeshBuilder();
        ProfilePoint[] foot =
        [
            new(0, 0, Ink),
            new(.86f, 0, Ink),
            new(.86f, .2f, 0x7A4DFF),
            new(.66f, .42f, Gold),
            new(.66f, .52f, White),
            new(.3f, .62f, White),
            new(0, .62f),
        ];
        holder.Paint(Ink, .6f).Lathe(Profile.Round(foot, .06f, 3), 40);
        holder.Paint(White, .6f).Cylinder(.15f, .15f, .5f, top, .03f, 24);
        holder.Paint(Gold, .75f, .45f).At(0, top + .1f).Sphere(.27f, 24, 16);
        return holder.At();
    }

    /// <summary>Lies flat; it turns about its ring at the origin. The grip takes a tint.</summary>
    public static MeshBuilder Grip()
    {
        var grip = new MeshBuilder().Paint(White, .6f);
        ProfilePoint[] ring = [new(.43f, -.14f), new(.43f, .14f), new(.2f, .14f), new(.2f, -.14f)];
        // The first point is repeated to close the loop; without it the underside of the ring
        // would be open.
        grip.Lathe(Profile.Round([.. ring, ring[0]], .05f), 32);
        grip.Capsule(new(-.42f, 0, 0), new(-1.02f, 0, 0), .15f, .18f, 18);
        return grip;
    }

    public static MeshBuilder Blade()
    {
        // Rounding cuts corners back, so the tip is drawn .1 beyond TipRadius.
        List<Vector2> outline =
        [
            new(.36f, -.2f),
            new(1.0f, -.3f),
            new(TipRadius + .1f, .16f),
            new(.9f, .22f),
            new(.36f, .2f),
        ];
        // Lays the outline flat: its Y becomes -Z and its thickness points up.
        var flat = Matrix4x4.CreateRotationX(-MathF.PI / 2);
        var blade = new MeshBuilder().Paint(0xA9C4FF, .8f, .2f).At(flat);
        blade.Extrude(Outlines.Round(outline, .07f), .13f, .05f, 2);
        blade.Paint(0x3F6BE8, .7f, .15f);
        List<Vector2> spine =
        [
            new(.42f, -.06f),
            new(1.18f, -.02f),
            new(.92f, .16f),
            new(.42f, .14f),
        ];
        // Still lies flat, and is thicker than the blade, .15 against .13, so that it shows on its
        // faces.
        blade.Extrude(Outlines.Round(spine, .03f), .15f, .02f);
        blade.Paint(Gold, .75f, .45f).At(.42f).Box(.14f, .24f, .52f, .05f, 2);
        blade.At(-.46f).Box(.1f, .34f, .36f, .05f, 2);
        return blade.At();
    }
}
