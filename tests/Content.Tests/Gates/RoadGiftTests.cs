/*
 * Checks the two gifts that lie on the road, a second hand and a helper cannon. Each test lets a
 * hero run through the gift's chunk, then looks at what he has and at the claimed flag in the
 * offer save data.
 */
using Ashbrand.Content.Tests.Moments;
using Ashbrand.Game;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Tests.Gates;

public class RoadGiftTests
{
    static void RunThrough(MomentRun run)
    {
        run.Moment.Get<ChunkGroupBase>()!.Build();
        run.RunTo(6);
        Play(1);
    }

    [Fact]
    public void ASecondHandIsGivenOnce()
    {
        var run = new MomentRun(aside: -1.5f, "Gates/Hand gift");
        RunThrough(run);
        Assert.True(run.Hero.ClonePlayerHand.IsAlive());
        Assert.True(Singleton.Get<GameManager>()!.OfferSaveData.FreeDualHandClaimed);
        // The flag is set by now, so a new copy at the hero's own place must build without its
        // gift, even a hidden one.
        var later = Catalog.Load<Entity>("Gates/Hand gift")!.Copy(null, run.Hero.Entity.Position);
        later.Get<ChunkGroupBase>()!.Build();
        Play(.1f);
        Assert.Null(later.Below<DisplayPoint>(hidden: true));
    }

    [Fact]
    public void TheFirstCannonIsLentForTheRun()
    {
        var run = new MomentRun(0, "Gates/Helper gift");
        RunThrough(run);
        var cannons = Singleton.Get<SwordHelperManager>()!;
        Assert.NotNull(cannons.Below<SwordHelperController>());
        // The cannon is there, yet does not count as owned.
        Assert.False(cannons.CheckHaveHelper());
        Assert.True(Singleton.Get<GameManager>()!.OfferSaveData.FreeHelperClaimed);
    }
}
