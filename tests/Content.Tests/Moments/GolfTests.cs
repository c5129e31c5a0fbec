using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Moments;

public class GolfTests
{
    /// <summary>
    /// Two blows lead to a hole, and the side from which the second one comes decides to which. The
    /// course grows out of one point first, as every stretch of road does.
    /// </summary>
    [Theory]
    [InlineData(-.4f, 5)]
    [InlineData(.4f, 3)]
    public void TheBallGoesFromTeeToTeeAndIntoTheHoleOnTheOtherSide(float aside, int coins)
    {
        Loop.Reset();
        GameContent.Register();
        var course = Catalog.Load<Entity>("Moments/golf")!.Copy();
        course.LocalScale = Vector3.Zero;
        Tween.Scale(course, 1, .2f);
        Play(1);
        var ball = course.Below<GolfBallController>()!;

        Strike(ball, .4f);
        Play(1.6f);
        float way = ball.Entity.Position.Z;
        Strike(ball, aside);
        Play(3);
        Assert.True(ball.Entity.Position.Z > way + 3);
        var paid = course.AllBelow<CollectableBase>().ToList();
        Assert.Equal(coins, paid.Count);
        // Each on a ring of its own.
        Assert.Equal(coins, paid.Select(it => it.Entity.Position.Z).Distinct().Count());
    }

    static void Strike(GolfBallController ball, float aside)
    {
        var blade = Entity.New("Blade");
        blade.Add<Collider>(it => it.IsSensor = true);
        blade.Add<Slicer>(it => it.isPlayer = true);
        blade.Position = ball.Entity.Position + new Vector3(aside, .5f, 0);
        Play(.05f);
        blade.Remove();
        Play(.05f);
    }
}
