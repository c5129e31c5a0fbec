/*
 * Measures how far the blade sweeps sideways, once behind the gate and once behind the crowd, with
 * the moment beside the player's path and right on it.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Tests.Moments;

public class SwingGateTests
{
    const float Gate = 5.5f;
    const float End = 16.5f;

    /// <summary>Metres from the leftmost to the rightmost place of the blade, in a second.</summary>
    static float Reach(MomentRun run)
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        for (int frame = 0; frame < 60; frame++)
        {
            Play(FrameSeconds);
            var blade = run.Hero.MeltedSword!.GetSwordPart(SwordPartsType.Power)!.Entity;
            // Follows a point away from the pivot, so that a turn of the blade counts too.
            float x = blade.PointOutside(Vector3.UnitZ * 1.5f).X;
            (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
        }
        return right - left;
    }

    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(0, false)]
    public void TheSwordSweepsOverTheRoadFromTheGateToTheEndOfTheCrowd(float aside, bool sweeps)
    {
        var run = new MomentRun("swing", aside);
        run.RunTo(Gate + 1);
        Assert.Equal(sweeps, Reach(run) > 4);
        // Counted from the start of the moment, so the second spent in Reach is already part of
        // it.
        run.RunTo(End + 1);
        Assert.InRange(Reach(run), .5f, 3);
        Assert.Empty(Log.Errors);
    }
}
