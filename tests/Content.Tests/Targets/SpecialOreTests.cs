/*
 * Checks the special ore from both ends: whether a super ore comes free for a player who follows
 * it, and on which levels the special point holds one. The first test plays a MomentRun; the
 * second loads the scene, sets the level, reads the text of the sector spawned for it and then
 * looks at a copy of the point.
 */
using Ashbrand.Content.Tests.Moments;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Targets;

public class SpecialOreTests
{
    const string Point = "Pickups/special ore";

    /// <summary>It tumbles on with each knock, in front of whoever stays behind it.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1.8f, false)]
    public void ASuperOreIsFreedByWhoFollowsIt(float aside, bool isFreed)
    {
        var run = new MomentRun(aside, "Pickups/super ore");
        run.RunTo(20);
        // Compared as a pair: either it is collected and gone, or it is neither.
        Assert.Equal((isFreed, !isFreed), (SessionStatic.SuperOreCollected, run.Moment.IsAlive()));
    }

    [Theory]
    [InlineData(9, CollectableTypes.Ore)]
    [InlineData(10, CollectableTypes.SuperOre)]
    [InlineData(22, CollectableTypes.SuperOre)]
    [InlineData(30, CollectableTypes.SuperOre)]
    public void TheRoadsOfSomeLevelsHaveOne(int level, CollectableTypes kind)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(1);
        // Both numbers count from zero, so level 10 is 9 here. It is set before the point is
        // copied, since the kind of its collectable depends on the level.
        Singleton.Get<GameManager>()!.CoreSaveData.ActiveLevelNumber = level - 1;
        var sector = Singleton.Get<SectorManager>()!.GetSpawnSector(level - 1)!;
        var lines = sector
            .Entity.AllBelow<SectorObjectCreator>(hidden: true)
            .SelectMany(it => it.sliceTargetDataToParentDict.Values)
            .SelectMany(it => it.ValueList);
        Assert.Single(lines, line => line.StartsWith(Point, StringComparison.Ordinal));

        var point = Catalog.Load<Entity>(Point)!.Copy(null, Vector3.UnitZ * -50);
        Play(.1f);
        Assert.Equal(kind, point.Below<CollectableBase>()!.collectableType);
    }
}
