using Ashbrand.Content.Interface;
using Ashbrand.Content.Products;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The shop for make-believe money: the best thing large, the others on cards below, the club on a page of
/// its own. What is owned carries a tick instead of a price.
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
    const float Gap = 32;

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
            ("HELPERS", Icons.Of("cannon")),
            ("CLUB", Icons.Of("crown"))
        );
        screen.Add<PopupShop>(shop =>
        {
            shop.closeButton = panel.Close;
            shop.backgroundImage = behind;
            shop.midGroundRoot = panel.Entity;
            shop.helperUpgradeAction = ProductCatalog.HelperAction;
            var pages = new[] { "Special", "Helpers", "Club" };
            var paper = panel.Paper!;
            var roots = pages.Select(name => Kit.Part(paper, name, Spot.All)).ToArray();
            AddSpecial(shop, roots[0]);
            AddHelpers(shop, roots[1]);
            AddClub(shop, roots[2]);
            AddTabs(panel.Entity, strip, roots);
        });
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
        panel.Add<PopupTabController>(it => it.popupShopTabsList = tabs);
    }

    // ---- the pages ----

    static void AddSpecial(PopupShop shop, Entity page)
    {
        AddLarge(shop, page, ProductTable.Bundles[1], "Coins and super ores", "BEST");
        AddCard(shop, page, ProductTable.Money, 0, 0);
        AddCard(shop, page, ProductTable.SkipTickets, 1, 0);
        AddCard(shop, page, ProductTable.NoAds, 0, 1);
        AddCard(shop, page, ProductTable.SuperOre, 1, 1);
    }

    static void AddHelpers(PopupShop shop, Entity page)
    {
        shop.helperCards.Add(
            AddLarge(shop, page, ProductTable.Helper, "Shoots along in every run", "NEW")
        );
        shop.helperCards.Add(AddCard(shop, page, ProductTable.Bundles[2], 0, 0));
        AddCard(shop, page, ProductTable.Bundles[0], 1, 0);
    }

    static void AddClub(PopupShop shop, Entity page)
    {
        var window = Window(page, "crown", "Ores x2, and 5 skip tickets a day", "ASHBRAND CLUB");
        window.BelowNamed("Words")!.Get<Label>()!.Wraps = true;
        shop.subsCards.Add(AddCard(shop, page, ProductTable.Week, 0, 0, "A WEEK"));
        shop.subsCards.Add(AddCard(shop, page, ProductTable.Month, 1, 0, "A MONTH"));
        float top = CardTop(1) + 80;
        Kit.Quiet(page, "Ends whenever you like.", 36, Spot.TopStrip(top, 50, Margin));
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

    static Entity Window(Entity page, string icon, string words, string title)
    {
        var window = Kit.Picture(
            page,
            title,
            Faces.Showcase(Palette.Gold),
            Spot.TopStrip(Margin + LargeHeight / 2, LargeHeight, Margin)
        ).Entity;
        Kit.Light(window, Festive.Twinkles(8, Colour.White), Spot.Left(220, 380, 380));
        var picture = Kit.Icon(window, icon, Spot.Left(226, 390, 390));
        picture.Outline = 6;
        Kit.Bold(window, title, 54, Spot.Inside(440, 310, 36, 80), Palette.Groove);
        var line = Kit.Bold(window, words, 32, Spot.Inside(440, 216, 36, 176), Palette.Groove);
        line.Entity.Name = "Words";
        return window;
    }

    static PopupShopCard AddLarge(
        PopupShop shop,
        Entity page,
        Product product,
        string words,
        string tag
    )
    {
        string icon = product == ProductTable.Helper ? "helper" : "coin heap";
        var window = Window(page, icon, words, product.Name);
        Kit.Tag(window, tag, Spot.TopLeft(108, 26, 170, 78));
        return Sell(shop, window, product, Spot.BottomRight(246, 116, 410, 148));
    }

    static float CardTop(int row) => Margin + LargeHeight + Gap + row * (CardHeight + Gap);

    static PopupShopCard AddCard(
        PopupShop shop,
        Entity page,
        Product product,
        int column,
        int row,
        string? caption = null
    )
    {
        const float CardWidth = (Width - 2 * (Margin + Panel.FrameWidth) - Gap) / 2;
        float x = (column * 2 - 1) * (CardWidth + Gap) / 2;
        var card = Kit.Picture(
            page,
            product.Name,
            Faces.ListCard,
            Spot.Top(CardTop(row) + CardHeight / 2, CardWidth, CardHeight, x)
        ).Entity;
        Kit.Light(card, glow, Spot.Top(120, 300, 220));
        Kit.Picture(card, "Picture", product.Gifts[0].Picture(), Spot.Top(124, 216, 216));
        Kit.Plain(card, caption ?? product.Name, 38, Spot.BottomStrip(160, 54, 20));
        return Sell(shop, card, product, Spot.Bottom(76, CardWidth - 64, 108));
    }

    static readonly Painter glow = (canvas, area, _) =>
        canvas.Glow(area.Centre, area.Width / 2, area.Height / 2, Palette.PaleGold);

    static PopupShopCard Sell(PopupShop shop, Entity card, Product product, Spot spot)
    {
        var buy = Kit.Button(card, "$", ButtonColour.Green, spot, "Buy");
        var owned = Kit.Part(card, "Owned", spot);
        Kit.Picture(owned, "Tick", Signs.Tick, Spot.Left(70, 80, 80));
        Kit.Plain(owned, "OWNED", 46, Spot.Inside(110, 0, 10, 0));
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
        shop.activeShopCards.Add(shopCard);
        return shopCard;
    }
}
