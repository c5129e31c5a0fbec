/*
 * Follows experience up and down the rungs of a ThrowerWeaponUpgrade. Ladder builds a track with
 * one rung for each number given and writes the level and share of each OnUpgrade into a list. The
 * tests then compare that list, so they check how often the track reports as well as what it says.
 */
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

public class GunTrackTests
{
    readonly List<(int Level, float Share)> told = [];

    ThrowerWeaponUpgrade Ladder(params float[] rungs)
    {
        var track = new ThrowerWeaponUpgrade();
        for (int level = 0; level < rungs.Length; level++)
            track.levelExpList.Add(new LevelExp { level = level, targetExp = rungs[level] });
        // The rungs must be in levelExpList before this call, and the listener comes after it, so
        // that told holds only what the test itself causes.
        track.Initialize();
        track.OnUpgrade += (level, share, _, _) => told.Add((level, share));
        return track;
    }

    [Fact]
    public void AGainClimbsAndALossDrainsTheRungsBelow()
    {
        var track = Ladder(100, 200, 400);
        track.UpgradePermanent(1);
        // 150 of 200 is .75. The next 100 makes 250, which fills this rung and leaves 50 of 400 on
        // the last one, .125.
        track.Upgrade(150, false, false);
        track.Upgrade(100, false, false);
        // On the last rung a loss works on the full one below.
        track.Downgrade(30, false, false);
        // The loss of 30 ignores the 50 on the last rung and leaves 170 of the 200 below it, .85.
        Assert.Equal([(1, 0), (1, .75f), (2, .125f), (1, .85f)], told);
    }

    [Fact]
    public void AboveTheLastRungNothingHappensAndBelowTheFirstOneNeither()
    {
        var track = Ladder(10, 10);
        track.Upgrade(25, false, false);
        track.Upgrade(5, false, false);
        // The second gain adds no entry, because a track on its last rung has nothing new to
        // report.
        Assert.Equal([(1, 0)], told);
        track.Downgrade(100, false, false);
        track.Downgrade(1, false, false);
        Assert.Equal([(1, 0), (0, 0)], told);
        Assert.Equal(0, track.CurrentLevel);
    }

    /// <summary>Ores go on where the ladder ends.</summary>
    [Fact]
    public void AnOreBeyondTheLadderCountsAsTheLastLevelButOne()
    {
        var track = Ladder([.. Enumerable.Repeat(10f, 25)]);
        track.UpgradePermanent(40);
        // 25 rungs end at level 24, so the report names 23, while CurrentLevel keeps the full 40.
        Assert.Equal([(23, 0)], told);
        Assert.Equal(40, track.CurrentLevel);
    }

    [Fact]
    public void AGainBelowNothingIsALossOfThatSize()
    {
        var track = Ladder(10, 10, 10, 10);
        track.UpgradePermanent(2);
        track.Upgrade(5, false, false);
        // The loss of 8 first takes the 5 on rung 2, then 3 from the full rung 1, which leaves 7
        // of 10.
        track.Upgrade(-8, false, false);
        Assert.Equal((1, .7f), told[^1]);
        Assert.All(track.levelExpList, rung => Assert.True(rung.CurrentExp >= 0));
    }
}
