using Ashbrand.Content.Models;

namespace Ashbrand.Content.Looks;

/// <summary>
/// One thing to wear. Cheap ones have a low `Order`: they are the first to be given away. One with a
/// `Level` has no price; that level brings it.
/// </summary>
sealed record Look(string Name, string Title, LookModel Model)
{
    public int Order { get; init; }
    public int Cost { get; init; }
    public int Level { get; init; }

    /// <summary>Share of the sword's durability that comes on top.</summary>
    public float Bonus { get; init; }

    /// <summary>What the card says of a look that gives no bonus.</summary>
    public string Words { get; init; } = "";
    public bool IsForGun => Model is GunLook;
}

/// <summary>
/// Everything that can be worn. The first of each kind is what everybody has. Prizes come by their `Order`,
/// are put on at once and compared with the one before, so none has a lower `Bonus`.
/// </summary>
static class LookTable
{
    public static readonly Look[] Hands =
    [
        new("Bare", "BARE HAND", new HandLook(HandCostume.Bare)) { Words = "Honest work" },
        new("Slime", "SLIME HAND", new HandLook(HandCostume.Slime))
        {
            Order = 1,
            Cost = 500,
            Bonus = .02f,
        },
        new("Frost", "FROST HAND", new HandLook(HandCostume.Frost))
        {
            Order = 3,
            Cost = 8000,
            Bonus = .03f,
        },
        new("Cactus", "CACTUS HAND", new HandLook(HandCostume.Cactus))
        {
            Order = 5,
            Cost = 22000,
            Bonus = .04f,
        },
        new("Robot", "ROBOT HAND", new HandLook(HandCostume.Robot))
        {
            Order = 7,
            Cost = 38000,
            Bonus = .05f,
        },
        new("Royal", "ROYAL HAND", new HandLook(HandCostume.Royal))
        {
            Order = 4,
            Level = 12,
            Bonus = .03f,
        },
        new("Lava", "LAVA HAND", new HandLook(HandCostume.Lava))
        {
            Order = 10,
            Cost = 55000,
            Bonus = .06f,
        },
        new("Dragon", "DRAGON HAND", new HandLook(HandCostume.Dragon))
        {
            Order = 14,
            Cost = 2500000,
            Bonus = .08f,
        },
    ];

    public static readonly Look[] Trinkets =
    [
        new("Ring", "NO TRINKET", new TrinketLook(Trinket.Ring)) { Words = "Only the ring" },
        new("Bell", "BELL", new TrinketLook(Trinket.Bell))
        {
            Order = 2,
            Cost = 3000,
            Bonus = .01f,
        },
        new("BrassGun", "BRASS GUN", new GunLook(GunSkin.Brass))
        {
            Order = 4,
            Cost = 15000,
            Bonus = .02f,
        },
        new("Clover", "CLOVER", new TrinketLook(Trinket.Clover))
        {
            Order = 6,
            Cost = 30000,
            Bonus = .03f,
        },
        new("CoralGun", "CORAL GUN", new GunLook(GunSkin.Coral))
        {
            Order = 9,
            Cost = 46000,
            Bonus = .04f,
        },
        new("Comet", "COMET", new TrinketLook(Trinket.Comet))
        {
            Order = 11,
            Cost = 250000,
            Bonus = .05f,
        },
        new("StormGun", "STORM GUN", new GunLook(GunSkin.Storm))
        {
            Order = 12,
            Cost = 500000,
            Bonus = .06f,
        },
        new("Feather", "FEATHER", new TrinketLook(Trinket.Feather))
        {
            Order = 5,
            Level = 36,
            Bonus = .02f,
        },
    ];

    public static readonly Look[] Outfits =
    [
        new("Plain", "PLAIN SLEEVE", new PlainSleeve()) { Words = "The one you came in" },
        new("Knight", "KNIGHT", new OutfitLook(Outfit.Knight))
        {
            Cost = 1200000,
            Words = "Steel up to the shoulder",
        },
        new("Smith", "SMITH", new OutfitLook(Outfit.Smith))
        {
            Level = 72,
            Words = "Who made all your swords",
        },
    ];

    public static IEnumerable<Look> All => [.. Hands, .. Trinkets, .. Outfits];
}
