/*
 * Checks the end of a shooter level: the numbers on its walls, the distance kept after a crash,
 * the pay on arrival and the breaking of a column. The wall numbers come straight from
 * FinaleSettings. The other tests call At for a running gunner and a ScoreManager, then Build for
 * a finale whose start line is at z 100. Cross then raises the detectors by hand in place of
 * driving, so the order of the crossings is the test's own. Saved progress goes through Core.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class FinaleTests
{
    /// <summary>
    /// Looked up on each use, so it belongs to the game of the running test; a Gunner has to exist
    /// first.
    /// </summary>
    static CoreSaveData Core => FreshGame.Get<GameManager>().CoreSaveData;

    /// <summary>
    /// With no podium the steps after 60 are 160 each (60, 220, 380, 540). One podium raises the
    /// step to 180 (60 to 240) and adds five walls.
    /// </summary>
    [Theory]
    [InlineData(0, 16, new[] { 20, 20, 40, 60, 220, 380, 540 })]
    [InlineData(1, 21, new[] { 20, 20, 40, 60, 240 })]
    public void WallsGrowWithEachPodium(int podiums, int count, int[] first)
    {
        Loop.Reset();
        var settings = new FinaleSettings(podiums);
        Assert.Equal(count, settings.WallNumbers().Count());
        Assert.Equal(first, settings.WallNumbers().Take(first.Length));
    }

    /// <summary>Numbers that the rule would carry past the largest one, or divide by nothing.</summary>
    [Theory]
    [InlineData("st0_alternative_bonus_start_count", "0")]
    [InlineData("st0_alternative_bonus_wall_increase_amount", "-5")]
    [InlineData("st0_alternative_bonus_wall_increase_period_count", "0")]
    [InlineData("st0_alternative_bonus_start_max_wall_count", "-90")]
    [InlineData("st0_alternative_bonus_start_max_wall_count", "2000000000")]
    public void NoSettingBreaksTheRowOfWalls(string key, string value)
    {
        Loop.Reset();
        Remote.Set(key, value);
        // Growth adds up over the podiums, so 40 of them push a strange setting much further than
        // 0 does.
        foreach (int podiums in new[] { 0, 3, 40 })
        {
            var numbers = new FinaleSettings(podiums).WallNumbers().ToList();
            Assert.InRange(numbers.Count, 1, 200);
            // Numbers may repeat but never fall. An overflow would show as a negative number after
            // a large one. With the first at least 1, the order makes all of them at least 1.
            Assert.Equal(numbers.Order(), numbers);
            Assert.True(numbers[0] >= 1);
        }
    }

    /// <summary>16 walls from 15 metres on, the podium 20 metres behind the last.</summary>
    static LevelEndTypeDefault Build(int podiums = 4)
    {
        Catalog.Template(
            "column",
            () =>
            {
                var root = Entity.New("column");
                root.Add<LevelEndBreakableColumn>(it =>
                {
                    it.levelEndPlayerDetector = root.Add<PlayerDetector>();
                    it.myText = Entity.New("number", root).Add<WorldText>();
                    it.sliceTargetBase = root.Add<SliceTargetBase>(target =>
                        target.bulletDetector = root.Add<BulletDetector>()
                    );
                });
                return root;
            }
        );
        Catalog.Template(
            "wall",
            () =>
                Entity
                    .New("wall")
                    .Add<LevelEndWallDefault>(it =>
                        it.bonusCubeBlueprint = Catalog.Load<LevelEndBreakableColumn>("column")
                    )
                    .Entity
        );
        var line = Entity.New("line");
        var finish = Entity.New("finish");
        var finale = Entity
            .New("finale")
            .Add<LevelEndTypeDefault>(it =>
            {
                it.levelEndWallBlueprint = Catalog.Load<LevelEndWallDefault>("wall");
                it.levelEndPlayerDetector = line.Add<PlayerDetector>();
                it.highScoreObject = Entity.New("sign").Add<LevelEndHighScore>();
                it.bonusEnd = finish.Add<LevelEndFinish>(end =>
                {
                    end.playerDetection = finish.Add<PlayerDetector>();
                    // Each podium is named after its index, which lets a test tell by name which
                    // one is active.
                    end.alternativeObjectList =
                    [
                        .. Enumerable
                            .Range(0, podiums)
                            .Select(i => Entity.New($"{i}", finish).Add<LevelEndPodium>()),
                    ];
                });
            });
        finale.GenerateBonus(new Vector3(0, 0, 100));
        return finale;
    }

    /// <summary>
    /// Raises the event directly, so the player's position doesn't decide whether a detector fires,
    /// though it does decide the distance that is measured.
    /// </summary>
    static void Cross(PlayerDetector? detector, Gunner gunner) =>
        detector!.TriggerEnter.Raise(gunner.Player);

    static Gunner At(float z)
    {
        var gunner = new Gunner();
        var money = Entity.New("money").Add<ScoreManager>();
        // No scene is loaded that would start this manager, so both steps are called by hand, in
        // this order.
        money.Construct();
        money.StartInitialization();
        gunner.Player.Entity.SetZ(z);
        gunner.State.ChangeGameState(GameState.InGame);
        Gunner.Run(.02f);
        return gunner;
    }

    /// <summary>
    /// The distance counts from the start line; past the last wall it is five metres before its end.
    /// </summary>
    [Theory]
    [InlineData(150, 0, 50)]
    [InlineData(600, 0, 250)]
    [InlineData(150, 80, 80)]
    [InlineData(600, 260, 260)]
    public void ACrashEndsTheRunAndKeepsTheBestDistance(float z, float before, float best)
    {
        // With the line at 100, a crash at 150 gives 50 and one at 600 is held to 250. The last
        // two cases have a better distance saved, 80 against 50 and 260 against 250, which must
        // stay.
        var gunner = At(z);
        Core.HighDistance = before;
        var finale = Build();
        Cross(finale.levelEndPlayerDetector, gunner);
        Assert.Equal(GameState.Bonus, gunner.State.CurrentState);
        var column = finale.Entity.Below<LevelEndBreakableColumn>()!;
        Cross(column.levelEndPlayerDetector, gunner);
        // A second crash in the same run must change nothing.
        Cross(column.levelEndPlayerDetector, gunner);
        Assert.Equal(GameState.Finished, gunner.State.CurrentState);
        // The gunner may have moved a little during the short run in At, hence the tolerance.
        Assert.Equal(best, Core.HighDistance, .3f);
        // Time for anything that follows the end with a delay: a crash must neither count as an
        // arrival nor pay.
        Gunner.Run(1.1f);
        Assert.Equal((0, 0), (Core.LevelEndCompleteCount, (int)Core.ActiveScore));
    }

    /// <summary>Each arrival pays more and shows the next podium.</summary>
    [Fact]
    public void TheThirdArrivalPaysThreeTimesAsMuch()
    {
        var gunner = At(370);
        // Set before Build, because the finale picks its podium from this count: two arrivals so
        // far select the podium with index 2.
        Core.LevelEndCompleteCount = 2;
        var finale = Build();
        Assert.Equal("2", finale.bonusEnd!.ActivePodium!.Entity.Name);
        // Only from the finale on.
        Cross(finale.bonusEnd.playerDetection, gunner);
        Assert.Equal(2, Core.LevelEndCompleteCount);
        Cross(finale.levelEndPlayerDetector, gunner);
        Cross(finale.bonusEnd.playerDetection, gunner);
        // The repeated crossing must not count. One arrival takes the count from 2 to 3 and pays 3
        // times 1000; two would leave 4.
        Cross(finale.bonusEnd.playerDetection, gunner);
        Assert.Equal((3, 3000), (Core.LevelEndCompleteCount, (int)Core.ActiveScore));
    }

    /// <summary>A rest below one point holds nothing up.</summary>
    [Fact]
    public void AColumnTakesItsNumberOfDamageAndPaysOnce()
    {
        _ = At(0);
        var column = Build().Entity.Below<LevelEndBreakableColumn>()!;
        var hits = column.sliceTargetBase!.bulletDetector!.TriggerEnter;
        var shown = new List<string>();
        // The first wall holds 20. Hits of 6.4 leave 13.6, shown as 14, then 7.2, shown as 7, then
        // 0.8. That is below one point, so the column breaks and its text stays at 7.
        for (int i = 0; i < 3; i++)
        {
            hits.Raise(6.4f);
            shown.Add(column.myText!.Text);
        }
        Assert.Equal(["14", "7", "7"], shown);
        Assert.False(column.myText!.Entity.Shown);
        // A hit on the broken column must not pay again, so the score stays at 10.
        hits.Raise(6);
        Assert.Equal(10, FreshGame.Get<ScoreManager>().GameScore.Value);
    }
}
