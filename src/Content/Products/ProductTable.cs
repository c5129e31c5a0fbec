/*
 * Describes what is sold as plain records: a Product has a key, a price label, a purchase type and
 * its gifts, and a Gift pairs the texts of a card with functions that make its picture and its
 * action. Small builders such as Tickets, Coins and Ore fill in gifts that differ only in a
 * number. ProductCatalog goes through All to register each product by its key, so keys must
 * differ. SuperOresOf and HasHelper answer questions about a product from its gifts alone.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Products;

/// <summary>One thing that a product gives: its amount and name as offers and cards show them.</summary>
sealed record Gift(
    string Amount,
    string Name,
    Func<ModelImage> Picture,
    Func<IAPProductActionBase> Action
);

/// <summary>Something for real money. Nobody pays here, so prices are only labels.</summary>
sealed record Product(
    string Key,
    string Name,
    float Price,
    IAPProductPurchaseTypes Type,
    params Gift[] Gifts
)
{
    /// <summary>What the player gets, where the name doesn't say it.</summary>
    public string Words { get; init; } =
        Gifts.Length == 1
            ? ""
            : string.Join('\n', Gifts.Select(gift => $"{gift.Amount} {gift.Name}"));

    /// <summary>How long the club lasts.</summary>
    public int Days { get; init; }
}

/// <summary>Everything that is for sale.</summary>
static class ProductTable
{
    const IAPProductPurchaseTypes Again = IAPProductPurchaseTypes.Consumable;
    const IAPProductPurchaseTypes Lasting = IAPProductPurchaseTypes.NonConsumable;
    const IAPProductPurchaseTypes Club = IAPProductPurchaseTypes.Subscription;

    /// <summary>From none to one that counts as bought.</summary>
    const int HelperLevels = 4;
    const int ClubTickets = 5;

    /// <summary>Half a day's runs, once the first days are over.</summary>
    const int ManyCoins = 500_000;

    /// <summary>
    /// Static fields are set in the order of the text. The gifts have to stay above the products
    /// that take them, or those would be built with null in their place.
    /// </summary>
    static readonly Gift noAds = new(
        "NO MORE",
        "ADS BETWEEN RUNS",
        () => Icons.Of("no ads"),
        () => new IAPActionNoAds()
    );
    /// <summary>
    /// The card shows 1, while the action carries the four levels that make up one bought helper.
    /// </summary>
    static readonly Gift helper = new(
        "1",
        "HELPER",
        () => Icons.Of("helper"),
        () => new IAPActionEarnUpgrade { count = HelperLevels }
    );
    static readonly Gift twice = new(
        "x2",
        "ORES YOU BUY",
        () => Icons.Ore(6),
        () => new IAPActionDoubleOre()
    );
    static readonly Gift everyDay = new(
        $"+{ClubTickets}",
        "SKIP TICKETS A DAY",
        () => Icons.Of("ticket"),
        () => new IAPActionEarnSkipRewarded { daily = true, count = ClubTickets }
    );

    static Gift Tickets(int count) =>
        new(
            $"{count}",
            "SKIP TICKETS",
            () => Icons.Of("ticket"),
            () => new IAPActionEarnSkipRewarded { count = count }
        );

    static Gift Coins(int count) =>
        new(
            Numbers.Text(count, "#,0"),
            "COINS",
            () => Icons.Of("coin heap"),
            () => new IAPProductActionEarnMoney { moneyAmount = count }
        );

    static Gift SuperOres(int count) =>
        new(
            $"{count}",
            count == 1 ? "SUPER ORE" : "SUPER ORES",
            () => Icons.Ore(OreModel.Super),
            () => new IAPActionEarnOre { isSuperOre = true, count = count }
        );

    /// <summary>
    /// One level feeds the key, the texts, the picture and the action: level 10 gives the key
    /// "ore_10" and "ORE OF LEVEL 10". Two entries of the same level would share a key.
    /// </summary>
    static Product Ore(int level, float price) =>
        new(
            $"ore_{level}",
            $"ORE OF LEVEL {level}",
            price,
            Again,
            new Gift(
                "1",
                $"ORE {level}",
                () => Icons.Ore(level),
                () => new IAPActionEarnOre { oreLevel = level }
            )
        );

    public static readonly Product NoAds = new("no_ads", "NO MORE ADS", 6.99f, Lasting, noAds)
    {
        Words = "Nothing between your runs.\nAds for gifts stay.",
    };
    public static readonly Product Helper = new("helper", "HELPER CANNON", 5.99f, Lasting, helper)
    {
        Words = "Shoots along in every run",
    };
    /// <summary>
    /// The 10 in the name is plain text and isn't taken from Tickets(10), so both have to change
    /// together. The same goes for the names of Money and SuperOre.
    /// </summary>
    public static readonly Product SkipTickets = new(
        "tickets",
        "10 SKIP TICKETS",
        2.99f,
        Again,
        Tickets(10)
    )
    {
        Words = "Each gets you a gift\nwithout its ad.",
    };
    public static readonly Product Money = new(
        "coins",
        "500,000 COINS",
        2.99f,
        Again,
        Coins(ManyCoins)
    );
    public static readonly Product SuperOre = new(
        "super_ores",
        "3 SUPER ORES",
        3.99f,
        Again,
        SuperOres(3)
    );
    /// <summary>
    /// Sets no Words, so the record joins its two gifts, one to a line: "x2 ORES YOU BUY" and "+5
    /// SKIP TICKETS A DAY".
    /// </summary>
    public static readonly Product Week = new(
        "club_week",
        "CLUB FOR A WEEK",
        3.99f,
        Club,
        twice,
        everyDay
    )
    {
        Days = 7,
    };
    public static readonly Product Month = new(
        "club_month",
        "CLUB FOR A MONTH",
        9.99f,
        Club,
        twice,
        everyDay
    )
    {
        Days = 30,
    };

    /// <summary>Each is better than the best that the player has at that time.</summary>
    public static readonly Product[] Ores =
    [
        Ore(10, .99f),
        Ore(15, 1.99f),
        Ore(20, 2.99f),
        Ore(25, 3.99f),
        Ore(30, 4.99f),
    ];

    /// <summary>Offered in turn.</summary>
    public static readonly Product[] Bundles =
    [
        new("bundle_small", "LITTLE PACK", 1.99f, Again, Tickets(5), SuperOres(1)),
        new("bundle_rich", "RICH PACK", 4.99f, Again, Coins(ManyCoins), SuperOres(2)),
        new("bundle_helper", "HELPER PACK", 7.99f, Lasting, helper, Tickets(10)),
    ];

    /// <summary>
    /// A new sequence at each read, over the same Product objects. What is missing here is never
    /// registered by ProductCatalog, even if it has a field of its own.
    /// </summary>
    public static IEnumerable<Product> All =>
        [NoAds, Helper, SkipTickets, Money, SuperOre, Week, Month, .. Ores, .. Bundles];

    /// <summary>
    /// Makes each gift's action only to look at it. LITTLE PACK gives 0 for its tickets and 1 for
    /// its ore, so 1 in all; a product without super ores gives 0.
    /// </summary>
    public static int SuperOresOf(Product product) =>
        product.Gifts.Sum(gift =>
            gift.Action() is IAPActionEarnOre { isSuperOre: true } ore ? ore.count : 0
        );

    /// <summary>
    /// Records compare by value, and that includes their functions. Only the shared helper gift
    /// matches: another one with the same texts would bring other lambdas and count as different.
    /// </summary>
    public static bool HasHelper(Product product) => product.Gifts.Contains(helper);
}
