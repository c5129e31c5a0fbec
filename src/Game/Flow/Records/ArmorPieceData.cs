/*
 * Identifies armour by set and slot for the list in `BattleSaveData`, whose `DropNonsense` removes
 * a piece when either value is `None` or undefined.
 */
namespace Ashbrand.Game.Flow;

/// <summary>Where on the fighter a piece sits.</summary>
public enum ArmorSlotType
{
    None = -1,
    Front = 0,
    Back = 1,
    Cape = 2,
    Helmet = 3,
    LeftUpperArm = 4,
    LeftLowerArm = 5,
    LeftHand = 6,
    RightUpperArm = 7,
    RightLowerArm = 8,
    RightHand = 9,
    Shield = 10,
}

public enum ArmorSetType
{
    None = -1,
    Spartan = 0,
    Viking = 1,
    Samurai = 2,
}

/// <summary>Set and slot together name one piece.</summary>
public sealed class ArmorPieceData
{
    public ArmorSetType setType;
    public ArmorSlotType slotType;

    public ArmorPieceData() { }

    /// <summary>
    /// Leaves `setType` at 0, which is `Spartan` and not `None`, so `DropNonsense` keeps such a
    /// piece if its slot is valid.
    /// </summary>
    public ArmorPieceData(ArmorSlotType slotType) => this.slotType = slotType;

    public ArmorPieceData(ArmorSetType setType, ArmorSlotType slotType)
        : this(slotType) => this.setType = setType;
}
