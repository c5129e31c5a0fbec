/*
 * Keeps a clone of an armour template fixed to this body part. Striking the piece off empties the
 * slot, but the slot goes on listening for its return and takes it back through ResetArmor. Hold
 * and BreakArmor add and remove the break listener in turn, so it lasts only while the piece is
 * worn.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>A place on a body that holds one piece.</summary>
public sealed class BattleArmorSlot : Component
{
    public ArmorSlotType armorSlotType = ArmorSlotType.None;

    BattleArmorPiece? current;

    public bool IsFull => current != null;

    public BattleArmorPiece AddArmor(BattleArmorPiece template)
    {
        RemoveCurrentArmor();
        var piece = CreateArmorClone(template);
        // Never removed here, as a piece that was struck off must still find its way back to this
        // slot.
        piece.OnArmorReset.Add(ResetArmor);
        Hold(piece);
        return piece;
    }

    static BattleArmorPiece CreateArmorClone(BattleArmorPiece template) => template.Copy(null);

    public void RemoveCurrentArmor()
    {
        // A piece that was struck off is no longer current, so this does not touch it.
        if (current == null)
            return;
        current.OnBreak.Remove(BreakArmor);
        current.Entity.Remove();
        current = null;
    }

    /// <summary>A piece that was struck off has come back.</summary>
    public void ResetArmor(BattleArmorPiece piece)
    {
        // Another one may sit here by now.
        if (current != null && current != piece)
            RemoveCurrentArmor();
        Hold(piece);
    }

    void Hold(BattleArmorPiece piece)
    {
        current = piece;
        piece.OnBreak.Add(BreakArmor);
        PlaceArmor(piece);
    }

    public void PlaceArmor(BattleArmorPiece piece)
    {
        var entity = piece.Entity;
        // The local values below count from the slot, so the parent has to be set first.
        entity.SetParent(Entity, keepPlace: false);
        entity.LocalPosition = Vector3.Zero;
        entity.LocalRotation = Quaternion.Identity;
        entity.LocalScale = Vector3.One;
    }

    void BreakArmor(BattleArmorPiece piece)
    {
        piece.OnBreak.Remove(BreakArmor);
        if (piece == current)
            current = null;
    }
}
