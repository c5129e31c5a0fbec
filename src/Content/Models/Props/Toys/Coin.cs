/*
 * Builds coins: a lathed disc with a raised rim and the same emblem on both faces. The two public
 * methods choose the emblem and its metal, and the private Coin does the work. MeshBuilder.Detail
 * is read while building: above .5 the star gets rounded points, below .3 the emblem is left out.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>It stands upright around the origin, for it floats.</summary>
    const float DetailWithSharpStar = .5f;

    /// <summary>The star lies flat on the coin and adds nothing to its outline.</summary>
    const float DetailOfShadows = .3f;

    public static MeshBuilder Coin() => Coin(Star(), 0xFFDF6B);

    /// <summary>The axe has a purse of its own, and its money bears an axe.</summary>
    public static MeshBuilder AxeCoin() => Coin(twoBlades, 0x4B3BD0);

    /// <summary>
    /// The outline runs counter-clockwise, as does the arrow on the parcel in Box; keep that order
    /// when moving points.
    /// </summary>
    static readonly Vector2[] twoBlades =
    [
        new(-.026f, -.19f),
        new(.026f, -.19f),
        new(.026f, -.03f),
        new(.13f, -.09f),
        new(.18f, .04f),
        new(.13f, .17f),
        new(.026f, .11f),
        new(-.026f, .11f),
        new(-.13f, .17f),
        new(-.18f, .04f),
        new(-.13f, -.09f),
        new(-.026f, -.03f),
    ];

    static IList<Vector2> Star()
    {
        IList<Vector2> star = Outlines.Star(5, .17f, .085f);
        return MeshBuilder.Detail > DetailWithSharpStar ? Outlines.Round(star, .02f, 2) : star;
    }

    static MeshBuilder Coin(IList<Vector2> emblem, int emblemMetal)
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
        var coin = new MeshBuilder().Paint(0xFFC22E, .75f, .85f);
        // The lathe turns around Y, so a quarter turn about X makes the coin stand and face along
        // Z.
        coin.At(Matrix4x4.CreateRotationX(MathF.PI / 2)).Lathe(Profile.Round(rim, .012f), 30);
        if (MeshBuilder.Detail < DetailOfShadows)
            return coin.At();
        coin.Paint(emblemMetal, .75f, .85f);
        foreach (int side in new[] { -1, 1 })
        {
            // The emblem at the back is turned half around Y, not mirrored, so it faces outwards
            // and reads the same from behind. Its plane lies .045 out, just past the flat field at
            // .04.
            var turn = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI);
            coin.At(turn * Matrix4x4.CreateTranslation(0, 0, side * .045f));
            coin.Extrude(emblem, .04f, .012f);
        }
        return coin.At();
    }
}
