namespace Ashbrand.Engine;

public enum Push
{
    /// Mass counts, spread over one step.
    Force,

    /// Mass counts, at once.
    Impulse,

    /// At once, whatever the mass.
    Speed,
}

/// A rigid body: held, so that only its place moves it, or loose.
public sealed class Body : Component
{
    public bool Held;
    public float Mass = 1;
    public bool HasGravity = true;

    /// Off: no contact of any kind.
    public bool Touches = true;

    /// 1 locks an axis.
    public Vector3 LockedMoves;
    public Vector3 LockedTurns;

    /// Share of speed lost in a second.
    public float Drag;

    public Vector3 Velocity { get; set; }

    /// Radians in a second about each axis of the world.
    public Vector3 Spin { get; set; }

    public void Add(Vector3 push, Push kind = Push.Force) => throw new NotImplementedException();

    public void AddAt(Vector3 push, Vector3 point, Push kind = Push.Force) =>
        throw new NotImplementedException();

    public void AddTurn(Vector3 push, Push kind = Push.Force) =>
        throw new NotImplementedException();

    /// Pushes this one body away from a point: full strength at the centre, nothing at the radius.
    public void Explode(
        Vector3 centre,
        float strength,
        float radius,
        float lift = 0,
        Push kind = Push.Force
    ) => throw new NotImplementedException();
}

/// The world of loose bodies.
public static class Bodies
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    internal static void Step() { }
}
