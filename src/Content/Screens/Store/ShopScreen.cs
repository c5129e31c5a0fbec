/*
 * Builds the shop popup with its three pages and registers it in the catalog, from where `OpenBy`
 * opens it. `AddSpecial`, `AddPacks` and `AddClub` lay out the pages from the product table; the
 * windows, rows and cards they use all end in `Sell`, which adds the buy button, the owned sign
 * and the components that keep both in step with the product. `AddTabs` then ties the pages to the
 * tab strip by position. Two small components change labels later: `SaysFull` on the buy button of
 * products with super ores, and `ShowsEnd` on the club's owned sign.
 */
using System.Globalization;
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Products;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The shop for make-believe money: the best thing large, the others on cards below, packs in rows with all
/// that is in them, and the club on a page of its own. What is owned carries a tick instead of a price.
/// </summary>
static class ShopScreen
{
    const string PathOfPopup = "Popups/Shop";
    const string PathOfData = "Offers/Shop";
    const int Order = 25;
    const float Width = 1008;
    const float Height = 1730;
    const float Margin = 32;
    const float LargeHeight = 464;
    const float CardHeight = 426;
    const float RowHeight = 278;
    const float Gap = 32;

    /// <summary>
    /// Must have run before a button wired by `OpenBy` is clicked, as the loads there and in the
    /// popup's data go by these two paths. The popup's own template is loaded inside the function
    /// that makes the data.
    /// </summary>
    public static void Register()
    {
        Catalog.Template(PathOfPopup, Build);
        Catalog.Add(
            PathOfData,
            () =>
                new PopupDataDefault
                {
                    popupID = "Shop",
                    popupTemplate = Catalog.Load<PopupShop>(PathOfPopup),
                    popupOpeningData = StartOffers.Opening,
                }
        );
    }

    /// <summary>Lets a button of a scene open the shop.</summary>
    public static void OpenBy(Button button) =>
        button.Clicked.Wire(() => Catalog.Load<PopupDataDefault>(PathOfData)!.DirectOpen());

    static Entity Build()
    {
        var screen = Kit.Screen("Shop", Order);
        var behind = OfferTemplate.Behind(screen);
        var panel = Kit.TitledPanel(
            screen,
            "SHOP",
            Spot.Middle(Width, Height),
            Interface.Parts.TabRoom
        );
        var strip = Kit.Tabs(
            panel,
            ("SPECIAL", Icons.Of("gift")),
            ("PACKS", Icons.Of("helper")),
            ("CLUB", Icons.Of("crown"))
        );
        screen.Add<PopupShop>(shop =>
        {
            shop.closeButton = panel.Close;
            shop.backgroundImage = behind;
            shop.midGroundRoot = panel.Entity;
            shop.helperUpgradeAction = ProductCatalog.HelperAction;
            // Same order and number as the tabs of the strip above, for `AddTabs` pairs them by
            // index. A new page needs an entry in both places and a root filled below.
            var pages = new[] { "Special", "Packs", "Club" };
            var paper = panel.Paper!;
            var roots = pages.Select(name => Kit.Part(paper, name, Spot.All)).ToArray();
            AddSpecial(shop, roots[0]);
            AddPacks(shop, roots[1]);
            AddClub(shop, roots[2]);
            AddTabs(panel.Entity, strip, roots);
        });
        // Comes after the pages are filled, so that their buttons are there to be found; `hidden`
        // includes those on pages that are not shown. A button added to the screen later gets no
        // click from here.
        foreach (var button in screen.AllBelow<Button>(hidden: true))
            button.Clicks();
        return screen;
    }

    static void AddTabs(Entity panel, Tabs strip, Entity[] pages)
    {
        var tabs = new List<PopupShopTab>();
        for (int i = 0; i < pages.Length; i++)
        {
            var (button, page) = (strip.Buttons[i], pages[i]);
            tabs.Add(
                button.Entity.Add<PopupShopTab>(tab =>
                    (tab.tabButton, tab.pageRoot) = (button, page)
                )
            );
        }
        // The controller is added last, when the list of tabs is complete.
        panel.Add<PopupTabController>(it => it.popupShopTabsList = tabs);
    }

