/*
 * Stands in for the platform's store and answers from plain properties. Till.Open installs a till
 * that is ready at once, while a till made with new is not ready until GetReady is called or
 * IsReady is set.
 */
namespace Ashbrand.Game.Tests.Store;

/// <summary>A platform's store that does what a test says, at once.</summary>
sealed class Till : IStore
{
    Action<bool>? opened;

    public HashSet<string> Owned { get; } = [];

    /// <summary>Whether the player pays.</summary>
    public bool Pays { get; set; } = true;

    public bool IsReady { get; set; }

    public static Till Open()
    {
        var till = new Till { IsReady = true };
        Services.Store = till;
        return till;
    }

    void IStore.Open(IReadOnlyList<StoreProduct> products, Action<bool> onAnswer)
    {
        // Only keeps the callback; nothing is answered until GetReady.
        opened = onAnswer;
    }

    /// <summary>The platform answers late.</summary>
    public void GetReady()
    {
        IsReady = true;
        opened?.Invoke(true);
    }

    public bool IsListed(string key) => true;

    public bool IsOwned(string key) => Owned.Contains(key);

    public bool IsSubscribed(string key) => IsOwned(key);

    public DateTime? EndOf(string key) => null;

    public string PriceOf(string key) => "9.99";

    /// <summary>
    /// Answers before it returns. Owned stays as it is even when the player pays, so a test that
    /// wants ownership adds the key itself.
    /// </summary>
    public void Buy(string key, Action<bool> onAnswer) => onAnswer(Pays);

    public void Restore(Action<bool> onAnswer) => onAnswer(true);
}
