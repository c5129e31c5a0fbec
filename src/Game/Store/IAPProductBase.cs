namespace Ashbrand.Game.Store;

/// Something that real money buys.
public abstract class IAPProductBase : DataAsset
{
    public object? offerSprite;

    /// In dollars.
    public float price;

    /// Hands it out.
    public abstract void Purchase(bool ignoreEvent);
}