    // ---- the pages ----

    static void AddSpecial(PopupShop shop, Entity page)
    {
        // The same bundle stands in a row on the packs page too. Each place gets its own card and
        // validator, so both can show the product as owned.
        var best = AddLarge(shop, page, ProductTable.Bundles[1], "coin heap", "BEST");
        Kit.Picture(
            best.Entity,
            "Ore",
            Icons.Ore(OreModel.Super),
            Spot.BottomLeft(346, 96, 170, 170)
        ).Outline = 6;
        AddCard(shop, page, ProductTable.Money, 0, 0);
        AddCard(shop, page, ProductTable.SkipTickets, 1, 0);
        AddCard(shop, page, ProductTable.NoAds, 0, 1);
        AddCard(shop, page, ProductTable.SuperOre, 1, 1);
    }

    static void AddPacks(PopupShop shop, Entity page)
    {
        var helper = AddLarge(shop, page, ProductTable.Helper, "helper", "NEW");
        // Many come by theirs in another way, and can't want a second one.
        shop.actionCheckerList.Add(
            helper.Entity.Add<IAPActionChecker>(checker =>
            {
                // The same action that `Build` gives to the shop as its helper upgrade. Once it is
                // no longer available, the large window shows as claimed even if this product was
                // not bought.
                checker.targetAction = ProductCatalog.HelperAction;
                checker.onTargetProductNotAvailableEvent.Wire(
                    helper.Get<IAPProductButtonValidator>()!.ShowClaimed
                );
            })
        );
        // The fourth inset is the top one: the rows begin at 528, just where the cards begin on
        // the other pages.
        var rows = Kit.Part(page, "Rows", Spot.Inside(Margin, Margin, Margin, CardTop(0)));
        rows.Add<Stack>(stack => stack.Gap = 24);
        // The first row alone goes into `helperCards`; the other two are known to the shop only
        // through `activeShopCards`, where `Sell` puts all of them.
        shop.helperCards.Add(AddRow(shop, rows, ProductTable.Bundles[2]));
        AddRow(shop, rows, ProductTable.Bundles[1]);
        AddRow(shop, rows, ProductTable.Bundles[0]);
    }

    static void AddClub(PopupShop shop, Entity page)
    {
        Window(page, "crown", "ASHBRAND CLUB", ProductTable.Week.Words);
        // `Index` numbers the terms from 0, which serves as the column: the week stands left, the
        // month right.
        foreach (var (column, term) in new[] { ProductTable.Week, ProductTable.Month }.Index())
        {
            var card = AddCard(shop, page, term, column, 0);
            // Finds the "OWNED" label inside the claimed sign, where the tick is a picture and not
            // a label. The sign may be hidden at this time, hence `hidden`.
            card.Get<IAPProductButtonValidator>()!
                .claimedRoot!.Below<Label>(hidden: true)!
                .Entity.Add<ShowsEnd>(it => it.Product = card.productBase);
            shop.subsCards.Add(card);
        }
        // Where a second row of cards would begin, 986, and 80 more: the page has one row of
        // cards, which ends at 954.
        float top = CardTop(1) + 80;
        Kit.Quiet(page, "Ends by itself. Nothing renews.", 36, Spot.TopStrip(top, 50, Margin));
        var restore = Kit.Button(
            page,
            "RESTORE PURCHASES",
            ButtonColour.White,
            Spot.Top(top + 110, 640, 116)
        );
        page.Add<IAPButtonDirector>(director =>
        {
            director.catalog = ProductCatalog.All;
            director.restoreButton = restore;
        });
    }

    // ---- their parts ----

