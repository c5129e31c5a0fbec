using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>Sets a bowling ball off when it has had its blows, or a moment after the first one.</summary>
public sealed class RollsAfterBlow() : ActsAfterBlow(.35f)
{
    public BowlingBall Ball = null!;

    /// <summary>What the blade strikes in its stead.</summary>
    public SliceTargetDefault Target = null!;

    protected override void Act() => Roll();

    public void Roll()
    {
        if (Target.IsKilled)
            return;
        Ball.StartMove();
        Target.Kill();
    }
}
