namespace Ashbrand.Game.Presentation;

/// <summary>One moment of a touch: where on the screen, and when in seconds.</summary>
public readonly record struct TouchEventArgs(Vector2 Position, float Time);

/// <summary>What is steered by touches.</summary>
public interface IInputController
{
    bool DisableInput { get; set; }
    bool TouchStarted { get; set; }

    void StartTouch(TouchEventArgs args);
    void PerformingTouch(TouchEventArgs args);
    void EndTouch(TouchEventArgs args);
}
