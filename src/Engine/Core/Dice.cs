namespace Ashbrand.Engine;

/// <summary>The one source of chance. With the same seed a run comes out the same.</summary>
public static class Dice
{
    const int FirstSeed = 20240101;

    public static Random Source { get; set; } = new(FirstSeed);

    public static void Seed(int seed) => Source = new Random(seed);

    /// <summary>From `a` on, below `b`; `a` itself when nothing lies between them.</summary>
    public static int Int(int a, int b) => b <= a ? a : Source.Next(a, b);

    /// <summary>Both ends included.</summary>
    public static float Float(float a, float b) => a + (b - a) * Share();

    /// <summary>0 to 1, both included.</summary>
    public static float Share() => Source.Next() / (float)(int.MaxValue - 1);

    public static Vector3 InBall()
    {
        while (true)
        {
            var point = new Vector3(Float(-1, 1), Float(-1, 1), Float(-1, 1));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }

    [OnReset]
    static void Clear() => Seed(FirstSeed);
}
