/*
 * Checks where areas, stacks, scrolls and labels end up, with numbers that can be worked out by
 * hand. The canvas has its middle at 540, 960, Y counts upwards, and a Rect is given as left,
 * bottom, width and height. Rects are up to date when read right after building, while the tests
 * that change a place, a pivot or a stack afterwards let a frame pass first.
 */
using static Ashbrand.Engine.Tests.Interface.Screen;

namespace Ashbrand.Engine.Tests.Interface;

public class LayoutTests
{
    [Fact]
    public void AnAreaHangsOnItsAnchors()
    {
        Loop.Reset();
        var canvas = Canvas();
        var panel = Part(canvas, new(0, 100), new(400, 200));
        // The panel's middle is 540, 960 + 100; half of 400 x 200 less gives 340, 960.
        Assert.Equal(new Rect(340, 960, 400, 200), panel.Rect);

        var corner = Part(panel.Entity, new(-10, -20), new(50, 50));
        // Anchors and pivot in the upper right corner, which is at 740, 1160: the offset leads to
        // 730, 1140, and the size of 50 goes left and down from there to 680, 1090.
        corner.AnchorMin = corner.AnchorMax = corner.Pivot = Vector2.One;
        Assert.Equal(new Rect(680, 1090, 50, 50), corner.Rect);

        var strip = Part(panel.Entity, Vector2.Zero, new(-40, 30));
        strip.AnchorMin = Vector2.Zero;
        strip.AnchorMax = new Vector2(1, 0);
        // Between spread anchors the size is added to the distance between them: 400 - 40 = 360
        // wide. Upwards the anchors are together, so the 30 lie around the panel's lower edge at
        // 960.
        Assert.Equal(new Rect(360, 945, 360, 30), strip.Rect);

        panel.Entity.LocalScale = new Vector3(.5f, .5f, 1);
        // The panel shrinks around its pivot to an upper right corner at 640, 1110. Offset and
        // size of the child are halved too: 640 - 5 - 25 = 610 and 1110 - 10 - 25 = 1075.
        Assert.Equal(new Rect(610, 1075, 25, 25), corner.Rect);
    }

    [Fact]
    public void OffsetAndPlaceAreTheSameThing()
    {
        Loop.Reset();
        var canvas = Canvas();
        var coin = Part(canvas, new(100, 0), new(50, 50));
        Assert.Equal(new Vector3(640, 960, 0), coin.Entity.Position);

        coin.Entity.Position = new Vector3(200, 300, 0);
        Frames(1);
        // The offset is counted from the anchor in the middle: 200 - 540 = -340 and 300 - 960 =
        // -660.
        Assert.Equal(new Vector2(-340, -660), coin.Offset);
        Assert.Equal(new Rect(175, 275, 50, 50), coin.Rect);

        coin.Offset = Vector2.Zero;
        Frames(1);
        Assert.Equal(new Vector3(540, 960, 0), coin.Entity.Position);

        Tween.MoveLocalX(coin.Entity, 100, .5f);
        // Half a second is 30 frames; one more makes sure that the tween has arrived.
        Frames(31);
        Assert.Equal(new Vector2(100, 0), coin.Offset);
    }

    [Fact]
    public void ACopyStandsWhereItWasAskedFor()
    {
        Loop.Reset();
        var canvas = Canvas();
        var coin = Part(canvas, new(100, 0), new(50, 50)).Entity;

        // Without a place the copy keeps the offset of 100, so its middle is at 640; with one, the
        // place wins.
        Assert.Equal(new Rect(615, 935, 50, 50), coin.Copy(canvas).Get<Area>()!.Rect);
        var placed = coin.Copy(canvas, new Vector3(200, 300, 0)).Get<Area>()!;
        Frames(1);
        Assert.Equal(new Rect(175, 275, 50, 50), placed.Rect);
    }

