using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>One shot on its way.</summary>
public sealed class Bullet : Component, IVelmorObject, IPoolable<Bullet>
{
    public int InstanceID { get; set; }
    public float Damage { get; private set; }

    public void Initialize(Action<Bullet> returnAction) { }

    public void ReturnToPool() { }

    /// <summary>Ends its flight.</summary>
    public void Trigger() { }
}
