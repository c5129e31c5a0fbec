using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>
/// Rolls the next boss: who lends him name and flag, how good his sword is, and what he wears. The result
/// waits in `StaticBossStatTransfer` for the fight.
/// </summary>
public sealed class BossRoll(BattleBossStatsCatalog bosses, BattleSaveData record)
{
    const int MostBelow = 2;
    const int MostAbove = 1;

    // A boss from no list is never weaker than this.
    const int TooWeak = 6;
    const int WeakAtLeast = 9;

    /// <summary>Looks of a sword: plain, of fire, of ice.</summary>
    const int Elements = 3;

    readonly int last = bosses.battleStatsDataList.Count - 1;

    /// <summary>
    /// Who has beaten all of the list, or comes from a longer one, meets the last one under other names.
    /// </summary>
    public bool IsRandom => record.IsRandomBoss || record.BossIndex > last;

    public BattleStatsDataSO Boss => bosses.battleStatsDataList[Math.Min(record.BossIndex, last)];

    /// <summary>The figure beside the reels and the fighter in the arena have the same one.</summary>
    public static T? BodyOf<T>(List<string> paths, BattleSaveData record)
        where T : Component =>
        paths.Count == 0 ? null : Catalog.Load<T>(paths[record.BossLevelIndex % paths.Count]);

    public static LeaderData? RollLeader(LeaderDataContainer? leaders)
    {
        if (leaders is not { leaderDataList.Count: > 0 })
            return null;
        var leader = leaders.GetRandomLeader();
        leaders.SetCurrentLeader(leader);
        return leader;
    }

    public void RollStats()
    {
        int power = Around(Boss.power);
        int health = Around(Boss.health);
        int speed = Around(Boss.speed);
        int length = Around(Boss.length);
        int width = Around(Boss.width);
        if (IsRandom)
        {
            // The player's own levels, a little moved and given to other parts.
            List<int> levels =
            [
                Around(OwnLevel(SwordPartsType.Power) ?? power),
                Around(OwnLevel(SwordPartsType.Durability) ?? health),
                Around(OwnLevel(SwordPartsType.Speed) ?? speed),
                Around(OwnLevel(SwordPartsType.Length) ?? length),
                Around(OwnLevel(SwordPartsType.Width) ?? width),
            ];
            for (int i = 0; i < levels.Count; i++)
                if (levels[i] <= TooWeak)
                    levels[i] = WeakAtLeast;
            power = levels.VlRandomItemRemove();
            health = levels.VlRandomItemRemove();
            speed = levels.VlRandomItemRemove();
            length = levels.VlRandomItemRemove();
            width = levels.VlRandomItemRemove();
        }
        StaticBossStatTransfer.Power = Math.Max(power, 1);
        StaticBossStatTransfer.Health = Math.Max(health, 1);
        StaticBossStatTransfer.Speed = Math.Max(speed, 1);
        StaticBossStatTransfer.Length = Math.Max(length, 1);
        StaticBossStatTransfer.Width = Math.Max(width, 1);
        StaticBossStatTransfer.IsWaiting = true;
    }

    static int Around(int level) => Dice.Int(level - MostBelow, level + MostAbove + 1);

    static int? OwnLevel(SwordPartsType part) => Records.Ore.GetOreSlotSave(part)?.OreLevel;

    public static void RollElement() =>
        StaticBossStatTransfer.SwordElementIndex = Dice.Int(0, Elements);

    /// <summary>He keeps the slots of his list; all sets turn by the same chance.</summary>
    public void RollArmor(BattleArmorSetCatalog sets, BattleArmorEquipsDataSO? equips)
    {
        var armors = StaticBossStatTransfer.bossArmors;
        armors.Clear();
        int count = sets.setDataList.Count;
        if (count == 0)
            return;
        int shift = Dice.Int(0, count);
        var worn =
            IsRandom && equips != null
                ? equips.GetEquip(record.BossLevelIndex).armorPieceDataList
                : Boss.armors;
        foreach (var piece in worn)
        {
            int set = (shift + Math.Max((int)piece.setType, 0)) % count;
            if (sets.setDataList[set].GetArmorPiece(piece.slotType) is { } found)
                armors.Add(found.armorPieceData);
        }
    }
}
