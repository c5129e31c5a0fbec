/*
 * Checks how the camera maps points to the screen and back, and which renderers end up in
 * Loop.Drawn. MainCamera and Box build the scene, and MainCamera also makes its camera the one of
 * the World. Where places on the screen or the shape of the view matter, the interface is first
 * set to a square of 1080, so that width and height reach equally far.
 */
namespace Ashbrand.Engine.Tests.Drawing;

public class CameraTests
{
    /// <summary>
    /// Without any vertices the box still has its two corners, which is enough to decide whether it
    /// is in view.
    /// </summary>
    static readonly Mesh box = new(
        "box",
        new MeshLevel(new MeshData([], [], new Vector3(-.5f), new Vector3(.5f)), 0)
    );

    static Camera MainCamera(Vector3 place)
    {
        var entity = Entity.New("Camera");
        entity.Position = place;
        return World.Camera = entity.Add<Camera>(camera => camera.FieldOfView = 90);
    }

    static Renderer Box(Vector3 place, int layer = Layers.Default)
    {
        var entity = Entity.New("Box");
        entity.Position = place;
        entity.Layer = layer;
        return entity.Add<Renderer>(renderer => renderer.Mesh = box);
    }

    [Fact]
    public void WhatStandsRightAndHighIsSeenRightAndHigh()
    {
        Loop.Reset();
        Engine.Interface.Size = new Vector2(1080, 1080);
        var camera = MainCamera(new Vector3(0, 0, -10));

        // At 90 degrees the picture reaches as far to each side as it is away.
        var screen = camera.ScreenPoint(new Vector3(5, 2.5f, 0));

        // At a distance of 10 the half picture of 540 stands for 10 units. So 5 to the right is
        // 540 + 270 = 810, and 2.5 up is 540 + 135 = 675, counted from below. Z is the distance
        // ahead, negative behind the camera.
        Assert.Equal(810, screen.X, 2);
        Assert.Equal(675, screen.Y, 2);
        Assert.Equal(10, screen.Z, 4);
        var back = camera.WorldPoint(new Vector2(screen.X, screen.Y), screen.Z);
        Assert.True(Vector3.Distance(back, new Vector3(5, 2.5f, 0)) < .001f);
        Assert.True(camera.ScreenPoint(new Vector3(0, 0, -20)).Z < 0);
    }

    [Fact]
    public void OnlyWhatStandsInTheViewAndOnItsLayersIsDrawn()
    {
        Loop.Reset();
        Engine.Interface.Size = new Vector2(1080, 1080);
        var camera = MainCamera(Vector3.Zero);
        var ahead = Box(new Vector3(0, 0, 5));
        Box(new Vector3(0, 0, -5));
        Box(new Vector3(9, 0, 5));
        Box(new Vector3(0, 0, 5), Layers.Showroom);
        var hidden = Box(new Vector3(1, 0, 5));
        hidden.Entity.Shown = false;

        // At a distance of 5 the view reaches 5 to each side, so the box at 9 is out. The others
        // are missing for standing behind, for their layer or for being hidden.
        Assert.Equal([ahead], Loop.Drawn);

        camera.Entity.Shown = false;
        Assert.Empty(Loop.Drawn);
        Assert.Same(camera, World.Camera);
    }

    [Fact]
    public void ModelsInPanelsAreNoPartOfTheWorld()
    {
        Loop.Reset();
        MainCamera(Vector3.Zero);
        var model = Box(new Vector3(0, 0, 5));
        var panel = Entity.New("Panel");
        panel.Add<Preview>();

        // The model stands right ahead, so it is its new parent with the Preview that takes it out
        // of the picture.
        model.Entity.SetParent(panel);

        Assert.Empty(Loop.Drawn);
    }

    /// <summary>Shadows of what stands outside of the picture may still fall into it.</summary>
    [Theory]
    [InlineData(0, 30, true)] // above the picture, and falls through it
    [InlineData(40, 0, false)] // beside it
    [InlineData(0, -30, false)] // below it
    public void WhatFallsThroughThePictureIsHeld(float x, float y, bool isHeld)
    {
        Loop.Reset();
        Engine.Interface.Size = new Vector2(1080, 1080);
        // Here the view reaches 10 up and down. A ball 30 above it moves 30 down into its middle,
        // while one at -30 only gets farther away.
        var view = new Frustum(MainCamera(new Vector3(0, 0, -10)).ViewProjection);
        var place = new Vector3(x, y, 0);
        Assert.False(view.Holds(place, 1));
        Assert.Equal(isHeld, view.HoldsMoved(place, 1, -Vector3.UnitY * 30));
    }
}
