using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Sets a bowling ball off when it has had its blows, or a moment after the first one: a player who runs by
/// seldom has time for more.
/// </summary>
public sealed class RollsAfterBlow : Component
{
    const float Seconds = .35f;

    public BowlingBall ball = null!;

    /// <summary>What the blade strikes in its stead.</summary>
    public SliceTargetDefault target = null!;

    bool isStruck;

    public void Strike()
    {
        if (!isStruck)
            Later(Seconds, Roll);
        isStruck = true;
    }

    public void Roll()
    {
        if (target.IsKilled)
            return;
        ball.StartMove();
        target.Kill();
    }
}
