using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Shows the chosen look on the podium, and a locked one as its dark outline.</summary>
public sealed class StoreCosmeticController : Component
{
    const float TrinketSize = 1.2f;

    /// <summary>Turns with the podium.</summary>
    public Entity? targetParent;

    Entity? model;

    protected override void OnFirstFrame() => Singleton.Get<StoreUIManager>()?.OnSelect.Add(Show);

    public void Show(CosmeticData item)
    {
        if (model.IsAlive())
            model.Remove();
        model = (item.IsLocked ? item.siluetShopBlueprint : item.shopBlueprint)?.Copy(targetParent);
        if (model == null)
            return;
        model.LocalPosition = Vector3.Zero;
        model.LocalRotation = Quaternion.Identity;
        if (item is AccessoryData)
            model.LocalScale *= TrinketSize;
    }
}
