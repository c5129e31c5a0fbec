/*
 * Checks the bowling ball: how blows enlarge it, how far it rolls through targets, and what it
 * does to those it flattens or flings. Lay builds an Orchard and a ball at Z 2 with health 1,
 * which a test can change before the ball is added.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class BowlingTests
{
    static BowlingBall Lay(Action<BowlingBall>? set = null)
    {
        _ = new Orchard();
        var place = Put("ball");
        place.SetZ(2);
        var (size, turning) = (Entity.New("size", place), Entity.New("turning", place));
        return place.Add<BowlingBall>(it =>
        {
            (it.scaleRoot, it.rotateRoot, it.health) = (size, turning, 1);
            set?.Invoke(it);
        });
    }

    [Fact]
    public void BlowsMakeItLargerUpToItsLimit()
    {
        var ball = Lay(it => (it.maxScale, it.maxHealth) = (1.4f, 3));
        // Three blows would raise health from 1 to 4, so the 3 at the end shows the limit. The
        // scale is reached over time and needs the .3 seconds.
        for (int blow = 0; blow < 3; blow++)
            ball.IncreaseSize();
        Play(.3f);
        Assert.Equal(1.4f, ball.scaleRoot.LocalScale.X, .001f);
        Assert.Equal(3, ball.health);
    }

    /// <summary>9 metres a second; at rest it harms nobody.</summary>
    [Fact]
    public void ItBowlsOverAsMuchAsItHasHealthFor()
    {
        var ball = Lay(it => (it.health, it.col) = (2, null));
        // In two seconds the ball could roll 18 metres, well past the target at 11. It stops short
        // because its health of 2 is spent on the first two.
        var row = new[] { 5f, 8, 11 }.Select(z => (Target: Grow(), z)).ToList();
        foreach (var (target, z) in row)
            target.Entity.SetZ(z);
        ball.StartMove();
        Play(2);
        Assert.Equal([false, false, true], row.Select(it => it.Target.IsAlive()));
        Assert.False(ball.IsAlive());
    }

    [Theory]
    [InlineData(2.9f, true)]
    [InlineData(3, false)]
    public void WhoIsPastItNoLongerSetsItOff(float player, bool rolls)
    {
        var ball = Lay();
        // The ball lies at 2, so the limit is one metre ahead of it: a player at 2.9 still sets it
        // off.
        Singleton.Get<Player>()?.Entity.SetZ(player);
        ball.StartMove();
        Play(.5f);
        Assert.Equal(rolls, ball.Entity.Position.Z > 3);
    }

    [Fact]
    public void ItRollsSomethingFlatOrFlingsItDownTheRoad()
    {
        var ball = Lay(it => it.pressureRoot = Put("squashed"));
        var (flat, flung) = (Grow(), Grow());
        var look = flung.meshRoot = Entity.New("look", flung.Entity);
        ball.PressureTarget(flat);
        ball.PushTarget(flung);
        Play(.5f);
        Assert.Equal([false, true], new[] { flat.IsAlive(), flung.IsAlive() });
        // The flattened target is gone at once, and what remains of it hangs under pressureRoot at
        // height .15.
        Assert.Equal(.15f, ball.pressureRoot!.Children[0].LocalScale.Y, .001f);
        Play(.55f);
        Assert.False(flung.IsAlive());
        Assert.Equal(52, look.Position.Z, .01f);
    }
}
