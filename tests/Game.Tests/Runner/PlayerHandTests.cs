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
}
