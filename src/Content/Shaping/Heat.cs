using System.Runtime.InteropServices;

namespace Ashbrand.Content.Shaping;

/// <summary>Makes metal glow: 0 is cold, 1 is just cast.</summary>
public static class Heat
{
    static readonly int[] ramp = [0x8A1430, 0xE0281A, 0xFF6A14, 0xFFB52E, 0xFFEE9A];

    public static int ColourOf(float heat)
    {
        float at = Math.Clamp(heat, 0, 1) * (ramp.Length - 1);
        int step = Math.Min((int)at, ramp.Length - 2);
        return Tint.Mix(ramp[step], ramp[step + 1], at - step);
    }

    /// <summary>
    /// `heat` answers for any point of the mesh, so a blade can cool from its tip to its guard.
    /// </summary>
    public static MeshBuilder Heated(this MeshBuilder mesh, Func<Vector3, float> heat)
    {
        uint Glowing(uint colour, Vector3 point)
        {
            float here = Math.Clamp(heat(point), 0, 1);
            return Tint.MixPacked(colour, Tint.Of(ColourOf(here)), MathF.Min(1, here * 2.2f));
        }

        foreach (ref var triangle in CollectionsMarshal.AsSpan(mesh.Triangles))
        {
            triangle.ColourA = Glowing(triangle.ColourA, triangle.A);
            triangle.ColourB = Glowing(triangle.ColourB, triangle.B);
            triangle.ColourC = Glowing(triangle.ColourC, triangle.C);
            triangle.Finish = GlowingSurface(
                triangle.Finish,
                heat((triangle.A + triangle.B + triangle.C) / 3)
            );
        }

        return mesh;
    }

    /// <summary>In steps, so that neighbouring faces can still share their corners.</summary>
    static uint GlowingSurface(uint surface, float heat)
    {
        float share = MathF.Round(Math.Clamp(heat * 1.6f, 0, 1) * 8) / 8;
        if (share == 0)
            return surface;
        float gloss = (surface & 255) / 255f;
        float metal = (surface >> 8 & 255) / 255f;
        float glow = (surface >> 16 & 255) / 255f;
        return Surface.Pack(
            MathF.Min(gloss, .9f) * (1 - .5f * share),
            metal * (1 - share),
            glow + (1 - glow) * share
        );
    }
}
