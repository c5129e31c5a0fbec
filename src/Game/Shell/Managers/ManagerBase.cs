namespace Ashbrand.Game.Shell;

/// <summary>
/// A long-lived service of a scene. The manager constructor takes it through four steps; each step
/// of one pass is done for all of its managers before the next begins.
/// </summary>
public abstract class ManagerBase : Component
{
    /// <summary>Register, load, read remote values, subscribe to the bus.</summary>
    public virtual void Construct() { }

    /// <summary>Read what other managers of this pass or an earlier one own.</summary>
    public virtual void StartInitialization() { }

    /// <summary>Listen to other managers.</summary>
    public virtual void EndInitialization() { }

    /// <summary>Once the first level stands.</summary>
    public virtual void OnManagerStart() { }

    /// <summary>Makes this the one that `Singleton.Get` answers; the last one wins.</summary>
    protected void MakeSingleton<T>()
        where T : class
    {
        Singleton.RemoveEngineObject<T>();
        Singleton.AddEngineObject<T>(this);
    }
}
