namespace Ashbrand.Game.Presentation;

/// <summary>
/// Between two fixed points. It never jumps, and goes to the end first.
/// Nobody calls it.
/// </summary>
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

    /// <summary>Two metres to each side of where it stands.</summary>
    public void SetDefault()
    {
        startPosition = Entity.Position - 2 * Vector3.UnitX;
        endPosition = Entity.Position + 2 * Vector3.UnitX;
    }
}
