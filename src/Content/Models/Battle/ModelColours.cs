/*
 * Holds colours as 0xRRGGBB, so Gold is red 255, green 194, blue 51; being constants, they can
 * also serve as default parameter values, as in Pedestals.
 */
namespace Ashbrand.Content.Models;

/// <summary>The colours that all scenes share.</summary>
public static class ModelColours
{
    public const int White = 0xFFFFFF;
    public const int Cream = 0xFFF1D8;
    public const int Ink = 0x2B2468;
    public const int DeepViolet = 0x4A2BC0;
    public const int Gold = 0xFFC233;
    public const int Red = 0xFF4D5E;
    public const int Skin = 0xFFC19A;
    public const int SkinShade = 0xF59A78;
    public const int DarkWood = 0xA85F38;
    public const int Leather = 0x8A4B34;
}
