namespace Ashbrand.Game.Store;

/// <summary>Something that real money buys.</summary>
public abstract class IAPProductBase : DataAsset
{
    public object? offerSprite;

    /// <summary>In dollars.</summary>
    public float price;

    /// <summary>Hands it out.</summary>
    public abstract void Purchase(bool ignoreEvent);
}
