/*
 * Draws one look's card in a store tab and passes clicks on to the store. Initialize must come
 * first, as it supplies the store, kind and item that the rest reads. From then on the store's
 * OnChange makes the card work out its ground, picture and text anew from the item's flags and the
 * kind's current look. The card keeps no state of its own about ownership.
 */
namespace Ashbrand.Game.Store;

/// <summary>The card of one look. Its ground tells how near the player is to it.</summary>
public sealed partial class StoreItemButton : Component
{
    public Button? itemButton;
    public Picture? backgroundImage;
    public Picture? itemImageSprite;

    // Grounds: not open yet, for sale, owned, worn.
    public object? showedSprite;
    public object? unlockedSprite;
    public object? purchasedSprite;
    public object? useSprite;

    /// <summary>Marks the one on the podium.</summary>
    public Entity? selectedRoot;
    public Entity? wornRoot;

    // At most one of them shows.
    public Label? unlockLevelText;
    public Label? costText;
    public Label? stateText;

    CosmeticKind kind = null!;
    CosmeticData item = null!;
    StoreUIManager store = null!;

    public bool IsWorn => kind.Current == item;

    /// <summary>
    /// The kind's default look counts as owned even without the purchased flag.
    /// </summary>
    bool IsOwned => item.flags.purchased || kind.IsDefault(item);

    public void Initialize(StoreUIManager store, CosmeticKind kind, CosmeticData item)
    {
        this.store = store;
        this.kind = kind;
        this.item = item;
        Entity.Name = item.cosmeticName;
        store.OnChange.Add(UpdateButton);
        itemButton?.Clicked.Add(FireOnItemSelect);
        UpdateButton();
    }

    public void FireOnItemSelect() => store.Choose(this, item);

    public void UpdateButton()
    {
        Entity.Shown = IsOwned || item.flags.showed || item.flags.unlocked;
        itemImageSprite?.Image = item.IsLocked ? item.siluetSprite : item.cosmeticSprite;
        backgroundImage?.Image = Ground;
        // Each card drops its mark here; the store then calls Selected on the chosen card, so the
        // mark survives a refresh.
        selectedRoot?.Shown = false;
        wornRoot?.Shown = IsWorn;
        // The three texts exclude each other. A locked look with order 7 shows only "Lv7", an open
        // priced one that isn't owned only its cost, and the others their state.
        bool isPriced = !IsOwned && !item.IsLocked && item.flags.priced;
        Write(unlockLevelText, item.IsLocked, $"Lv{item.endGameRewardOrder}");
        Write(costText, isPriced, Numbers.Text(item.cost, "#,0"));
        Write(stateText, !item.IsLocked && !isPriced, State);
    }

    object? Ground
    {
        get
        {
            // Worn goes first because a worn look is usually owned as well and would get the plain
            // owned ground.
            if (IsWorn)
                return useSprite;
            if (IsOwned)
                return purchasedSprite;
            return item.flags.unlocked ? unlockedSprite : showedSprite;
        }
    }

    string State
    {
        get
        {
            if (IsWorn)
                return "WEARING";
            return IsOwned ? "OWNED" : "FREE";
        }
    }

    static void Write(Label? label, bool isShown, string text)
    {
        label?.Entity.Shown = isShown;
        label?.Text = text;
    }

    public void Selected() => selectedRoot?.Shown = true;
}
