namespace Ashbrand.Game.Shell;

/// <summary>
/// A colour as the publisher's texts have it, in shares from 0 to 1.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class ColourData
{
    public float r;
    public float g;
    public float b;
    public float a;

    public ColourData() { }

    public ColourData(Colour colour)
    {
        r = colour.R;
        g = colour.G;
        b = colour.B;
        a = colour.A;
    }

    public Colour ToColour() => new(r, g, b, a);
}
