/*
 * Builds small scenes, draws them and judges single points of the picture by their colour. A test
 * calls Studio.Prepare, makes its entities and then calls Studio.Draw, whose picture is asked
 * through At with shares of width and height, counted from the lower left. Most scenes use the
 * shared coin, whose colour tells which of its sides is seen. OpenPortal adds a second camera that
 * draws into a picture and a panel that shows it.
 */
using Ashbrand.Content.Shaping;
using Ashbrand.Desktop.Drawing;
using Raylib_cs;
using Mesh = Ashbrand.Engine.Mesh;

namespace Ashbrand.Desktop.Tests.Drawing;

public class PictureTests
{
    /// <summary>Red towards the player who comes along the road, blue behind.</summary>
    static readonly Mesh coin = new MeshBuilder()
        .Paint(0xFF0000)
        .At(0, 0, .5f)
        .Box(2, 2, .5f)
        .Paint(0x0000FF)
        .At(0, 0, -.5f)
        .Box(2, 2, .5f)
        .ToMesh("coin", blends: []);

    /// <summary>
    /// Returns the renderer, through which callers reach both the paint and the entity.
    /// </summary>
    static Renderer Coin(Vector3 place, int layer = Layers.Default)
    {
        var entity = Entity.New("Coin");
        entity.Position = place;
        entity.Layer = layer;
        return entity.Add<Renderer>(renderer => renderer.Mesh = coin);
    }

    /// <summary>
    /// Light changes brightness, so a clear lead over the opposite colour counts and not an exact
    /// value: red 200 passes with blue 90 but not with blue 100. White fails too.
    /// </summary>
    static bool IsRed(Color colour) => colour.R > 100 && colour.R > colour.B * 2;

    static bool IsBlue(Color colour) => colour.B > 100 && colour.B > colour.R * 2;

    static bool IsGreen(Color colour) => colour.G > 100 && colour.G > colour.R * 2;

    static bool IsDark(Color colour) => colour.R + colour.G + colour.B < 60;

    /// <summary>The world is left-handed, the graphics card is not.</summary>
    [Fact]
    public void WhatStandsRightIsSeenRightAndFromItsFront()
    {
        Studio.Prepare();
        // At the coin's distance the picture is ten metres wide, so 2.5 to the right is a quarter
        // of it, from .5 to .75. A world drawn mirrored would put the coin at .25.
        Coin(new Vector3(2.5f, 0, 0));
        var picture = Studio.Draw();

        Assert.True(IsRed(picture.At(.75f, .5f)));
        Assert.True(IsDark(picture.At(.25f, .5f)));
    }

    /// <summary>A negative scale turns the triangles over; they must not vanish.</summary>
    [Fact]
    public void AMirroredThingStillShowsItsFront()
    {
        Studio.Prepare();
        Coin(Vector3.Zero).Entity.LocalScale = new Vector3(-1, 1, 1);

        Assert.True(IsRed(Studio.Draw().At(.5f, .5f)));
    }

    [Theory]
    [InlineData(.1f, true, true)]
    [InlineData(-.4f, false, true)]
    [InlineData(-1, false, false)]
    public void AFillingTakesTheModelAwayFromItsLowEnd(float filler, bool low, bool high)
    {
        Studio.Prepare();
        var paint = Coin(Vector3.Zero).Own[0];
        paint.Filling = new Filling { Vanishes = true, Empty = .1f };
        paint.Filler = filler;
        var picture = Studio.Draw();

        // Both points lie on the coin, as the first case shows. At -.4 the edge of the filling
        // runs between them, so only the upper one is left; at -1 both are gone.
        Assert.Equal(low, IsRed(picture.At(.5f, .42f)));
        Assert.Equal(high, IsRed(picture.At(.5f, .58f)));
    }

