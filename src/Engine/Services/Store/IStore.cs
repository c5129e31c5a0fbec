namespace Ashbrand.Engine;

public enum ProductKind
{
    /// May be bought again and again.
    Consumable,
    Lasting,
    Subscription,
}

/// `Price` is what the maker asks, in dollars.
public sealed record StoreProduct(string Key, ProductKind Kind, string Name, float Price);

/// Sells for real money.
public interface IStore
{
    /// Its products can be listed and bought.
    bool IsReady { get; }

    /// Says whether it got ready.
    void Open(IReadOnlyList<StoreProduct> products, Action<bool> onAnswer);

    bool IsListed(string key);

    /// Bought for good, or as a subscription that still runs.
    bool IsOwned(string key);
    bool IsSubscribed(string key);

    /// A decimal number as the player's country writes it.
    string PriceOf(string key);

    /// Says whether it was paid.
    void Buy(string key, Action<bool> onAnswer);

    /// Gives back what was bought on another machine.
    void Restore(Action<bool> onAnswer);
}
