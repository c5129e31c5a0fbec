using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Lets a holder throw all its knives after the first blow, one by one: a player who runs by seldom has
/// time for so many.
/// </summary>
public sealed class ThrowsAfterBlow : Component
{
    const float Seconds = .25f;

    public SliceTargetThrowBouncyKnife thrower = null!;

    bool isStruck;

    public void Strike()
    {
        if (!isStruck)
            Later(Seconds, ThrowNext);
        isStruck = true;
    }

    void ThrowNext()
    {
        var target = thrower.sliceTarget;
        if (target.IsKilled)
            return;
        thrower.ThrowKnife();
        if (target.CurrentHealth <= 0)
            target.Kill();
        else
            Later(Seconds, ThrowNext);
    }
}
