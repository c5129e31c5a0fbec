namespace Ashbrand.Game.Shell;

/// A long-lived service of a scene. The manager constructor takes it through four steps; each step
/// of one pass is done for all of its managers before the next begins.
public abstract class ManagerBase : Component
{
    /// Register, load, read remote values, subscribe to the bus.
    public virtual void Construct() { }

    /// Read what other managers of this pass or an earlier one own.
    public virtual void StartInitialization() { }

    /// Listen to other managers.
    public virtual void EndInitialization() { }

    /// Once the first level stands.
    public virtual void OnManagerStart() { }

    /// Makes this the one that `Singleton.Get` answers; the last one wins.
    protected void MakeSingleton<T>()
        where T : class
    {
        Singleton.RemoveEngineObject<T>();
        Singleton.AddEngineObject<T>(this);
    }
}
