namespace Ashbrand.Engine;

/// <summary>An action after a while. The action is not its `Done`: it comes just before.</summary>
sealed class Delay : Tween
{
    readonly Action action;

    public Delay(float seconds, Action action)
        : base(seconds)
    {
        this.action = action;
        Time = TweenTime.Awake;
    }

    internal override bool IsDelay => true;

    internal override void Advance(double elapsed)
    {
        if (elapsed >= Seconds - Clock.Margin)
            Complete();
    }

    private protected override void Show(float share) => action();
}
