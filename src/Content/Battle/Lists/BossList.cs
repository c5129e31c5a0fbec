using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Battle;

/// <summary>
/// The bosses of the first leagues. Each league teaches three things: a thick skin, a long blade, a hard fist.
/// The last one lends his data to all who come after him. Their swords have the player's own levels, so that
/// hands decide: in the list three levels more win any fight.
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
    /// for breath to matter, power decides how many players win it. The list ends when players own levels of
    /// 8 and 9: those who come after it have no lower ones.
    /// </summary>
    const string Levels = """
        power health speed length width
        2 6 6 4 1 | 4 7 6 5 1 | 6 7 7 6 6
        6 9 7 7 7 | 6 7 7 10 10 | 7 7 8 7 7 F
        7 10 8 8 8 | 7 8 8 11 11 | 8 8 9 8 8 F
        7 11 8 8 8 | 8 8 8 11 11 | 9 8 9 8 8
        """;

    static BattleBossStatsCatalog Make() =>
        new()
        {
            battleStatsDataList =
            [
                .. Levels
                    .Split('\n')
                    .Skip(1)
                    .SelectMany(league => league.Split('|'))
                    .Select(text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    .Select(Boss),
            ],
            randomBossNameCatalog = new BattleBossNameCatalog
            {
                bossNames = [.. FighterBody.Bosses.Select(body => body.Name)],
            },
        };

    static BattleStatsDataSO Boss(string[] numbers, int index)
    {
        // The first one is for learning to tap.
        bool hasSkills = index > 0;
        return new BattleStatsDataSO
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
            skillAvailableList = [hasSkills, hasSkills],
            // The second one is for who fights too long.
            skillUnlockTimers = [17, 51],
            skillTimeLimit = 1.5f,
            skillUseChancePercent = 30,
            armors =
            [
                .. ArmourTemplates.SlotsOfBosses.Select(slot => new ArmorPieceData(
                    ArmorSetType.Spartan,
                    slot
                )),
            ],
            normalAttackDamageMultiplier = 3,
            skillAttackDamageMultiplier = 8,
            attackSequenceCount = NeverPauses,
        };
    }
}