    static Entity Window(Entity page, string icon, string title, string words)
    {
        // The spot takes the middle of the strip, so 32 + 232 = 264 makes the window reach from 32
        // to 496. `CardTop` counts on this height and margin.
        var window = Kit.Picture(
            page,
            title,
            Faces.Showcase(Palette.Gold),
            Spot.TopStrip(Margin + LargeHeight / 2, LargeHeight, Margin)
        ).Entity;
        Kit.Light(window, Festive.Twinkles(8, Colour.White), Spot.Left(220, 380, 380));
        Kit.Icon(window, icon, Spot.Left(226, 390, 390)).Outline = 6;
        Kit.Bold(window, title, 54, Spot.Inside(440, 320, 36, 70), Palette.Groove);
        Kit.Bold(window, words, 36, Spot.Inside(440, 206, 36, 150), Palette.Groove).Wraps = true;
        return window;
    }

    static PopupShopCard AddLarge(
        PopupShop shop,
        Entity page,
        Product product,
        string icon,
        string tag
    )
    {
        var window = Window(page, icon, product.Name, product.Words);
        Kit.Tag(window, tag, Spot.TopLeft(108, 26, 170, 78));
        return Sell(shop, window, product, Spot.BottomRight(246, 110, 410, 148));
    }

    /// <summary>A pack, with its gifts side by side.</summary>
    static PopupShopCard AddRow(PopupShop shop, Entity rows, Product product)
    {
        const float PriceWidth = 310;
        // Distance of the column's middle from the right edge: 155 + 32 = 187, so price and name
        // keep 32 from the edge. The gifts stop at 310 + 48 = 358, which leaves 16 between them
        // and the column.
        const float Inwards = PriceWidth / 2 + 32;
        var row = Kit.Picture(
            rows,
            product.Name,
            Faces.ListCard,
            Spot.Middle(Width - 2 * (Margin + Panel.FrameWidth), RowHeight)
        ).Entity;
        AddGifts(row, product, Spot.Inside(16, 14, PriceWidth + 48, 12));
        Kit.Plain(row, product.Name, 42, Spot.Right(Inwards, PriceWidth, 56, 66));
        return Sell(shop, row, product, Spot.Right(Inwards, PriceWidth, 120, -38));
    }

    /// <summary>Each with its amount, which is larger than its name.</summary>
    static void AddGifts(Entity under, Product product, Spot spot)
    {
        var gifts = Kit.Part(under, "Gifts", spot);
        for (int i = 0; i < product.Gifts.Length; i++)
        {
            var gift = product.Gifts[i];
            // Shares the width evenly by anchors: two gifts take 0 to 0.5 and 0.5 to 1. The cast
            // matters, as whole numbers would divide to 0 and start every gift at the left edge.
            // Without gifts nothing is added.
            var half = new Spot(
                new Vector2(i / (float)product.Gifts.Length, 0),
                new Vector2((i + 1f) / product.Gifts.Length, 1),
                Vector2.Zero,
                Vector2.Zero
            );
            var place = Kit.Part(gifts, gift.Name, half);
            Kit.Light(place, glow, Spot.Inside(0, 70, 0, 0));
            Kit.Picture(place, "Picture", gift.Picture(), Spot.Inside(20, 84, 20, 0));
            Kit.Bold(place, gift.Amount, 56, Spot.BottomStrip(72, 64, 0), Palette.Groove);
            Kit.Plain(place, gift.Name, 28, Spot.BottomStrip(22, 36, 8));
        }
    }

    /// <summary>
    /// Upper edge of a row of cards below the large window: 32 + 464 + 32 = 528 for row 0, and 426
    /// + 32 = 458 more for each further row.
    /// </summary>
    static float CardTop(int row) => Margin + LargeHeight + Gap + row * (CardHeight + Gap);

