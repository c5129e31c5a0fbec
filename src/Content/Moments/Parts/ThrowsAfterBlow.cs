using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>Lets a holder throw all its knives after the first blow, one by one.</summary>
public sealed class ThrowsAfterBlow() : ActsAfterBlow(.25f)
{
    public SliceTargetThrowBouncyKnife thrower = null!;

    protected override void Act()
    {
        var target = thrower.sliceTarget;
        if (target.IsKilled)
            return;
        thrower.ThrowKnife();
        if (target.CurrentHealth <= 0)
            target.Kill();
        else
            ActAgain();
    }
}
