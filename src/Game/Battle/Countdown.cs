namespace Ashbrand.Game.Battle;

/// <summary>
/// Something that happens after a while, over and over again in a fight. Unlike a tween it is made once,
/// so that blows leave no garbage.
/// </summary>
sealed class Countdown(Action done)
{
    public float Left { get; private set; }
    public bool IsRunning { get; private set; }

    public void Start(float seconds)
    {
        Left = seconds;
        IsRunning = true;
    }

    public void Stop() => IsRunning = false;

    /// <summary>It happens at once, if it was still to happen.</summary>
    public void Finish()
    {
        if (!IsRunning)
            return;
        Left = 0;
        IsRunning = false;
        done();
    }

    public void Advance(float seconds)
    {
        if (!IsRunning)
            return;
        Left -= seconds;
        if (Left <= Clock.Margin)
            Finish();
    }
}