    /// <summary>On ground at the height of the eye it would be seen from its edge.</summary>
    [Theory]
    [InlineData(-1, false, true)]
    [InlineData(0, false, false)]
    [InlineData(-1, true, false)]
    public void AShadeLiesOnTheGroundBelowAThingAndInNoHole(float height, bool isHole, bool isSeen)
    {
        // On white, a shade shows as a red value below 240.
        Studio.Prepare().ClearColour = Colour.White;
        var road = Entity.New("Road");
        road.Position = new Vector3(0, 0, -2);
        road.Add<Ground>(it =>
        {
            (it.HalfWidth, it.Length) = (2, 4);
            (it.Height, it.IsHole) = (height, isHole);
        });
        // It has no mesh, so nothing but its shade can darken the point that is checked.
        Entity.New("Thing").Add<Renderer>(it => it.GroundShade = 1.5f);

        // Ground one metre below the eye, five metres off, appears a tenth of the picture below
        // the middle, at .4.
        Assert.Equal(isSeen, Studio.Draw().At(.5f, .4f).R < 240);
    }

    [Fact]
    public void ABlendShapeMovesWhatIsSeen()
    {
        Studio.Prepare();
        var box = new MeshBuilder().Paint(0xFF0000).Box(1, 1, 1);
        var aside = box.Moved(point => point + new Vector3(3, 0, 0));
        var entity = Entity.New("Box");
        var renderer = entity.Add<Renderer>(renderer =>
            renderer.Mesh = box.ToMesh("box", blends: [("aside", aside)])
        );
        // Drawn once without weight, so that the next picture also proves that a change reaches a
        // mesh already in use.
        Assert.True(IsRed(Studio.Draw().At(.5f, .5f)));

        // A weight of 100 applies the whole shift. Three metres of ten are .3 of the picture,
        // which takes the box from .5 to .8.
        renderer.SetWeight(0, 100);
        var picture = Studio.Draw();

        Assert.True(IsDark(picture.At(.5f, .5f)));
        Assert.True(IsRed(picture.At(.8f, .5f)));
    }

    [Fact]
    public void ANearTextCoversAFarOneWhicheverIsOlder()
    {
        Studio.Prepare();
        Stroke(0, 0xFF0000);
        // The far stroke is made last, so drawing in order of age would lay blue over red.
        Stroke(2, 0x0000FF);

        Assert.True(IsRed(Studio.Draw().At(.5f, .5f)));

        static void Stroke(float z, int colour)
        {
            var place = Entity.New("Stroke");
            place.Position = new Vector3(0, 0, z);
            place.Add<WorldText>(text =>
            {
                (text.Text, text.Height, text.Box) = ("I", 4, new Vector2(9));
                (text.Colour, text.EdgeWidth) = (Colour.Of(colour), 0);
            });
        }
    }

    [Fact]
    public void ADimmerLeavesTheOverlayBright()
    {
        const int Bright = 5;
        var camera = Studio.Prepare();
        // Layers is a mask with one bit for each layer. Without this the main camera would draw
        // the bright coin too, and the test could not tell whose coin it sees.
        camera.Layers = 1 << Layers.Default;
        camera.Dimmed = 1;
        Coin(new Vector3(-2.5f, 0, 0));
        Coin(new Vector3(2.5f, 0, 0), Bright);
        // As a child of the camera the overlay looks from the same place, and its angle of 90 puts
        // the coin at .75, where the main camera would show it.
        camera.Overlays.Add(
            Entity
                .New("Overlay", camera.Entity)
                .Add<Camera>(overlay => (overlay.Layers, overlay.FieldOfView) = (1 << Bright, 90))
        );
        var picture = Studio.Draw();

        Assert.True(IsDark(picture.At(.25f, .5f)));
        Assert.True(IsRed(picture.At(.75f, .5f)));
    }

