/*
 * Sets up a daylight road with a few props and a fixed camera, as a backdrop for the screens of
 * ScreenScene. BuildGround makes just the sky and the road, for callers such as TargetRoom that
 * bring their own camera and things.
 */
using Ashbrand.Content.Models;

namespace Ashbrand.Content.Scenes;

/// <summary>
/// A road on which nothing happens, behind screens and things that are judged by their pictures.
/// </summary>
static class StillRoad
{
    const int Pieces = 11;
    static readonly Vector3 eye = new(0, 6.7f, -8);
    static readonly Vector3 aim = new(0, 1.75f, 6.2f);

    /// <summary>
    /// The names are also the ends of the model paths, so each needs a mesh under "Models/Props/".
    /// The first entry is where the tutorial finger points; moving it moves the finger.
    /// </summary>
    static readonly (string Name, Vector3 Place)[] props =
    [
        ("barrel", new(-2.2f, 0, 3.6f)),
        ("doll", new(2.3f, 0, 4.6f)),
        ("melon", new(.1f, 0, 3.4f)),
        ("pineapple", new(-2.35f, 0, 6.9f)),
        ("gift", new(2.35f, 0, 7.8f)),
        ("cactus", new(-2.2f, 0, 10.2f)),
        ("pumpkin", new(.85f, 0, 10.9f)),
    ];

    /// <summary>Where the first thing stands.</summary>
    public static Vector3 First => props[0].Place;

    public static void Build()
    {
        BuildGround();
        var camera = Entity.New("Camera");
        camera.Position = eye;
        camera.LookAt(aim);
        Engine.World.Camera = camera.Add<Camera>(it => it.FieldOfView = 47.5f);
        foreach (var (name, place) in props)
            Show(name, Catalog.Load<Mesh>($"Models/Props/{name}")!).Position = place;
    }

    public static void BuildGround()
    {
        Engine.World.Sky = Theme.Daylight.ToSky();
        var road = Scenery.Road(Theme.Daylight);
        // With 11 pieces, i - 2 runs from -2 to 8: two pieces start behind the origin, so the road
        // also lies under the camera's near view.
        for (int i = 0; i < Pieces; i++)
            Show("Road", road).Position = new Vector3(0, 0, (i - 2) * RoadModel.Length);
    }

    static Entity Show(string name, Mesh mesh)
    {
        var thing = Entity.New(name);
        thing.Add<Renderer>(renderer => renderer.Mesh = mesh);
        return thing;
    }
}
