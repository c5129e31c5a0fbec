/*
 * Builds small interfaces and moves finger 0 over them for the tests. The builders hang an Area
 * under a given entity; the finger methods feed the Pointer and then run frames, because a feed
 * shows its effect in a frame. Drag leaves the finger down, so LetGo has to follow it.
 */
namespace Ashbrand.Engine.Tests.Interface;

/// <summary>A canvas of 1080 x 1920 and a finger.</summary>
static class Screen
{
    public static readonly Vector2 Middle = new(540, 960);

    public static Entity Canvas(string name = "Canvas")
    {
        var canvas = Entity.New(name);
        canvas.Add<Area>();
        return canvas;
    }

    public static Area Part(Entity under, Vector2 offset, Vector2 size, string name = "Part") =>
        Entity
            .New(name, under)
            .Add<Area>(area =>
            {
                area.Offset = offset;
                area.Size = size;
            });

    public static Area Filling(Entity under, string name = "Part") =>
        Entity
            .New(name, under)
            .Add<Area>(area =>
            {
                area.AnchorMin = Vector2.Zero;
                area.AnchorMax = Vector2.One;
                area.Size = Vector2.Zero;
            });

    public static Button ButtonAt(Entity under, Vector2 offset, Vector2 size) =>
        Part(under, offset, size, "Button").Entity.Add<Button>();

    /// <summary>Press and release between two frames.</summary>
    public static void Click(Vector2 point)
    {
        Pointer.Feed(0, point, true);
        Pointer.Feed(0, point, false);
        // Press and release come out in separate frames, so one frame would leave the finger down.
        Frames(2);
    }

    public static void Drag(params Vector2[] way)
    {
        foreach (var point in way)
        {
            Pointer.Feed(0, point, true);
            Frames(1);
        }
    }

    public static void LetGo()
    {
        // Releasing where the pointer already is adds no movement of its own to the drag.
        Pointer.Feed(0, Pointer.Position, false);
        Frames(1);
    }
}
