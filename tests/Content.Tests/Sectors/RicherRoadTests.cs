/*
 * Checks two ways in which rewards grow: with the prizes counted for the corridor finale, and with
 * the level for targets behind a portal. Each test writes Records.Core after the reset and before
 * it loads the road, then takes the road's first target through FirstOf and reads its reward.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Sectors;

public class RicherRoadTests
{
    [Fact]
    public void EachFurtherPrizeMakesTheRoadBehindItRicher()
    {
        int first = WorthBehind(prizes: 1);
        Assert.True(first > 0);
        Assert.Equal(first + 300, WorthBehind(prizes: 4));
    }

    static int WorthBehind(int prizes)
    {
        Loop.Reset();
        GameContent.Register();
        Records.Core.ActiveHorizontalHighScoreSegmentHolderIndex = prizes;
        var finale = Catalog.Load<Entity>("Finales/Corridor")!.Get<HorizontalChunkHighScore>()!;
        return FirstOf(finale.swordLevel!).rewardValue;
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(61, 1.5f)]
    public void PortalsPayHalfAsMuchAgainFromSomeLevelOn(int level, float share)
    {
        Loop.Reset();
        GameContent.Register();
        // The record is one below the level meant: 59 still pays the plain reward, 60 pays half as
        // much again, rounded up.
        Records.Core.LevelNumber = level - 1;
        var target = FirstOf(Catalog.Load<Entity>("Portals/Axe 12")!);
        var plain = Catalog.Load<Entity>($"Targets/{target.myID}")!.Get<SliceTargetBase>()!;
        Assert.Equal(MathF.Ceiling(plain.rewardValue * share), target.rewardValue);
    }

    /// <summary>As it stands there once the player has come.</summary>
    static SliceTargetBase FirstOf(Entity road)
    {
        var things = road.AllBelow<SectorObjectCreator>(hidden: true)
            .SelectMany(it => it.sliceTargetDataToParentDict.Values)
            .SelectMany(it => it.ValueList);
        // A line starts with the catalog path of its target, up to the first '&'.
        string path = things.First().Split('&')[0];
        var target = Catalog.Load<Entity>(path)!.Copy().Get<SliceTargetBase>()!;
        Play(.1f);
        return target;
    }
}
