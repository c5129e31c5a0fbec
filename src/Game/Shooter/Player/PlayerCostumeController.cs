namespace Ashbrand.Game.Shooter;

/// <summary>Where the player's costume comes from.</summary>
public sealed class PlayerData : DataAsset
{
    /// <summary>The second hand always wears it.</summary>
    public PlayerCostume? defaultCostumeObject;

    public PlayerCostume? DefaultCostumeObject => defaultCostumeObject;
}

/// <summary>Dresses the player of the gun run, and gives him a second hand when he earned one.</summary>
public sealed class PlayerCostumeController : Component
{
    public PlayerData? playerData;
    public Entity? targetParent;
    public Entity? dualHandTransform;
    public Listeners dualHandActivated = new();

    PlayerCostume? current;

    protected override void OnFirstFrame()
    {
        if (playerData?.defaultCostumeObject is { } costume)
            ChangedCostume(Dress(costume, targetParent));
    }

    static PlayerCostume Dress(PlayerCostume template, Entity? parent)
    {
        var costume = template.Copy(parent);
        costume.Entity.LocalPosition = Vector3.Zero;
        costume.Entity.LocalRotation = Quaternion.Identity;
        return costume;
    }

    public void ChangedCostume(PlayerCostume costume)
    {
        if (current.IsAlive())
            current.Entity.Remove();
        current = costume;
        costume.Initialize();
    }

    public void CreateDualHand()
    {
        if (playerData?.defaultCostumeObject is not { } costume)
            return;
        Dress(costume, dualHandTransform).InitializeDual();
        dualHandActivated.Raise();
    }
}
