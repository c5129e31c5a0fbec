/*
 * Tests how SectorManager chooses a sector for a level, replaces the road behind a door, counts
 * won levels in the save and makes some levels harder. Sectors builds a new scene for each case
 * and lets the test edit the save before the manager is constructed. Playing frames then puts the
 * current sector into the scene, and messages or direct calls win levels. Counters reads the
 * result from the save of the game that was added last.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class SectorManagerTests
{
    /// <summary>
    /// Registers one template for each path, named after it, so a test can tell by the entity's
    /// name which sector was picked. Paths("Main", 10) gives Main0 to Main9, and Main3 is the one
    /// bonus sector.
    /// </summary>
    static List<string> Paths(string list, int count)
    {
        var paths = Enumerable.Range(0, count).Select(i => $"{list}{i}").ToList();
        foreach (string path in paths)
            Catalog.Template(
                path,
                () =>
                    Entity
                        .New(path)
                        .Add<SectorBase>(it =>
                            it.sectorType = path == "Main3" ? SectorTypes.Bonus : SectorTypes.Level
                        )
                        .Entity
            );
        return paths;
    }

    /// <summary>3 for the tutorial, 10 in the main list.</summary>
    static SectorManager Sectors(int randoms = 5, Action<CoreSaveData>? saved = null)
    {
        Loop.Reset();
        var game = Road.AddGame();
        // The save is edited before Construct, so the manager meets these values as if they came
        // from an earlier session.
        saved?.Invoke(game.CoreSaveData);
        Entity.New("player").Add<Player>();
        var sectors = Entity
            .New("sectors")
            .Add<SectorManager>(it =>
            {
                it.tutorialSectorResourcePathList = Paths("Tutorial", 3);
                it.sectorTemplateResourcePathList = Paths("Main", 10);
                it.randomSectorTemplateResourcePathList = Paths("Random", randoms);
            });
        sectors.Construct();
        return sectors;
    }

    /// <summary>
    /// Looked up at each use, since a test may call Sectors twice and needs the save of the latest
    /// game.
    /// </summary>
    static CoreSaveData Core => Singleton.Get<GameManager>()!.CoreSaveData;

    /// <summary>
    /// Levels 0 to 2 are the tutorial and 3 to 12 the main list, so 12 - 3 = 9 gives Main9. From 13
    /// on the five random sectors repeat: 18 - 13 = 5, which is 0 modulo 5. A negative level gets
    /// the first sector.
    /// </summary>
    [Theory]
    [InlineData(0, "Tutorial0")]
    [InlineData(3, "Main0")]
    [InlineData(12, "Main9")]
    [InlineData(13, "Random0")]
    [InlineData(18, "Random0")]
    [InlineData(-4, "Tutorial0")]
    public void EveryLevelHasItsSector(int level, string name) =>
        Assert.Equal(name, Sectors().GetSpawnSector(level)!.Entity.Name);

    [Fact]
    public void ThereIsAlwaysARoad()
    {
        // With no random sectors the main list repeats: 14 - 3 = 11, which is 1 modulo 10.
        var sectors = Sectors(randoms: 0);
        Assert.Equal("Main1", sectors.GetSpawnSector(14)!.Entity.Name);
        // Level 3 now points to a path without a template. The next sector in the list takes its
        // place, and the log names the missing path.
        sectors.sectorTemplateResourcePathList[0] = "Gone";
        Assert.Equal("Main1", sectors.GetSpawnSector(3)!.Entity.Name);
        Assert.Contains(Log.Errors, line => line.Contains("Gone"));
    }

    [Fact]
    public void ADoorLeadsToTheNextLevel()
    {
        // Total level 5 is entry 5 - 3 = 2 of the main list, and the one after it is the bonus
        // sector Main3.
        var sectors = Sectors(saved: core => core.TotalSectorLevel = core.LevelNumber = 5);
        PlayOn(.3f);
        Assert.Equal("Main2 (Clone)", sectors.CurrentSector!.Entity.Name);

        // Behind this door lies the bonus sector.
        var door = Entity.New("door").Add<SectorDoor>();
        Road.Say(new OnSectorDoorTriggeredREvent(door, SectorTypes.Bonus, null));
        // Won at once, and who closes the game now keeps it; the next road comes a little later.
        Assert.Equal((6, 6, 1, 0), Counters);
        Assert.Equal("Main2 (Clone)", sectors.CurrentSector!.Entity.Name);
        PlayOn(.3f);
        Assert.Equal("Main3 (Clone)", sectors.CurrentSector!.Entity.Name);

        // The old road lies under the player for a while.
        Assert.Equal(2, Scenes.All<SectorBase>().Count);
        PlayOn(5);
        Assert.Single(Scenes.All<SectorBase>());

        // Two more wins raise both totals from 6 to 8, but together they raise SectorLevel by only
        // one.
        sectors.LevelUpSector(SectorTypes.Boss, triggerLevelStartedEvent: true);
        sectors.LevelUpSector(SectorTypes.Level, triggerLevelStartedEvent: true);
        Assert.Equal((8, 8, 1, 1), Counters);
        Assert.Equal(1, sectors.CurrentPlayedLevelCount);
    }

    [Fact]
    public void ALevelCountsWithItsBossAndNotAgainAtTheDoor()
    {
        var sectors = Sectors(saved: core => core.TotalSectorLevel = core.LevelNumber = 5);
        PlayOn(.3f);
        Road.Say(new OnBossDeathREvent(null!));
        Assert.Equal((6, 6, 0, 1), Counters);
        // The boss has already won this level, so passing its door must leave the counters as they
        // are.
        var door = Entity.New("door").Add<SectorDoor>();
        Road.Say(new OnSectorDoorTriggeredREvent(door, SectorTypes.Level, null));
        Assert.Equal((6, 6, 0, 1), Counters);

        // The next road is a bonus, and a level of its own.
        PlayOn(.3f);
        // The two calls count as one win: the totals go from 6 to 7, and the bonus and sector
        // counters rise by one each.
        sectors.WinLevel();
        sectors.WinLevel();
        Assert.Equal((7, 7, 1, 2), Counters);
    }

    /// <summary>
    /// The expected tuples in the tests follow this order.
    /// </summary>
    static (int Total, int Number, int Bonus, int Level) Counters =>
        (Core.TotalSectorLevel, Core.LevelNumber, Core.BonusSectorLevel, Core.SectorLevel);

    [Fact]
    public void AnOldSaveThatKnowsOnlySectorsGoesOnWhereItWas()
    {
        // Only SectorLevel is set, and the manager has to carry it over: 7 - 3 = 4 gives Main4,
        // and the next win makes 8 of the 7.
        var sectors = Sectors(saved: core => core.SectorLevel = 7);
        PlayOn(.3f);
        Assert.Equal("Main4 (Clone)", sectors.CurrentSector!.Entity.Name);
        sectors.LevelUpSector(SectorTypes.Level, triggerLevelStartedEvent: true);
        Assert.Equal((8, 8, 0, 8), Counters);

        // Also when the level is won before the road began.
        sectors = Sectors(saved: core => core.SectorLevel = 7);
        // No frame has been played here, so the old counter must be carried over by the win
        // itself: 7 + 1 = 8.
        sectors.LevelUpSector(SectorTypes.Boss, triggerLevelStartedEvent: true);
        Assert.Equal(8, Core.TotalSectorLevel);
    }

    /// <summary>
    /// Rates are pairs of level and rate, split by # or a comma. 25 and 45 are both 10 plus a
    /// multiple of 5, while 8 lies below 10 and keeps rate 1 in spite of its pair. Negative and NaN
    /// rates are passed over, so the third pair for 25 counts. A rule that starts with 0, or ends
    /// with 1, leaves the rate at 1.
    /// </summary>
    [Theory]
    [InlineData("1,10,5,1,0", "25#1.5/32#30", 25, 1.5f)]
    [InlineData("1,10,5,1,0", "25#1.5/45,2", 45, 2)]
    [InlineData("1,10,5,1,0", "25#-3/25#NaN/25#2", 25, 2)]
    [InlineData("1,10,5,1,0", "8#2", 8, 1)]
    [InlineData("0,10,5,0,0", "25#1.5", 25, 1)]
    [InlineData("1,10,5,1,1", "25#1.5", 25, 1)]
    public void SomeLevelsAreHarder(string rule, string rates, int level, float rate)
    {
        // The save counts levels from 0, so level 25 is stored as 24.
        var sectors = Sectors(saved: core => core.TotalSectorLevel = level - 1);
        Remote.Set("v18_level_hardness_settings", rule);
        Remote.Set("v18_level_hardness_rate_settings", rates);
        sectors.CheckLevelHardness();
        Assert.Equal(rate, sectors.LevelHardnessRate);
    }

    [Fact]
    public void ALevelIsNotHardenedAgainWhenItIsTriedAgain()
    {
        var sectors = Sectors(saved: core => core.TotalSectorLevel = 24);
        Remote.Set("v18_level_hardness_settings", "1,10,5,1,0");
        Assert.True(IsDue());
        Assert.False(IsDue());
        Core.TotalSectorLevel = 29;
        Assert.True(IsDue());

        // The arguments are the same at each call, so a changed answer can only come from the
        // level in the save or from what the call before remembered.
        bool IsDue() =>
            sectors.CheckLastHardenedLevel(
                "v18_level_hardness_settings",
                "0,10,5,0,0",
                "LevelHardness",
                "_sw",
                isShooterLevel: false
            );
    }
}
