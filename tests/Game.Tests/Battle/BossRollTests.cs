/*
 * Tests the range in which a boss's stats are rolled, for bosses from the list and for those after
 * it. LevelsOf rolls many times and gathers the different values, so a test names the exact set it
 * expects.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Tests.Battle;

public class BossRollTests
{
    /// <summary>
    /// Enough to meet every level: were four equally likely, a given one would be missed with a
    /// chance of .75 to the power of 400.
    /// </summary>
    const int Rolls = 400;

    public BossRollTests() => Loop.Reset();

    static readonly BattleBossStatsCatalog bosses = new()
    {
        battleStatsDataList =
        [
            new()
            {
                power = 20,
                health = 20,
                speed = 20,
                length = 20,
                width = 2,
            },
            new()
            {
                power = 4,
                health = 6,
                speed = 7,
                length = 1,
                width = 1,
            },
        ],
    };

    /// <summary>
    /// RollStats leaves its result in the static StaticBossStatTransfer, so the stat is read
    /// through a function after each roll.
    /// </summary>
    static List<int> LevelsOf(BattleSaveData record, Func<int> level)
    {
        var roll = new BossRoll(bosses, record);
        var levels = new List<int>();
        for (int i = 0; i < Rolls; i++)
        {
            roll.RollStats();
            levels.Add(level());
        }
        return [.. levels.Distinct().Order()];
    }

    [Fact]
    public void ABossFromTheListIsMostlyALittleWeaker()
    {
        var record = new BattleSaveData();
        Assert.Equal([18, 19, 20, 21], LevelsOf(record, () => StaticBossStatTransfer.Power));
        // Two below the listed 2 would be 0, but no stat falls under 1.
        Assert.Equal([1, 2, 3], LevelsOf(record, () => StaticBossStatTransfer.Width));
    }

    /// <summary>Whether the record says so, or a list that was longer when it was written.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(5, false)]
    public void WhoComesAfterTheListIsNeverTooWeak(int index, bool isRandom)
    {
        var record = new BattleSaveData { BossIndex = index, IsRandomBoss = isRandom };
        // Both records give 7 to 9, above the 6 of the last boss in the list.
        Assert.Equal([7, 8, 9], LevelsOf(record, () => StaticBossStatTransfer.Health));
    }
}
