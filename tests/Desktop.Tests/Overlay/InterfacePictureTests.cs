/*
 * Draws panels, model images and signs through Studio and judges points of the picture by colour.
 * Canvas and Box build the interface in a space 1080 units wide, and Sign puts an area into the
 * world. Several tests draw more than once, because they check what is kept from one picture to
 * the next. Where an image is held back by a signal, they draw without waiting, release it and
 * draw on until the new picture appears.
 */
using Ashbrand.Content.Shaping;
using Raylib_cs;
using Mesh = Ashbrand.Engine.Mesh;

namespace Ashbrand.Desktop.Tests.Overlay;

public class InterfacePictureTests
{
    static readonly Colour red = new(1, 0, 0);
    static readonly Colour white = new(1, 1, 1);

    static readonly Mesh block = new MeshBuilder()
        .Paint(0x00FF00)
        .Box(.8f, .8f, .4f)
        .ToMesh("block", blends: []);

    /// <summary>
    /// The offset counts from the middle of the parent, to the right and up.
    /// </summary>
    static Entity Box(Entity? under, Vector2 offset, Vector2 size, Colour colour)
    {
        var box = Entity.New("Box", under);
        box.Add<Area>(area => (area.Offset, area.Size) = (offset, size));
        box.Add<Picture>(picture => picture.Colour = colour);
        return box;
    }

    /// <summary>
    /// It has no parent and a scale of its own: 100 units are one metre.
    /// </summary>
    static void Sign(Vector3 place, Vector2 size, Colour colour)
    {
        var sign = Entity.New("Sign");
        sign.Position = place;
        sign.Add<Area>(area => (area.Size, area.MetresPerUnit) = (size, .01f));
        sign.Add<Picture>(picture => picture.Colour = colour);
    }

    static Entity Canvas()
    {
        var canvas = Entity.New("Canvas");
        canvas.Add<Area>();
        return canvas;
    }

    /// <summary>
    /// Takes a function, so the mesh can be made later than the image. Each call gives a new image,
    /// even for the same block.
    /// </summary>
    static ModelImage ImageOf(Func<Mesh> shape) => new(shape, .3f, Vector3.Zero, 0, 0);

    static Picture Show(ModelImage image, float x, Entity canvas)
    {
        var picture = Box(canvas, new(x, 0), new(300, 300), white).Get<Picture>()!;
        picture.Image = image;
        return picture;
    }

    static bool IsGreen(Color colour) => colour is { R: < 100, G: > 120, B: < 100 };

    static bool IsRed(Color colour) => colour is { R: > 200, G: < 60, B: < 60 };

    [Fact]
    public void WhatScrollsShowsOnlyInItsWindow()
    {
        Studio.Prepare();
        // The window is the upper right quarter; its content is as large as the whole picture.
        var window = Entity.New("Window", Canvas());
        // Reaches from 0 to 540 both ways, counted from the middle.
        window.Add<Area>(area => (area.Offset, area.Size) = (new(270, 270), new(540, 540)));
        window.Add<Scroll>();
        Box(window, Vector2.Zero, new(1080, 1080), red);

        var picture = Studio.Draw();

        Assert.True(IsRed(picture.At(.75f, .75f)));
        Assert.False(IsRed(picture.At(.25f, .75f)));
        Assert.False(IsRed(picture.At(.75f, .25f)));
    }

    [Fact]
    public void APanelKeepsTheWorldThatLiesBehindIt()
    {
        var camera = Studio.Prepare();
        camera.ClearColour = white;
        var canvas = Canvas();
        var backdrop = canvas.Add<Backdrop>(backdrop =>
            (backdrop.Top, backdrop.Bottom) = (red, red)
        );
        Box(canvas, new(270, 0), new(400, 400), white);
        // This point lies beside the white box, so it shows the backdrop alone.
        Assert.True(IsRed(Studio.Draw().At(.25f, .5f)));

        // The world goes on unseen.
        camera.ClearColour = Colour.Black;
        var picture = Studio.Draw();
        Assert.True(IsRed(picture.At(.25f, .5f)));
        Assert.Equal(255, picture.At(.75f, .5f).G);

        backdrop.On = false;
        // The first picture without the backdrop is on its way from the white world to the black
        // one: a sudden change would give 0, no change 255.
        Assert.InRange(Studio.Draw().At(.25f, .5f).R, 150, 250);
        // The old world must be gone completely after these few pictures.
        for (int frame = 0; frame < 10; frame++)
            picture = Studio.Draw();
        Assert.Equal(0, picture.At(.25f, .5f).R);
    }

    [Fact]
    public void TheWorldStaysBehindAPanelWhenTheWindowChanges()
    {
        Studio.Prepare().ClearColour = white;
        Canvas().Add<Backdrop>();
        Studio.Draw();

        // The size differs from that of the picture before, so what was kept no longer fits. The
        // white world must still show through the panel, not an empty black.
        Assert.InRange(Studio.Draw(size: 100).At(.25f, .25f).R, 200, 255);
    }

