/*
 * Starts with a full, hidden bar; a hit shows it and slides it to the target's share of health,
 * unless the remote switch is off, the target can carry money or it shows no health.
 */
namespace Ashbrand.Game.Targets;

/// <summary>The health bar of a target. It appears with the first hit.</summary>
public sealed class SliceTargetFiller : SliceTargetHealthChecker
{
    const float Seconds = .15f;

    public Picture? filler;
    public Entity? systemParent;

    bool isEnabled;
    Tween? filling;

    protected override void OnCreated()
    {
        isEnabled = TargetsRemote.IsHealthFillerEnabled;
        base.OnCreated();
        filler?.Fill = 1;
        systemParent?.Shown = false;
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        filling.Stop();
    }

    protected override void OnSwordHit()
    {
        if (!isEnabled || sliceTarget is not { canAddMoney: false, showHealth: true } target)
            return;
        systemParent?.Shown = true;
        // The slide of the hit before may still be on its way to an older share.
        filling.Stop();
        if (filler != null)
            filling = Tween.Fill(filler, target.HealthShare, Seconds);
    }
}
