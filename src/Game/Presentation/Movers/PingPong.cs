using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Goes back and forth between two ends, from its first frame until it is switched off.</summary>
public abstract class PingPong : Component
{
    /// <summary>Seconds for one way.</summary>
    public float duration = 1;
    public Ease reachEase = Ease.Linear;
    public TweenPhase updateType = TweenPhase.Step;

    /// <summary>Comes from where it stands; without it, it jumps to its origin.</summary>
    public bool startWithCurrentPosition;

    /// <summary>The origin is the start, not the end.</summary>
    public bool goStartPosition;

    Tween? way;

    /// <summary>In the space of the two ends.</summary>
    protected abstract Vector3 Place { get; set; }

    /// <summary>None while something is missing.</summary>
    protected abstract Vector3? EndAt(bool start);

    protected abstract Tween MoveTo(Vector3 end, float seconds);

    protected override void OnFirstFrame()
    {
        if (EndAt(true) is not { } start || EndAt(false) is not { } end)
            return;
        if (!startWithCurrentPosition)
        {
            Begin();
            return;
        }
        float distance = Vector3.Distance(Place, goStartPosition ? start : end);
        // The whole time when it stands farther away than the ends are apart.
        float seconds = (float)
            Mathc.ClampedMap(distance, 0, Vector3.Distance(start, end), 0, duration);
        Go(goStartPosition, seconds);
    }

    protected override void OnSwitchedOff() => way.Stop();

    protected virtual void Begin()
    {
        if (EndAt(goStartPosition) is { } origin)
            Place = origin;
        Go(!goStartPosition, duration);
    }

    /// <summary>To one end, then to the other.</summary>
    protected void Go(bool toStart, float seconds)
    {
        if (EndAt(toStart) is { } end)
            way = MoveTo(end, seconds)
                .With(reachEase)
                .On(updateType)
                .WhenDone(() => Go(!toStart, duration));
    }
}

/// <summary>Between two places beside it.</summary>
public sealed class MoverNew : PingPong
{
    public Entity? startTransform;
    public Entity? endTransform;

    public float Duration
    {
        get => duration;
        set => duration = value;
    }

    protected override Vector3 Place
    {
        get => Entity.LocalPosition;
        set => Entity.LocalPosition = value;
    }

    protected override Vector3? EndAt(bool start) =>
        (start ? startTransform : endTransform)?.LocalPosition;

    protected override Tween MoveTo(Vector3 end, float seconds) =>
        Tween.MoveLocal(Entity, end, seconds);
}