    [Fact]
    public void APanelStaysWholeWhenSomethingVanishesBelowIt()
    {
        Studio.Prepare();
        var below = Box(Canvas(), Vector2.Zero, new(100, 100), white);
        var panel = Canvas();
        panel.Add<Backdrop>();
        Box(panel, new(270, 0), new(400, 400), red);
        Studio.Draw();
        Studio.Draw();

        // Only the lower canvas changes, but the panel above it must be drawn whole again.
        below.Shown = false;

        Assert.True(IsRed(Studio.Draw().At(.75f, .5f)));
    }

    [Fact]
    public void TheWorldDoesNotFlashUpBetweenTwoPanels()
    {
        Studio.Prepare().ClearColour = white;
        var first = Canvas().Add<Backdrop>(it => it.Top = it.Bottom = Colour.Black);
        Assert.Equal(0, Studio.Draw().At(.5f, .5f).R);

        first.Entity.Remove();
        // A share of 0 is a panel that has only begun to open.
        Canvas()
            .Add<Backdrop>(it => (it.Top, it.Bottom, it.Share) = (Colour.Black, Colour.Black, 0));

        // The white world would give 255 here if it showed for this one picture between the
        // panels.
        Assert.InRange(Studio.Draw().At(.5f, .5f).R, 0, 20);
    }

    /// <summary>An evening shows more of them than there is room for.</summary>
    [Fact]
    public void WhateverIsOnTheScreenHasItsPicture()
    {
        Studio.Prepare();
        var canvas = Canvas();
        Show(ImageOf(() => block), -300, canvas);
        var passing = Show(ImageOf(() => block), 300, canvas);
        // Each round brings a new image while the left one stays the same. It becomes by far the
        // oldest, but it is on the screen and must not give up its room.
        for (int screen = 0; screen < 210; screen++)
        {
            passing.Image = ImageOf(() => block);
            var picture = Studio.Draw();
            // 300 of 1080 units are .28, so the images stand at .22 and .78.
            Assert.True(IsGreen(picture.At(.22f, .5f)));
            Assert.True(IsGreen(picture.At(.78f, .5f)));
        }
    }

    /// <summary>Nobody sees an empty button, and the game doesn't stop for it.</summary>
    [Fact]
    public void APanelComesWithAllItsPictures()
    {
        Studio.Prepare();
        var canvas = Canvas();
        Box(canvas, default, new(1080, 1080), white);
        Studio.Draw();

        using var isMade = new ManualResetEventSlim();
        Box(canvas, default, new(1080, 1080), red);
        Show(ImageAfter(isMade), 0, canvas);
        // The red box is there already, but its image isn't made, so the old white picture stays.
        // Red would have no green at all.
        Assert.Equal(255, Studio.Draw(waits: false).At(.1f, .1f).G);

        isMade.Set();
        // The first picture with the red panel must have the block in it as well.
        Assert.True(IsGreen(DrawUntil(IsRed).At(.5f, .5f)));
    }

    [Fact]
    public void AnotherPlaceComesWithItsInterface()
    {
        var camera = Studio.Prepare();
        camera.ClearColour = white;
        Studio.Draw();

        using var isMade = new ManualResetEventSlim();
        camera.ClearColour = red;
        // The jump and the new ground colour make this another place, which must not be seen
        // before its interface is ready.
        camera.Entity.Position = new Vector3(0, 0, -100);
        Show(ImageAfter(isMade), 0, Canvas());
        Assert.False(IsRed(Studio.Draw(waits: false).At(.1f, .1f)));

        isMade.Set();
        Assert.True(IsGreen(DrawUntil(IsRed).At(.5f, .5f)));
    }

    /// <summary>
    /// The making blocks until the test gives the signal, so a Draw that waited for it would hang.
    /// </summary>
    static ModelImage ImageAfter(ManualResetEventSlim signal) =>
        ImageOf(() =>
        {
            signal.Wait();
            return block;
        });

    /// <summary>Until its corner looks like that.</summary>
    static Pixels DrawUntil(Predicate<Color> looks)
    {
        var picture = Studio.Draw(waits: false);
        // The limit keeps a picture that never comes from hanging the test; the last one is
        // returned whatever its corner shows.
        for (int frame = 0; frame < 1000 && !looks(picture.At(.1f, .1f)); frame++)
            picture = Studio.Draw(waits: false);
        return picture;
    }

    [Fact]
    public void SignsInTheWorldAreHiddenByWhatStandsBeforeThem()
    {
        Studio.Prepare();
        Sign(default, new(400, 100), red);
        // Eight metres from the eye, so it appears at .44, behind the red sign. It is made later
        // and would cover red if age decided.
        Sign(new(-1, 0, 3), new(100, 100), white);
        var thing = Entity.New("Thing");
        thing.Position = new Vector3(1, 0, -1);
        thing.Add<Renderer>(renderer => renderer.Mesh = block);

        // Four metres at five metres' distance fill .4 of the picture.
        var picture = Studio.Draw();

        // Red reaches from .3 to .7. It must cover the white sign at .44 and show at .32; at .62
        // the block, four metres away, hides it, and .75 is past its end.
        Assert.True(IsRed(picture.At(.44f, .5f)));
        Assert.True(IsRed(picture.At(.32f, .5f)));
        Assert.False(IsRed(picture.At(.62f, .5f)));
        Assert.False(IsRed(picture.At(.75f, .5f)));
    }
}
