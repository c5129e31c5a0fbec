using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>The edge of a ramp: from here the run jumps back to the road.</summary>
public sealed class RampJumpDown : RampTrigger
{
    const float RiseWay = 10;
    const float RiseSeconds = 1;
    const float RiseDelay = .5f;

    /// <summary>The height of the road, in the world.</summary>
    public float targetY;
    public float zOffset = 5;

    /// <summary>Seconds in the air.</summary>
    public float duration = 1.5f;

    /// <summary>Metres that it goes down.</summary>
    public float height;
    public List<Entity> closeObjList = [];

    /// <summary>They fly away upwards: nobody gets there any more.</summary>
    public List<Entity> moveToUpObjectList = [];

    protected override void Fire()
    {
        foreach (var thing in closeObjList)
            thing.Shown = false;
        foreach (var thing in moveToUpObjectList)
            if (thing.IsAlive())
                Tween.MoveY(thing, thing.Position.Y + RiseWay, RiseSeconds).After(RiseDelay);
        ReactiveMessageHelper.Publish(
            new RampJumpDownREvent
            {
                TargetY = targetY,
                ZOffset = zOffset,
                Duration = duration,
                Height = height,
            }
        );
    }
}

public sealed record RampJumpDownREvent : ReactiveGameEvent
{
    public float TargetY { get; set; }
    public float ZOffset { get; set; }
    public float Duration { get; set; }
    public float Height { get; set; }
}
