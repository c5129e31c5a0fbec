namespace Ashbrand.Engine.Tests.Time;

public class CurveTests
{
    [Fact]
    public void StraightKeysAreJoinedStraight()
    {
        var curve = Curve.Of((1, 10), (3, 30));
        Assert.Equal([10, 15, 20, 30], new[] { 0, 1.5f, 2, 9 }.Select(curve.At));

        curve.Add(2, 0);
        Assert.Equal([5, 0, 15], new[] { 1.5f, 2, 2.5f }.Select(curve.At));

        curve.RemoveAt(1);
        Assert.Equal(20, curve.At(2), 4);
        Assert.Equal(3, curve.LastTime);
    }

    [Fact]
    public void EaseInOutRestsAtBothEnds()
    {
        var curve = Curve.EaseInOut(1, 10, 3, 20);
        // u = 0.25: 3 x 0.0625 - 2 x 0.015625 = 0.15625
        Assert.Equal(11.5625f, curve.At(1.5f), 4);
        Assert.Equal(15, curve.At(2), 4);
    }

    [Fact]
    public void GradientsMixTheirNeighbours()
    {
        var gradient = Gradient.Of((.5f, Colour.Black), (1, Colour.White));
        Assert.Equal(Colour.Black, gradient.At(0));
        Assert.Equal(.5f, gradient.At(.75f).G, 4);
        Assert.Equal(Colour.White, gradient.At(2));
    }
}
