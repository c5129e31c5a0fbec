using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>From the press on the button to the end of the frame that shows all looks.</summary>
static class StoreOpening
{
    const int Level = 30;
    const int Rounds = 5;
    const float SecondsBefore = 1;

    /// <summary>The very first time compiles, too.</summary>
    public static double Milliseconds() => Enumerable.Range(0, Rounds).Max(static _ => Open());

    static double Open()
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(Level);
        Scenes.Load(GameModeHelper.SwordSceneName);
        for (float time = 0; time < SecondsBefore; time += Clock.StepDelta)
            Loop.Frame(Clock.StepDelta);
        long start = Stopwatch.GetTimestamp();
        Singleton.Get<StoreUIManager>()!.OpenStore();
        Loop.Frame(Clock.StepDelta);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
