namespace Ashbrand.Engine;

/// <summary>
/// What a made-up advertisement looks like. Content offers its own as a template; without one a plain
/// card is drawn.
/// </summary>
public abstract class AdCardFace : Component
{
    public const string TemplatePath = "Cards/Ad";

    /// <summary>Closes it early, which brings no reward.</summary>
    public Button? leaveButton;

    /// <summary>Takes the reward at the end.</summary>
    public Button? collectButton;

    /// <summary>The number tells one advertisement from the next.</summary>
    public abstract void Show(int number, bool hasReward);

    /// <summary>Each frame. The share is what has passed of the whole time.</summary>
    public abstract void ShowTime(float secondsLeft, float share);

    /// <summary>The reward waits.</summary>
    public abstract void ShowEnd();
}