    [Fact]
    public void APortalShowsWhatAnotherCameraSeesUntilItsPictureIsGone()
    {
        Studio.Prepare();
        // Far above the main camera's view, so red can reach the picture only through the portal.
        var elsewhere = new Vector3(0, 500, 0);
        Coin(elsewhere);
        using var picture = new CameraTarget(64, 64);
        OpenPortal(0, picture, elsewhere - new Vector3(0, 0, 3), turn: 0);
        Assert.True(IsRed(Studio.Draw().At(.5f, .5f)));

        // The using disposes it once more at the end, so a second call must do no harm.
        picture.Dispose();

        // Without its picture the panel shows its own green instead of reading a target that is
        // gone.
        Assert.True(IsGreen(Studio.Draw().At(.5f, .5f)));
    }

    [Fact]
    public void TwoPortalsShowAPictureEach()
    {
        Studio.Prepare();
        var elsewhere = new Vector3(0, 500, 0);
        Coin(elsewhere);
        using var front = new CameraTarget(64, 64);
        using var back = new CameraTarget(64, 64);
        OpenPortal(-2.5f, front, elsewhere - new Vector3(0, 0, 3), turn: 0);
        // This eye stands behind the coin and is turned round to face it, so it sees blue. Two
        // different colours prove that the portals don't share one picture.
        OpenPortal(2.5f, back, elsewhere + new Vector3(0, 0, 3), turn: 180);
        var picture = Studio.Draw();

        Assert.True(IsRed(picture.At(.25f, .5f)));
        Assert.True(IsBlue(picture.At(.75f, .5f)));
    }

    static void OpenPortal(float x, CameraTarget picture, Vector3 eye, float turn)
    {
        var other = Entity.New("Other eye");
        (other.Position, other.Angles) = (eye, new Vector3(0, turn, 0));
        other.Add<Camera>(camera => (camera.Target, camera.FieldOfView) = (picture, 40));
        var portal = Entity.New("Portal");
        portal.Position = new Vector3(x, 0, 0);
        portal.Add<LightPanel>(it =>
        {
            (it.Kind, it.Size, it.Picture) = (LightKind.Portal, new Vector2(4, 4), picture);
            // Seen only when the portal has no picture, so green can't be mistaken for either side
            // of the coin.
            it.First = it.Second = Colour.Of(0x00FF00);
        });
    }

    /// <summary>The number of a target behind a gate would be read as one of the gate's.</summary>
    [Theory]
    [InlineData(0, 0, -2, true)]
    [InlineData(0, 0, 3, false)]
    [InlineData(-4, -8, 3, true)] // Driven past: it stands behind the eye.
    public void OnlyATextBeforeAGateIsRead(float gateY, float gateZ, float z, bool isRead)
    {
        Studio.Prepare();
        var gate = Entity.New("Gate");
        gate.Position = new Vector3(0, gateY, gateZ);
        gate.Add<LightPanel>(pane =>
        {
            pane.Size = new Vector2(6, 6);
            pane.First = pane.Second = Colour.Of(0x0000FF);
        });
        var text = Entity.New("Number");
        text.Position = new Vector3(0, 0, z);
        text.Add<WorldText>(it => (it.Text, it.Height, it.Colour) = ("I", 2, Colour.Of(0xFF0000)));

        // The eye is at z -5. With the gate at 0, a text at -2 is nearer and is read, and one at 3
        // is behind the gate and is not. A gate at -8 is behind the eye and must not hide the text
        // at 3.
        Assert.Equal(isRead, IsRed(Studio.Draw().At(.5f, .5f)));
    }

    /// <summary>Own colours travel with the copies, and every step of quality shows them.</summary>
    [Fact]
    public void EveryQualityShowsTheSameThings()
    {
        foreach (var quality in Quality.Steps)
        {
            Studio.Prepare();
            Coin(new Vector3(-2.5f, 0, 0));
            // The same mesh turned round shows blue, so each copy must keep its own place and turn
            // at every quality.
            Coin(new Vector3(2.5f, 0, 0)).Entity.LocalAngles = new Vector3(0, 180, 0);
            var picture = Studio.Draw(quality);

            Assert.True(IsRed(picture.At(.25f, .5f)));
            Assert.True(IsBlue(picture.At(.75f, .5f)));
        }
    }
}
