/*
 * Punches the angles of its entity on each sword hit. The running tween is finished before the
 * next begins, so that tilts don't pile up; a kill or switching off stops it.
 */
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>What hangs from a hook swings away from each blow.</summary>
public sealed class SwingsWhenHit : SliceTargetHealthChecker
{
    const float Seconds = .8f;
    const int Swings = 3;
    static readonly Vector3 away = new(-32, 0, 14);

    Tween? swing;

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        swing.Stop();
    }

    protected override void OnSwordHit()
    {
        swing.Finish();
        swing = Tween.PunchAngles(Entity, away, Seconds, Swings, 1);
    }

    protected override void OnTargetKilled() => swing.Stop();
}
