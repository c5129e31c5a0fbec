namespace Ashbrand.Engine;

public enum ProductKind
{
    /// <summary>May be bought again and again.</summary>
    Consumable,
    Lasting,
    Subscription,
}

/// <summary>`Price` is what the maker asks, in dollars.</summary>
public sealed record StoreProduct(string Key, ProductKind Kind, string Name, float Price)
{
    /// <summary>What the player gets, with amounts.</summary>
    public string Contents { get; init; } = "";

    /// <summary>How long a subscription runs.</summary>
    public int Days { get; init; }
}

/// <summary>Sells for real money.</summary>
public interface IStore
{
    /// <summary>Its products can be listed and bought.</summary>
    bool IsReady { get; }

    /// <summary>Says whether it got ready.</summary>
    void Open(IReadOnlyList<StoreProduct> products, Action<bool> onAnswer);

    bool IsListed(string key);

    /// <summary>Bought for good, or as a subscription that still runs.</summary>
    bool IsOwned(string key);
    bool IsSubscribed(string key);

    /// <summary>The last day of a subscription that runs.</summary>
    DateTime? EndOf(string key);

    /// <summary>With its currency, as the player's country writes it.</summary>
    string PriceOf(string key);

    /// <summary>Says whether it was paid.</summary>
    void Buy(string key, Action<bool> onAnswer);

    /// <summary>Gives back what was bought on another machine.</summary>
    void Restore(Action<bool> onAnswer);
}
