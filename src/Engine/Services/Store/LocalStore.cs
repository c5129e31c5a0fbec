namespace Ashbrand.Engine;

/// <summary>A make-believe store: it asks, charges nothing and remembers what was bought.</summary>
public sealed class LocalStore : IStore
{
    const string OwnedKey = "STORE_OWNED ";

    readonly Dictionary<string, StoreProduct> products = [];

    /// <summary>What the player says; without it a card asks.</summary>
    public bool? Answer { get; set; }

    public bool IsReady { get; private set; }

    public void Open(IReadOnlyList<StoreProduct> products, Action<bool> onAnswer) =>
        Loop.Post(() =>
        {
            foreach (var product in products)
                this.products[product.Key] = product;
            IsReady = true;
            onAnswer(true);
        });

    public bool IsListed(string key) => products.ContainsKey(key);

    public bool IsOwned(string key) => Preferences.Has(OwnedKey + key);

    public bool IsSubscribed(string key) =>
        IsOwned(key) && products.GetValueOrDefault(key)?.Kind == ProductKind.Subscription;

    public string PriceOf(string key) =>
        Numbers.Text(products.GetValueOrDefault(key)?.Price ?? 0, "0.00");

    public void Buy(string key, Action<bool> onAnswer) => Loop.Post(() => Ask(key, onAnswer));

    void Ask(string key, Action<bool> onAnswer)
    {
        if (!products.TryGetValue(key, out var product) || IsOwned(key) || Card.IsOpen)
            onAnswer(false);
        else if (Answer is { } answer)
            Finish(product, answer, onAnswer);
        else
            Card.Open(
                new PurchaseCard(
                    product.Name,
                    PriceOf(key),
                    isPaid => Loop.Post(() => Finish(product, isPaid, onAnswer))
                )
            );
    }

    static void Finish(StoreProduct product, bool isPaid, Action<bool> onAnswer)
    {
        if (isPaid && product.Kind != ProductKind.Consumable)
        {
            Preferences.Set(OwnedKey + product.Key, 1);
            // What was paid for must not wait for a normal end.
            Preferences.Flush();
        }
        onAnswer(isPaid);
    }

    /// <summary>Everything that was bought is known already.</summary>
    public void Restore(Action<bool> onAnswer) => Loop.Post(() => onAnswer(IsReady));

    /// <summary>Ends a subscription, or gives something back.</summary>
    public void Cancel(string key) => Preferences.Delete(OwnedKey + key);
}
