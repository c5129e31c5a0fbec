using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// How fast the run goes through one kind of stretch. Something hard under the blade slows it for a
/// moment.
/// </summary>
sealed class StretchPace(InfiniteMainTarget runner, string remoteName, float usualSpeed)
{
    const float UsualStumbleSpeed = .5f;
    const float StumbleSeconds = .2f;
    const float GainByHit = .08f;
    const float HighestSpeed = 15;

    float speedBefore;
    float speedBeforeStumble;
    Tween? stumble;

    public bool IsInside { get; private set; }

    public float Speed => Remote("speed", usualSpeed);

    /// <summary>
    /// Nobody gets through without going forward, or meets anything on the way when it is too fast.
    /// </summary>
    float Remote(string name, float usual)
    {
        float speed = PublisherExtension.GetRemoteFloat($"{remoteName}_{name}", usual);
        return speed > 0 && speed <= HighestSpeed ? speed : usual;
    }

    /// <summary>The blade is there before the player.</summary>
    public void Enter()
    {
        IsInside = true;
        speedBefore = runner.CurrentSpeed;
    }

    public void Slow() => runner.CurrentSpeed = Speed;

    public void Stumble()
    {
        if (!IsInside)
            return;
        // A stumble that still runs gives its speed back first.
        stumble.Finish();
        speedBeforeStumble = runner.CurrentSpeed;
        runner.CurrentSpeed = Remote("slow_speed", UsualStumbleSpeed);
        stumble = Tween.Delay(StumbleSeconds, () => runner.CurrentSpeed = speedBeforeStumble);
    }

    public void SpeedUp()
    {
        if (IsInside)
            runner.CurrentSpeed = Math.Min(runner.CurrentSpeed + GainByHit, HighestSpeed);
    }

    public void Leave()
    {
        IsInside = false;
        runner.CurrentSpeed = speedBefore;
    }
}
