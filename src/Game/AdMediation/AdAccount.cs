using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// The key and the units of the advertisement account, from the publisher's settings. Units without a
/// setting are those of the make-believe service; a key, a test unit or a bidder there is only by a
/// setting.
/// </summary>
static class AdAccount
{
    public static string Key => Get("KEY");
    public static string BidderApp => Get("BIDDER_APP");

    public static string Unit(string kind) => Get(kind) is { Length: > 0 } set ? set : Local(kind);

    /// <summary>Of a chain: its places are A, B and C.</summary>
    public static string Unit(string kind, char place) => Unit($"{kind}_{place}");

    /// <summary>One of the three older floors: HIGH, MID or NORMAL.</summary>
    public static string FloorUnit(string kind, string floor, bool isTest) =>
        isTest ? Get($"TEST_{kind}_{floor}") : Unit($"{kind}_{floor}");

    public static string BidderSlot(string kind) => Get($"BIDDER_{kind}");

    static string Get(string name) => PublisherSettings.OfAds(name);

    static string Local(string kind) => $"local_{kind.ToLowerInvariant()}";
}
