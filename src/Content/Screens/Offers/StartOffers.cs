/*
 * Turns a table of titles, words and looks into the offer popups of the level start, the ore board
 * and the forge, and hands them to the objects that use them. Register puts a factory for each row
 * into the catalogue, and Make builds the popup data from that row. The Give overloads fetch the
 * data by the look's name and store it, with products and pictures, in the fields of their
 * receiver. Register has to run first, since Opening and Load only read the catalogue. A look's
 * name is repeated as plain text in Give and partly in PictureOf, so rename it everywhere
 * together.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Products;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>What a level and the forge offer before the player goes on.</summary>
static class StartOffers
{
    /// <summary>
    /// Register and Load both put this before a look's name, which keeps the two sides on the same
    /// path: "Star" lies at "Offers/Start/Star".
    /// </summary>
    const string Folder = "Offers/Start/";
    const string OpeningPath = "Popups/Opening, free at once";

    /// <summary>
    /// The table below reads these three, and static fields are set in the order in which they are
    /// written. Moved below the table, they would still hold their default value when the looks
    /// take their colours.
    /// </summary>
    static readonly Colour gold = Palette.Gold;
    static readonly Colour sky = Palette.Sky;
    static readonly Colour green = ButtonColour.Green.Top;

    /// <summary>Title, promise and look; the code fills in what it knows better.</summary>
    static readonly (string Title, string Words, OfferLook Look)[] offers =
    [
        ("", "", new("Boost", ButtonColour.Orange.Top) { Film = "GET IT", Gift = "TAKE IT" }),
        (
            "NO MORE ADS",
            "Nothing between your runs",
            new("No ads", ButtonColour.Pink.Top)
            {
                IsPriced = true,
                Gains = [("gift", "ADS FOR GIFTS", "STAY")],
            }
        ),
        ("", "All of it, one price", new("Bundle", gold) { IsPriced = true, IsBundle = true }),
        (
            "ASHBRAND CLUB",
            "Ends by itself",
            new("Club", ButtonColour.Purple.Top)
            {
                Terms = ("A WEEK", "A MONTH"),
                Gains = [("Ores/6", "ORES YOU BUY", "x2"), ("ticket", "SKIP TICKETS A DAY", "+5")],
            }
        ),
        (
            "",
            "",
            new("Helper", gold)
            {
                HasModel = true,
                Film = "GET IT",
                Rows = [Icons.SignOf(SwordPartsType.Speed)],
            }
        ),
        (
            "",
            "",
            new("Ammo", sky)
            {
                HasModel = true,
                Film = "GET THEM",
                Rows = [Icons.SignOf(SwordPartsType.Power)],
            }
        ),
        ("IT IS YOURS!", "", new("Upgrade taken", green) { HasModel = true, Gift = "GREAT!" }),
        (
            "IT IS YOURS!",
            "",
            new("Element taken", green)
            {
                HasModel = true,
                IsWeapon = true,
                Gift = "GREAT!",
            }
        ),
        (
            "A NEW STAR",
            "",
            new("Star", green)
            {
                HasModel = true,
                HasStars = true,
                Film = "GET STAR",
            }
        ),
        (
            "A NEW STAR",
            "",
            new("Star taken", green)
            {
                HasModel = true,
                HasStars = true,
                Gift = "GREAT!",
            }
        ),
        (
            "",
            "",
            new("Gun upgrade with numbers", sky)
            {
                HasModel = true,
                Film = "GET IT",
                Rows = [Icons.SignOf(SwordPartsType.Power), Icons.SignOf(SwordPartsType.Speed)],
            }
        ),
        (
            "",
            "",
            new("Gun upgrade", sky)
            {
                HasModel = true,
                Film = "GET IT",
                Gains = [("gun", "LOOK OF THE SHOTS", "NEW")],
            }
        ),
        ("SUPER ORES", "", new("Super ore for money", gold) { IsPriced = true }),
        ("A SUPER ORE!", "You found it on the road", new("Super ore", gold) { Film = "TAKE IT" }),
        (
            "MORE ORES!",
            "",
            new("More ores", green)
            {
                HasModel = true,
                IsOre = true,
                HasLastChance = true,
                Film = "GET ONE MORE",
            }
        ),
        ("A BETTER ORE", "", new("Ore for money", gold) { IsPriced = true }),
        ("BETTER ORES", "Level <ore> from now on", new("Ore level", green) { Gift = "TAKE IT" }),
        (
            "",
            "",
            new("Element", ButtonColour.Orange.Top)
            {
                HasModel = true,
                IsWeapon = true,
                Film = "GET IT",
                Rows = [Icons.SignOf(SwordPartsType.Power)],
            }
        ),
    ];

    /// <summary>An opening with a way out that is there as soon as the panel stands.</summary>
    public static PopupOpeningDataBase Opening => Catalog.Load<PopupOpeningDataBase>(OpeningPath)!;

    /// <summary>
    /// Takes a look's name without the folder. The exclamation mark only quiets the compiler and
    /// checks nothing, so a misspelt name shows up when the game runs, not when it is built.
    /// </summary>
    static PopupDataOffer Load(string name) => Catalog.Load<PopupDataOffer>(Folder + name)!;

    /// <summary>
    /// Has to run before anything reads Opening or calls a Give that loads from the table.
    /// </summary>
    public static void Register()
    {
        // The opening goes in first because Make asks for it with each offer: whenever a factory
        // runs, the opening is already known.
        Catalog.Add<PopupOpeningDataBase>(OpeningPath, MakeOpening);
        // Each turn of the loop has its own title, words and look, so each factory keeps the row
        // it was made for.
        foreach (var (title, words, look) in offers)
            Catalog.Add(Folder + look.Name, () => Make(title, words, look));
    }

    static PopupOpeningDataBase MakeOpening()
    {
        // The delay is set on a copy, so that offers using OfferTemplate.Opening itself keep their
        // own.
        var opening = OfferTemplate.Opening.Copy();
        opening.closeButtonDelayDuration = 0;
        return opening;
    }

    /// <summary>
    /// Derives the flags from the look, so that a row can't contradict itself. The two button flags
    /// are opposites: "Boost" has the film text "GET IT" and gets the rewarded button, not the
    /// direct one, although it has a gift text too. The cooldown and its data come together, as for
    /// "More ores". The ID is the name with underscores: "Gun upgrade" becomes "Gun_upgrade".
    /// </summary>
    static PopupDataOffer Make(string title, string words, OfferLook look) =>
        new()
        {
            popupID = look.Name.Replace(' ', '_'),
            popupTemplate = OfferPanel.Load(look),
            popupOpeningData = Opening,
            title = title,
            description = words,
            offerSprite = PictureOf(look.Name),
            hasRewardedButton = look.Film != "",
            hasDirectButton = look.Film == "",
            // What costs money closes once it is paid.
            closeOnClaim = !look.IsPriced,
            hasCooldown = look.HasLastChance,
            cooldownOfferData = look.HasLastChance ? LastChance.Offer : null,
        };

    /// <summary>
    /// Matches the look's full name. A name that isn't listed, such as "Boost", has no sprite, and
    /// so would a listed look whose row was renamed without this switch.
    /// </summary>
    static ModelImage? PictureOf(string name) =>
        name switch
        {
            "No ads" => Icons.Of("no ads"),
            "Club" => Icons.Of("crown"),
            "Super ore" or "Super ore for money" => Icons.Ore(Models.OreModel.Super),
            _ => null,
        };

    // ---- who opens them ----

    public static void Give(StartUpgradeManager start)
    {
        start.miniOfferPresentData = Load("Boost");
        // Not from the table: the versus screen brings its own adapter, as the gun showroom and
        // the helper gun further down bring their own data.
        start.versusOfferData = VersusScreen.Adapter;
        start.noAdsPresentData = Load("No ads");
        start.iapProductPopup = Load("Bundle");
        start.iapSubsPopup = Load("Club");
        start.swordHelperOfferData = Load("Helper");
        start.swordHelperAmmoOfferData = Load("Ammo");
        // Load runs once here and both fields hold the same object, so a change made through one
        // is seen through the other.
        start.swordPresentOfferData = start.shooterPresentOffer = Load("Upgrade taken");
        start.swordItemUpgradeOfferData = Load("Star");
        start.swordItemUpgradePresentData = Load("Star taken");
        // Two forms of the same offer: this one has rows for power and speed, the next only
        // promises a new look of the shots.
        start.shooterSkinInfoOfferLabel = Load("Gun upgrade with numbers");
        start.shooterSkinOfferNoInfo = Load("Gun upgrade");
        start.shooterShowroomData = GunRun.GunShowroom.Data;
        start.helperGunDefaultData = GunRun.GunUpgrades.Helper;
        start.noAdsProduct = ProductCatalog.Of(ProductTable.NoAds);
        start.specialDealProductWeekly = ProductCatalog.Of(ProductTable.Week);
        start.specialDealProductMonthly = ProductCatalog.Of(ProductTable.Month);
        start.iapProductCatalog = ProductCatalog.All;
    }

    /// <summary>Gives the board the offers that a merge may lead to.</summary>
    public static void Give(Game.Sword.OreOffers board)
    {
        board.mergeOreOfferData = Load("More ores");
        board.iapOreOfferData = Load("Ore for money");
        // One product for each entry of ProductTable.Ores, in the same order.
        board.iapOreProductList = [.. ProductTable.Ores.Select(ProductCatalog.Of)];
    }

    /// <summary>
    /// The forge gets its sword catalogues here as well as its popups, and the super ore twice:
    /// once for a film and once for money, the latter with its product.
    /// </summary>
    public static void Give(MeltAreaStartOfferAdapter forge)
    {
        forge.swordTemplateCatalog = Sword.SwordCatalogs.Templates;
        forge.elementalSwordCatalog = Sword.SwordLooks.Elements;
        forge.elementalOfferData = Load("Element");
        forge.elementalPresentData = Load("Element taken");
        forge.oreLevelOfferData = Load("Ore level");
        // Levels begin at 1 but the list at 0, so the picture of a level lies one place lower:
        // level 3 is at index 2. The list ends with HighestLevel.
        forge.oreSpriteList =
        [
            .. Enumerable.Range(1, Models.OreModel.HighestLevel).Select(Icons.Ore),
        ];
        forge.superOreOffer = Load("Super ore");
        forge.superOreIAPOffer = Load("Super ore for money");
        forge.superOreIAPProduct = ProductCatalog.Of(ProductTable.SuperOre);
    }
}
