using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Pineapple()
    {
        ProfilePoint[] side =
        [
            new(.26f, .02f),
            new(.42f, .25f),
            new(.44f, .6f),
            new(.34f, .98f),
            new(.12f, 1.1f),
        ];
        var pineapple = new MeshBuilder().Paint(0xFFB52B, .4f);
        pineapple.Lathe(Profile.Smooth([new(0, 0), .. side, new(0, 1.1f)]), 30);
        AddScales(pineapple, Profile.Smooth(side));
        int[] greens = [0x27A650, 0x38C25E, PaleLeaf];
        for (int tier = 0; tier < greens.Length; tier++)
        for (int i = 0; i < 7; i++)
        {
            float turn = i * MathF.Tau / 7 + tier * .4f;
            var place = Placing.At(0, 1.06f + tier * .05f, 0, -.55f - .42f * tier, turn);
            AddLeaf(pineapple, place, .5f - .06f * tier, .17f, greens[tier], -.12f);
        }
        return pineapple;
    }

    /// <summary>Small pyramids in rows; every other row is moved by half a step.</summary>
    static void AddScales(MeshBuilder pineapple, ProfilePoint[] side)
    {
        for (int row = 0; row < 7; row++)
        for (int column = 0; column < 10; column++)
        {
            float height = .12f + row * .135f;
            float radius = Decals.RadiusAt(side, height);
            float angle = (column + row % 2 * .5f) * MathF.Tau / 10;
            pineapple.Paint(row % 2 == 0 ? 0xFFA51F : 0xF59A20, .45f);
            pineapple.At(
                Matrix4x4.CreateScale(1, 1, .45f)
                    * Matrix4x4.CreateTranslation(0, 0, radius - .005f)
                    * Matrix4x4.CreateRotationY(angle)
                    * Matrix4x4.CreateTranslation(0, height, 0)
            );
            pineapple.Lathe([new(radius * .31f, 0), new(0, .09f)], 4);
            pineapple.Lathe([new(0, -.09f), new(radius * .31f, 0)], 4);
        }
    }
}
