/*
 * Builds a barrel and a lollipop from parts that can fly apart. Stave and Shard shift their mesh
 * so that its middle is the origin, and StaveMiddle and ShardMiddle give the offset that puts it
 * back; Candies does this for the whole disc. BarrelRadius is the shared measure for staves and
 * hoops, and the constants tie the number of parts to the angle that one of them fills. A change
 * to a middle therefore moves both the mesh and the place it belongs to.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Targets that burst at the first touch: a barrel full of coins and a giant lollipop. Both are made of
/// the pieces into which they burst; each piece lies around its own middle, so that it tumbles well.
/// </summary>
public static class BreakModels
{
    public const int StaveCount = 12;
    public const float BarrelHeight = 1.75f;
    public const int ShardCount = 6;
    public const float CandyRadius = .92f;
    public static readonly Vector3 CandyMiddle = new(0, 2.0f, 0);
    public static readonly int[] Staves = [0xF2A04A, 0xD07A30];
    public static readonly float[] HoopHeights = [.3f, .88f, 1.46f];
    public static readonly int[] Colours =
    [
        0xFF4FA0,
        0xFF8A2B,
        0xFFD02E,
        0x3FD06A,
        0x2FA0FF,
        0x9A5CFF,
    ];

    /// <summary>How far the swirl runs around from the middle to the rim.</summary>
    const float Twist = 1.9f;
    const float CandyThickness = .2f;
    const int Blue = 0x3585FF;
    const int White = 0xFFFFFF;

    /// <summary>
    /// A parabola over the height: .6 at the bottom and the top, .77 at half height. It holds for
    /// heights from 0 to BarrelHeight; beyond them the radius falls below .6.
    /// </summary>
    static float BarrelRadius(float height)
    {
        float bulge = 1 - MathF.Pow(height / BarrelHeight * 2 - 1, 2);
        return .6f + .17f * bulge;
    }

    /// <summary>The stave in front; the others are turned around Y.</summary>
    public static MeshBuilder Stave(int colour)
    {
        const int Steps = 8;
        // Half the angle of a stave, 15 degrees for 12 staves. The factor .97 makes it 14.55 and
        // leaves a gap of .9 degrees between neighbours.
        const float Half = MathF.PI / StaveCount * .97f;
        (float Turn, float Depth)[] section =
        [
            (-Half, .035f),
            (-Half * .8f, 0),
            (0, -.004f),
            (Half * .8f, 0),
            (Half, .035f),
            (Half, .12f),
            (0, .12f),
            (-Half, .12f),
        ];
        var rings = new List<Vector3[]>();
        for (int step = 0; step <= Steps; step++)
        {
            float height = BarrelHeight * step / Steps;
            float radius = BarrelRadius(height);
            // Depth counts inwards from the barrel radius. The edges lie .035 deep and the middle
            // stands .004 out, which leaves a groove at the joints; .12 is the inner wall.
            rings.Add([
                .. section.Select(point => OnRing(point.Turn, radius - point.Depth, height)),
            ]);
        }
        return new MeshBuilder().Paint(colour, .35f).Loft(rings).Warp(point => point - StaveMiddle);
    }

    /// <summary>
    /// A turn of 0 points to +Z, which is why the stave lies in front.
    /// </summary>
    static Vector3 OnRing(float turn, float radius, float height) =>
        new(radius * MathF.Sin(turn), height, radius * MathF.Cos(turn));

    /// <summary>
    /// Half the height, and half the wall depth of .12 inside the widest radius: (0, .875, .71).
    /// Stave subtracts this point, so whoever sets up the barrel has to add it before turning the
    /// stave around Y.
    /// </summary>
    public static Vector3 StaveMiddle =>
        new(0, BarrelHeight / 2, BarrelRadius(BarrelHeight / 2) - .06f);

    /// <summary>
    /// The height only selects the radius. The band itself is built around Y = 0, from -.09 to .09,
    /// and must still be moved up to its height.
    /// </summary>
    public static MeshBuilder Hoop(float height)
    {
        float radius = BarrelRadius(height);
        ProfilePoint[] band =
        [
            new(radius - .04f, -.09f),
            new(radius + .05f, -.09f),
            new(radius + .05f, .09f),
            new(radius - .04f, .09f),
            new(radius - .04f, -.09f),
        ];
        return new MeshBuilder().Paint(Blue, .7f, .1f).Lathe(Profile.Round(band, .03f), 44);
    }

    /// <summary>A hoop that nothing holds any more: wider, and bent like a leaf.</summary>
    public static Vector3 Spring(Vector3 point)
    {
        // The angle starts at +Z, as in OnRing. Doubling it below gives two high and two low
        // places around the hoop, up to .2 each way.
        float turn = MathF.Atan2(point.X, point.Z);
        return point * new Vector3(1.35f, 1, 1.1f) + new Vector3(0, .2f * MathF.Sin(2 * turn), 0);
    }

    /// <summary>What shows above the rim until the barrel bursts.</summary>
    public static MeshBuilder CoinHeap()
    {
        var heap = new MeshBuilder()
            .Paint(0xE8A01F, .5f)
            .Cylinder(.54f, .5f, 1.2f, 1.62f, .05f, 32);
        // Half buried, the coins need few faces.
        float detail = MeshBuilder.Detail;
        // Detail is static and shared by all builders, so it is lowered only while the coin is
        // built and put back right after. The finished coin is then reused for the 13 places.
        MeshBuilder.Detail = .45f * detail;
        var coin = CoinModel.Build();
        MeshBuilder.Detail = detail;
        for (int i = 0; i < 13; i++)
        {
            // Three layers: coins 0 to 7 in a wide ring, 8 to 11 in a narrower and higher one, and
            // coin 12 on top in the middle.
            float reach =
                i < 8 ? .37f
                : i < 12 ? .18f
                : 0;
            float height =
                i < 8 ? 1.68f
                : i < 12 ? 1.82f
                : 1.98f;
            // The golden angle in radians, about 137.5 degrees, spreads the coins around without
            // lining them up.
            var (sine, cosine) = MathF.SinCos(i * 2.39996f);
            var lean = Matrix4x4.CreateFromYawPitchRoll(
                i * 1.3f,
                MathF.PI / 2 - .5f + .25f * (i % 3),
                0
            );
            heap.Append(
                coin,
                lean * Matrix4x4.CreateTranslation(reach * sine, height, reach * cosine)
            );
        }
        return heap;
    }

    /// <summary>All pieces together, around the middle of the disc.</summary>
    public static MeshBuilder Candies()
    {
        var disc = new MeshBuilder();
        // The translation cancels the shift at the end of Shard, so the pieces close up into the
        // full disc.
        for (int i = 0; i < ShardCount; i++)
            disc.Append(Shard(i), Matrix4x4.CreateTranslation(ShardMiddle(i)));
        return disc;
    }

    /// <summary>One of the six pieces of the candy.</summary>
    public static MeshBuilder Shard(int index)
    {
        const int Steps = 12;
        const int Rows = 11;
        var rings = new List<Vector3[]>();
        for (int step = 0; step <= Steps; step++)
        {
            // Step 12 of one shard has the same angle as step 0 of the next, so the cut edges
            // meet. The index must be 0 to 5, as it also selects the colour.
            float turn = MathF.Tau / ShardCount * (index + step / (float)Steps);
            var front = new List<Vector3>();
            var back = new List<Vector3>();
            for (int row = 0; row <= Rows; row++)
            {
                // Rows lie closer together where the rim bends.
                float way = MathF.Sin(MathF.PI / 2 * row / Rows);
                // Nearly the full .2 over most of the disc, then a quick fall to about .035 at the
                // rim, where way is 1. The .97 keeps the root above 0, so front and back don't
                // meet in a sharp edge.
                float thickness = CandyThickness * MathF.Sqrt(1 - .97f * MathF.Pow(way, 6));
                var (sine, cosine) = MathF.SinCos(turn + Twist * way);
                // The lower limit .004 keeps the innermost points slightly off the middle, so they
                // don't all fall on one point.
                var onDisc = new Vector3(cosine, sine, 0) * (CandyRadius * MathF.Max(way, .004f));
                front.Add(onDisc with { Z = thickness });
                back.Add(onDisc with { Z = -thickness });
            }
            // The front runs from the middle to the rim; reversed, the back returns from the rim
            // to the middle, and the two form one closed loop without crossing.
            back.Reverse();
            rings.Add([.. front, .. back]);
        }
        uint main = Tint.Of(Colours[index]);
        uint white = Tint.Of(0xFFF8F0);
        var shard = new MeshBuilder().Paint(Tint.Lighter(Colours[index], .35f), .9f);
        // Rings 0 to 7 take the colour of the shard and the later ones white, which draws the
        // white stripe of the swirl.
        shard.Loft(rings, (ring, _) => ring < Steps - 4 ? main : white);
        return shard.Warp(point => point - ShardMiddle(index));
    }

    /// <summary>From the middle of the disc.</summary>
    public static Vector3 ShardMiddle(int index)
    {
        // Follows the same swirl as Shard, at half the angle of the piece and .6 of the way out.
        // For index 0 that is .52 + 1.14, about 1.66 radians. Keep the twist and the .6 in step
        // with the radius below.
        float turn = MathF.Tau / ShardCount * (index + .5f) + Twist * .6f;
        return new Vector3(MathF.Cos(turn), MathF.Sin(turn), 0) * CandyRadius * .6f;
    }

    /// <summary>Stick, bow and a foot of icing.</summary>
    public static MeshBuilder Stick()
    {
        var stick = new MeshBuilder();
        for (int band = 0; band < 6; band++)
        {
            stick.Paint(band % 2 == 0 ? White : 0xFF9AC8, .6f);
            // Six bands of .2 follow each other without a gap from .1 to 1.3. The lower rim of the
            // candy around CandyMiddle is at 1.08, so the end of the stick is hidden inside it.
            stick.Cylinder(.1f, .1f, .1f + band * .2f, .3f + band * .2f, .01f, 18);
        }
        ProfilePoint[] icing =
        [
            new(0, 0, 0xFF7ABA),
            new(.56f, 0, 0xFF7ABA),
            new(.52f, .17f, White),
            new(.36f, .2f, White),
            new(.3f, .34f, White),
            new(.12f, .36f, White),
            new(0, .4f),
        ];
        stick.Paint(White, .6f).Lathe(Profile.Round(icing, .07f, 3), 36);
        for (int side = -1; side <= 1; side += 2)
        {
            // The scale comes first, while the axis of the torus is still Y, so it flattens the
            // loop in its thickness. The rotation then turns the flat side to Z.
            var loop = Matrix4x4.CreateScale(1, .75f, 1) * Matrix4x4.CreateRotationX(MathF.PI / 2);
            stick.Paint(0x8E55FF, .6f);
            stick.At(
                loop
                    * Matrix4x4.CreateRotationZ(side * .35f)
                    * Matrix4x4.CreateTranslation(side * .25f, 1.03f, .12f)
            );
            stick.Torus(.17f, .075f, 24, 12);
        }
        return stick.At(0, 1.0f, .15f).Sphere(.13f, 18, 12).At();
    }
}
