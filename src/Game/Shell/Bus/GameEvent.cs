namespace Ashbrand.Game.Shell;

/// Something that content lets happen, a button for instance, heard wherever a listener stands.
public sealed class GameEvent : DataAsset
{
    readonly List<GameEventListener> listeners = [];

    /// Called before the listeners of the scene.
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

/// Answers a game event while it is switched on.
public sealed class GameEventListener : Component
{
    public GameEvent? eventToListen;
    public Listeners response = new();

    public GameEvent? EventToListen => eventToListen;

    protected override void OnSwitchedOn() => eventToListen?.AddListener(this);

    protected override void OnSwitchedOff() => eventToListen?.RemoveListener(this);
}
