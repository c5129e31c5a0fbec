/*
 * Checks the barrel that a Breaker bursts: what it pays and where its staves go. Stand builds a
 * barrel with one held stave, and Touch plays a passing edge against it, so Orchard must come
 * first because it resets the loop.
 */
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Targets;

public class BreakableTests
{
    static BreakTargetBarrel Stand(int reward = 10)
    {
        var entity = Entity.New("barrel");
        var skin = entity.Add<Collider>();
        var stave = Entity.New("stave", entity).Add<Body>(it => it.Held = true);
        return entity.Add<BreakTargetBarrel>(it =>
            (it.rewardValue, it.mainCollider, it.rbs) = (reward, skin, [stave])
        );
    }

    static void Touch(Component barrel, bool isBreaker)
    {
        var edge = Entity.New("edge");
        // The edge stands .9 behind the barrel in Z, so the stave must leave towards positive Z.
        edge.Position = barrel.Entity.Position - Vector3.UnitZ * .9f;
        edge.Add<Collider>();
        if (isBreaker)
            edge.Add<Breaker>();
        Play(2 * FrameSeconds);
        edge.Remove();
        Play(1 * FrameSeconds);
    }

    [Fact]
    public void OnlyABreakerBurstsItAndOnlyOnce()
    {
        var orchard = new Orchard();
        var barrel = Stand();
        Touch(barrel, isBreaker: false);
        Assert.Equal((0, true), (orchard.Money, barrel.rbs[0].Held));
        Touch(barrel, isBreaker: true);
        // The collider is on for the second edge, so money staying at 10 shows that a burst barrel
        // pays nothing more.
        barrel.mainCollider!.On = true;
        Touch(barrel, isBreaker: true);
        Assert.Equal((10, false), (orchard.Money, barrel.rbs[0].Held));
        Play(.1f);
        // Away from whatever touched it.
        Assert.True(barrel.rbs[0].Velocity.Z > 4);
        Assert.Empty(Log.Errors);
    }

    /// <summary>Levels as they are shown.</summary>
    [Theory]
    [InlineData(59, 10, 10)]
    [InlineData(60, 10, 15)]
    [InlineData(60, 7, 11)]
    public void ItPaysMoreOnLateRoads(int level, int reward, int paid)
    {
        // The saved number is one below the shown level. From level 60 on half is added: 7 becomes
        // 10.5 and pays 11.
        var orchard = new Orchard(game => game.CoreSaveData.ActiveLevelNumber = level - 1);
        Touch(Stand(reward), isBreaker: true);
        Assert.Equal(paid, orchard.Money);
    }
}
