namespace Ashbrand.Game.Shell;

/// <summary>
/// Something that content lets happen, a button for instance, heard wherever a listener stands.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class GameEvent : DataAsset
{
    readonly List<GameEventListener> listeners = [];

    /// <summary>Called before the listeners of the scene.</summary>
    public Listeners OnEvent = new();

    public void AddListener(GameEventListener listener) => listeners.Add(listener);

    public void RemoveListener(GameEventListener listener) => listeners.Remove(listener);

    public void Fire()
    {
        OnEvent.Raise();
        // A response may switch listeners off.
        foreach (var listener in listeners.ToArray())
            listener.response.Raise();
    }
}

/// <summary>Answers a game event while it is switched on.</summary>
public sealed class GameEventListener : Component
{
    public GameEvent? eventToListen;
    public Listeners response = new();

    public GameEvent? EventToListen => eventToListen;

    protected override void OnSwitchedOn() => eventToListen?.AddListener(this);

    protected override void OnSwitchedOff() => eventToListen?.RemoveListener(this);
}
