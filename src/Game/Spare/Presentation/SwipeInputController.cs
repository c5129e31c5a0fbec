/*
 * Judges a flick by comparing where and when a touch started with where and when it ended. It adds
 * itself to the lists of InputManager on the first frame and takes itself off when switched off.
 * StartTouch keeps the start, and EndTouch measures distance, time and direction against it and
 * sets Swipe.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Tells which way the last quick flick went. Nobody calls it.</summary>
public sealed class SwipeInputController : Component, IInputController
{
    public enum SwipeType
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    public const float MinimumSwipeDistance = .2f;
    public const float MaximumTime = .1f;

    /// <summary>How near to an axis: about 26 degrees.</summary>
    public const float DirectionThreshold = .9f;

    InputManager? inputManager;
    TouchEventArgs start;

    public bool DisableInput { get; set; }
    public bool TouchStarted { get; set; }

    /// <summary>A slanted, short or slow one leaves it as it is.</summary>
    public SwipeType Swipe { get; private set; }

    protected override void OnFirstFrame()
    {
        inputManager = Singleton.Get<InputManager>();
        inputManager?.OnStartTouch.Add(StartTouch);
        inputManager?.OnPerformingTouch.Add(PerformingTouch);
        inputManager?.OnEndTouch.Add(EndTouch);
    }

    protected override void OnSwitchedOff()
    {
        inputManager?.OnStartTouch.Remove(StartTouch);
        inputManager?.OnPerformingTouch.Remove(PerformingTouch);
        inputManager?.OnEndTouch.Remove(EndTouch);
    }

    public void StartTouch(TouchEventArgs args)
    {
        if (DisableInput)
            return;
        TouchStarted = true;
        start = args;
    }

    public void PerformingTouch(TouchEventArgs args) { }

    public void EndTouch(TouchEventArgs args)
    {
        if (DisableInput)
            return;
        TouchStarted = false;
        var way = args.Position - start.Position;
        // A touch that ends where it began also leaves here, so Normalize never gets a zero
        // vector.
        if (way.Length() < MinimumSwipeDistance || args.Time - start.Time > MaximumTime)
            return;
        way = Vector2.Normalize(way);
        // After normalising, each part is a share of the length: a way of (.3, .1) gives X of
        // about .95 and counts as Right, while (.2, .2) gives .71 for both and changes nothing.
        // Two parts cannot both pass .9, so the order of the tests does not matter.
        if (way.Y > DirectionThreshold)
            Swipe = SwipeType.Up;
        else if (way.X > DirectionThreshold)
            Swipe = SwipeType.Right;
        else if (way.X < -DirectionThreshold)
            Swipe = SwipeType.Left;
        else if (way.Y < -DirectionThreshold)
            Swipe = SwipeType.Down;
    }
}
