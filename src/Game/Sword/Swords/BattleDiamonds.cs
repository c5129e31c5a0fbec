namespace Ashbrand.Game.Sword;

/// <summary>A diamond that sits in the sword.</summary>
public sealed class BattleDiamond : Component
{
    public int index;
}

public sealed class BattleDiamondHolder
{
    public int index;
    public string label = "";
    public object? sprite;
    public BattleDiamond? diamondObj;
}

/// <summary>One for each league, in the order in which they are won.</summary>
public sealed class BattleDiamondCatalog : DataAsset
{
    public List<BattleDiamondHolder> diamondSpriteHolders = [];

    /// <summary>A number past the end is the last one, and none below 0.</summary>
    public BattleDiamondHolder? At(int index) =>
        index < 0 || diamondSpriteHolders.Count == 0
            ? null
            : diamondSpriteHolders[Math.Min(index, diamondSpriteHolders.Count - 1)];
}
