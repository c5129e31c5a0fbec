using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>Lets a holder throw all its knives after the first blow, one by one.</summary>
public sealed class ThrowsAfterBlow() : ActsAfterBlow(.25f)
{
    public SliceTargetThrowBouncyKnife Thrower = null!;

    protected override void Act()
    {
        var target = Thrower.sliceTarget;
        if (target.IsKilled)
            return;
        Thrower.ThrowKnife();
        if (target.CurrentHealth <= 0)
            target.Kill();
        else
            ActAgain();
    }
}