    [Fact]
    public void AChangedPivotKeepsThePosition()
    {
        Loop.Reset();
        var hint = Part(Canvas(), new(60, 0), new(200, 100));

        hint.Pivot = new Vector2(0, .5f);
        Frames(1);

        Assert.Equal(600, hint.Entity.Position.X);
        // The position stays at 540 + 60 = 600 and the rectangle moves: its left edge was 500 with
        // the pivot in the middle, and is now at the pivot itself.
        Assert.Equal(600, hint.Rect.Left);
    }

    [Fact]
    public void AStackClosesItsGaps()
    {
        Loop.Reset();
        var stack = Part(Canvas(), Vector2.Zero, new(400, 600));
        stack.Entity.Add<Stack>(stack => stack.Gap = 10);
        var empty = Part(stack.Entity, Vector2.Zero, new(300, 100));
        // An empty stack that fits its content has no height. It comes first here and must not
        // cost a gap either: the first row's middle is 1260 - 50 = 1210, and the next ones follow
        // 100 + 10 lower.
        empty.Entity.Add<Stack>(stack => stack.Fits = true);
        var rows = Enumerable
            .Range(0, 4)
            .Select(_ => Part(stack.Entity, Vector2.Zero, new(300, 100)))
            .ToArray();
        // The stack reaches from 660 to 1260.
        Assert.Equal([1210, 1100, 990, 880], rows.Select(row => row.Rect.Centre.Y));

        // Removed, hidden and left out of the layout are three ways to give up a place; the fourth
        // row moves up into the first one.
        rows[0].Entity.Remove();
        rows[1].Entity.Shown = false;
        rows[2].Entity.Add<OutOfLayout>();
        Frames(1);

        Assert.Equal(1210, rows[3].Rect.Centre.Y);
    }

    [Fact]
    public void AScrollShowsItsContentFromTheTop()
    {
        Loop.Reset();
        var window = Part(Canvas(), Vector2.Zero, new(400, 600));
        var scroll = window.Entity.Add<Scroll>();
        var content = Part(window.Entity, Vector2.Zero, new(400, 100));
        content.Entity.Add<Stack>(stack => stack.Fits = true);
        for (int i = 0; i < 5; i++)
            Part(content.Entity, Vector2.Zero, new(400, 200));

        scroll.Refresh();
        // Five rows of 200 make the content 1000 high. Its top is at the window's top, 1260, so it
        // begins at 260. Place 1 is the top and 0 the bottom, where both lower edges meet at 660.
        Assert.Equal(new Rect(340, 260, 400, 1000), content.Rect);

        scroll.Place = 0;
        scroll.Refresh();
        Assert.Equal(new Rect(340, 660, 400, 1000), content.Rect);

        // A finger that goes 100 down brings 100 of the 400 hidden ones back.
        Drag(Middle, Middle - new Vector2(0, 100));
        Assert.Equal(.25f, scroll.Place, .0001f);
    }

    [Theory]
    [InlineData("FOUR", 400, 40, 1)] // 4 x 22 wide
    [InlineData("TWENTY LETTERS LONG!", 220, 20, 1)] // 440 wide in 220
    public void ALabelGetsSmallerWhenItNeedsMoreThanItsRoom(
        string text,
        float room,
        float size,
        int lines
    )
    {
        Loop.Reset();
        var label = Part(Canvas(), Vector2.Zero, new(room, 50))
            .Entity.Add<Label>(label =>
            {
                label.Text = text;
                // Without wrapping the text has to stay on one line, so shrinking is the only way
                // to fit: 440 into 220 halves the size from 40 to 20.
                label.Wraps = false;
            });

        Assert.Equal(size, label.FittedSize, .05f);
        Assert.Equal(lines, label.LineCount);
    }

    [Fact]
    public void ALongTextGoesOnBelow()
    {
        Loop.Reset();
        var label = Part(Canvas(), Vector2.Zero, new(230, 300))
            .Entity.Add<Label>(label => label.Text = "one two three four\nfive");

        // Ten letters of 22 fit: "one two", "three four", "five".
        Assert.Equal(3, label.LineCount);
        // Wrapping comes before shrinking: three lines have room in a height of 300, so the size
        // stays.
        Assert.Equal(40, label.FittedSize);
    }
}
