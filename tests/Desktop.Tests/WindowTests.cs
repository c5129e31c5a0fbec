namespace Ashbrand.Desktop.Tests;

public class WindowTests
{
    /// <summary>The real game in its window, with a real mouse.</summary>
    [Fact]
    public void TheGameAnswersAFingerAndClosesWithNothingLost()
    {
        using var desk = new Desk(typeof(GameHost).Assembly.Location);
        Assert.True(Desk.WaitUntil(() => desk.HasWindow("Ashbrand")), "There is no window.");
        Assert.True(Desk.WaitUntil(SeesTheSky), "The run never opens.");
        desk.Resize(1, 1);
        Thread.Sleep(200);
        desk.Resize(540, 960);
        Assert.True(Desk.WaitUntil(SeesTheSky), "The picture doesn't come back.");

        // The first things to cut stand on the right.
        byte[] nothing = Purse();
        desk.Move(270, 810);
        desk.Press();
        AwaitPictures();
        desk.Slide(270, 400, 810);
        Assert.True(
            Desk.WaitUntil(() => Desk.Difference(nothing, Purse()) > .02),
            "The sword earns nothing."
        );
        desk.Release();
        // The settings darken everything around them.
        desk.Move(45, 55);
        AwaitPictures();
        desk.Click();
        Assert.True(
            // Later the road ends, and the forge is dark as well.
            Desk.WaitUntil(() => !SeesTheSky(), 10),
            "The button does not answer a quick click."
        );

        Assert.Equal(0, desk.Close());
        Assert.Empty(desk.Complaints);
        string kept = File.ReadAllText(Record(desk));
        Assert.Matches("\"Score\":[1-9]", kept);

        bool SeesTheSky() => Desk.Brightness(desk.Look(100, 0, 300, 30)) > .6;

        byte[] Purse() => desk.Look(480, 36, 40, 32);

        // No hand presses and slides, or lets go, travels and clicks, within one frame, however long that takes.
        void AwaitPictures()
        {
            for (int picture = 0; picture < 3; picture++)
            {
                byte[] last = Road();
                Assert.True(
                    Desk.WaitUntil(() => Desk.Difference(last, Road()) > 0),
                    "The run stands still."
                );
            }
        }

        byte[] Road() => desk.Look(100, 300, 340, 400);
    }

    /// <summary>The first lesson asks for a button at its lower end.</summary>
    [Fact]
    public void ASmallScreenShowsTheWholeWindow()
    {
        using var desk = new Desk(typeof(GameHost).Assembly.Location, "1366x768x24");
        Assert.True(Desk.WaitUntil(() => desk.HasWindow("Ashbrand")), "There is no window.");
        Assert.InRange(desk.LowerEnd(), 1, 768);
    }

    /// <summary>A run's money is written when it ends, or when the game does.</summary>
    [Fact]
    public void WhoClosesTheTerminalEndsTheGameAsWithItsWindow()
    {
        using var desk = new Desk(typeof(GameHost).Assembly.Location);
        Assert.True(Desk.WaitUntil(() => File.Exists(Record(desk))), "The game never begins.");
        Assert.Equal(0, desk.HangUp());
    }

    /// <summary>The window of the last game has gone, and its last steps are still being written.</summary>
    [Fact]
    public void TheNextGameWaitsForTheLastOne()
    {
        using var desk = new Desk(typeof(GameHost).Assembly.Location);
        using (FolderLock.Take(desk.DataFolder))
            Assert.False(Desk.WaitUntil(() => desk.HasWindow("Ashbrand"), 3));
        Assert.True(Desk.WaitUntil(() => desk.HasWindow("Ashbrand")), "It gave up.");
    }

    static string Record(Desk desk) => Path.Combine(desk.DataFolder, "CoreSaveFile.velmor");
}
