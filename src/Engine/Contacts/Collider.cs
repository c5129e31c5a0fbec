namespace Ashbrand.Engine;

/// <summary>What can be touched. It follows its entity and may change its shape at any time.</summary>
public sealed class Collider : Component
{
    public Shape Shape = new Box();
    public Vector3 Centre;

    /// <summary>Notices what comes in and holds nothing up.</summary>
    public bool IsSensor;

    /// <summary>Tested along its whole way since the last step, for what moves fast.</summary>
    public bool Swept;

    /// <summary>The nearest one on its entity or above.</summary>
    public Body? Body => Above<Body>(hidden: true);

    internal Proxy? Proxy { get; private set; }

    protected internal override void OnSwitchedOn()
    {
        Proxy ??= new Proxy(this);
        Space.Add(Proxy);
    }

    protected internal override void OnSwitchedOff() => Space.Remove(Proxy!);
}
