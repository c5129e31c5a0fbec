using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>All pieces of one set. Of two for one slot the first counts.</summary>
public sealed class BattleArmorSetDataSO : DataAsset
{
    public ArmorSetType armorSetType;
    public List<BattleArmorPiece> armorList = [];

    public BattleArmorPiece? GetArmorPiece(ArmorSlotType slot) =>
        armorList.Find(piece => piece.armorPieceData.slotType == slot);
}

public sealed class BattleArmorSetCatalog : DataAsset
{
    public List<BattleArmorSetDataSO> setDataList = [];

    public BattleArmorSetDataSO? GetArmorSet(ArmorSetType type) =>
        setDataList.Find(set => set.armorSetType == type);

    public BattleArmorPiece? Find(ArmorPieceData piece) =>
        GetArmorSet(piece.setType)?.GetArmorPiece(piece.slotType);
}

/// <summary>What fights are won for, in order.</summary>
public sealed class BattleArmorRewardCatalog : DataAsset
{
    public List<BattleArmorPieceBase> rewardedArmorList = [];

    public bool HasArmor(int index) => index < rewardedArmorList.Count;

    public bool HasPreviousArmor(int index) => index > 0;

    /// <summary>Past the end the last one.</summary>
    public BattleArmorPieceBase GetArmor(int index) =>
        rewardedArmorList[Math.Min(index, rewardedArmorList.Count - 1)];

    /// <summary>The one before.</summary>
    public BattleArmorPieceBase? GetOldArmor(int index) =>
        HasPreviousArmor(index) ? GetArmor(index - 1) : null;
}

/// <summary>What bosses wear who stand in no list.</summary>
public sealed class BattleArmorEquipsDataSO : DataAsset
{
    public List<BattleArmorEquips> equipsList = [];

    public BattleArmorEquips GetEquip(int battleLevel) =>
        equipsList[battleLevel % equipsList.Count];
}

public sealed class BattleArmorEquips
{
    public List<ArmorPieceData> armorPieceDataList = [];
}
