/*
 * Runs the three kinds of finale, the corridor, the tower and the road of clusters, and checks how
 * far the heat carries the player and what is saved. Most tests call Start first, because Core and
 * Heat need the game it adds, then set the old best and the heat, and only then add the runner and
 * the finale. Runner counts the messages of the run in an Outcome, while Finale builds the
 * segments common to corridor and tower. Time is moved on with PlayOn, so the expected counts
 * depend on the pace of the cuts.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class FinaleTests
{
    const int Segments = 40;
    /// <summary>
    /// Heat used up by one segment; 20 segments therefore need 140.
    /// </summary>
    const int HeatOfSegment = 7;

    /// <summary>What a finale did.</summary>
    sealed class Outcome
    {
        public int Cuts;
        public int LastCuts;
        public int Swords;
        public int Ends;
        public int NewBests;
    }

    /// <summary>
    /// Looked up anew at each use, so it follows the game that the latest Start has added.
    /// </summary>
    static CoreSaveData Core => Singleton.Get<GameManager>()!.CoreSaveData;

    static InfiniteMainTarget Runner(out Outcome outcome)
    {
        // A lambda can't capture an out parameter, so the listeners count through this second
        // reference to the same object.
        var seen = outcome = new Outcome();
        var bus = new BusListener();
        bus.Hear<OnHighScoreEndedREvent>(_ => seen.Ends++);
        bus.Hear<HorizontalOnHighScoreEndedREvent>(_ => seen.NewBests++);
        bus.Hear<HighScoreSwordAcquiredREvent>(_ => seen.Swords++);
        Catalog.Template("Prize", () => Entity.New("prize"));
        var runner = Entity
            .New("main target")
            .Add<InfiniteMainTarget>(it =>
                it.epicSwordTemplateList.Add(Catalog.Load<Entity>("Prize")!)
            );
        runner.OnSegmentCut.Add(() => seen.Cuts++);
        runner.OnLastSegmentCut.Add(() => seen.LastCuts++);
        // The player is a child of the runner and is carried along by it; its sensor ball is what
        // can touch the finale's collider.
        var body = Entity.New("player", runner.Entity);
        body.Add<Collider>(it => (it.Shape, it.IsSensor) = (new Ball(), true));
        body.Add<Player>();
        return runner;
    }

    static void Heat(int segments)
    {
        var heat = Singleton.Get<HeatManager>();
        // A manager that is already there is used again, so a test can call this more than once
        // without making a second one.
        if (heat == null)
        {
            heat = Entity.New("heat").Add<HeatManager>();
            heat.Construct();
        }
        // Set to zero first, so that the heat is exactly what is asked for and not added to what
        // was there.
        heat.SetHeat(0);
        heat.AddHeat(segments * HeatOfSegment);
    }

    static Entity Finale<T>(Action<T, Entity, List<HighScoreSegment>> set)
        where T : HighScoreChunkBase, new()
    {
        var root = Entity.New("finale");
        root.Add<Collider>(it => it.IsSensor = true);
        var space = Entity.New("space", root);
        var segments = Enumerable
            .Range(0, Segments)
            .Select(_ => Entity.New("segment", space).Add<HighScoreSegment>())
            .ToList();
        // The fields common to both finales are set before the callback, which adds what its own
        // kind needs or replaces them.
        root.Add<T>(it =>
        {
            it.ignoreOpeningAnim = true;
            it.highScoreArrow = Entity.New("arrow", root);
            it.segmentParent = space;
            set(it, space, segments);
        });
        return root;
    }

    static HorizontalChunkHighScore Corridor()
    {
        // Template for the segments that the corridor adds when it grows beyond its first 40.
        Catalog.Template("Segment", () => Entity.New("segment").Add<HighScoreSegment>().Entity);
        var root = Finale<HorizontalChunkHighScore>(
            (it, space, segments) =>
            {
                // Distances along the corridor are written as heights.
                space.LocalAngles = new Vector3(90, 0, 0);
                it.firstScoreSegments = segments;
                it.firstSegmentHolder = space;
                it.segmentTemplate = Catalog.Load<Entity>("Segment")!.Get<HighScoreSegment>();
            }
        );
        return root.Get<HorizontalChunkHighScore>()!;
    }

    static void Start()
    {
        Loop.Reset();
        Road.AddGame();
    }

    [Fact]
    public void TheHeatSaysHowManySegmentsAreCut()
    {
        Start();
        Core.HorizontalHighScoreSegment = 15;
        // 20 beats the old best of 15, so this run also has to report a new best.
        Heat(segments: 20);
        var runner = Runner(out var outcome);
        // Here 1 + 20 * 0.2 = 5 s, so at 5.1 s the cuts are done but the end, due at about 6.3 s,
        // is not yet told.
        Corridor();
        // A second to the first segment, 0.2 s for each, 1.3 s for the new best.
        PlayOn(5.1f);
        float start = 2.2f;
        Assert.Equal((20, 0), (outcome.Cuts + outcome.LastCuts, outcome.Ends));
        // Each segment takes 1.1 and each full ten a further 1.1: 20 * 1.1 = 22 and 2 * 1.1 = 2.2,
        // counted from the start at 2.2.
        Assert.Equal(start + 22 + 2.2f, runner.Entity.Position.Z, .01f);
        PlayOn(1.5f);
        Assert.Equal((1, 1, 0), (outcome.Ends, outcome.NewBests, outcome.Swords));
        Assert.Equal(20, Core.HorizontalHighScoreSegment);
    }

    [Fact]
    public void AWorseRunLeavesTheBestAlone()
    {
        Start();
        Core.HorizontalHighScoreSegment = 15;
        Heat(segments: 0);
        Runner(out var outcome);
        Corridor();
        PlayOn(6);
        // Three are always cut.
        Assert.Equal((3, 1, 0), (outcome.Cuts + outcome.LastCuts, outcome.Ends, outcome.NewBests));
        Assert.Equal(15, Core.HorizontalHighScoreSegment);
    }

    [Fact]
    public void WhoCutsThemAllWinsTheSwordAndRunsOn()
    {
        Start();
        // Heat for 99 segments is more than the corridor holds, so the cuts stop at 40.
        Heat(segments: 99);
        var runner = Runner(out var outcome);
        Corridor();
        PlayOn(1 + 7 + .2f);
        // His before he has it in his hand: the process may die.
        Assert.Equal((40, 0), (outcome.Cuts + outcome.LastCuts, outcome.Swords));
        Assert.Equal(
            (40, 1),
            (Core.HorizontalHighScoreSegment, Core.HorizontalHighScoreSegmentHolderIndex)
        );
        PlayOn(2);
        // The sword takes the place of the usual end: no end is told, and the runner is left
        // without a parent.
        Assert.Equal((1, 0), (outcome.Swords, outcome.Ends));
        Assert.Equal(1, Singleton.Get<GameManager>()!.UpgradeSaveData.ClaimedEpicSwordCount);
        Assert.Null(runner.Entity.Parent);
    }

    /// <summary>In the entrance, and a second before the end, where the old best lies behind him.</summary>
    [Theory]
    [InlineData(20, .1f, 20, 0)]
    [InlineData(20, 4, 20, 0)]
    [InlineData(99, .1f, 40, 1)]
    [InlineData(99, 9, 40, 1)]
    public void WhoClosesTheWindowOnTheWayKeepsWhatHeReaches(
        int heat,
        float seconds,
        int best,
        int swords
    )
    {
        Start();
        Core.HorizontalHighScoreSegment = 15;
        Heat(heat);
        Runner(out var outcome);
        Corridor();
        PlayOn(seconds);
        // No end and no sword has been told yet, so what is found after quitting was settled by
        // the quitting itself.
        Assert.Equal((0, 0), (outcome.Ends, outcome.Swords));

        Loop.Quit();

        // The best is what the heat would have reached, 20 or the full 40, however few segments
        // were cut by then.
        Assert.Equal(best, Core.HorizontalHighScoreSegment);
        Assert.Equal(swords, Singleton.Get<GameManager>()!.UpgradeSaveData.ClaimedEpicSwordCount);
    }

    /// <summary>
    /// With power 910 the corridor gets 60 segments more at the first visit; 706 changes nothing.
    /// </summary>
    [Theory]
    [InlineData(910, 0, 2, 100)]
    [InlineData(706, 0, 0, 40)]
    [InlineData(910, 1, 1, 70)]
    [InlineData(0, 80, 80, 1540)]
    public void TheCorridorGrowsWithThePlayer(int heat, int saved, int blocks, int segments)
    {
        Start();
        Core.HorizontalHighScoreSegmentHolderIndex = saved;
        // More than the longest corridor here, 1540, so the arrow has to stop at the last segment
        // in every row.
        Core.HorizontalHighScoreSegment = 5000;
        Heat(0);
        // The rows give plain heat and not segments, so it is added directly on top of the zero
        // set above.
        Singleton.Get<HeatManager>()!.AddHeat(heat);
        var corridor = Corridor();
        corridor.BuildFirstSegments();
        Assert.Equal(blocks, Core.HorizontalHighScoreSegmentHolderIndex);
        Assert.Equal(segments, corridor.FirstScoreSegments.Count);
        // A best beyond the end is shown at the end.
        Assert.Equal(
            corridor.FirstScoreSegments[^1].Entity.Position.Z,
            corridor.highScoreArrow!.Position.Z,
            .01f
        );
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void TheTowerIsClimbedAsHighAsTheHeatReaches(int segments)
    {
        Start();
        Heat(segments);
        var runner = Runner(out var outcome);
        Finale<ChunkHighScore>((it, _, all) => it.scoreSegments = all);
        PlayOn(.1f);
        // The climb starts with this message, so the time for the cuts is counted from here.
        Road.Say(new HighScoreMoveDirectionChangerEnterREvent());
        PlayOn(segments * .2f + .1f);
        // The division is between whole numbers: 12 segments give 13.2 + 1 * 1.1 = 14.3, and the
        // saved height is 1.5 above that. Without heat nothing is cut, unlike in the corridor with
        // its three, yet the finale still ends.
        float height = segments * 1.1f + segments / 10 * 1.1f;
        Assert.Equal(segments, outcome.Cuts + outcome.LastCuts);
        Assert.Equal(height, runner.Entity.Position.Y, .01f);
        Assert.Equal(height + 1.5f, Core.HighScoreHeight, .01f);
        PlayOn(1.4f);
        Assert.Equal(1, outcome.Ends);
    }

    /// <summary>
    /// The rows fit three clusters plus three for each prize, with the prizes held between 0 and
    /// 50: 3 + 3 * 50 = 153. Two billion times three would not fit in an int, so the limit has to
    /// come before the multiplication.
    /// </summary>
    [Theory]
    [InlineData(-3, 3)]
    [InlineData(1, 6)]
    [InlineData(2_000_000_000, 153)]
    public void TheRoadOfClustersGrowsWithEachPrize(int prizes, int clusters)
    {
        Start();
        Core.LastNewSwordHighScoreSwordIndex = prizes;
        Catalog.Template(
            "Cluster",
            () => Entity.New("cluster").Add<NewSwordHighScoreCluster>().Entity
        );
        var road = Entity
            .New("road")
            .Add<NewSwordHighScore>(it =>
                it.cluster = Catalog.Load<Entity>("Cluster")!.Get<NewSwordHighScoreCluster>()
            );
        // No time has passed, so the clusters must be there as soon as the component is added.
        Assert.Equal(clusters, road.Entity.Children.Count);
    }

    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 0)]
    public void OnlyTheSwordWearsDownOnACluster(bool isSword, float loss)
    {
        Start();
        var player = Entity.New("player").Add<Player>(it => it.On = false);
        var sword = player.MeltedSword = Entity.New("sword").Add<SwordBase>();
        // 40 of 100 lies in the lower half, where wear counts a quarter; the loss of 10 stands for
        // 40 at the full rate.
        sword.SetDurability(100, 40);
        float before = sword.CurrentDurability;
        var wall = Entity.New("wall");
        wall.Add<Collider>(it => it.IsSensor = true);
        wall.Add<NewSwordHighScoreSegment>().Init(8);
        var cutter = Entity.New("cutter");
        cutter.Add<Body>(it => it.Held = true);
        cutter.Add<Collider>(it => it.IsSensor = true);
        // Exactly one of the two flags is set, so the rows differ only in who is cutting. Wall and
        // cutter are both left where they are created and so overlap.
        cutter.Add<Slicer>(it => (it.isPlayer, it.isHelper) = (isSword, !isSword));
        PlayOn(.1f);
        // The lower half of a sword lasts four times as long.
        Assert.Equal(loss, before - sword.CurrentDurability);
    }
}
