namespace Ashbrand.Engine;

public enum Push
{
    /// <summary>Mass counts, spread over one step.</summary>
    Force,

    /// <summary>Mass counts, at once.</summary>
    Impulse,

    /// <summary>At once, whatever the mass.</summary>
    Speed,
}

/// <summary>
/// A rigid body: held, so that only its place moves it, or loose. A written place puts a loose one
/// there; it keeps its speed.
///
/// Speeds and pushes wait for the next step and act if the body is loose by then: a throw comes just
/// before the release.
/// </summary>
public sealed class Body : Component
{
    internal readonly record struct WaitingPush(
        Vector3 Value,
        Vector3? Point,
        Push Kind,
        bool IsTurn
    );

    public bool Held;
    public float Mass = 1;
    public bool HasGravity = true;

    /// <summary>Off: no contact of any kind.</summary>
    public bool Touches = true;

    /// <summary>1 locks an axis.</summary>
    public Vector3 LockedMoves;
    public Vector3 LockedTurns;

    /// <summary>Share of speed lost in a second.</summary>
    public float Drag;

    Vector3 velocity;
    Vector3 spin;

    /// <summary>Its colliders that are shown.</summary>
    internal List<Proxy> Proxies { get; } = [];
    internal List<WaitingPush> Pushes { get; } = [];
    internal LooseBody? Loose { get; set; }

    internal bool HasWrittenSpeed { get; set; }

    public Vector3 Velocity
    {
        get => Held ? Vector3.Zero : velocity;
        set
        {
            velocity = value;
            HasWrittenSpeed = true;
        }
    }

    /// <summary>Radians in a second about each axis of the world.</summary>
    public Vector3 Spin
    {
        get => Held ? Vector3.Zero : spin;
        set
        {
            spin = value;
            HasWrittenSpeed = true;
        }
    }

    protected internal override void OnCreated() => Space.NoteChangedBelow(Entity);

    protected internal override void OnSwitchedOn() => LooseWorld.Add(this);

    protected internal override void OnSwitchedOff()
    {
        LooseWorld.Remove(this);
        Rest();
    }

    protected internal override void OnRemoved() => Space.NoteChangedBelow(Entity);

    public void Add(Vector3 push, Push kind = Push.Force) => Wait(push, null, kind, false);

    /// <summary>Also turns it when the point of the world lies beside its middle.</summary>
    public void AddAt(Vector3 push, Vector3 point, Push kind = Push.Force) =>
        Wait(push, point, kind, false);

    public void AddTurn(Vector3 push, Push kind = Push.Force) => Wait(push, null, kind, true);

    void Wait(Vector3 push, Vector3? point, Push kind, bool isTurn)
    {
        if (push != Vector3.Zero)
            Pushes.Add(new(push, point, kind, isTurn));
    }

    /// <summary>
    /// Pushes this one body away from a point: full strength at the centre, nothing at the radius,
    /// measured to the nearest point of its colliders. For the direction the centre is lowered by `lift`.
    /// </summary>
    public void Explode(
        Vector3 centre,
        float strength,
        float radius,
        float lift = 0,
        Push kind = Push.Force
    )
    {
        var nearest = Nearest(centre, out float distance);
        if (distance >= radius)
            return;
        var direction = Mix.Direction(Middle - (centre - Vector3.UnitY * lift));
        if (direction == Vector3.Zero)
            direction = Vector3.UnitY;
        AddAt(direction * (strength * (1 - distance / radius)), nearest, kind);
    }

    Vector3 Middle
    {
        get
        {
            if (Proxies.Count == 0)
                return Entity.Position;
            var sum = Vector3.Zero;
            foreach (var proxy in Proxies)
                sum += proxy.Position;
            return sum / Proxies.Count;
        }
    }

    Vector3 Nearest(Vector3 point, out float distance)
    {
        Space.Refresh();
        var nearest = Entity.Position;
        distance = Proxies.Count == 0 ? Vector3.Distance(point, nearest) : float.PositiveInfinity;
        foreach (var proxy in Proxies)
        {
            // From inside it is pushed as a whole.
            if (!Narrow.Nearest(point, proxy, out var on, out float away))
                on = proxy.Position;
            if (away >= distance)
                continue;
            distance = away;
            nearest = on;
        }
        return nearest;
    }

    /// <summary>Held or hidden bodies have no speed, and what waited for the step is forgotten.</summary>
    internal void Rest()
    {
        velocity = spin = Vector3.Zero;
        HasWrittenSpeed = false;
        Pushes.Clear();
    }

    internal void NoteSpeed(Vector3 velocity, Vector3 spin)
    {
        this.velocity = velocity;
        this.spin = spin;
    }
}
