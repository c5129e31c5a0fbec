using System.Diagnostics;

namespace Ashbrand.Desktop.Tests;

public class FrameClockTests
{
    /// <summary>Frames are told as exact sixtieths, and still the game's second is a real one.</summary>
    [Fact]
    public void TheGameRunsAsFastAsTheWorld()
    {
        Loop.Reset();
        var clock = new FrameClock();
        clock.Next(60);
        var real = Stopwatch.StartNew();
        double told = 0;
        for (int i = 0; i < 40; i++)
            told += clock.Next(60);

        Assert.InRange(told / real.Elapsed.TotalSeconds, .98, 1.02);
    }
}
