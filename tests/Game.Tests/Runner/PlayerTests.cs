/*
 * Checks the player's sword through breaking, reviving and the sharing with a second hand. Each
 * test starts from a fresh Rig whose level 3 parts give a sword of durability 300, and plays time
 * between the calls because swords and hands come and go over a while.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using R3;

namespace Ashbrand.Game.Tests.Runner;

public class PlayerTests
{
    /// <summary>
    /// The durability runs in a straight line from 2.97 at 0 percent to 300 at 100, so 50 gives
    /// (2.97 + 300) / 2, about 151.49. Even 0 percent leaves a little.
    /// </summary>
    [Theory]
    [InlineData(100, 300)]
    [InlineData(50, 151.49f)]
    [InlineData(0, 2.97f)]
    public void AReviveLeavesASwordToGoOnWith(float percent, float durability)
    {
        var rig = new Rig(partLevel: 3);
        int broken = 0;
        ReactiveMessageHelper.OnEvent<PlayerSwordBrokenREvent>().Subscribe(_ => broken++);
        // The sword is still whole, so this revive must change nothing.
        rig.Player.RevivePlayer(percent);
        Assert.Equal(300, rig.Sword.CurrentDurability);

        rig.Sword.DecreaseDurability(100000);
        Play(1);
        Assert.False(rig.Player.MeltedSword.IsAlive());
        rig.Player.RevivePlayer(percent);
        Play(1);
        Assert.Equal((1, durability), (broken, MathF.Round(rig.Sword.CurrentDurability, 2)));
        Assert.Equal(300, rig.Sword.Durability);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void ASecondHandSharesTheSwordUntilTheFinale()
    {
        var rig = new Rig(partLevel: 3);
        rig.Player.CloneHand();
        Play(2);
        var clone = rig.Player.CloneSword!;
        Assert.NotSame(rig.Sword, clone);
        // Both swords show one common durability, twice the 300 of a single one.
        Assert.Equal((600, 600), (rig.Sword.Durability, clone.CurrentDurability));
        Assert.Equal(rig.Sword.Power, clone.Power);
        // The copied blade is gone; what cuts now counts for the clone.
        var cutters = clone.Entity.AllBelow<Slicer>();
        Assert.True(Assert.Single(cutters).IsClone);
        Assert.False(Assert.Single(rig.Sword.Entity.AllBelow<Slicer>()).IsClone);
        // A negative X scale mirrors the hand, making it the other hand.
        Assert.Equal(-1.5f, rig.Player.ClonePlayerHand!.Entity.LocalScale.X, .001f);

        rig.Player.HideCloneHand();
        // The hand is only hidden at this point; entering the finale must remove it altogether.
        Road.Say(new ChunkHighScoreEnterREvent(null!));
        Play(2);
        Assert.Null(rig.Player.ClonePlayerHand);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void AHandThatLeavesIsNotCalledBack()
    {
        var rig = new Rig(partLevel: 3);
        rig.Player.CloneHand();
        Play(2);
        rig.Player.DestroyCloneHand();
        Play(.2f);
        // Called while the hand is still on its way out, where it must not bring the hand back.
        // Only a new CloneHand does that.
        rig.Player.ShowCloneHand();
        Play(1);
        Assert.Null(rig.Player.CloneSword);
        rig.Player.CloneHand();
        Assert.NotNull(rig.Player.CloneSword);
    }
}
