/*
 * Runs the loop with a Draw that only counts, and checks how often DrawingPace allows a picture
 * and a world; each world adds to the work that the pace reads back.
 */
namespace Ashbrand.Desktop.Tests;

public class DrawingPaceTests
{
    const double SecondsOfAWorld = .09;

    double work;
    int worlds;
    int pictures;

    /// <summary>Nine hundredths of a core-second for each picture of the world, as without a card.</summary>
    [Fact]
    public void AWaitingGameTakesLessThanACoreAndAnswersAFingerInTheSameFrame()
    {
        Loop.Reset();
        var pace = new DrawingPace(() => work);
        Loop.Draw = () => Draw(pace);
        Loop.IsWaiting = true;
        // Lets the pace settle before counting starts.
        Run(seconds: 4);
        (work, worlds, pictures) = (0, 0, 0);
        Run(seconds: 10);
        Assert.InRange(work, 5, 9);
        // Of 600 frames about every second one brings a picture, but at most 100 of them a world,
        // for .09 each.
        Assert.InRange(pictures, 250, 310);

        worlds = 0;
        Pointer.Feed(0, Vector2.One, true);
        Loop.Frame(Clock.StepDelta);
        Assert.Equal(1, worlds);
        Run(seconds: 1);
        // The frame of the touch and the 60 after it each draw the world.
        Assert.Equal(61, worlds);
    }

    static void Run(int seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++)
            Loop.Frame(Clock.StepDelta);
    }

    void Draw(DrawingPace pace)
    {
        pace.Pass(Clock.StepDelta);
        if (!pace.IsPictureDue(isInBackground: false))
            return;
        pictures++;
        if (!pace.IsWorldDue())
            return;
        worlds++;
        work += SecondsOfAWorld;
    }
}
