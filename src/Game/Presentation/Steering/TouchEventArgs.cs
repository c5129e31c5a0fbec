namespace Ashbrand.Game.Presentation;

/// One moment of a touch: where on the screen, and when in seconds.
public readonly record struct TouchEventArgs(Vector2 Position, float Time);

/// What is steered by touches.
public interface IInputController
{
    bool DisableInput { get; set; }
    bool TouchStarted { get; set; }

    void StartTouch(TouchEventArgs args);
    void PerformingTouch(TouchEventArgs args);
    void EndTouch(TouchEventArgs args);
}
