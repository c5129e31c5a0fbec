using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Tests.Runner;

public class PlayerHandTests
{
    [Theory]
    [InlineData(2, true)]
    [InlineData(357, true)]
    [InlineData(356, false)]
    public void Bounces_while_the_sword_points_ahead(float yaw, bool isBouncing)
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
        Road.Run(.05f);
        Assert.Equal(isBouncing ? 1.5f : .5f, arm.LocalPosition.Y, .01f);
        hand.ImpactHand();
        Road.Run(.2f);
        Assert.Equal(.5f, arm.LocalPosition.Y);
    }

    [Fact]
    public void Takes_the_pose_of_the_stretch_again_after_a_revive()
    {
        var rig = new Rig(partLevel: 3);
        Assert.Equal((1, 0), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));
        Road.Say(new OnPatternCutTriggerEnterREvent());
        Road.Run(.5f);
        Assert.Equal((0, 1), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));

        // Nothing stuns a hand that cuts from above.
        rig.Player.StunPlayer(-5, .4f);
        Assert.Equal((1, 0), (rig.Weight("VerticalSlice"), rig.Weight("Stun")));

        rig.Player.BreakSword(false);
        Road.Run(1);
        rig.Player.RevivePlayer(50);
        Road.Run(.5f);
        Assert.True(rig.Hand.PatternCutActive);
        Assert.Equal((0, 1), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));
        // The swing keeps its pace, although the pose began anew.
        Assert.Equal(4, rig.Hand.HandAnimator!.GetFloat("SliceSpeed"));

        Road.Say(new OnPatternCutTriggerExitREvent());
        Road.Run(.5f);
        Assert.Equal((1, 0), (rig.Weight("SwerveSlice"), rig.Weight("VerticalSlice")));
        Assert.Empty(Log.Errors);
    }
}
