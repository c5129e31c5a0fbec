namespace Ashbrand.Game.Store;

/// <summary>The card of one look. Its ground tells how near the player is to it.</summary>
public sealed class StoreItemButton : Component
{
    public Button? itemButton;
    public Picture? backgroundImage;
    public Picture? itemImageSprite;

    /// <summary>Shown on a locked one.</summary>
    public Entity? lockImage;

    // Grounds: not open yet, for sale, worn, chosen, owned.
    public object? showedSprite;
    public object? unlockedSprite;
    public object? useSprite;
    public object? selectedSprite;
    public object? purchasedSprite;

    /// <summary>The level that opens it, the price, or a word.</summary>
    public Label? noteText;

    /// <summary>Before the price.</summary>
    public Entity? coinImage;

    CosmeticKind kind = null!;
    CosmeticData item = null!;
    StoreUIManager store = null!;

    public CosmeticData Item => item;
    public bool IsWorn => kind.Current == item;

    bool IsOwned => item.flags.purchased || kind.IsDefault(item);

    public void Initialize(StoreUIManager store, CosmeticKind kind, CosmeticData item)
    {
        (this.store, this.kind, this.item) = (store, kind, item);
        Entity.Name = item.cosmeticName;
        store.OnChange.Add(UpdateButton);
        itemButton?.Clicked.Add(FireOnItemSelect);
        UpdateButton();
    }

    public void FireOnItemSelect()
    {
        Tween.PunchScale(Entity, new Vector3(.06f), .25f, 4);
        store.Choose(this, item);
    }

    public void UpdateButton()
    {
        itemImageSprite?.Image = item.IsLocked ? item.siluetSprite : item.cosmeticSprite;
        bool isForSale = item.flags.unlocked && !IsOwned;
        lockImage?.Shown = item.IsLocked;
        coinImage?.Shown = isForSale && item.flags.priced;
        Entity.Shown = IsOwned || item.flags.showed || item.flags.unlocked;
        backgroundImage?.Image = Ground(isForSale);
        noteText?.Text = Note(isForSale);
    }

    object? Ground(bool isForSale)
    {
        if (IsWorn)
            return useSprite;
        if (IsOwned)
            return purchasedSprite;
        return isForSale ? unlockedSprite : showedSprite;
    }

    string Note(bool isForSale)
    {
        if (IsOwned)
            return IsWorn ? "WORN" : "OWNED";
        if (!isForSale)
            return $"Lv{item.endGameRewardOrder}";
        return item.flags.priced ? Numbers.Text(item.cost, "#,0") : "FREE";
    }

    public void Selected() => backgroundImage?.Image = selectedSprite;
}
