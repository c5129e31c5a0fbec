namespace Ashbrand.Game.Presentation;

public sealed partial class CartesianGetter
{
    public float DivisionFactor => divisionFactor;
    public float MultiplierFactor => multiplierFactor;
    public float OffsetY => offsetY;
    public float BetweenOffset => betweenOffset;

    public Vector2 GetBetweenOffsettedYPos(Vector3 current, Vector3 previous) =>
        GetAlternateBetweenOffsettedYPos(current, previous, betweenOffset);
}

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
