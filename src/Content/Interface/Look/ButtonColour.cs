namespace Ashbrand.Content.Interface;

/// <summary>
/// The four colours of a raised part: its face from top to bottom, the lip below it, the edge of its
/// letters. The colour of a button says what it costs.
/// </summary>
public sealed record ButtonColour(Colour Top, Colour Bottom, Colour Lip, Colour Letters)
{
    /// <summary>Costs nothing, or real money.</summary>
    public static readonly ButtonColour Green = Of(0x7BF08A, 0x1FC46B, 0x0E8A52, 0x0B6B45);

    /// <summary>Costs coins.</summary>
    public static readonly ButtonColour Blue = Of(0x5FE0FF, 0x2B8DFF, 0x1B5FD0, 0x17489E);

    /// <summary>Costs an advertisement.</summary>
    public static readonly ButtonColour Pink = Of(0xFF9BD8, 0xF0459E, 0xB4246F, 0x8A1756);

    /// <summary>The main act of a place.</summary>
    public static readonly ButtonColour Orange = Of(0xFFD04A, 0xFF7F2B, 0xC94E12, 0x8A2E12);

    /// <summary>A boost.</summary>
    public static readonly ButtonColour Purple = Of(0xB79AFF, 0x7345F5, 0x4A2BC0, 0x3A1E9E);

    /// <summary>Leads somewhere.</summary>
    public static readonly ButtonColour White = Of(0xFFFFFF, 0xE6E2FF, 0xB8B0E8, 0x5B4BB8);

    /// <summary>Closes.</summary>
    public static readonly ButtonColour Red = Of(0xFF8A96, 0xF23A5C, 0xB01E42, 0x8A1434);

    /// <summary>Not now.</summary>
    public static readonly ButtonColour Off = Of(0xD5CFEC, 0xB7AFD8, 0x938ABC, 0x7D73AB);

    /// <summary>The frames of panels.</summary>
    public static readonly ButtonColour Frame = Of(0x9C82FF, 0x6A45EC, 0x3A2399, 0x3A2399);

    static ButtonColour Of(int top, int bottom, int lip, int letters) =>
        new(Colour.Of(top), Colour.Of(bottom), Colour.Of(lip), Colour.Of(letters));
}
