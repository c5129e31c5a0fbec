using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The golf course on the road: ball, tee, green with its hole, flags and finish line.</summary>
public static class GolfModels
{
    public const float BallRadius = .5f;

    /// <summary>Where the middle of the ball rests on its tee.</summary>
    public const float HeightOnTee = .68f + BallRadius;
    public const float GreenHeight = .16f;

    /// <summary>A blade cuts the pole here.</summary>
    const float CutHeight = 1.5f;
    const float PoleHeight = 3.5f;

    /// <summary>Of the cloth, seen from the foot of its pole.</summary>
    public static readonly Vector3 ClothMiddle = new(1.08f, 2.78f, 0);

    /// <summary>One for each multiplier from 1 to 5: the more a hole pays, the hotter its flag.</summary>
    public static readonly int[] FlagColours = [0x17C3C9, 0x3585FF, 0x8E55FF, 0xFF4FA0, 0xFF7A2B];

    const int DimpleCount = 84;
    const int White = 0xFFFFFF;
    const int Ink = 0x3B3160;
    const int Gold = 0xFFC73A;
    const int Red = 0xFF4D6A;

    static readonly Vector3[] dimples = [.. Enumerable.Range(0, DimpleCount).Select(DimpleAt)];

    /// <summary>Evenly spread over a ball of radius 1.</summary>
    static Vector3 DimpleAt(int index)
    {
        const float GoldenAngle = 2.39996f;
        float height = 1 - 2 * (index + .5f) / DimpleCount;
        float ring = MathF.Sqrt(1 - height * height);
        var (sine, cosine) = MathF.SinCos(index * GoldenAngle);
        return new(ring * cosine, height, ring * sine);
    }

    /// <summary>Its middle is the origin.</summary>
    public static MeshBuilder Ball()
    {
        var ball = new MeshBuilder { Finish = Surface.Pack(.7f, fill: .25f) };
        var edge = new Vector3(BallRadius + .05f);
        return ball.Field(SurfaceAt, ColourAt, -edge, edge, 38);
    }

    static float SurfaceAt(Vector3 point) => point.Length() - BallRadius + .028f * DepthAt(point);

    static uint ColourAt(Vector3 point) => Tint.Of(Tint.Mix(White, 0xBCC6F2, DepthAt(point)));

    /// <summary>1 in the middle of a dimple, 0 between them and at the ball's own middle.</summary>
    static float DepthAt(Vector3 point)
    {
        const float Radius = .17f;
        var direction = Mix.Direction(point);
        float nearest = dimples.Min(dimple => Vector3.Distance(direction, dimple));
        float depth = Math.Clamp(1 - nearest / Radius, 0, 1);
        return depth * depth * (3 - 2 * depth);
    }

    /// <summary>Shows that the ball spins. White, so that it can have any colour.</summary>
    public static MeshBuilder Belt()
    {
        ProfilePoint[] band =
        [
            new(BallRadius - .02f, -.08f),
            new(BallRadius + .013f, -.065f),
            new(BallRadius + .013f, .065f),
            new(BallRadius - .02f, .08f),
        ];
        return new MeshBuilder().Paint(White, .6f).Lathe(band, 48);
    }

    public static MeshBuilder Tee()
    {
        ProfilePoint[] peg =
        [
            new(0, 0, Gold),
            new(.5f, 0, Gold),
            new(.5f, .13f, Gold),
            new(.19f, .22f, Red),
            new(.15f, .46f, Red),
            new(.42f, .7f, Red),
            new(.42f, .78f, White),
            new(.33f, .78f, White),
            new(0, .58f),
        ];
        return new MeshBuilder().Paint(Gold, .65f).Lathe(Profile.Round(peg, .05f), 32);
    }

