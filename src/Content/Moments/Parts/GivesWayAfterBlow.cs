using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>Lets a target fall apart step by step after the first blow.</summary>
public sealed class GivesWayAfterBlow() : ActsAfterBlow(.2f)
{
    /// <summary>Percent of its health that a blow takes, whatever the blade, and so does each step.</summary>
    const int Blow = 34;

    public SliceTargetDefault Target = null!;

    public static void Build(SliceTargetDefault target)
    {
        (target.isBoss, target.percentValue, target.isImmuneHelper) = (true, Blow, true);
        var rest = target.Entity.Add<GivesWayAfterBlow>(it => it.Target = target);
        target.onSwordHitEvent.Wire(rest.Strike);
    }

    protected override void Act()
    {
        if (Target.IsKilled)
            return;
        Target.TakeDamagePercent();
        Target.onSwordHitEvent.Raise();
        if (Target.CurrentHealth <= 0)
            Target.Kill();
        else
            ActAgain();
    }
}
