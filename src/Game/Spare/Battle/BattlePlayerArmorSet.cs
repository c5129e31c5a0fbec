/*
 * Keeps one piece of armour for each slot and tells listeners when one changes. ChangeArmor is the
 * way in: it fills the dictionary with empty pieces on first use, puts the new piece into
 * currentArmors, then into the dictionary, and raises OnArmorChanged last. Listeners therefore
 * find the list already up to date.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>What somebody wears, slot by slot, and word of every change. Nobody calls it.</summary>
public sealed class BattlePlayerArmorSet
{
    public ArmorPieceData? front;
    public ArmorPieceData? back;
    public ArmorPieceData? cape;
    public ArmorPieceData? helmet;
    public ArmorPieceData? leftUpperArm;
    public ArmorPieceData? leftLowerArm;
    public ArmorPieceData? leftHand;
    public ArmorPieceData? rightUpperArm;
    public ArmorPieceData? rightLowerArm;
    public ArmorPieceData? rightHand;
    public ArmorPieceData? shield;
    public List<ArmorPieceData>? currentArmors;

    readonly Dictionary<ArmorSlotType, ArmorPieceData> pieces = [];

    public Listeners<ArmorPieceData> OnArmorChanged { get; } = new();

    public void ChangeArmor(ArmorPieceData data)
    {
        PopulateDictionary();
        AddToCurrentArmorList(data);
        CheckDictionaryAndSendEvent(data);
    }

    public void PopulateDictionary()
    {
        // Fills only once. A second pass would put new empty pieces into the fields, while TryAdd
        // left the dictionary as it was.
        if (pieces.Count > 0)
            return;
        AddArmorDataToDict(ref front, ArmorSlotType.Front);
        AddArmorDataToDict(ref back, ArmorSlotType.Back);
        AddArmorDataToDict(ref cape, ArmorSlotType.Cape);
        AddArmorDataToDict(ref helmet, ArmorSlotType.Helmet);
        AddArmorDataToDict(ref leftUpperArm, ArmorSlotType.LeftUpperArm);
        AddArmorDataToDict(ref leftLowerArm, ArmorSlotType.LeftLowerArm);
        AddArmorDataToDict(ref leftHand, ArmorSlotType.LeftHand);
        AddArmorDataToDict(ref rightUpperArm, ArmorSlotType.RightUpperArm);
        AddArmorDataToDict(ref rightLowerArm, ArmorSlotType.RightLowerArm);
        AddArmorDataToDict(ref rightHand, ArmorSlotType.RightHand);
        AddArmorDataToDict(ref shield, ArmorSlotType.Shield);
    }

    void AddArmorDataToDict(ref ArmorPieceData? field, ArmorSlotType slot)
    {
        field = new ArmorPieceData(ArmorSetType.None, slot);
        // Field and dictionary share the same object after this.
        pieces.TryAdd(slot, field);
    }

    public void AddToCurrentArmorList(ArmorPieceData data)
    {
        currentArmors ??= [];
        // One piece a slot: a new helmet takes the old one's place at the same index, and only a
        // slot not yet in the list makes it longer.
        int index = currentArmors.FindIndex(piece => piece.slotType == data.slotType);
        if (index < 0)
            currentArmors.Add(data);
        else
            currentArmors[index] = data;
    }

    public void CheckDictionaryAndSendEvent(ArmorPieceData data)
    {
        // A slot the dictionary doesn't know raises no event, though ChangeArmor has by then put
        // the piece into the list.
        if (!pieces.ContainsKey(data.slotType))
            return;
        pieces[data.slotType] = data;
        OnArmorChanged.Raise(data);
    }
}
