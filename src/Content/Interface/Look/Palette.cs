namespace Ashbrand.Content.Interface;

/// <summary>
/// The colours of the interface. Besides these and `ButtonColour` nothing writes a colour number.
/// </summary>
public static class Palette
{
    // Text and dark surfaces.
    public static readonly Colour Ink = Colour.Of(0x2B2468);
    public static readonly Colour SoftInk = Colour.Of(0x6C63A6);
    public static readonly Colour Shade = Colour.Of(0x140E42);
    public static readonly Colour Night = Colour.Of(0x4A3BB8);
    public static readonly Colour LowNight = Colour.Of(0x33278C);
    public static readonly Colour Groove = Colour.Of(0x1E1760);
    public static readonly Colour LowGroove = Colour.Of(0x2E2580);

    // What the world is multiplied with behind buttons and behind panels.
    public static readonly Colour Dim = Colour.Of(0x9C94DC);
    public static readonly Colour LowDim = Colour.Of(0xA79FE0);
    public static readonly Colour DeepDim = Colour.Of(0x5B4FB0);
    public static readonly Colour LowDeepDim = Colour.Of(0x453A94);

    // Light surfaces.
    public static readonly Colour Paper = Colour.White;
    public static readonly Colour LowPaper = Colour.Of(0xEFEBFF);
    public static readonly Colour PaperLip = Colour.Of(0xB8B0E8);
    public static readonly Colour Well = Colour.Of(0xE6E0FC);
    public static readonly Colour LowWell = Colour.Of(0xD9D1F8);
    public static readonly Colour WellEdge = Colour.Of(0xBDB2EA);

    // Accents.
    public static readonly Colour Violet = Colour.Of(0x6A4DFF);
    public static readonly Colour Gold = Colour.Of(0xFFC233);
    public static readonly Colour PaleGold = Colour.Of(0xFFF0A8);
    public static readonly Colour Sky = Colour.Of(0x5FE0FF);
    public static readonly Colour PaleRed = Colour.Of(0xFFC9D0);

    public static Colour Lighter(this Colour colour, float share) =>
        Colour.Mix(colour, Colour.White with { A = colour.A }, share);

    /// <summary>Shadows are violet in this game, so darker means towards ink, never towards black.</summary>
    public static Colour Darker(this Colour colour, float share) =>
        Colour.Mix(colour, Ink with { A = colour.A }, share);
}
