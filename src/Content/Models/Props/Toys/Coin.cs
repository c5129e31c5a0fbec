using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>It stands upright around the origin, for it floats.</summary>
    const float DetailWithSharpStar = .5f;

    /// <summary>The star lies flat on the coin and adds nothing to its outline.</summary>
    const float DetailOfShadows = .3f;

    public static MeshBuilder Coin() => Coin(0xFFC22E, 0xFFDF6B);

    public static MeshBuilder Coin(int metal, int starMetal)
    {
        ProfilePoint[] rim =
        [
            new(0, -.04f),
            new(.24f, -.04f),
            new(.26f, -.065f),
            new(.32f, -.065f),
            new(.34f, 0),
            new(.32f, .065f),
            new(.26f, .065f),
            new(.24f, .04f),
            new(0, .04f),
        ];
        var coin = new MeshBuilder().Paint(metal, .75f, .85f);
        coin.At(Matrix4x4.CreateRotationX(MathF.PI / 2)).Lathe(Profile.Round(rim, .012f), 30);
        if (MeshBuilder.Detail < DetailOfShadows)
            return coin.At();
        coin.Paint(starMetal, .75f, .85f);
        IList<Vector2> star = Outlines.Star(5, .17f, .085f);
        if (MeshBuilder.Detail > DetailWithSharpStar)
            star = Outlines.Round(star, .02f, 2);
        foreach (int side in new[] { -1, 1 })
        {
            var turn = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI);
            coin.At(turn * Matrix4x4.CreateTranslation(0, 0, side * .045f));
            coin.Extrude(star, .04f, .012f);
        }
        return coin.At();
    }
}
