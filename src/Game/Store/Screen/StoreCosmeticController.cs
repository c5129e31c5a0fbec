using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Shows the chosen look on the podium, and a locked one as its dark outline.</summary>
public sealed class StoreCosmeticController : Component
{
    /// <summary>Turns with the podium.</summary>
    public Entity? targetParent;

    Entity? model;

    /// <summary>Its first frame comes when the store is opened, with something chosen already.</summary>
    protected override void OnFirstFrame()
    {
        if (Singleton.Get<StoreUIManager>() is not { } store)
            return;
        store.OnSelect.Add(Show);
        if (store.Chosen is { } item)
            Show(item);
    }

    public void Show(CosmeticData item)
    {
        if (model.IsAlive())
            model.Remove();
        // Its best side comes first.
        targetParent?.LocalRotation = Quaternion.Identity;
        model = (item.IsLocked ? item.siluetShopBlueprint : item.shopBlueprint)?.Copy(targetParent);
        model?.ResetLocal();
    }
}
