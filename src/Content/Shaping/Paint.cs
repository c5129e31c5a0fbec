/*
 * Pairs a colour with surface values under a few presets, of which only `Metallic` and `Lacquer`
 * set metal and only `Light` sets glow; `Sculptor.Use` hands all four values to its builder.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>Colour and surface of a shape. Colours are written 0xRRGGBB.</summary>
public readonly record struct Paint(int Colour, float Gloss, float Metal = 0, float Glow = 0)
{
    public static Paint Matte(int colour) => new(colour, .12f);

    public static Paint Satin(int colour) => new(colour, .4f);

    public static Paint Shiny(int colour) => new(colour, .75f);

    public static Paint Metallic(int colour) => new(colour, .8f, .85f);

    public static Paint Lacquer(int colour) => new(colour, .85f, .3f);

    public static Paint Light(int colour, float strength = .9f) => new(colour, .4f, Glow: strength);
}
