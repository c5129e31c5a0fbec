namespace Ashbrand.Engine;

/// <summary>How a surface answers to light, packed into one number.</summary>
public static class Surface
{
    /// <summary>
    /// All shares run from 0 to 1. `gloss`: dull to polished, exactly 1 is a cut stone; `metal`:
    /// mirrors in its own colour; `glow`: shines by itself; `fill`: stays bright in the shade.
    /// </summary>
    public static uint Pack(float gloss, float metal = 0, float glow = 0, float fill = 0) =>
        (uint)(gloss * 255)
        | (uint)(metal * 255) << 8
        | (uint)(glow * 255) << 16
        | (uint)((1 - fill) * 255) << 24;
}
