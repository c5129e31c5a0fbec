using System.Globalization;

namespace Ashbrand.Engine;

/// <summary>
/// A make-believe store: it asks, charges nothing and keeps the receipts in a file of their own, so that
/// what was bought can be restored after the saves are gone. Nothing costs anything here, so it sells only
/// one thing a day of those that can be bought again and again.
/// </summary>
public sealed class LocalStore : IStore
{
    const string ReceiptsFile = "/StoreReceipts.velmor";
    const string DayFormat = "yyyy-MM-dd";

    sealed class Receipts
    {
        public List<string> Owned = [];

        /// <summary>When something was last bought that can be bought again.</summary>
        public string LastDay = "";
    }

    readonly Dictionary<string, StoreProduct> products = [];
    Receipts? receipts;

    /// <summary>What the player says; without it a card asks.</summary>
    public bool? Answer { get; set; }

    public bool IsReady { get; private set; }

    Receipts Kept => receipts ??= Load();

    static string Today => Clock.Local.ToString(DayFormat, CultureInfo.InvariantCulture);

    static Receipts Load()
    {
        if (Files.Read(ReceiptsFile) is not { } text)
            return new Receipts();
        try
        {
            return FieldJson.Read<Receipts>(text);
        }
        catch (FormatException failure)
        {
            Files.SetAside(ReceiptsFile);
            Log.Error($"The receipts are broken and were moved aside: {failure.Message}");
            return new Receipts();
        }
    }

    /// <summary>What was paid for must not wait for a normal end.</summary>
    void Save() => Files.Write(ReceiptsFile, FieldJson.Write(Kept));

    public void Open(IReadOnlyList<StoreProduct> products, Action<bool> onAnswer) =>
        Loop.Post(() =>
        {
            foreach (var product in products)
                this.products[product.Key] = product;
            IsReady = true;
            onAnswer(true);
        });

    public bool IsListed(string key) => products.ContainsKey(key);

    public bool IsOwned(string key) => Kept.Owned.Contains(key);

    public bool IsSubscribed(string key) =>
        IsOwned(key) && products.GetValueOrDefault(key)?.Kind == ProductKind.Subscription;

    public string PriceOf(string key) =>
        $"${Numbers.Text(products.GetValueOrDefault(key)?.Price ?? 0, "0.00")}";

    public void Buy(string key, Action<bool> onAnswer) => Loop.Post(() => Ask(key, onAnswer));

    void Ask(string key, Action<bool> onAnswer)
    {
        if (!products.TryGetValue(key, out var product) || IsOwned(key) || Card.IsOpen)
        {
            onAnswer(false);
            return;
        }
        bool isConsumable = product.Kind == ProductKind.Consumable;
        bool isSoldOut = isConsumable && Kept.LastDay == Today;
        if (Answer is { } answer)
            Finish(product, answer && !isSoldOut, onAnswer);
        else
            Card.Open(
                new PurchaseCard(
                    product.Name,
                    PriceOf(key),
                    isConsumable,
                    isSoldOut,
                    isPaid => Loop.Post(() => Finish(product, isPaid, onAnswer))
                )
            );
    }

    void Finish(StoreProduct product, bool isPaid, Action<bool> onAnswer)
    {
        if (isPaid)
        {
            if (product.Kind == ProductKind.Consumable)
                Kept.LastDay = Today;
            else
                Kept.Owned.Add(product.Key);
            Save();
        }
        onAnswer(isPaid);
    }

    /// <summary>Looks at the receipts again.</summary>
    public void Restore(Action<bool> onAnswer) =>
        Loop.Post(() =>
        {
            receipts = null;
            onAnswer(IsReady);
        });

    /// <summary>Ends a subscription, or gives something back.</summary>
    public void Cancel(string key)
    {
        Kept.Owned.Remove(key);
        Save();
    }
}
