/*
 * Turns finger events into start, performing and end touches for its listeners. Construct
 * registers the singleton, hears the road map messages and subscribes to Pointer; FingerDown,
 * FingerTouching and FingerUp then pass each finger through Counts. A second route, switched on by
 * InitializeAndSubscribeInputActionEvents, takes the named actions of TouchControls instead and
 * filters them in Take. Both routes end in Tell, which stores the touch and raises the list, and
 * DisableInput closes both.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Turns the first finger into touches that start, go on and end. Those on the interface are
/// swallowed, and so are all while a second finger is down. Nobody makes one: the game steers by
/// `HorizontalSwerveInputController`.
/// </summary>
public sealed class InputManager : ManagerBase
{
    readonly BusListener bus = new();

    /// <summary>A finger went down and was accepted.</summary>
    bool touchStarted;
    TouchControls? controls;

    /// <summary>Nobody is told of touches while it is.</summary>
    public bool DisableInput { get; set; }

    /// <summary>The last one that was told.</summary>
    public TouchEventArgs TouchEventArgs { get; private set; }

    /// <summary>The first touch has been told.</summary>
    public bool FirstTouchEnabled { get; set; }

    public Listeners OnFirstTouch { get; } = new();
    public Listeners<TouchEventArgs> OnStartTouch { get; } = new();
    public Listeners<TouchEventArgs> OnPerformingTouch { get; } = new();
    public Listeners<TouchEventArgs> OnEndTouch { get; } = new();

    public override void Construct()
    {
        MakeSingleton<InputManager>();
        // Three messages write the one flag that other classes can set too, so whichever wrote
        // last decides.
        bus.Hear<RoadmapOpenedREvent>(_ => DisableInput = true);
        bus.Hear<RoadmapClosedREvent>(_ => DisableInput = false);
        bus.Hear<LevelRoadmapREvent>(message => DisableInput = message.IsOpen);
        // It listens like anyone else, so the first touch is told only for a start that has passed
        // the filters.
        OnStartTouch.Add(TellFirstTouch);
        InitializeAndSubscribeFingerTouchEvents();
    }

    protected override void OnSwitchedOff()
    {
        DisableFingerTouch();
        controls?.Dispose();
        // Take checks for null, so an action that still arrives after this is ignored.
        controls = null;
        OnStartTouch.Clear();
        OnPerformingTouch.Clear();
        OnEndTouch.Clear();
    }

    void TellFirstTouch(TouchEventArgs touch)
    {
        // Setting FirstTouchEnabled back to false makes the next start count as a first touch
        // again.
        if (FirstTouchEnabled)
            return;
        OnFirstTouch.Raise();
        FirstTouchEnabled = true;
    }

    // ---- fingers ----

    public void InitializeAndSubscribeFingerTouchEvents()
    {
        Pointer.Tracking = true;
        Pointer.FingerBegan.Add(FingerDown);
        Pointer.FingerGoesOn.Add(FingerTouching);
        Pointer.FingerEnded.Add(FingerUp);
    }

    public void DisableFingerTouch()
    {
        Pointer.Tracking = false;
        Pointer.FingerBegan.Remove(FingerDown);
        Pointer.FingerGoesOn.Remove(FingerTouching);
        Pointer.FingerEnded.Remove(FingerUp);
    }

    public void FingerDown(Finger finger)
    {
        if (!Counts(finger))
            return;
        touchStarted = true;
        Tell(OnStartTouch, finger.Position, Clock.Now);
    }

    /// <summary>
    /// Until a finger down has been accepted, moves are ignored.
    /// </summary>
    public void FingerTouching(Finger finger)
    {
        if (!touchStarted || !Counts(finger))
            return;
        // A finger that rests repeats its last moment.
        if (finger.Phase == FingerPhase.Still)
            OnPerformingTouch.Raise(TouchEventArgs);
        else
            Tell(OnPerformingTouch, finger.Position, Clock.Now);
    }

    public void FingerUp(Finger finger)
    {
        if (touchStarted && Counts(finger))
            Tell(OnEndTouch, finger.Position, Clock.Now);
    }

    /// <summary>
    /// The position is tested anew at each event, so a drag is not told while it is over the
    /// interface, and neither is an end there. With two fingers down even the first one, index 0,
    /// is refused.
    /// </summary>
    bool Counts(Finger finger) =>
        !DisableInput
        && Pointer.Fingers.Count < 2
        && finger.Index == 0
        && !ScreenTouch.IsOnInterface(finger.Position);

    /// <summary>
    /// The touch is stored before the list is raised, so a listener that reads TouchEventArgs sees
    /// the same touch it is handed, and a resting finger has something to repeat.
    /// </summary>
    void Tell(Listeners<TouchEventArgs> list, Vector2 position, float time)
    {
        TouchEventArgs = new TouchEventArgs(position, time);
        list.Raise(TouchEventArgs);
    }

    public static bool IsRaycastHittingUIObject(Vector2 position) =>
        ScreenTouch.IsOnInterface(position);

    /// <summary>Instead of the fingers.</summary>
    public void InitializeAndSubscribeInputActionEvents()
    {
        // The fingers go first, or one touch would be told by both routes.
        DisableFingerTouch();
        controls ??= new TouchControls();
        controls.Enable();
        var touch = controls.Touch;
        touch.TouchPress.Started.Add(press => Take(OnStartTouch, "Start Touch", press.StartTime));
        touch.TouchInput.Performed.Add(input =>
            Take(OnPerformingTouch, "Perform Touch", input.Time)
        );
        touch.TouchPress.Cancelled.Add(press => Take(OnEndTouch, "End Touch", press.Time));
    }

    public void DisableInputAction() => controls?.Disable();

    /// <summary>
    /// The actions give only the time; the place is read from TouchPosition at this moment. Fingers
    /// are not counted here.
    /// </summary>
    void Take(Listeners<TouchEventArgs> list, string word, double time)
    {
        if (DisableInput || controls == null)
            return;
        var position = controls.Touch.TouchPosition.Value;
        if (ScreenTouch.IsOnInterface(position))
            return;
        Log.Info(word);
        Tell(list, position, (float)time);
    }
}
