/*
 * Fills a tab with one card for each look of its kind and switches the tab between open and
 * closed. StoreUIManager calls Initialize once, then opens the tab through OpenTab, as does the
 * tab's own button. Opening raises OnTabOpen, by which the store closes the other tabs, and then
 * chooses the worn look. IsOpen outlasts the store's closing, so the store can find the same tab
 * again.
 */
namespace Ashbrand.Game.Store;

/// <summary>The kind that a tab shows.</summary>
public enum CosmeticType
{
    Skin = 0,
    Costume = 1,
    Accessory = 2,
}

/// <summary>All looks of one kind, as a row of cards.</summary>
public sealed class StoreTab : Component
{
    public CosmeticType tabCosmeticType;

    /// <summary>Shown while the tab is open.</summary>
    public Entity? showRoomParent;
    public object? tabButtonActiveSprite;
    public object? tabButtonDeActiveSprite;
    public Button? tabButton;
    public Scroll? scrollRect;
    public StoreItemButton? itemButtonTemplate;
    public Entity? itemButtonParent;

    /// <summary>Open when the store is first entered.</summary>
    public bool isFirstTab;

    readonly List<StoreItemButton> cards = [];

    /// <summary>Comes before its cards are looked at.</summary>
    public Listeners OnTabOpen { get; } = new();

    public bool IsOpen { get; private set; }

    CosmeticKind KindIn(CosmeticManager looks) =>
        tabCosmeticType switch
        {
            CosmeticType.Skin => looks.HandCostumes,
            CosmeticType.Costume => looks.Costumes,
            _ => looks.Accessories,
        };

    public void Initialize(StoreUIManager store, CosmeticManager looks)
    {
        var kind = KindIn(looks);
        foreach (var item in kind.GetList())
        {
            if (itemButtonTemplate?.Copy(itemButtonParent) is not { } card)
                return;
            card.Initialize(store, kind, item);
            cards.Add(card);
        }
        tabButton?.Clicked.Add(OpenTab);
        // Only shows the tab. Choosing a look waits for OpenTab, which the store calls when it is
        // opened.
        Show(isFirstTab);
    }

    public void OpenTab()
    {
        Show(true);
        scrollRect?.Place = 0;
        OnTabOpen.Raise();
        // Goes the same way as a click, so podium, texts and buttons follow. If no card is worn,
        // the earlier choice stays.
        cards.Find(card => card.IsWorn)?.FireOnItemSelect();
    }

    public void CloseTab() => Show(false);

    void Show(bool isOpen)
    {
        IsOpen = isOpen;
        showRoomParent?.Shown = isOpen;
        tabButton?.Get<Picture>()?.Image = isOpen ? tabButtonActiveSprite : tabButtonDeActiveSprite;
    }
}
