namespace Ashbrand.Engine;

/// <summary>
/// A behaviour of an entity. Public fields are what content sets: they travel into copies. Private
/// fields and properties hold the running state and start anew in each copy.
///
/// A component runs while it is `On` and its entity is shown in the tree.
/// </summary>
public abstract class Component
{
    bool isOn = true;

    public Entity Entity { get; internal set; } = null!;

    /// <summary>The component's own switch.</summary>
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

    /// <summary>True between `OnSwitchedOn` and `OnSwitchedOff`.</summary>
    public bool IsRunning { get; internal set; }

    /// <summary>Counts up with every `OnCreated` of the process; 0 before.</summary>
    internal int CreationNumber { get; set; }
    internal bool IsCreated => CreationNumber > 0;

    internal bool HadFirstFrame { get; set; }
    internal bool WaitsForFirstFrame { get; set; }

    /// <summary>The phase in which it began to run: a phase skips who came while it ran.</summary>
    internal long RunsSince { get; set; }

    /// <summary>
    /// Removed by its own `Remove`: nothing reaches it any more, although it still answers.
    /// </summary>
    internal bool IsSilenced { get; set; }

    internal bool IsGone { get; set; }

    /// <summary>What stands for it in the copy that is being made.</summary>
    internal Component? Twin { get; set; }
    internal bool HasRoutines { get; set; }
    internal ContactCalls Hears { get; set; }

    /// <summary>Counts for a copy that nobody called yet.</summary>
    internal void TakeSwitch(Component original) => isOn = original.isOn;

    // ---- what the engine calls, in this order ----

    /// <summary>Once, when the entity is first shown; does not wait for the component's own switch.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnSwitchedOn() { }

    /// <summary>Once, before the first step, frame or late callback.</summary>
    protected internal virtual void OnFirstFrame() { }

    /// <summary>Sixty times in a second of game time, before the contacts.</summary>
    protected internal virtual void OnStep() { }

    protected internal virtual void OnFrame() { }

    /// <summary>After tweens, routines and animation.</summary>
    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnSwitchedOff() { }

    /// <summary>At the end, if it was ever created.</summary>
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

    /// <summary>Creates and switches on a component of a scene that is still being brought to life.</summary>
    public void BringToLife() => Lifecycle.BringToLife(this);

    /// <summary>
    /// Silences it at once; `OnSwitchedOff` and `OnRemoved` follow at the end of the frame. Its
    /// tweens and delays go on and may read its fields.
    /// </summary>
    public void Remove() => Lifecycle.Remove(this);

    /// <summary>Runs an iterator of waits at once up to its first wait. It ends with the component.</summary>
    public Routine Run(IEnumerator<Wait?> steps) => Waiting.Start(this, steps);

    public void StopRoutines() => Waiting.StopAll(this);

    /// <summary>Calls a method after seconds of game time, also when the component is off by then.</summary>
    public void Later(float seconds, Action method) => Calls.Later(this, seconds, method);

    /// <summary>Calls a method again and again, at most once a frame.</summary>
    public Repeat Every(float first, float interval, Action method) =>
        Calls.Every(this, first, interval, method);

    /// <summary>Ends every `Later` and `Every` of this method.</summary>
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
