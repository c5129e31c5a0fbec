using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>The top of a whole ramp: the run leaves it for the raised road.</summary>
public sealed class RampExit : RampTrigger
{
    /// <summary>The height of the raised road, in the world.</summary>
    public float targetYPos;

    /// <summary>Metres of road until the run goes on by itself.</summary>
    public float targetZPos;

    /// <summary>Seconds for that way.</summary>
    public float duration;

    /// <summary>Metres a second from then on.</summary>
    public float overrideSpeed;

    /// <summary>The hand points ahead, as on a road of its own.</summary>
    public bool isBonusMode;
    public bool canOverrideSpeed;
    public bool enableSpeedFx;

    /// <summary>Seen only from then on.</summary>
    public List<Entity> levelObjectList = [];

    protected override void OnFirstFrame() => ShowLevelObjects(false);

    void ShowLevelObjects(bool areShown)
    {
        foreach (var thing in levelObjectList)
            thing.Shown = areShown;
    }

    protected override void Fire()
    {
        ReactiveMessageHelper.Publish(
            new RampExitREvent(targetYPos, duration, isBonusMode)
            {
                ZPosition = targetZPos,
                OverrideSpeed = overrideSpeed,
                CanOverrideSpeed = canOverrideSpeed,
                EnableSpeedFx = enableSpeedFx,
            }
        );
        ShowLevelObjects(true);
    }
}

public sealed record RampExitREvent(float YPosition, float Duration, bool IsBonusMode)
    : ReactiveGameEvent
{
    public float ZPosition { get; set; }
    public float OverrideSpeed { get; set; }
    public bool CanOverrideSpeed { get; set; }
    public bool EnableSpeedFx { get; set; }
}
