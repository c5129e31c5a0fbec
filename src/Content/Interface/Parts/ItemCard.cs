namespace Ashbrand.Content.Interface;

public enum CardState
{
    Locked,
    ForSale,
    Owned,
    Worn,
}

/// <summary>A thing in the store.</summary>
public sealed class ItemCard : Component
{
    public Picture? Ground;
    public Picture? Item;
    public Label? Note;
    public Entity? Selection;
    public Entity? Tick;

    /// <summary>`note` is the price, the level that unlocks it, or a word.</summary>
    public void Show(CardState state, string note, bool isChosen = false)
    {
        Ground!.Image = state switch
        {
            CardState.Locked => Faces.LockedCard,
            CardState.Worn => Faces.WornCard,
            _ => Faces.Card,
        };
        // A locked thing shows its outline only.
        Item!.Fill = state == CardState.Locked ? 0 : 1;
        Item.Colour = state == CardState.Locked ? Palette.SoftInk.Fade(.55f) : Colour.White;
        Note!.Text = note;
        var before = state switch
        {
            CardState.Locked => Icons.Of("lock"),
            CardState.ForSale => Icons.Coin,
            _ => null,
        };
        Note.Get<Leading>()!.Change(before);
        Selection!.Shown = isChosen;
        Tick!.Shown = state == CardState.Worn;
    }
}
