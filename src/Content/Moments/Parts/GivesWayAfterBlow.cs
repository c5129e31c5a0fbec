using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>Lets a target fall apart step by step after the first blow.</summary>
public sealed class GivesWayAfterBlow() : ActsAfterBlow(.2f)
{
    /// <summary>Percent of its health that a blow takes, whatever the blade, and so does each step.</summary>
    const int Blow = 34;

    public SliceTargetDefault target = null!;

    public static void Build(SliceTargetDefault target)
    {
        (target.isBoss, target.percentValue, target.isImmuneHelper) = (true, Blow, true);
        var rest = target.Entity.Add<GivesWayAfterBlow>(it => it.target = target);
        target.onSwordHitEvent.Wire(rest.Strike);
    }

    protected override void Act()
    {
        if (target.IsKilled)
            return;
        target.TakeDamagePercent();
        target.onSwordHitEvent.Raise();
        if (target.CurrentHealth <= 0)
            target.Kill();
        else
            ActAgain();
    }
}
