using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>One thing that a product gives.</summary>
public abstract class IAPProductActionBase : DataAsset
{
    public string actionID = "";

    /// <summary>Reported when there is no game to give it to.</summary>
    protected virtual string FailureEvent => "";

    static GameManagerBase? Game => Singleton.Get<GameManagerBase>();

    /// <summary>Bought right now.</summary>
    public void ApplyProduct() => InGame(Apply);

    /// <summary>Bought once, and found again at the start of the game.</summary>
    public void ReApplyProduct() => InGame(ReApply);

    /// <summary>The subscription has ended.</summary>
    public virtual void RevertProduct() { }

    public virtual bool IsAppliedBefore() => false;

    protected abstract void Apply();

    protected virtual void ReApply() { }

    void InGame(Action give)
    {
        if (Game != null)
            give();
        else
            PublisherEvents.VelmorEvent(FailureEvent);
    }
}
