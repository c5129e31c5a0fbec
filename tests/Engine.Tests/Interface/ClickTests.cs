/*
 * Checks which element a finger reaches and what counts as a click, a drag or a scroll. The
 * helpers of Screen build canvases and elements around the middle and play the finger: Click
 * presses and lets go, while Drag leaves the finger down until LetGo. Offsets count upwards, so a
 * positive Y lies higher on the screen.
 */
using static Ashbrand.Engine.Tests.Interface.Screen;

namespace Ashbrand.Engine.Tests.Interface;

public class ClickTests
{
    /// <summary>
    /// The count is handed out as a function, since a plain number would be copied here and stay 0.
    /// </summary>
    static (Button Button, Func<int> Clicks) Counted(Button button)
    {
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        return (button, () => clicks);
    }

    [Fact]
    public void ACoverKeepsClicksAwayUntilItIsSwitchedOff()
    {
        Loop.Reset();
        var (_, clicks) = Counted(ButtonAt(Canvas(), Vector2.Zero, new(300, 100)));
        // The cover is quite clear and still stops the click: TakesHits decides, not what can be
        // seen.
        var cover = Canvas("Cover")
            .Add<Picture>(picture =>
            {
                picture.TakesHits = true;
                picture.Colour = Colour.Clear;
            });

        Click(Middle);
        Assert.Equal(0, clicks());

        cover.On = false;
        Click(Middle);
        Assert.Equal(1, clicks());
    }

    [Fact]
    public void AClickBeginsAndEndsOnTheSameUsableButton()
    {
        Loop.Reset();
        var canvas = Canvas();
        var (button, clicks) = Counted(ButtonAt(canvas, Vector2.Zero, new(300, 100)));
        // The picture lies over the whole button and takes hits itself, so the press has to be
        // passed on to the button above it in the tree.
        Filling(button.Entity, "Word").Entity.Add<Picture>(picture => picture.TakesHits = true);
        Counted(ButtonAt(canvas, new(0, 200), new(300, 100)));

        // The drag ends on the second button, which makes it no click for the first. Coming back
        // before letting go makes it one again.
        Drag(Middle, Middle + new Vector2(0, 200));
        Assert.False(button.IsHeld);
        LetGo();
        Assert.Equal(0, clicks());

        Drag(Middle, Middle + new Vector2(0, 200), Middle);
        Assert.True(button.IsHeld);
        LetGo();
        Assert.Equal(1, clicks());

        Drag(Middle);
        // A button that becomes unusable under the finger loses the click, so the count stays at
        // 1.
        button.Usable = false;
        LetGo();
        button.Usable = true;
        Assert.Equal(1, clicks());
    }

    [Theory]
    [InlineData(19, 1)]
    [InlineData(21, 0)]
    public void ScrollingIsNoClick(float distance, int expected)
    {
        Loop.Reset();
        var scroll = Part(Canvas(), Vector2.Zero, new(600, 600)).Entity.Add<Scroll>();
        var content = Part(scroll.Entity, Vector2.Zero, new(600, 1600));
        // The content of 1600 starts at its top in a window of 600, so its middle lies 500 below
        // the window's. The button at 500 is therefore right under the finger, and so big that
        // neither distance leaves it. Only the scrolling can cost the click, and it begins between
        // 19 and 21.
        var (_, clicks) = Counted(ButtonAt(content.Entity, new(0, 500), new(600, 600)));

        Drag(Middle, Middle + new Vector2(0, distance));
        LetGo();

        Assert.Equal(expected, clicks());
    }

    [Fact]
    public void HitsComeFromTheTopAndOnlyWhereAFingerIsExpected()
    {
        Loop.Reset();
        var above = Canvas("Above");
        above.Get<Area>()!.Order = 1;
        var below = Canvas("Below");
        var button = ButtonAt(below, Vector2.Zero, new(300, 100));
        var hint = Filling(above, "Hint").Entity.Add<Picture>();
        var shrunken = Filling(above, "Shrunken").Entity.Add<Button>();
        // Squeezed to no width, this button can't be hit, though it lies on the upper canvas and
        // takes up all of it otherwise.
        shrunken.Entity.LocalScale = new Vector3(0, 1, 1);
        var badge = Part(button.Entity, new(140, 40), new(40, 40), "Badge")
            .Entity.Add<Picture>(picture => picture.TakesHits = true);
        var hits = new List<Entity>();

        Engine.Interface.Hits(Middle + new Vector2(140, 40), hits);
        // The badge comes before the button it lies on. The hint above both isn't listed, since
        // pictures take no hits unless told to.
        Assert.Equal([badge.Entity, button.Entity], hits);

        hint.TakesHits = true;
        Engine.Interface.Hits(Middle, hits);
        // The list is used again without clearing, so Hits has to empty it first. The badge is too
        // far from the middle to be in it.
        Assert.Equal([hint.Entity, button.Entity], hits);
    }

    [Fact]
    public void ASliderFollowsTheFinger()
    {
        Loop.Reset();
        var slider = Part(Canvas(), Vector2.Zero, new(400, 50))
            .Entity.Add<Slider>(slider => slider.Most = 10);
        var heard = new List<float>();
        slider.Changed.Add(heard.Add);

        Drag(Middle, Middle + new Vector2(100, 300), Middle + new Vector2(900, 0));

        // The slider is 400 wide and goes to 10. Its middle is 5, 100 further right is 300 / 400
        // of 10 = 7.5, and beyond its end it stays at 10. The finger's height doesn't matter.
        Assert.Equal([5, 7.5f, 10], heard);
    }

    [Fact]
    public void AFrameWithManyElementsMakesNoGarbage()
    {
        Loop.Reset();
        var canvas = Canvas();
        for (int i = 0; i < 100; i++)
        {
            var button = ButtonAt(canvas, new(0, i * 5), new(300, 100));
            button.Entity.Add<Picture>();
            button.Entity.Add<Label>(label => label.Text = "A word that stays");
        }
        var drawing = new Canvas();
        Loop.Draw = () =>
        {
            drawing.Clear();
            Engine.Interface.Draw(drawing);
        };
        // The first frames may still allocate while lists and caches grow. Only the 100 after them
        // are measured, and the canvas is cleared and used again for that reason.
        Frames(200);

        Assert.Equal(0, Garbage.Of(() => Frames(100)));
    }
}
