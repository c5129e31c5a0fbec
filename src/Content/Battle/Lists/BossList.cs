using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Battle;

/// <summary>
/// Sixty bosses. Each league teaches three things: a thick skin, a long blade, a hard fist. The last one
/// lends his data to all who come after him.
/// </summary>
public static class BossList
{
    const string Path = "Battle/Bosses";

    /// <summary>Hits before a pause in which his sword would stay live; he never gets there.</summary>
    const int NeverPauses = 99;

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
        15 16 14 14 14 | 13 17 15 18 18 | 13 18 17 16 16 F
        17 18 16 16 16 | 15 19 16 19 19 | 15 19 18 17 17
        16 20 18 18 18 | 18 21 18 21 21 | 18 20 19 18 18 F
        18 21 19 19 19 | 19 22 20 23 23 | 23 21 21 20 20
        22 22 20 20 20 | 22 22 21 24 24 | 22 23 23 22 22 F
        22 24 22 22 22 | 24 24 22 25 25 | 24 24 24 23 23
        22 25 23 23 23 | 26 23 23 26 26 | 25 24 25 24 24 F
        24 26 24 24 24 | 27 24 24 27 27 | 26 25 26 25 25
        25 27 25 25 25 | 28 25 25 28 28 | 27 25 26 25 25 F
        25 27 25 25 25 | 29 25 25 28 28 | 29 25 26 25 25
        28 27 25 25 25 | 29 26 26 29 29 | 28 26 27 26 26 F
        27 28 26 26 26 | 29 26 26 29 29 | 29 26 27 26 26
        27 28 26 26 26 | 31 26 26 29 29 | 30 26 27 26 26 F
        31 28 26 26 26 | 31 26 26 29 29 | 32 27 28 27 27
        30 29 27 27 27 | 31 27 27 30 30 | 31 27 28 27 27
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
