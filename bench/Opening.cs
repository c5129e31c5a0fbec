using System.Diagnostics;
using Ashbrand.Content;

namespace Ashbrand.Bench;

/// <summary>
/// From the press on a button over the road to the end of the frame that shows what it opens, without drawing.
/// </summary>
static class Opening
{
    const int Rounds = 5;
    const double MostMilliseconds = 100;

    /// <summary>The very first time compiles, too.</summary>
    public static IEnumerable<Figure> Measure() =>
        OverRoad.Rooms.Select(room =>
            Figure.Below(
                $"the {room.Name} opens",
                MostMilliseconds,
                Enumerable.Range(0, Rounds).Max(_ => Milliseconds(room.Press)),
                "ms"
            )
        );

    static double Milliseconds(Action press)
    {
        Loop.Reset();
        GameContent.Register();
        OverRoad.Stand();
        long start = Stopwatch.GetTimestamp();
        press();
        Loop.Frame(Clock.StepDelta);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
