namespace Ashbrand.Engine;

/// What can be touched. It follows its entity and may change its shape at any time.
public sealed class Collider : Component
{
    public Shape Shape = new Box();
    public Vector3 Centre;

    /// Notices what comes in and holds nothing up.
    public bool IsSensor;

    /// Tested along its whole way since the last step, for what moves fast.
    public bool Swept;

    /// The nearest one on its entity or above.
    public Body? Body => Above<Body>(hidden: true);

    internal Proxy? Proxy { get; private set; }

    protected internal override void OnSwitchedOn()
    {
        Proxy ??= new Proxy(this);
        Space.Add(Proxy);
    }

    protected internal override void OnSwitchedOff() => Space.Remove(Proxy!);
}
