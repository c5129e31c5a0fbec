/*
 * Tracks which armour a body wears and which was struck off. Init must fill the slot dictionary
 * before AddArmor is used. BreakRandomArmor moves a piece from CurrentArmors to BrokenArmors;
 * ResetArmors empties that list and sends the pieces back, and StandAgain lists each as worn once
 * it has arrived. While a piece flies it is in neither list.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>
/// The armour of one body. A slot holds at most one piece, and each of the two lists at most one piece of
/// a slot.
/// </summary>
public sealed class BattleArmorSlotManager : Component
{
    public BattleArmorSlot? front;
    public BattleArmorSlot? back;
    public BattleArmorSlot? cape;
    public BattleArmorSlot? helmet;
    public BattleArmorSlot? leftUpperArm;
    public BattleArmorSlot? leftLowerArm;
    public BattleArmorSlot? leftHand;
    public BattleArmorSlot? rightUpperArm;
    public BattleArmorSlot? rightLowerArm;
    public BattleArmorSlot? rightHand;
    public BattleArmorSlot? shield;

    readonly Dictionary<ArmorSlotType, BattleArmorSlot> slots = [];

    public List<BattleArmorPiece> CurrentArmors { get; } = [];
    public List<BattleArmorPiece> BrokenArmors { get; } = [];

    /// <summary>Once for each piece that begins to fly back.</summary>
    public Listeners OnArmorReset { get; } = new();

    BattleArmorSlot?[] AllSlots =>
        [
            front,
            back,
            cape,
            helmet,
            leftUpperArm,
            leftLowerArm,
            leftHand,
            rightUpperArm,
            rightLowerArm,
            rightHand,
            shield,
        ];

    public void Init() => PopulateSlotTypeAndSlotArmorDict();

    /// <summary>Once.</summary>
    public void PopulateSlotTypeAndSlotArmorDict()
    {
        // Dictionary.Add throws on a key it already has, so a second call, or two slots of one
        // type, fails. Places left null are skipped.
        foreach (var slot in AllSlots)
            if (slot != null)
                slots.Add(slot.armorSlotType, slot);
    }

    public void AddArmor(BattleArmorPiece? template)
    {
        if (template == null)
            return;
        // Throws if the body has no slot of this type. The slot removes the piece it held and
        // returns the clone; the lists hold clones, not templates.
        var piece = slots[template.armorPieceData.slotType].AddArmor(template);
        Forget(CurrentArmors, piece);
        // A struck-off piece of the same slot is dropped too, so that ResetArmors doesn't call it
        // back over the new one.
        Forget(BrokenArmors, piece);
        CurrentArmors.Add(piece);
    }

    static void Forget(List<BattleArmorPiece> list, BattleArmorPiece like)
    {
        int index = list.FindIndex(piece =>
            piece.armorPieceData.slotType == like.armorPieceData.slotType
        );
        if (index >= 0)
            list.RemoveAt(index);
    }

    public void BreakRandomArmor(Vector3 breakPos)
    {
        if (CurrentArmors.Count == 0)
            return;
        var piece = CurrentArmors.VlRandomItemRemove();
        // Raises OnBreak, so the slot has let go before the piece is listed as broken.
        piece.BreakArmor(breakPos);
        BrokenArmors.Add(piece);
    }

    /// <summary>All that was struck off flies back.</summary>
    public void ResetArmors()
    {
        foreach (var piece in BrokenArmors)
        {
            // Raised while the loop runs over BrokenArmors, so a listener must not change that
            // list.
            OnArmorReset.Raise();
            piece.ResetArmor();
            // Removing before adding keeps a single registration, however often the piece is
            // broken and reset.
            piece.OnArmorReset.Remove(StandAgain);
            piece.OnArmorReset.Add(StandAgain);
        }
        BrokenArmors.Clear();
    }

    void StandAgain(BattleArmorPiece piece)
    {
        // Another piece may have been added to this slot during the flight; its entry gives way to
        // the one returning.
        Forget(CurrentArmors, piece);
        CurrentArmors.Add(piece);
    }

    public void DestroyAllArmors()
    {
        foreach (var piece in CurrentArmors)
            Remove(piece);
        foreach (var piece in BrokenArmors)
            Remove(piece);
    }

    static void Remove(BattleArmorPiece piece)
    {
        if (piece.IsAlive())
            piece.Entity.Remove();
    }
}
