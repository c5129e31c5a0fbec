/*
 * Checks how the player's hand answers to blows and which animation pose it takes. The first test
 * builds a bare hand and measures the height of its arm; the second uses a whole Rig and reads the
 * weights of the poses while messages change the kind of stretch.
 */
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Tests.Runner;

public class PlayerHandTests
{
    /// <summary>
    /// Angles wrap around: 357 is 3 degrees to the other side and still counts as ahead, 356 is 4
    /// degrees and does not.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(357, true)]
    [InlineData(356, false)]
    public void BouncesWhileTheSwordPointsAhead(float yaw, bool isBouncing)
    {
        Loop.Reset();
        var root = Entity.New("hand");
        var arm = Entity.New("arm", root);
        arm.LocalPosition = new Vector3(0, .5f, 0);
        var hand = root.Add<PlayerHand>(it =>
        {
            it.impactRoot = arm;
            it.swingRoot = Entity.New("swing", root);
            it.swingRoot.LocalAngles = new Vector3(0, yaw, 0);
        });
        hand.ImpactHand();
        Play(.05f);
        Assert.Equal(isBouncing ? 1.5f : .5f, arm.LocalPosition.Y, .01f);
        // This blow may land while the arm is still raised. The arm must come back to 0.5 all the
        // same, so the raised height must not be taken for its resting place.
        hand.ImpactHand();
        Play(.2f);
        Assert.Equal(.5f, arm.LocalPosition.Y);
    }

    [Fact]
    public void TakesThePoseOfTheStretchAgainAfterARevive()
    {
        var rig = new Rig(partLevel: 3);
        Assert.Equal((1, 0), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));
        Road.Say(new OnPatternCutTriggerEnterREvent());
        Play(.5f);
        Assert.Equal((0, 1), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));

        // Nothing stuns a hand that cuts from above.
        rig.Player.StunPlayer(-5, .4f);
        Assert.Equal((1, 0), (rig.Weight("VerticalSlice"), rig.Weight("Stun")));

        rig.Player.BreakSword(false);
        Play(1);
        rig.Player.RevivePlayer(50);
        Play(.5f);
        // No exit message was sent, so the stretch is still on after the break and the new sword
        // starts in the cutting pose.
        Assert.True(rig.Hand.PatternCutActive);
        Assert.Equal((0, 1), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));
        // The swing keeps its pace, although the pose began anew.
        Assert.Equal(4, rig.Hand.HandAnimator!.GetFloat("SliceSpeed"));

        Road.Say(new OnPatternCutTriggerExitREvent());
        Play(.5f);
        Assert.Equal((1, 0), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));
        Assert.Empty(Log.Errors);
    }
}
