/*
 * Builds the store's `CosmeticResources` from `LookTable`. `Register` comes first: it files
 * recipes for meshes, templates and data under paths that begin with `Path`, and the properties
 * and `Make` methods later load by those same paths. Data flows from a `Look` through its
 * `LookModel` to card and podium meshes, then to templates, and last to the `CosmeticData` that
 * holds them. The gift chest takes the same way but stays outside the three containers.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Looks;

/// <summary>Turns the table of looks into what the store sells.</summary>
static class LookCatalog
{
    const string Path = "Looks";
    /// <summary>
    /// The gift's `offerOrder`. It must stay above each `Order` in `LookTable`, of which 14 is the
    /// highest, for the chest to sort last.
    /// </summary>
    const int Gift = 99999;

    /// <summary>A little more than a run brings when all looks have been given.</summary>
    const int GiftMoney = 40000;

    static readonly Material outline = new() { Bleach = 1, Colour = Palette.Night };

    public static CosmeticResources Resources => Catalog.Load<CosmeticResources>(Path)!;

    public static CosmeticData GiftData => Catalog.Load<CosmeticData>($"{Path}/Gift")!;

    /// <summary>
    /// `Card` is read here at once, while `Podium` and `Worn` sit in lambdas, so their shapes wait
    /// until something asks for the path.
    /// </summary>
    public static void Register()
    {
        foreach (var look in LookTable.All)
        {
            Register(look.Name, look.Model.Card, () => look.Model.Podium);
            Catalog.Template($"{Path}/{look.Name}/Worn", () => look.Model.Worn(look.Name));
        }
        // The card shows the chest shut, the podium shows it open. No `Worn` template is filed, as
        // nobody wears the gift.
        Register("Gift", ChestCard(isOpen: false), () => GiftChest.Make(1));
        Catalog.Add(Path, MakeResources);
        Catalog.Add($"{Path}/Gift", MakeGift);
    }

    /// <summary>
    /// One name gives two meshes and two templates. Podium and outline share the podium mesh and
    /// differ only in material.
    /// </summary>
    static void Register(string name, Icon card, Func<MeshBuilder> podium)
    {
        MadeOnce.Add(CardPath(name), () => card.Shape().ToMesh(name, card.Crease));
        MadeOnce.Add(PodiumPath(name), () => Meshes.Near(name, podium));
        Catalog.Template($"{Path}/{name}/Podium", () => Stand(name, null));
        Catalog.Template($"{Path}/{name}/Outline", () => Stand(name, outline));
    }

    /// <summary>
    /// Registering, preparing and loading all take the path from here, so the keys cannot drift
    /// apart.
    /// </summary>
    static string CardPath(string name) => $"Models/Looks/{name}/Card";

    static string PodiumPath(string name) => $"Models/Looks/{name}/Podium";

    static Icon ChestCard(bool isOpen) =>
        isOpen
            ? new(() => GiftChest.Make(1), 1.14f, new(0, .74f, 0), .42f, .38f, Detail: 2)
            : new(() => GiftChest.Make(0), .98f, new(0, .5f, 0), .42f, .38f, Detail: 2);

    /// <summary>Makes what the store shows, while the player does something else.</summary>
    public static void Prepare() =>
        MadeOnce.PrepareQuietly(
            LookTable.All.SelectMany(look => (string[])[CardPath(look.Name), PodiumPath(look.Name)])
        );

    static Entity Stand(string name, Material? material)
    {
        var model = Entity.New(name);
        model.Add<Renderer>(renderer =>
        {
            renderer.Mesh = Catalog.Load<Mesh>(PodiumPath(name));
            if (material != null)
                renderer.Shared = [material];
        });
        // Such a trinket is modelled without a hand, so `HeldByPlayer` copies in the podium of the
        // worn hand or outfit. Gun looks float alone and need none.
        if (LookTable.Trinkets.Any(look => look.Name == name && !look.IsForGun))
            model.Add<HeldByPlayer>();
        return model;
    }

    /// <summary>
    /// Entry 0 of each list becomes the default, so the order in `LookTable` matters and an empty
    /// table would throw here.
    /// </summary>
    static CosmeticResources MakeResources()
    {
        var hands = LookTable.Hands.Select(Make<HandCostumeData>).ToList();
        var trinkets = LookTable.Trinkets.Select(Make<AccessoryData>).ToList();
        var outfits = LookTable.Outfits.Select(Make<CostumeData>).ToList();
        return new CosmeticResources
        {
            handCostumeContainer = new()
            {
                handCostumeDataList = hands,
                defaultHandCostumeData = hands[0],
            },
            accessoryContainerContainer = new()
            {
                accessoryDataList = trinkets,
                defaultAccessoryData = trinkets[0],
            },
            costumeContainer = new() { costumeDataList = outfits, defaultCostumeData = outfits[0] },
        };
    }

    static T Make<T>(Look look)
        where T : CosmeticData, new()
    {
        // Three cases follow from cost and level. Bare (0, 0) is purchased from the start; Slime
        // (cost 500) is unlocked and priced; Royal (level 12) is locked, free and an end-of-game
        // reward with order 12.
        bool isEverybodys = look is { Cost: 0, Level: 0 };
        var card = PictureOf(look.Name, look.Model.Card);
        return new T
        {
            cosmeticName = look.Name,
            storeName = look.Title,
            storeDescription =
                look.Bonus > 0 ? $"Durability +{Numbers.Text(look.Bonus * 100)}%" : look.Words,
            offerOrder = look.Order,
            cost = look.Cost,
            bonusContainerList = BonusOf(look),
            cosmeticBlueprint = Catalog.Load<CosmeticObject>($"{Path}/{look.Name}/Worn"),
            shopBlueprint = Catalog.Load<Entity>($"{Path}/{look.Name}/Podium"),
            siluetShopBlueprint = Catalog.Load<Entity>($"{Path}/{look.Name}/Outline"),
            cosmeticSprite = card,
            siluetSprite = Outline(card),
            outlineSprite = card,
            endGameReward = look.Level > 0,
            endGameRewardOrder = look.Level,
            flags = new CosmeticFlags
            {
                allowed = true,
                available = true,
                purchased = isEverybodys,
                unlocked = look.Level == 0,
                showed = look.Level > 0,
                free = look.Level > 0,
                priced = look.Cost > 0,
                shooter = look.IsForGun,
            },
        };
    }

    /// <summary>
    /// The shorter side sets the size, so in an area of 200 by 120 the silhouette is drawn at 120.
    /// </summary>
    static Painter Outline(ModelImage card) =>
        (canvas, area, _) =>
            canvas.Silhouette(
                card,
                area.Centre,
                MathF.Min(area.Width, area.Height),
                Palette.SoftInk.Fade(.55f)
            );

    static List<BonusContainer> BonusOf(Look look) =>
        look.Bonus == 0
            ? []
            :
            [
                new()
                {
                    // Both values below are shares, so .05 means 5%. Only the store description
                    // multiplies by 100.
                    bonusType = SwordPartsType.Durability,
                    bonusValue = look.Bonus,
                    actualPercentageValue = look.Bonus,
                },
            ];

    static CosmeticData MakeGift()
    {
        var card = PictureOf("Gift", ChestCard(isOpen: false));
        return new CosmeticData
        {
            cosmeticName = "Gift",
            storeName = "GIFT CHEST",
            storeDescription = $"{Numbers.Text(GiftMoney, "#,0")} coins",
            offerOrder = Gift,
            cost = GiftMoney,
            shopBlueprint = Catalog.Load<Entity>($"{Path}/Gift/Podium"),
            cosmeticSprite = card,
            outlineSprite = card,
        };
    }

    /// <summary>
    /// The mesh comes from the registered card, so `icon` must be the one that `Register` got for
    /// this name.
    /// </summary>
    static ModelImage PictureOf(string name, Icon icon) =>
        Icons.ToImage(() => Catalog.Load<Mesh>(CardPath(name))!, icon);
}
