/*
 * Checks the bouncing knife, first as one of the knives a holder throws when struck, then on its
 * own flight between the edges of the road.
 */
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class KnifeTests
{
    /// <summary>Every second blow throws one; the last one ends the holder.</summary>
    [Fact]
    public void AHolderThrowsItsKnivesAndEnds()
    {
        _ = new Orchard();
        // With health 1000 a few blows of the sword cannot kill the holder, so its end must come
        // from the last knife.
        var holder = Grow(it => it.health = 1000);
        var stack = Entity.New("stack");
        var knives = Enumerable
            .Range(0, 2)
            .Select(_ => Entity.New("knife", stack).Add<BouncyThrowKnife>())
            .ToList();
        var way = Entity.New("way");
        way.LocalAngles = new Vector3(0, 30, 0);
        holder.Entity.Add<SliceTargetThrowBouncyKnife>(it =>
        {
            (it.sliceTarget, it.hitCountPerKnife, it.throwRoot) = (holder, 2, stack);
            (it.throwKnifes, it.anglesPoints) = ([.. knives], [way, way]);
        });
        Touch(holder, it => it.isPlayer = true);
        // A knife still under the stack has not been thrown. With two blows a knife, the first
        // leaves on blow two and the second on blow four.
        Assert.Equal(stack, knives[0].Entity.Parent);
        Touch(holder, it => it.isPlayer = true);
        Assert.NotEqual(stack, knives[0].Entity.Parent);
        Assert.Equal(stack, knives[1].Entity.Parent);
        Touch(holder, it => it.isPlayer = true);
        Assert.False(holder.IsKilled);
        Touch(holder, it => it.isPlayer = true);
        Assert.True(!holder.IsAlive() || holder.IsKilled);
    }

    /// <summary>Also when a frame takes long.</summary>
    [Fact]
    public void AKnifeFliesFromEdgeToEdgeAndVanishes()
    {
        _ = new Orchard();
        var knife = Entity.New("knife").Add<BouncyThrowKnife>();
        knife.Init(5, 3, 10);
        knife.ExecuteHit(30);
        int turns = 0;
        for (float angle = 30; knife.IsAlive() && turns < 100; angle = knife.MoveAngle)
        {
            // A turn shows as a changed MoveAngle between two steps. The position must stay within
            // 1.5 of the middle, half of the 3 given to Init, also right after a turn.
            Play(.02f);
            Assert.InRange(knife.Entity.Position.X, -1.5f, 1.5f);
            turns += knife.MoveAngle != angle ? 1 : 0;
        }
        Assert.InRange(turns, 3, 5);
    }
}
