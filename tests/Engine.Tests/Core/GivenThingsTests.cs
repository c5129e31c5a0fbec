/*
 * Checks that the calendar, the dice and the number texts come out the same in each run. Clock and
 * Dice are shared static state, so the tests of them begin with Loop.Reset, which also takes the
 * dice back to the start of their row.
 */
namespace Ashbrand.Engine.Tests.Core;

/// <summary>Time, chance and numbers are the same on every machine.</summary>
public class GivenThingsTests
{
    [Fact]
    public void TheCalendarMovesWithTheFrames()
    {
        Loop.Reset();
        Frames(4, .5f);

        // Four frames of 0.5 s move the calendar 2 s past noon.
        Assert.Equal(new DateTime(2024, 1, 1, 12, 0, 2), Clock.Utc);
        Assert.Equal(2, Clock.Uptime);
        // Frames count as 0.1 s at most, the calendar knows the truth.
        Assert.Equal(.4f, Clock.Now, 4);
    }

    [Fact]
    public void ChanceRepeatsWithItsSeedAndKeepsItsLimits()
    {
        Loop.Reset();
        int[] Throws() => [.. Enumerable.Range(0, 200).Select(_ => Dice.Int(2, 5))];
        var first = Throws();
        Loop.Reset();
        Assert.Equal(first, Throws());
        // The upper limit is left out, and an empty or reversed range gives its lower limit.
        Assert.Equal([2, 3, 4], first.Distinct().Order());
        Assert.Equal(7, Dice.Int(7, 7));
        Assert.Equal(7, Dice.Int(7, 3));
        Assert.All(Enumerable.Range(0, 100), _ => Assert.InRange(Dice.InBall().Length(), 0, 1));
    }

    [Theory]
    [InlineData(-.2, "0", "0")]
    [InlineData(-.6, "0", "-1")]
    [InlineData(1234.5, "0.00", "1234.50")]
    public void NumbersReadTheSameEverywhere(double value, string format, string text) =>
        Assert.Equal(text, Numbers.Text(value, format));
}
