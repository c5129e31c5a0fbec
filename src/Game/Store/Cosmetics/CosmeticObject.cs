namespace Ashbrand.Game.Store;

/// <summary>The root of a look's model.</summary>
public class CosmeticObject : Component;

/// <summary>Whoever wears it may have more to prepare.</summary>
public class CostumeObject : CosmeticObject
{
    public virtual void Initialize() { }

    public virtual void InitializeDual() { }
}

public sealed class HandCostumeObject : CosmeticObject
{
    public Material? trailMaterial;
}

public sealed class AccessoryObject : CosmeticObject;
