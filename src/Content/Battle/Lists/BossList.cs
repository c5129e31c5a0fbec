using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>
/// Sixty bosses. Each league teaches three things: a thick skin, a long blade, a hard fist. The last one
/// lends his data to all who come after him.
/// </summary>
static class BossList
{
    const string Path = "Battle/Bosses";

    /// <summary>Hits before a pause in which his sword would stay live; he never gets there.</summary>
    const int NeverPauses = 99;

    public static BattleBossStatsCatalog All => Catalog.Load<BattleBossStatsCatalog>(Path)!;

    public static void Register() => Catalog.Add(Path, Make);

    /// <summary>Ore levels of his sword, as the player owns them by then; an F burns.</summary>
    const string Levels = """
        power health speed length width
        2 6 6 4 1 | 5 8 6 6 1 | 7 8 8 7 7
        7 10 8 8 8 | 10 9 9 12 12 | 9 10 11 10 10 F
        9 12 10 10 10 | 13 10 10 13 13 | 12 11 12 11 11
        10 14 12 12 12 | 15 12 12 15 15 | 15 12 13 12 12 F
        11 15 13 13 13 | 16 14 14 17 17 | 19 14 15 14 14
        14 16 14 14 14 | 17 15 15 18 18 | 16 16 17 16 16 F
        17 18 16 16 16 | 21 16 16 19 19 | 19 17 18 17 17
        17 20 18 18 18 | 22 18 18 21 21 | 21 18 19 18 18 F
        19 21 19 19 19 | 22 20 20 23 23 | 24 20 21 20 20
        22 22 20 20 20 | 24 21 21 24 24 | 23 22 23 22 22 F
        23 24 22 22 22 | 26 22 22 25 25 | 25 23 24 23 23
        24 25 23 23 23 | 26 23 23 26 26 | 25 24 25 24 24 F
        26 26 24 24 24 | 27 24 24 27 27 | 27 25 26 25 25
        26 27 25 25 25 | 28 25 25 28 28 | 27 25 26 25 25 F
        28 27 25 25 25 | 30 25 25 28 28 | 30 25 26 25 25
        28 27 25 25 25 | 30 26 26 29 29 | 29 26 27 26 26 F
        28 28 26 26 26 | 30 26 26 29 29 | 30 26 27 26 26
        28 28 26 26 26 | 30 26 26 29 29 | 30 26 27 26 26 F
        29 28 26 26 26 | 30 26 26 29 29 | 30 27 28 27 27
        29 29 27 27 27 | 31 27 27 30 30 | 31 27 28 27 27
        """;

    static BattleBossStatsCatalog Make()
    {
        var bosses = Levels
            .Split('\n')
            .Skip(1)
            .SelectMany(league => league.Split('|'))
            .Select(text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(Boss);
        return new BattleBossStatsCatalog
        {
            battleStatsDataList = [.. bosses],
            randomBossNameCatalog = new BattleBossNameCatalog
            {
                bossNames = [.. FighterBody.Bosses.Select(body => body.Name)],
            },
        };
    }

    static BattleStatsDataSO Boss(string[] numbers, int index) =>
        new()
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
            skillUnlockTimers = [index == 1 ? 25 : 20],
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
}
