namespace Ashbrand.Game.Store;

/// Something that real money buys.
public class IAPProductBase : DataAsset
{
    public object? offerSprite;
}
