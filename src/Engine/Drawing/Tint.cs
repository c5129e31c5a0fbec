namespace Ashbrand.Engine;

/// <summary>
/// Colours of the world are written 0xRRGGBB. The graphics card wants them packed with their
/// opacity in the opposite order; `Of` does that. The interface has a type of its own, `Colour`.
/// </summary>
public static class Tint
{
    const int White = 0xFFFFFF;
    const int DeepViolet = 0x2A0F5E;

    public static uint Of(int colour, float opacity = 1) =>
        (uint)(colour >> 16 & 255)
        | (uint)(colour & 0xFF00)
        | (uint)(colour & 255) << 16
        | (uint)(Math.Clamp(opacity, 0, 1) * 255) << 24;

    /// <summary>A share of 0 gives the first colour, 1 the second.</summary>
    public static int Mix(int from, int to, float share) =>
        Channel(from, to, share, 16) | Channel(from, to, share, 8) | Channel(from, to, share, 0);

    static int Channel(int from, int to, float share, int shift)
    {
        int start = from >> shift & 255;
        int end = to >> shift & 255;
        return (int)MathF.Round(start + (end - start) * Math.Clamp(share, 0, 1)) << shift;
    }

    public static int Lighter(int colour, float share) => Mix(colour, White, share);

    /// <summary>
    /// Shadows are violet in this game, so darker means towards deep violet, never towards black.
    /// </summary>
    public static int Deeper(int colour, float share) => Mix(colour, DeepViolet, share);

    /// <summary>The same for packed colours.</summary>
    public static uint MixPacked(uint from, uint to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
        {
            float start = (from >> shift & 255) * (1 - share);
            float end = (to >> shift & 255) * share;
            mixed |= (uint)(start + end) << shift;
        }
        return mixed;
    }
}
