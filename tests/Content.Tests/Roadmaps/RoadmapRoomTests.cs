using System.Diagnostics;
using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Tests;
using Ashbrand.Tools;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Roadmaps;

public class RoadmapRoomTests(ITestOutputHelper output)
{
    static RoadmapController3D Maps => Singleton.Get<RoadmapController3D>()!;

    /// <summary>Both roadmaps open from the run scene, rest, and give it back.</summary>
    [Fact]
    public void AnOpenRoadmapLeavesNoGarbage()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        Playing.Play(1);
        Check(Maps.levelRoadmapButton!, Maps.closeLevelRoadmapButton!);
        Check(Maps.roadmapButton!, Maps.closeButton!);
    }

    void Check(Button open, Button close)
    {
        for (int i = 0; i < 2; i++)
        {
            Assert.True(open.Entity.ShownInTree);
            long start = Stopwatch.GetTimestamp();
            open.Press();
            Loop.Frame(Playing.FrameSeconds);
            output.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0.0} ms");
            Playing.Play(6);
            Assert.Equal(0, Garbage.Of(() => Playing.PlayOn(1)));
            close.Press();
            Playing.Play(.5f);
        }
    }
}
