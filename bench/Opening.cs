using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// From the press on a button over the road to the end of the frame that shows what it opens, without drawing.
/// </summary>
static class Opening
{
    const int Level = 30;
    const int Rounds = 5;
    const float SecondsBefore = 1;
    const double MostMilliseconds = 100;

    static readonly (string Name, Action Press)[] buttons =
    [
        ("store", () => Singleton.Get<StoreUIManager>()!.OpenStore()),
        ("roadmap of levels", () => Roadmaps.levelRoadmapButton!.Press()),
        ("collection", () => Roadmaps.roadmapButton!.Press()),
    ];

    static RoadmapController3D Roadmaps => Singleton.Get<RoadmapController3D>()!;

    /// <summary>The very first time compiles, too.</summary>
    public static IEnumerable<Figure> Measure() =>
        buttons.Select(button =>
            Figure.Below(
                $"the {button.Name} opens",
                MostMilliseconds,
                Enumerable.Range(0, Rounds).Max(_ => Milliseconds(button.Press)),
                "ms"
            )
        );

    static double Milliseconds(Action press)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(Level);
        Scenes.Load(GameModeHelper.SwordSceneName);
        for (float time = 0; time < SecondsBefore; time += Clock.StepDelta)
            Loop.Frame(Clock.StepDelta);
        long start = Stopwatch.GetTimestamp();
        press();
        Loop.Frame(Clock.StepDelta);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
