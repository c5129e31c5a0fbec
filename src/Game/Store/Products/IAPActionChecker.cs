namespace Ashbrand.Game.Store;

/// <summary>Lets content react to a gift that the player has already.</summary>
public sealed class IAPActionChecker : Component
{
    public IAPProductActionBase? targetAction;
    public Listeners onTargetProductNotAvailableEvent = new();
    public bool activateOnStart;

    protected override void OnFirstFrame()
    {
        if (activateOnStart)
            CheckAction();
    }

    public void CheckAction()
    {
        if (targetAction?.IsAppliedBefore() == true)
            onTargetProductNotAvailableEvent.Raise();
    }
}
