using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Goes back and forth between two ends, from its first frame until it is switched off.
public abstract class PingPong : Component
{
    /// Seconds for one way.
    public float duration = 1;
    public Ease reachEase = Ease.Linear;
    public TweenPhase updateType = TweenPhase.Step;

    /// Comes from where it stands; without it, it jumps to its origin.
    public bool startWithCurrentPosition;

    /// The origin is the start, not the end.
    public bool goStartPosition;

    Tween? way;

    /// In the space of the two ends.
    protected abstract Vector3 Place { get; set; }

    /// None while something is missing.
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

    /// To one end, then to the other.
    protected void Go(bool toStart, float seconds)
    {
        if (EndAt(toStart) is { } end)
            way = MoveTo(end, seconds)
                .With(reachEase)
                .On(updateType)
                .WhenDone(() => Go(!toStart, duration));
    }
}

/// Between two places of the world; they may move.
public sealed class Mover : PingPong
{
    public Entity? startTransform;
    public Entity? endTransform;

    protected override Vector3 Place
    {
        get => Entity.Position;
        set => Entity.Position = value;
    }

    protected override Vector3? EndAt(bool start) =>
        (start ? startTransform : endTransform)?.Position;

    protected override Tween MoveTo(Vector3 end, float seconds) => Tween.Move(Entity, end, seconds);
}

/// Between two places beside it.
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

/// Between two fixed points. It never jumps, and goes to the end first.
public sealed class SwordMover : PingPong
{
    public Vector3 startPosition;
    public Vector3 endPosition;

    protected override Vector3 Place
    {
        get => Entity.Position;
        set => Entity.Position = value;
    }

    protected override Vector3? EndAt(bool start) => start ? startPosition : endPosition;

    protected override Tween MoveTo(Vector3 end, float seconds) => Tween.Move(Entity, end, seconds);

    protected override void Begin() => Go(toStart: false, duration);

    /// Two metres to each side of where it stands.
    public void SetDefault()
    {
        startPosition = Entity.Position - 2 * Vector3.UnitX;
        endPosition = Entity.Position + 2 * Vector3.UnitX;
    }
}
