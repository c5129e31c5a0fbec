/*
 * Keeps a colour as four float shares, read from 0xRRGGBB and packed into one uint; the channels
 * aren't checked when set and may leave 0 to 1, since only packing clamps them.
 */
namespace Ashbrand.Engine;

/// <summary>Red, green, blue and opacity from 0 to 1.</summary>
public record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    /// <summary>From 0xRRGGBB.</summary>
    public static Colour Of(int colour, float opacity = 1) =>
        new(
            (colour >> 16 & 255) / 255f,
            (colour >> 8 & 255) / 255f,
            (colour & 255) / 255f,
            opacity
        );

    /// <summary>
    /// Red lies in the lowest byte and opacity in the highest, so opaque 0xFF8000 becomes
    /// 0xFF0080FF.
    /// </summary>
    public readonly uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    /// <summary>
    /// Clamped so that no channel spills into its neighbour; the added half rounds, so .5 gives
    /// 128.
    /// </summary>
    static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + .5f);

    public readonly Colour Fade(float share) => this with { A = A * share };

    /// <summary>Both on top of each other, as coloured panes.</summary>
    public readonly Colour Times(Colour other) =>
        new(R * other.R, G * other.G, B * other.B, A * other.A);

    public static Colour Mix(Colour from, Colour to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new(
            from.R + (to.R - from.R) * share,
            from.G + (to.G - from.G) * share,
            from.B + (to.B - from.B) * share,
            from.A + (to.A - from.A) * share
        );
    }
}
