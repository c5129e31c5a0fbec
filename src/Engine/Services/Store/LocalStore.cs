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

        /// <summary>The last day of the subscription. All that are sold are terms of the same one.</summary>
        public string SubscribedUntil = "";
    }

    readonly Dictionary<string, StoreProduct> products = [];
    Receipts? receipts;

    /// <summary>What the player says; without it a card asks.</summary>
    public bool? Answer { get; set; }

    public bool IsReady { get; private set; }

    Receipts Kept => receipts ??= Load();

    static string Today => Write(Clock.Local);

    static string Write(DateTime day) => day.ToString(DayFormat, CultureInfo.InvariantCulture);

    /// <summary>Null when it is over.</summary>
    DateTime? SubscriptionEnd =>
        DateTime.TryParseExact(
            Kept.SubscribedUntil,
            DayFormat,
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var end
        )
        && end >= Clock.Local.Date
            ? end
            : null;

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
            DateOldSubscriptions();
            IsReady = true;
            onAnswer(true);
        });

    /// <summary>They were sold without an end; their time begins now.</summary>
    void DateOldSubscriptions()
    {
        var old = products.Values.Where(product =>
            product.Kind == ProductKind.Subscription && Kept.Owned.Contains(product.Key)
        );
        if (old.MaxBy(product => product.Days) is not { } longest)
            return;
        Kept.Owned.RemoveAll(IsSubscription);
        Subscribe(longest);
        Save();
    }

    void Subscribe(StoreProduct product) =>
        Kept.SubscribedUntil = Write(Clock.Local.AddDays(product.Days));

    bool IsSubscription(string key) =>
        products.GetValueOrDefault(key)?.Kind == ProductKind.Subscription;

    public bool IsListed(string key) => products.ContainsKey(key);

    public bool IsOwned(string key) => IsSubscribed(key) || Kept.Owned.Contains(key);

    public bool IsSubscribed(string key) => EndOf(key) != null;

    public DateTime? EndOf(string key) => IsSubscription(key) ? SubscriptionEnd : null;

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
                    product,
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
            else if (product.Kind == ProductKind.Subscription)
                Subscribe(product);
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
}
