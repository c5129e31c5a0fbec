namespace Ashbrand.Engine;

/// A behaviour of an entity. Public fields are what content sets: they travel into copies. Private
/// fields and properties hold the running state and start anew in each copy.
///
/// A component runs while it is `On` and its entity is shown in the tree.
public abstract class Component
{
    bool isOn = true;

    public Entity Entity { get; internal set; } = null!;

    /// The component's own switch.
    public bool On
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            Lifecycle.Refresh(this);
        }
    }

    /// True between `OnSwitchedOn` and `OnSwitchedOff`.
    public bool IsRunning { get; internal set; }

    /// Counts up with every `OnCreated` of the process; 0 before.
    internal int CreationNumber { get; set; }
    internal bool IsCreated => CreationNumber > 0;

    internal bool HadFirstFrame { get; set; }
    internal bool WaitsForFirstFrame { get; set; }

    /// The phase in which it began to run: a phase skips who came while it ran.
    internal long RunsSince { get; set; }

    /// Removed by its own `Remove`: nothing reaches it any more, although it still answers.
    internal bool IsSilenced { get; set; }

    internal bool IsGone { get; set; }

    /// What stands for it in the copy that is being made.
    internal Component? Twin { get; set; }
    internal bool HasRoutines { get; set; }
    internal ContactCalls Hears { get; set; }

    /// Counts for a copy that nobody called yet.
    internal void TakeSwitch(Component original) => isOn = original.isOn;

    // ---- what the engine calls, in this order ----

    /// Once, when the entity is first shown; does not wait for the component's own switch.
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnSwitchedOn() { }

    /// Once, before the first step, frame or late callback.
    protected internal virtual void OnFirstFrame() { }

    /// Sixty times in a second of game time, before the contacts.
    protected internal virtual void OnStep() { }

    protected internal virtual void OnFrame() { }

    /// After tweens, routines and animation.
    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnSwitchedOff() { }

    /// At the end, if it was ever created.
    protected internal virtual void OnRemoved() { }

    protected internal virtual void OnFocus(bool hasFocus) { }

    protected internal virtual void OnQuit() { }

    // ---- contacts; `Contact` tells who the other one is ----

    protected internal virtual void OnSensorBegan(in Contact contact) { }

    protected internal virtual void OnSensorHeld(in Contact contact) { }

    protected internal virtual void OnSensorEnded(in Contact contact) { }

    protected internal virtual void OnHitBegan(in Contact contact) { }

    protected internal virtual void OnHitHeld(in Contact contact) { }

    protected internal virtual void OnHitEnded(in Contact contact) { }

    // ---- what others call ----

    /// Creates and switches on a component of a scene that is still being brought to life.
    public void BringToLife() => Lifecycle.BringToLife(this);

    /// Silences it at once; `OnSwitchedOff` and `OnRemoved` follow at the end of the frame. Its
    /// tweens and delays go on and may read its fields.
    public void Remove() => Lifecycle.Remove(this);

    /// Runs an iterator of waits at once up to its first wait. It ends with the component.
    public Routine Run(IEnumerator<Wait?> steps) => Waiting.Start(this, steps);

    public void StopRoutines() => Waiting.StopAll(this);

    /// Calls a method after seconds of game time, also when the component is off by then.
    public void Later(float seconds, Action method) => Calls.Later(this, seconds, method);

    /// Calls a method again and again, at most once a frame.
    public Repeat Every(float first, float interval, Action method) =>
        Calls.Every(this, first, interval, method);

    /// Ends every `Later` and `Every` of this method.
    public void Cancel(Action method) => Calls.Cancel(this, method);

    // The searches of its entity, since components call them all the time.

    public T? Get<T>()
        where T : class => Entity.Get<T>();

    public T? Above<T>(bool hidden = false)
        where T : class => Entity.Above<T>(hidden);

    public T? Below<T>(bool hidden = false)
        where T : class => Entity.Below<T>(hidden);

    public override string ToString() => $"{GetType().Name} of {Entity?.Name}";
}
