using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>The foot of a ramp: from here the run goes up.</summary>
public sealed class RampEnter : RampTrigger
{
    /// <summary>The way past the ramp, which is closed then.</summary>
    public Entity? otherChoice;

    /// <summary>The height of its top, in the world.</summary>
    public float targetYPos;

    /// <summary>Metres of road until there.</summary>
    public float targetZPos;

    /// <summary>Seconds for the whole way.</summary>
    public float duration = 5;

    /// <summary>Seconds for which the run stands still before.</summary>
    public float moveDelay = .15f;
    public bool IsSmall;

    protected override void Fire()
    {
        ReactiveMessageHelper.Publish(
            new RampEnterREvent(targetYPos, duration)
            {
                ZPosition = targetZPos,
                MoveDelay = moveDelay,
                IsSmallRamp = IsSmall,
            }
        );
        otherChoice?.Shown = false;
    }
}

public sealed record RampEnterREvent(float YPosition, float Duration) : ReactiveGameEvent
{
    public float ZPosition { get; set; }
    public float MoveDelay { get; set; }
    public bool IsSmallRamp { get; set; }
}