    static PopupShopCard AddCard(PopupShop shop, Entity page, Product product, int column, int row)
    {
        // Two cards and one gap fill the paper between its margins, so together they are as wide
        // as a row of the packs page.
        const float CardWidth = (Width - 2 * (Margin + Panel.FrameWidth) - Gap) / 2;
        // Column 0 gives -1 and column 1 gives +1, so the cards lie evenly about the middle with
        // `Gap` between them. Other columns do not fit this formula.
        float x = (column * 2 - 1) * (CardWidth + Gap) / 2;
        var card = Kit.Picture(
            page,
            product.Name,
            Faces.ListCard,
            Spot.Top(CardTop(row) + CardHeight / 2, CardWidth, CardHeight, x)
        ).Entity;
        Kit.Light(card, glow, Spot.Top(120, 300, 220));
        // Products that last for days show their number; the rest show their first gift, so a
        // product without days needs at least one gift or the index fails.
        if (product.Days > 0)
            Kit.Bold(card, $"{product.Days} DAYS", 84, Spot.Top(128, 380, 130), Palette.Groove);
        else
            Kit.Picture(card, "Picture", product.Gifts[0].Picture(), Spot.Top(124, 216, 216));
        Kit.Plain(card, product.Name, 38, Spot.BottomStrip(160, 54, 20));
        return Sell(shop, card, product, Spot.Bottom(76, CardWidth - 64, 108));
    }

    static readonly Painter glow = (canvas, area, _) =>
        canvas.Glow(area.Centre, area.Width / 2, area.Height / 2, Palette.PaleGold);

    /// <summary>
    /// Makes `card` sell the product. The buy button and the owned sign share one spot, and the
    /// validator gets both to switch between them. The validator is made first because the shop
    /// card's purchase check calls it. Both go on the card's entity, where `AddPacks` and `AddClub`
    /// look for the validator.
    /// </summary>
    static PopupShopCard Sell(PopupShop shop, Entity card, Product product, Spot spot)
    {
        // The "$" only stands in the label until a price is written there; the validator gets this
        // label below.
        var buy = Kit.Button(card, "$", ButtonColour.Green, spot, "Buy");
        var owned = Kit.Part(card, "Owned", spot);
        Kit.Picture(owned, "Tick", Signs.Tick, Spot.Left(70, 80, 80));
        // On light ground and on dark.
        Kit.Bold(owned, "OWNED", 46, Spot.Inside(110, 0, 10, 0), Palette.Groove);
        var sold = ProductCatalog.Of(product);
        var validator = card.Add<IAPProductButtonValidator>(it =>
        {
            it.productBase = sold;
            it.claimButton = buy;
            it.claimedRoot = owned;
            it.priceTextField = buy.Entity.Below<Label>(hidden: true);
        });
        var shopCard = card.Add<PopupShopCard>(it =>
        {
            it.claimButton = buy;
            it.productBase = sold;
            it.checkPurchasedEvent.Wire(validator.CheckButton);
        });
        // Only products that bring super ores get the check, together with how many they bring.
        if (ProductTable.SuperOresOf(product) is > 0 and var ores)
            buy.Entity.Add<SaysFull>(it => it.Ores = ores);
        shop.activeShopCards.Add(shopCard);
        return shopCard;
    }
}

/// <summary>Sells no super ores that the player has no room for.</summary>
public sealed class SaysFull : Component
{
    /// <summary>
    /// How many super ores one purchase brings; set by whoever adds the component.
    /// </summary>
    public int Ores;

    protected override void OnFrame()
    {
        // An exact fit may still be bought: with room for 5 and 3 claimed, a pack of 2 passes and
        // a pack of 3 is closed.
        if (Records.Ore.ClaimedSuperOreCount + Ores <= SessionStatic.MaxSuperOreCount)
            return;
        // Done anew in each frame without room, so it also overrides a price or state written in
        // between. It never opens the button again; that is left to the code that keeps the price.
        Get<Button>()!.Usable = false;
        Entity.Below<Label>()!.Text = "FULL";
    }
}

/// <summary>Says how long the club still lasts.</summary>
public sealed class ShowsEnd : Component
{
    public IAPProductBase? Product;

    /// <summary>
    /// Reads the end each time the sign is switched on. Without an end the label keeps its "OWNED".
    /// The invariant culture keeps the month's name English on every device.
    /// </summary>
    protected override void OnSwitchedOn()
    {
        if (IAPProductManagerConnector.EndOf(Product) is { } end)
            Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"UNTIL {end:MMM d}")
                .ToUpperInvariant();
    }
}
