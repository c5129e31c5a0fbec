using Ashbrand.Game.Store;

namespace Ashbrand.Game.Shooter;

/// <summary>Where the player's costume comes from.</summary>
public sealed partial class PlayerData : DataAsset
{
    /// <summary>What the player wears in the store, else always the same.</summary>
    public bool haveStore;

    /// <summary>The second hand always wears it.</summary>
    public CostumeObject? defaultCostumeObject;
}

/// <summary>Dresses the player of the gun run, and gives him a second hand when he earned one.</summary>
public sealed class PlayerCostumeController : CostumeController
{
    public PlayerData? playerData;
    public Entity? dualHandTransform;
    public Listeners dualHandActivated = new();

    protected override void OnFirstFrame()
    {
        if (playerData is { haveStore: true })
            base.OnFirstFrame();
        else if (playerData?.defaultCostumeObject is { } costume)
            ChangedCostume(CreateCurrent(costume, targetParent));
    }

    protected override void ChangedCostume(CosmeticObject? model) =>
        (model as CostumeObject)?.Initialize();

    public void CreateDualHand()
    {
        if (playerData?.defaultCostumeObject is not { } costume)
            return;
        (CreateCurrentDual(costume, dualHandTransform) as CostumeObject)?.InitializeDual();
        dualHandActivated.Raise();
    }
}
