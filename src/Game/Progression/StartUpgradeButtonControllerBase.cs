namespace Ashbrand.Game.Progression;

/// <summary>The button of one boost.</summary>
public class StartUpgradeButtonControllerBase : Component
{
    public Listeners OnClaimedAction { get; } = new();

    public bool IsActivated { get; private set; }

    public virtual void Claim()
    {
        IsActivated = true;
        OnClaimedAction.Raise();
    }
}
