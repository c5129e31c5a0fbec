namespace Ashbrand.Game.Battle;

/// <summary>What striking costs a fighter, and how fast he gets it back. All are shares of his whole breath.</summary>
static class Breath
{
    /// <summary>A second.</summary>
    public const float Recovery = .1f;

    /// <summary>A second of blows in a row.</summary>
    public const float BlowsCost = .125f;

    /// <summary>A blow of a boss.</summary>
    public const float BossBlowCost = .125f;

    /// <summary>Below it he can't begin a row of blows.</summary>
    public const float Exhausted = .25f;

    /// <summary>The whole breath grows with the sword's length and width.</summary>
    public static float Whole(float length, float width)
    {
        const float Least = 100;
        const float OfLevel = 5;
        return MathF.Max(Least, (length + width) * OfLevel);
    }
}
