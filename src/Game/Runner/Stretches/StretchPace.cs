using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// How fast the run goes through one kind of stretch. Something hard under the blade slows it for a
/// moment.
/// </summary>
sealed class StretchPace(InfiniteMainTarget runner, RemoteFloat usual, RemoteFloat slow)
{
    const float StumbleSeconds = .2f;
    const float GainByHit = .08f;
    const float HighestSpeed = 15;

    float speedBefore;
    float speedBeforeStumble;
    Tween? stumble;

    public bool IsInside { get; private set; }

    public float Speed => Usable(usual);

    /// <summary>
    /// Nobody gets through without going forward, or meets anything on the way when it is too fast.
    /// </summary>
    static float Usable(RemoteFloat speed) =>
        speed > 0 && speed <= HighestSpeed ? speed : speed.Default;

    /// <summary>
    /// Remembers the speed before the stretch; the blade gets there before the player.
    /// </summary>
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
        runner.CurrentSpeed = Usable(slow);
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