    /// <summary>A patch of lawn with the hole in its middle.</summary>
    public static MeshBuilder Green()
    {
        const float Rim = .62f;
        ProfilePoint[] lawn =
        [
            new(1.42f, 0, 0x1F9E4C),
            new(1.42f, GreenHeight * .75f, 0x3FCB5F),
            new(1.32f, GreenHeight, 0x3FCB5F),
            new(1.12f, GreenHeight, 0x6BE07A),
            new(.88f, GreenHeight, 0x3FCB5F),
            new(Rim, GreenHeight),
        ];
        static float Wavy(float angle, float height) =>
            1 + .04f * MathF.Sin(angle * 5 + .5f) + .025f * MathF.Sin(angle * 3);
        var green = new MeshBuilder().Paint(0x3FCB5F, .25f);
        green.Lathe(Profile.Round(lawn, .05f), 72, Wavy);
        ProfilePoint[] wall =
        [
            new(Rim + .12f, GreenHeight - .02f, White),
            new(Rim + .09f, GreenHeight + .07f, White),
            new(Rim - .03f, GreenHeight + .07f, White),
            new(Rim - .06f, GreenHeight, 0x3A2A78),
            new(Rim - .1f, .012f, 0x1B1245),
            new(0, .012f),
        ];
        return green.Paint(White, .6f).Lathe(wall, 40);
    }

    /// <summary>What stays below the cut, with its foot on the origin.</summary>
    public static MeshBuilder LowerPole() => Pole(0, CutHeight);

    /// <summary>What a cut takes off, in the same place.</summary>
    public static MeshBuilder UpperPole()
    {
        var pole = Pole(CutHeight, PoleHeight);
        return pole.Paint(Gold, .8f, .6f).At(0, PoleHeight + .12f).Sphere(.2f, 20, 14).At();
    }

    static MeshBuilder Pole(float from, float to)
    {
        const float Band = .5f;
        var pole = new MeshBuilder();
        for (int band = (int)(from / Band); band * Band < to; band++)
        {
            pole.Paint(band % 2 == 0 ? White : Red, .6f);
            pole.Cylinder(.095f, .095f, band * Band, (band + 1) * Band, .015f, 18);
        }
        return pole;
    }

    /// <summary>Hangs on the pole. White, so that the colour of its multiplier can tint it.</summary>
    public static MeshBuilder Cloth()
    {
        List<Vector2> outline =
        [
            new(-1, -.62f),
            new(1.12f, -.62f),
            new(.72f, 0),
            new(1.12f, .62f),
            new(-1, .62f),
        ];
        var cloth = new MeshBuilder { Finish = Surface.Pack(.45f, fill: .6f) };
        cloth.At(ClothMiddle.X, ClothMiddle.Y).Extrude(Outlines.Round(outline, .1f), .2f, .07f, 3);
        return cloth.At();
    }

    /// <summary>Lies on the road where a coin will land.</summary>
    public static MeshBuilder LandingRing()
    {
        ProfilePoint[] ring = [new(.5f, 0), new(.47f, .07f), new(.36f, .07f), new(.33f, 0)];
        return new MeshBuilder().Paint(0xFFBE1E, .5f, glow: .25f).Lathe(ring, 36);
    }

    /// <summary>Chequered boards across the road.</summary>
    public static MeshBuilder FinishLine()
    {
        const int Columns = 12;
        const float Size = 6f / Columns;
        var line = new MeshBuilder();
        for (int row = 0; row < 2; row++)
        for (int column = 0; column < Columns; column++)
        {
            line.Paint((row + column) % 2 == 0 ? White : Ink, .5f);
            line.At((column - Columns / 2 + .5f) * Size, .02f, (row - .5f) * Size);
            line.Box(Size, .05f, Size, .01f);
        }
        return line.At();
    }

    /// <summary>Stands beside the road; its cloth hangs away from it, to the left (-1) or right (1).</summary>
    public static MeshBuilder FinishFlag(int side)
    {
        const float Size = .38f;
        const float Height = 4.3f;
        var flag = new MeshBuilder();
        flag.Paint(0x7A4DFF, .6f).At(0, .18f).Box(.7f, .4f, .7f, .12f, 3);
        flag.Paint(Gold, .8f, .5f).At().Cylinder(.1f, .1f, .2f, Height, .02f, 18);
        flag.At(0, Height + .1f).Sphere(.22f, 20, 14);
        for (int row = 0; row < 4; row++)
        for (int column = 0; column < 6; column++)
        {
            float bend = .13f * MathF.Sin(column * 1.05f);
            flag.Paint((row + column) % 2 == 0 ? White : Ink, .45f);
            flag.At(side * (.28f + column * Size), Height - .32f - row * Size, bend);
            flag.Box(Size + .01f, Size + .01f, .14f, .02f);
        }
        return flag.At();
    }
}
