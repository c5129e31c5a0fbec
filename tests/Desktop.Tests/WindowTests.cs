using Ashbrand.Content.Example;

namespace Ashbrand.Desktop.Tests;

public class WindowTests
{
    /// The real program in its window, with a real mouse.
    [Fact]
    public void TheGameAnswersAFingerAndClosesWithNothingLost()
    {
        using var desk = new Desk(typeof(GameHost).Assembly.Location, ExampleRoom.Name);
        Assert.True(Desk.WaitUntil(() => desk.HasWindow("Ashbrand")), "There is no window.");
        // The camera has come to rest, only coins still turn.
        byte[] before = desk.Look();
        Assert.True(Desk.WaitUntil(IsAtRest), "The picture never comes to rest.");
        desk.Resize(1, 1);
        Thread.Sleep(200);
        desk.Resize(540, 960);
        Assert.True(Desk.WaitUntil(IsAtRest), "The picture doesn't come back.");

        byte[] first = before;
        desk.Move(430, 700);
        desk.Press();
        Assert.True(
            Desk.WaitUntil(() => Desk.Difference(before, desk.Look()) > .05),
            "The game does not answer."
        );
        for (int stroke = 0; stroke < 12; stroke++)
        {
            desk.Move(stroke % 2 == 0 ? 90 : 450, 700);
            Thread.Sleep(250);
        }
        desk.Release();
        // A click on "AGAIN" puts everything back.
        Assert.True(Desk.Difference(first, desk.Look()) > .1);
        desk.Move(270, 885);
        desk.Click();
        Assert.True(
            Desk.WaitUntil(() => Desk.Difference(first, desk.Look()) < .03),
            "The button does not answer a quick click."
        );

        Assert.Equal(0, desk.Close());
        Assert.Empty(desk.Complaints);
        string kept = string.Concat(
            Directory.EnumerateFiles(desk.DataFolder).Select(File.ReadAllText)
        );
        Assert.Matches("Example/Coins\\W+[1-9]", kept);

        bool IsAtRest()
        {
            byte[] now = desk.Look();
            bool isLit = Desk.Difference(now, new byte[now.Length]) > .2;
            bool isStill = Desk.Difference(before, now) < .01;
            before = now;
            return isLit && isStill;
        }
    }
}
