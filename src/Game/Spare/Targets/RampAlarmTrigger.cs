namespace Ashbrand.Game.Targets;

/// <summary>
/// Begins whatever content wants at a place of the road, as the countdown of a ramp's machine.
/// Nobody calls it.
/// </summary>
public sealed class RampAlarmTrigger : RampTrigger
{
    public Listeners AlarmTrigger = new();

    protected override void Fire() => AlarmTrigger.Raise();
}
