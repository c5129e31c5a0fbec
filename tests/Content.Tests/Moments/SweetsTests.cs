using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Moments;

public class SweetsTests
{
    /// <summary>Two lollipops on the left, a barrel on the right; in the middle the sword meets none.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1.2f, "Lollipop,Lollipop")]
    [InlineData(-1.2f, "Barrel")]
    public void TheyBurstAtTheBladeOfWhoSteersThere(float aside, string burst)
    {
        var run = new MomentRun("sweets", aside);
        run.RunTo(20);
        var broken = run
            .Moment.AllBelow<BreakTargetBase>()
            .Where(it => !it.mainCollider!.On)
            .Select(it => it.Entity.Name);
        Assert.Equal(burst, string.Join(',', broken));
        Assert.Empty(Log.Errors);
    }
}
