/*
 * Gives the PingPong base its world positions and its tween.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>Between two places of the world; they may move.</summary>
public sealed class Mover : PingPong
{
    public Entity? startTransform;
    public Entity? endTransform;

    protected override Vector3 Place
    {
        get => Entity.Position;
        set => Entity.Position = value;
    }

    /// <summary>
    /// The position is read at each call, so an end that has moved counts from the next call; an
    /// unset end gives null.
    /// </summary>
    protected override Vector3? EndAt(bool start) =>
        (start ? startTransform : endTransform)?.Position;

    protected override Tween MoveTo(Vector3 end, float seconds) => Tween.Move(Entity, end, seconds);
}
