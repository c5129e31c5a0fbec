using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The things that stand on the road. Each stands on the origin, faces +Z and is about a metre
/// tall. This file holds what they share; each prop has a file of its own.
/// </summary>
public static partial class Props
{
    public const int Red = 0xFF4D5E;
    public const int Orange = 0xFF8A2B;
    public const int Yellow = 0xFFCB2E;
    public const int Green = 0x3FCB5F;
    public const int Dark = 0x3B3160;
    public const int Teal = 0x17C3C9;
    public const int Blue = 0x3585FF;
    public const int Purple = 0x8E55FF;
    public const int Pink = 0xFF77BC;
    public const int Cream = 0xFFF1D8;
    public const int DarkWood = 0xB4683A;
    public const int White = 0xFFFFFF;
    public const int Gold = 0xFFC233;
    public const int Steel = 0xC9D6F0;
    public const int Leaf = 0x2FB457;
    public const int PaleLeaf = 0x55D873;
    public const int Stalk = 0x6B4430;

    /// <summary>A leaf that begins at `place`, grows along +Z and curls up (or down, below 0).</summary>
    static void AddLeaf(
        MeshBuilder plant,
        Matrix4x4 place,
        float length,
        float width,
        int colour = Leaf,
        float curl = .25f
    )
    {
        const int Pieces = 6;
        plant.At(place).Paint(colour, .4f);
        plant.NewGroup();
        Vector3 Point(int piece, int side)
        {
            float along = piece / (float)Pieces;
            float half = width * MathF.Sin(MathF.PI * MathF.Pow(along, .8f)) * .5f;
            float height = curl * length * MathF.Sin(along * 2.2f) + MathF.Abs(side) * .06f;
            return new(side * half, height, along * length);
        }

        foreach (int side in new[] { -1, 1 })
            for (int piece = 0; piece < Pieces; piece++)
                AddLeafPiece(
                    plant,
                    Point(piece, 0),
                    Point(piece, side),
                    Point(piece + 1, side),
                    Point(piece + 1, 0),
                    isRight: side > 0
                );
        plant.At();
    }

    /// <summary>Both faces of a piece; the lower one lies 2.5 cm deeper.</summary>
    static void AddLeafPiece(
        MeshBuilder plant,
        Vector3 a,
        Vector3 b,
        Vector3 c,
        Vector3 d,
        bool isRight
    )
    {
        var down = new Vector3(0, -.025f, 0);
        if (isRight)
            (b, d) = (d, b);
        plant.AddQuad(a, b, c, d, plant.Colour);
        plant.AddQuad(a + down, d + down, c + down, b + down, plant.Colour);
    }

    /// <summary>Gives bands of a profile the colour that `colourAt` has for their height.</summary>
    static void Paint(ProfilePoint[] profile, Func<float, int> colourAt)
    {
        for (int i = 0; i < profile.Length; i++)
            profile[i].Colour = Tint.Of(colourAt(profile[i].Height));
    }
}
