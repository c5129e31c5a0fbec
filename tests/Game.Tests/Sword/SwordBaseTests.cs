/*
 * Checks what a sword is worth and how it wears: the sum of its parts, the loss by hits, gates,
 * and the special power in bonus and boss sectors. GameAt must run before Smithy.Sword, because it
 * resets the world and sets the level on which early protection depends. Expected values follow
 * from the test catalogue, with 100 durability and 10 power a level.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class SwordBaseTests
{
    /// <summary>Late enough for no protection.</summary>
    const int PlainLevel = 20;

    static GameManager GameAt(int level)
    {
        var game = Smithy.NewGame();
        // The record is one below the level, so level 20 is stored as 19.
        game.CoreSaveData.TotalSectorLevel = level - 1;
        return game;
    }

    [Fact]
    public void IsWorthWhatItsPartsAre()
    {
        GameAt(PlainLevel);
        // Durability is 3 * 100. The levels besides the blade's are 3 + 5 + 6 + 7 = 21, which adds
        // 2.1 to the power.
        var sword = Smithy.Sword(null, 3, 4, 5, 6, 7);
        Assert.Equal((300, 300, 4), (sword.Durability, sword.CurrentDurability, sword.Speed));
        // 40 of the blade and a tenth for each level of the others.
        Assert.Equal(42.1f, sword.Power, .001f);
    }

    /// <summary>A hit of 8 on a sword of level 1 or 6. The upper half of the bar pays double.</summary>
    [Theory]
    [InlineData(5, 1, 4)]
    [InlineData(5, 6, 16)]
    [InlineData(9, 1, 5.333f)]
    [InlineData(10, 1, 16)]
    public void LastsLongerInTheFirstLevelsWhenItIsBehind(
        int level,
        int durabilityLevel,
        float loss
    )
    {
        // Without protection a hit of 8 costs 16. With durability at 1, level 5 takes a quarter of
        // that and level 9 a third; from level 10, or with durability 6 at level 5, the loss is
        // whole.
        GameAt(level);
        var sword = Smithy.Sword(null, durabilityLevel, 1, 1, 1, 1);
        float before = sword.CurrentDurability;
        sword.DecreaseDurability(8);
        Assert.Equal(loss, before - sword.CurrentDurability, .001f);
    }

    [Fact]
    public void BreaksOnceAndThenLosesNothingMore()
    {
        GameAt(PlainLevel);
        int ends = 0;
        int losses = 0;
        var bus = new BusListener();
        bus.Hear<SwordDurabilityFinishedREvent>(_ => ends++);
        bus.Hear<SwordDurabilityReducedREvent>(_ => losses++);
        var sword = Smithy.Sword(null, 1, 1, 1, 1, 1);
        // On a bar of 100 the first hit counts double, 60. The hits of 80 in the lower half then
        // cost just 20 each, so the third empties the bar and the fourth raises no message.
        sword.DecreaseDurability(30);
        Assert.Equal(40, sword.CurrentDurability);
        sword.DecreaseDurability(80);
        Assert.Equal(20, sword.CurrentDurability);
        sword.DecreaseDurability(80);
        sword.DecreaseDurability(80);
        Assert.Equal((0, 1, 3), (sword.CurrentDurability, ends, losses));
    }

    [Fact]
    public void ACloneSharesItsLosses()
    {
        GameAt(PlainLevel);
        var original = Smithy.Sword(null, 5, 1, 1, 1, 1);
        var clone = Smithy.Sword(it => it.IsCloneSword = true, 5, 1, 1, 1, 1);
        clone.ReferenceSword = original;
        // The clone loses 2 * 10 of its 500. The original loses 40, which is the clone's 20
        // doubled once more.
        clone.DecreaseDurability(10);
        Assert.Equal((480, 460), (clone.CurrentDurability, original.CurrentDurability));
    }

    /// <summary>300 are whole. Below 50 no gate takes anything.</summary>
    [Theory]
    [InlineData(12, -.15f, 12)]
    [InlineData(60, -.15f, 50)]
    [InlineData(12, .2f, 72)]
    public void AGateThatTakesDurabilityNeverMends(float left, float share, float after)
    {
        GameAt(PlainLevel);
        var sword = Smithy.Sword(null, 3, 1, 1, 1, 1);
        sword.SetDurability(300, left);
        // Shares are taken of the whole 300: -.15 means 45, which would bring 60 down to 15 but
        // stops at 50, and .2 adds 60 to 12.
        sword.IncreaseSwordPartValue(SwordPartsType.Durability, share);
        Assert.Equal(after, sword.CurrentDurability, .001f);
    }

    [Fact]
    public void ABoostInABonusSectorCountsOnTheRoadBehindIt()
    {
        GameAt(PlainLevel);
        var sword = Smithy.Sword(null, 0, 4, 0, 0, 0);
        Smithy.EnterSector(SectorTypes.Bonus);
        sword.IncreaseSwordPartValue(SwordPartsType.Power, .25f);
        sword.RefreshSword(false, false);
        // The fixed power of the bonus sector hides the boost, but 40 * 1.25 = 50 appears on the
        // next road.
        Assert.Equal(999999, sword.Power);
        Smithy.EnterSector(SectorTypes.Level);
        Assert.Equal(50, sword.Power);
    }

    [Fact]
    public void HelpAgainstABossEndsWithHisSector()
    {
        var game = GameAt(PlainLevel);
        game.CoreSaveData.LastBossRetryCount = 2;
        Entity.New("sectors").Add<SectorManager>(it => it.BossBattleTryCountMax = 4);
        var sword = Smithy.Sword(null, 0, 10, 0, 0, 0);
        Smithy.EnterSector(SectorTypes.Boss);
        // Two retries, with a maximum of 4, raise 100 to 225. The gate's tenth applies on top,
        // 247.5, and remains without the help, 110.
        Assert.Equal(225, sword.Power);
        sword.IncreaseSwordPartValue(SwordPartsType.Power, .1f);
        sword.RefreshSword(false, false);
        Assert.Equal(247.5f, sword.Power, .001f);
        Smithy.EnterSector(SectorTypes.Level);
        Assert.Equal(110, sword.Power, .001f);
    }
}
