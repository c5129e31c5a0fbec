/*
 * Builds the store of looks, its room and its screen, and hands their parts to a `StoreUIManager`,
 * which runs them afterwards. `Build` adds the top line, the action buttons and the shelf, then
 * gives the buttons their sounds and hides room and screen until the store is opened. The shelf
 * gets one `StoreTab` for each entry of `tabs`, and these fill their rows from the card template
 * that `Register` puts in the catalog. `Register` therefore has to run before `Build`.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Looks;
using Ashbrand.Content.Models;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The store of looks: above, the podium with name, price and the way back; below, a shelf with a tab
/// for each kind and two rows of cards that scroll sideways.
/// </summary>
static class StoreScreen
{
    const int Order = 20;
    const float ShelfHeight = 652;
    const float CardWidth = 224;
    const float CardHeight = 276;
    const float Gap = 28;
    const float Margin = 40;

    /// <summary>
    /// The order here is the order on the strip, and `FirstTab` is an index into it. The signs are
    /// functions, so that no picture is made before the shelf is built.
    /// </summary>
    static readonly (CosmeticType Type, string Name, Func<ModelImage> Sign)[] tabs =
    [
        (CosmeticType.Costume, "OUTFITS", () => Icons.Of("shirt")),
        (CosmeticType.Skin, "HANDS", () => Icons.Hand(HandCostume.Bare)),
        (CosmeticType.Accessory, "EXTRAS", () => Icons.Of("gift")),
    ];

    /// <summary>Hands are what most players look for.</summary>
    const int FirstTab = 1;

    public static StoreUIManager Build(Entity holder, Button open)
    {
        var room = StoreRoom.Build(out var eye);
        var screen = Kit.Screen("Store", Order);
        var store = Entity
            .New("Store", holder)
            .Add<StoreUIManager>(store =>
            {
                store.storeObjectList = [room, screen];
                store.podiumCameraTransform = eye;
                store.openButton = open;
                AddTop(store, screen);
                AddActions(store, screen);
                store.storeTabList = AddShelf(screen);
            });
        store.buyButton!.Sounds("SFX_StorePurchase");
        // Buttons that put a look on have a sound of their own. One left out of this list would
        // get the common click in the loop below, as the "WEARING" button does.
        Button[] wearing = [store.selectButton!, store.freeButton!, store.rewardedButton!];
        foreach (var button in wearing)
            button.Sounds("SFX_LookOn");
        foreach (var button in screen.AllBelow<Button>(hidden: true))
            if (button != store.buyButton && !wearing.Contains(button))
                button.Clicks();
        // The opening button belongs to the scene and not to the store's screen, so the loop above
        // does not reach it.
        open.Clicks();
        // The same two entities as in `storeObjectList`, which the manager holds to show and hide
        // the store.
        room.Shown = screen.Shown = false;
        open.Entity.Add<PreparesLooks>();
        return store;
    }

    static void AddTop(StoreUIManager store, Entity screen)
    {
        store.closeButton = Kit.IconButton(
            screen,
            "Back",
            Signs.Back,
            ButtonColour.White,
            Spot.TopLeft(92, 104, 120, 120)
        );
        store.closeButton.Entity.Add<AnswersEscape>();
        var money = Kit.MoneyPill(screen, "0");
        money.Entity.Add<ShowsMoney>();
        store.titleText = Kit.Bold(screen, "", 66, Spot.Top(84, 520, 84, -16));
        store.descriptionText = Kit.Bold(screen, "", 34, Spot.Top(148, 520, 48, -16));
    }

    /// <summary>All in the same place: at most one shows.</summary>
    static void AddActions(StoreUIManager store, Entity screen)
    {
        // Measured from the shelf's height, so the buttons keep their 244 above its edge if the
        // shelf grows: 652 + 244 = 896.
        var spot = Spot.Bottom(ShelfHeight + 244, 480, 140);
        store.buyButton = Kit.PriceButton(screen, "", spot);
        store.costText = store.buyButton.Entity.Below<Label>(hidden: true);
        store.selectButton = Kit.Button(screen, "WEAR", ButtonColour.Green, spot);
        store.selectedButton = Kit.Button(screen, "WEARING", ButtonColour.Off, spot);
        store.freeButton = Kit.Button(screen, "TAKE IT", ButtonColour.Green, spot);
        store.rewardedButton = Kit.Button(screen, "GET", ButtonColour.Green, spot);
    }

    static List<StoreTab> AddShelf(Entity screen)
    {
        var shelf = Kit.Picture(
            screen,
            "Shelf",
            board,
            Spot.BottomStrip(ShelfHeight / 2, ShelfHeight)
        );
        // `Kit.Tabs` wants a panel, so the shelf is made one, with itself as the paper.
        var panel = shelf.Entity.Add<Panel>(it => it.Paper = shelf.Entity);
        var strip = Kit.Tabs(panel, [.. tabs.Select(tab => (tab.Name, (object)tab.Sign()))]);
        // Has to agree with `isFirstTab` in `AddTab`; both take it from `FirstTab`.
        strip.Chosen = FirstTab;
        return [.. tabs.Select((tab, i) => AddTab(shelf.Entity, strip.Buttons[i], i))];
    }

    /// <summary>
    /// The index picks the entry in `tabs`, and the button must be the one at the same place on the
    /// strip, or a tab would open the looks of another kind.
    /// </summary>
    static StoreTab AddTab(Entity shelf, Button button, int index)
    {
        var page = Kit.Part(shelf, tabs[index].Name, Spot.All);
        var scroll = page.Add<Scroll>(it =>
        {
            it.Sideways = true;
            it.Place = 0;
        });
        var row = Kit.Part(page, "Cards", Spot.All);
        // Runs sideways like the scroll above, in two lanes that make the two rows of cards.
        // Change the direction in both or in neither.
        row.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Lanes = 2;
            stack.Gap = Gap;
            stack.Margin = Margin;
            stack.Fits = true;
        });
        return page.Add<StoreTab>(tab =>
        {
            tab.tabCosmeticType = tabs[index].Type;
            tab.showRoomParent = page;
            tab.tabButton = button;
            tab.tabButtonActiveSprite = Faces.OpenTab;
            tab.tabButtonDeActiveSprite = Faces.ClosedTab;
            tab.scrollRect = scroll;
            tab.itemButtonTemplate = Card;
            tab.itemButtonParent = row;
            tab.isFirstTab = index == FirstTab;
        });
    }

    static readonly Painter board = (canvas, area, _) =>
        canvas.Box(area, 0, Palette.Paper, Palette.Well);

    const string CardPath = "Store/Card";

    /// <summary>
    /// Loaded by its path, so the tabs share one registered template; the `!` counts on `Register`
    /// having run.
    /// </summary>
    static StoreItemButton Card => Catalog.Load<StoreItemButton>(CardPath)!;

    public static void Register() => Catalog.Template(CardPath, BuildCard);

    /// <summary>
    /// Makes the template for one look. It has no parent here, so it carries its own size; picture
    /// and texts stay empty for `StoreItemButton` to fill.
    /// </summary>
    static Entity BuildCard()
    {
        var card = Entity.New("Card");
        card.Add<Area>(area => area.Size = new Vector2(CardWidth, CardHeight));
        var button = card.Add<Button>().Clicks();
        var selection = Kit.Picture(card, "Selection", Faces.Chosen, Spot.All).Entity;
        var ground = Kit.Picture(card, "Ground", Faces.Card, Spot.All);
        var item = Kit.Picture(card, "Item", null, Spot.Middle(0, 26, 200, 200));
        var tick = Kit.Picture(card, "Tick", Signs.Tick, Spot.TopRight(24, 24, 60, 60)).Entity;
        card.Add<StoreItemButton>(it =>
        {
            it.itemButton = button;
            it.backgroundImage = ground;
            it.itemImageSprite = item;
            it.showedSprite = Faces.LockedCard;
            // Unlocked and bought looks have the same ground, so only the notes below can tell
            // them apart.
            it.unlockedSprite = it.purchasedSprite = Faces.Card;
            it.useSprite = Faces.WornCard;
            it.selectedRoot = selection;
            it.wornRoot = tick;
            // The three notes lie in the same strip at the card's lower edge: one led by a lock,
            // one by a coin, one by nothing.
            it.unlockLevelText = Note(card, Icons.Of("lock"));
            it.costText = Note(card, Icons.Coin);
            it.stateText = Note(card, null);
        });
        return card;
    }

    /// <summary>
    /// `before` is the sign set in front of the text; null leaves the text alone.
    /// </summary>
    static Label Note(Entity card, object? before)
    {
        var note = Kit.Plain(card, "", 32, Spot.BottomStrip(34, 48, 16));
        if (before != null)
            Kit.Lead(note, before);
        return note;
    }
}

/// <summary>On the way into the store, so that it opens at once.</summary>
public sealed class PreparesLooks : Component
{
    const float SecondsAfterStart = 1.5f;

    /// <summary>
    /// Sits on the button that opens the store, so the looks are prepared only in scenes that have
    /// one, and 1.5 seconds after its first frame rather than during it.
    /// </summary>
    protected override void OnFirstFrame() => Later(SecondsAfterStart, LookCatalog.Prepare);
}
