using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

/// <summary>A diamond for the weapon, and what it brings.</summary>
public sealed class DiamondView(PopupOffer offer) : OfferView(offer)
{
    public Entity? Sword
    {
        get => Roots[4];
        set => Roots[4] = value;
    }

    public Entity? Axe
    {
        get => Roots[5];
        set => Roots[5] = value;
    }

    public (Label? Name, Label? Amount) Forge
    {
        get => (Texts[0], Texts[1]);
        set => (Texts[0], Texts[1]) = value;
    }

    public (Label? Name, Label? Amount) Edge
    {
        get => (Texts[2], Texts[3]);
        set => (Texts[2], Texts[3]) = value;
    }
}

/// <summary>
/// A piece of armour with its ratings, and those of the one before. "&lt;value&gt;" in a text becomes the
/// rating.
/// </summary>
public sealed class ArmourView(PopupOffer offer) : OfferView(offer)
{
    /// <summary>For several pieces at once; those before it have the numbers of the slots.</summary>
    const int GroupStand = 11;
    public const int Stands = GroupStand + 1;

    public (Label? Now, Label? Before) Defense
    {
        get => (Texts[0], Texts[3]);
        set => (Texts[0], Texts[3]) = value;
    }

    public (Label? Now, Label? Before) Stamina
    {
        get => (Texts[1], Texts[4]);
        set => (Texts[1], Texts[4]) = value;
    }

    public (Label? Now, Label? Before) Damage
    {
        get => (Texts[2], Texts[5]);
        set => (Texts[2], Texts[5]) = value;
    }

    public Entity? this[int stand]
    {
        get => Roots[stand];
        set => Roots[stand] = value;
    }

    public Entity? StandOf(BattleArmorPieceBase armor) =>
        Roots[
            armor is BattleArmorPiece piece
                ? Math.Max((int)piece.armorPieceData.slotType, 0)
                : GroupStand
        ];
}

/// <summary>More money for a won fight, with or without the climb on the league's board.</summary>
public sealed class VictoryView(PopupOffer offer) : OfferView(offer)
{
    public Entity? Plain
    {
        get => Roots[0];
        set => Roots[0] = value;
    }

    public Entity? Board
    {
        get => Roots[1];
        set => Roots[1] = value;
    }
}
