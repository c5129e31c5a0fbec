/*
 * Checks the boss from choice to fall: which one appears for the saved level, when the fight
 * begins, and what his weapon does to player and sword. An Orchard with the wanted record comes
 * first, then Meet sets up the boss, as he reads the record when he starts. Messages are collected
 * by Hear, which has to listen before the event it counts.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class BossTests
{
    /// <summary>
    /// Builds a target with two bosses in its data and three looks as children.
    /// </summary>
    static BossTarget Meet(Vector3 place)
    {
        var target = Put("boss");
        target.Position = place;
        // The slice target is added before the boss, who relies on it for health and for his end.
        target.Add<SliceTargetDefault>(it => (it.isBoss, it.myID) = (true, "boss"));
        var boss = target.Add<BossTarget>(it =>
        {
            it.bossStatsData = new()
            {
                bossStatsList =
                [
                    new() { bossName = "First", health = 240 },
                    new()
                    {
                        bossName = "Second",
                        health = 300,
                        str = 15,
                        reward = 2000,
                        takeDamagePercent = 10,
                    },
                ],
            };
            it.bossList =
            [
                .. Enumerable.Range(0, 3).Select(_ => Entity.New("look", target).Add<BossBase>()),
            ];
        });
        // One frame lets the boss pick his data and look; before it there is nothing to check.
        Play(1 * FrameSeconds);
        return boss;
    }

    /// <summary>Records below 0 come from edited files.</summary>
    [Theory]
    [InlineData(0, "First", 0, 1)]
    [InlineData(7, "Second", 1, 8)]
    [InlineData(-4, "First", 0, 1)]
    public void BossesComeInTheirOrder(int saved, string name, int look, int next)
    {
        // Level 7 lies beyond the two entries and still gives the second boss, with 8 as the next
        // record. -4 is treated as 0, so the next is 1 and not -3.
        var orchard = new Orchard(game =>
            (game.CoreSaveData.BossLevel, game.CoreSaveData.SectorLevel) = (saved, 40)
        );
        var boss = Meet(new Vector3(0, 0, 100));
        Assert.Equal((name, true), (boss.BossName, boss.bossList[look].Entity.Shown));
        Assert.Single(boss.bossList, it => it.Entity.Shown);
        boss.SliceTarget!.Kill();
        Play(1 * FrameSeconds);
        Assert.Equal((next, 0), (orchard.Game.CoreSaveData.BossLevel, boss.GetCurrentHealth()));
        Assert.Equal(name == "First" ? 240 : 300, boss.GetBossMaxHealth());
    }

    /// <summary>Those of the sword may have become far too strong for it.</summary>
    [Fact]
    public void ANewAxeMeetsTheFirstBoss()
    {
        var orchard = new Orchard(game => game.CoreSaveData.BossLevel = 7);
        // The weapon is changed after the Orchard has set up the game and before the boss reads
        // which record applies.
        SwordModeHelper.ChangeSwordModeForEditor(SwordModeTypes.Axe);
        var boss = Meet(new Vector3(0, 0, 100));
        Assert.Equal("First", boss.BossName);
        boss.SliceTarget!.Kill();
        var core = orchard.Game.CoreSaveData;
        // The axe counts its bosses in a record of its own, so it goes from 0 to 1 while the
        // sword's stays at 7.
        Assert.Equal((7, 1), (core.BossLevel, core.BossSectorLevelAxe));
    }

    /// <summary>
    /// The height must be below 5 and the way at most 20. A boss 3 behind the start still gets his
    /// fight.
    /// </summary>
    [Theory]
    [InlineData(4.9f, 20, 1)]
    [InlineData(5, 20, 0)]
    [InlineData(0, 20.1f, 0)]
    [InlineData(0, -3, 1)]
    public void TheFightBeginsWhenHeIsNear(float height, float way, int fights)
    {
        _ = new Orchard();
        var begun = Hear<OnBossBattleStartedREvent>();
        Meet(new Vector3(0, height, way));
        Play(10 * FrameSeconds);
        Assert.Equal(fights, begun.Count);
    }

    /// <summary>A cannon fells him just as the player comes: the run would stand before nobody.</summary>
    [Fact]
    public void NobodyFightsABossWhoHasFallen()
    {
        _ = new Orchard();
        var begun = Hear<OnBossBattleStartedREvent>();
        // He starts at 30, out of reach, and is then moved to the border of 20. The posted kill
        // runs inside the loop, so that fall and approach meet in the same stretch of play.
        var boss = Meet(new Vector3(0, 0, 30));
        boss.Entity.Position = new Vector3(0, 0, 20);
        Loop.Post(boss.SliceTarget!.Kill);
        Play(10 * FrameSeconds);
        Assert.Empty(begun);
    }

    /// <summary>What the sword loses by the weapon is the boss's strength, by the sword's own rule.</summary>
    [Fact]
    public void HisWeaponWearsTheSword()
    {
        // Level 1 is the second boss, whose strength of 15 is the hit measured directly below.
        var orchard = new Orchard(game => game.CoreSaveData.BossLevel = 1);
        var boss = Meet(new Vector3(0, 0, 100));
        var weapon = Put("hammer")
            .Add<Stunner>(it =>
            {
                (it.byBoss, it.bossWeapon, it.imitateSliceTarget) = (true, true, true);
                (it.bossTarget, it.closeOnHit, it.ignoreSliceTarget) = (boss, true, true);
            });
        float before = orchard.Sword.CurrentDurability;
        orchard.Sword.DecreaseDurability(15);
        float loss = before - orchard.Sword.CurrentDurability;
        // A helper without a bullet costs nothing. The player's first touch does, and closeOnHit
        // shuts the weapon before the second. With the measured hit that makes two losses.
        Touch(weapon, cutter => (cutter.isHelper, cutter.swordBullet) = (true, null));
        Touch(weapon, cutter => cutter.isPlayer = true);
        Touch(weapon, cutter => cutter.isPlayer = true);
        Assert.True(loss > 0);
        Assert.Equal(before - 2 * loss, orchard.Sword.CurrentDurability, .01f);
    }

    [Fact]
    public void AnOpenStunnerStuns()
    {
        _ = new Orchard();
        var stuns = Hear<PlayerStunnedREvent>();
        Touch(Put("spikes").Add<Stunner>(), cutter => cutter.isPlayer = true);
        // A stunner with its default settings sends exactly one message, with a power of -50.
        Assert.Equal(-50, Assert.Single(stuns).StunPower);
    }
}
