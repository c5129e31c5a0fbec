/*
 * Marks a boost as taken and then tells its listeners, which already find IsActivated true; a
 * repeated Claim tells them again.
 */
namespace Ashbrand.Game.Progression;

/// <summary>The button of one boost.</summary>
public class StartUpgradeButtonControllerBase : Component
{
    /// <summary>In reports.</summary>
    public string eventName = "";

    public Listeners OnClaimedAction { get; } = new();

    public bool IsActivated { get; private set; }

    public virtual void Claim()
    {
        IsActivated = true;
        OnClaimedAction.Raise();
    }
}
