/*
 * Builds sword meshes: one leaning about its middle, one standing on its grip, a crossed pair, and
 * one with crystals along its edges. Whole and Held both go through Placed, which joins the five
 * parts, and Crossed and Spiked start from Whole. Spiked gives its crystals the same Leaning
 * matrix as the sword, because Spikes lays them out along an upright blade.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The five part sword of the game, whole or with spikes.</summary>
public static class Swords
{
    const float MiddleHeight = 1.35f;

    /// <summary>The middle of the sword lies at the origin.</summary>
    public static MeshBuilder Whole(SwordColours steel, float lean) =>
        Placed(steel, Leaning(lean), Leaning(lean));

    /// <summary>The grip lies at the origin, as a hand does.</summary>
    public static MeshBuilder Held(SwordColours steel) =>
        Placed(steel, Matrix4x4.Identity, Matrix4x4.Identity);

    /// <summary>
    /// Vectors are rows here, so the shift acts first: the point at height 1.35 comes to the
    /// origin, and the turn about Z leaves it there.
    /// </summary>
    public static Matrix4x4 Leaning(float angle) =>
        Matrix4x4.CreateTranslation(0, -MiddleHeight, 0) * Matrix4x4.CreateRotationZ(angle);

    static MeshBuilder Placed(SwordColours steel, Matrix4x4 handle, Matrix4x4 tip) =>
        new MeshBuilder()
            .Append(SwordParts.Pommel(steel), handle)
            .Append(SwordParts.Grip(steel), handle)
            .Append(SwordParts.Guard(steel), handle)
            .Append(SwordParts.BladeLow(steel), handle)
            .Append(SwordParts.BladeTip(steel), tip);

    /// <summary>
    /// Both middles lie at the origin, so leans of .72 radians either way, about 41 degrees, cross
    /// there.
    /// </summary>
    public static MeshBuilder Crossed(SwordColours front, SwordColours back) =>
        Whole(front, -.72f).Append(Whole(back, .72f), Matrix4x4.CreateTranslation(0, 0, -.6f));

    /// <summary>Crystal spikes stand out along both edges of the blade.</summary>
    public static MeshBuilder Spiked(SwordColours steel, int spikes, float lean) =>
        Whole(steel, lean).Append(Spikes(spikes).Creased(20), Leaning(lean));

    static MeshBuilder Spikes(int colour)
    {
        var shape = new MeshBuilder();
        for (int i = 0; i < 5; i++)
            foreach (int side in new[] { -1, 1 })
            {
                float height = 1.0f + i * .42f;
                float reach = .42f - .045f * i;
                // The turn acts before the move, so each crystal tilts about its own foot. On side
                // 1 the lowest turns by -1.05 radians, its tip towards positive X; the highest
                // turns by only -.73 and stands steeper.
                var place =
                    Matrix4x4.CreateRotationZ(side * -(1.05f - .08f * i))
                    * Matrix4x4.CreateTranslation(
                        side * (.36f + (i is 2 or 3 ? .07f : 0)),
                        height,
                        0
                    );
                shape.At(place);
                Crystal(shape, colour, .13f, reach + .2f);
            }
        return shape.At();
    }

    /// <summary>A six sided crystal that grows along the current upward direction.</summary>
    public static void Crystal(MeshBuilder shape, int colour, float radius, float length)
    {
        shape.Paint(colour, .85f, glow: .3f);
        uint body = shape.Colour;
        uint light = Tint.MixPacked(body, 0xFFFFFFFF, .5f);
        uint dark = Tint.MixPacked(body, Tint.Of(0x2B2468), .25f);
        // One colour for each side, so this length must stay equal to the number of points in
        // Ring.
        uint[] faces = [light, body, dark, body, light, dark];
        shape.Loft(
            [Ring(radius * .8f, -.05f), Ring(radius, length * .35f), Ring(radius * .06f, length)],
            (_, side) => faces[side]
        );
    }

    static Vector3[] Ring(float radius, float height)
    {
        var ring = new Vector3[6];
        for (int i = 0; i < ring.Length; i++)
        {
            float angle = -MathF.Tau * i / ring.Length + .2f;
            ring[i] = new Vector3(radius * MathF.Cos(angle), height, radius * MathF.Sin(angle));
        }
        return ring;
    }
}
