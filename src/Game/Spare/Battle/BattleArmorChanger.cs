using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>Dresses somebody by chance, better from fight to fight. Nobody calls it.</summary>
public sealed class BattleArmorChanger : Component
{
    const int LastLevel = 4;
    const int Slots = 11;

    public BattleArmorSetCatalog? armorSetCatalog;

    /// <summary>Six of ten slots get a piece.</summary>
    public List<ArmorPieceData> GetArmors(int currentBattleLevel)
    {
        var armors = new List<ArmorPieceData>();
        if (currentBattleLevel > LastLevel || armorSetCatalog == null)
            return armors;
        for (int slot = 0; slot < Slots; slot++)
        {
            if (Dice.Int(0, 10) <= 3)
                continue;
            int set = Dice.Int(currentBattleLevel / 2, currentBattleLevel);
            armors.Add(armorSetCatalog.setDataList[set].armorList[slot].armorPieceData);
        }
        return armors;
    }
}
