namespace Ashbrand.Content.Models;

/// <summary>The metals of the plain five part sword.</summary>
public sealed record SwordColours(int Body, int Edge, int Glow, int Trim)
{
    public static readonly SwordColours Blue = new(0x5A6BFF, 0xE8F2FF, 0x3DEBFF, 0xFFC233);
    public static readonly SwordColours Violet = new(0x8A3DE8, 0xF2DCFF, 0xFF5CF0, 0xFFC233);
}
