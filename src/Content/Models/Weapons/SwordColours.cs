namespace Ashbrand.Content.Models;

/// <summary>The metals of the plain five part sword.</summary>
public sealed record SwordColours(int Body, int Edge, int Glow, int Trim)
{
    public static readonly SwordColours Bronze = new(0x8A5A3C, 0xF0C49A, 0xFF9A3C, 0xB9764A);
    public static readonly SwordColours Green = new(0x3C9A5A, 0xD6FFE0, 0x6BFF7A, 0xC9D6F0);
    public static readonly SwordColours Blue = new(0x5A6BFF, 0xE8F2FF, 0x3DEBFF, 0xFFC233);
    public static readonly SwordColours Violet = new(0x8A3DE8, 0xF2DCFF, 0xFF5CF0, 0xFFC233);
    public static readonly SwordColours Ruby = new(0xC92A4A, 0xFFE3B0, 0xFFB02E, 0x4A3560);

    public static readonly SwordColours[] All = [Bronze, Green, Blue, Violet, Ruby];
}
