using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Battle;

/// <summary>
/// Sixty bosses. Each league teaches three things: a thick skin, a long blade, a hard fist. The last one
/// lends his data to all who come after him, and so they burn; the levels of their swords are the player's own.
/// </summary>
public static class BossList
{
    const string Path = "Battle/Bosses";

    /// <summary>Hits before a pause in which his sword would stay live; he never gets there.</summary>
    const int NeverPauses = 99;

    /// <summary>
    /// From the eleventh league on a fight is long enough for all of the player's skills, and decided by
    /// them. So these bosses know one of his.
    /// </summary>
    const int FirstMaster = 30;

    public static BattleBossStatsCatalog All => Catalog.Load<BattleBossStatsCatalog>(Path)!;

    public static void Register() => Catalog.Add(Path, Make);

    /// <summary>
    /// Ore levels of his sword, as the player owns them by then; an F burns. Health makes a fight long enough
    /// for breath to matter, power decides how many players win it.
    /// </summary>
    const string Levels = """
        power health speed length width
        2 6 6 4 1 | 5 8 6 6 1 | 7 8 8 7 7
        8 10 8 8 8 | 9 9 9 12 12 | 9 10 11 10 10 F
        10 12 10 10 10 | 12 10 10 13 13 | 11 11 12 11 11
        9 14 12 12 12 | 15 12 12 15 15 | 16 12 13 12 12 F
        10 15 13 13 13 | 11 16 14 17 17 | 13 17 15 14 14
        15 16 14 14 14 | 13 17 15 18 18 | 12 18 17 16 16 F
        17 18 16 16 16 | 15 19 16 19 19 | 15 19 18 17 17
        16 20 18 18 18 | 18 21 18 21 21 | 16 20 19 18 18 F
        18 21 19 19 19 | 19 22 20 23 23 | 23 21 21 20 20
        22 22 20 20 20 | 22 22 21 24 24 | 22 23 23 22 22 F
        21 25 22 22 22 | 22 24 22 25 25 | 23 24 24 23 23
        22 26 23 23 23 | 25 26 24 27 27 | 22 25 25 24 24 F
        25 28 25 25 25 | 26 27 25 28 28 | 27 27 27 26 26
        26 29 26 26 26 | 28 29 27 30 30 | 27 28 28 27 27 F
        29 31 28 28 28 | 30 30 28 31 31 | 30 30 30 29 29
        31 32 29 29 29 | 32 32 30 33 33 | 28 31 31 30 30 F
        34 34 31 31 31 | 33 33 31 34 34 | 34 32 32 31 31
        34 34 31 31 31 | 34 33 31 34 34 | 31 33 33 32 32 F
        35 35 32 32 32 | 36 34 32 35 35 | 36 33 33 32 32
        35 35 32 32 32 | 36 34 32 35 35 | 32 34 34 33 33 F
        """;

    static BattleBossStatsCatalog Make()
    {
        var bosses = Levels
            .Split('\n')
            .Skip(1)
            .SelectMany(league => league.Split('|'))
            .Select(text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(Boss)
            .ToList();
        // All who come after him fight with it, against a sword that keeps growing.
        bosses[^1].skillAttackDamageMultiplier = 15;
        return new BattleBossStatsCatalog
        {
            battleStatsDataList = bosses,
            randomBossNameCatalog = new BattleBossNameCatalog
            {
                bossNames = [.. FighterBody.Bosses.Select(body => body.Name)],
            },
        };
    }

    static BattleStatsDataSO Boss(string[] numbers, int index)
    {
        var boss = new BattleStatsDataSO
        {
            characterName = FighterBody.Bosses[index % FighterBody.Bosses.Length].Name,
            power = int.Parse(numbers[0]),
            health = int.Parse(numbers[1]),
            speed = int.Parse(numbers[2]),
            length = int.Parse(numbers[3]),
            width = int.Parse(numbers[4]),
            startWithFireSword = numbers.Length > 5,
            battleAttackCatalog = BattleLists.BossAttacks,
            attackAvailableList = [true, true, true],
            battleSkillDataCatalog = BattleLists.BossSkills,
            // The first one is for learning to tap.
            skillAvailableList = [index > 0],
            skillUnlockTimers = [index == 1 ? 25 : 20, 30],
            armors =
            [
                .. ArmourTemplates.SlotsOfBosses.Select(slot => new ArmorPieceData(
                    ArmorSetType.Spartan,
                    slot
                )),
            ],
            normalAttackDamageMultiplier = 3,
            skillAttackDamageMultiplier = 4,
            attackSequenceCount = NeverPauses,
        };
        if (index >= FirstMaster)
            MakeMaster(boss);
        return boss;
    }

    /// <summary>
    /// His skills hit as hard as the player's, but he thinks longer before he uses one: some luck leaves the
    /// clumsy a chance.
    /// </summary>
    static void MakeMaster(BattleStatsDataSO boss)
    {
        boss.skillAvailableList = [true, true];
        boss.skillAttackDamageMultiplier = 10;
        boss.skillTimeLimit = 5;
        boss.skillUseChancePercent = 30;
    }
}
