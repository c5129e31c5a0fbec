namespace Ashbrand.Game.Presentation;

/// <summary>Tells touches of the world from those of the interface.</summary>
static class ScreenTouch
{
    static readonly List<Entity> hits = [];

    public static bool IsOnInterface(Vector2 position)
    {
        Engine.Interface.Hits(position, hits);
        return hits.Count > 0;
    }

    [OnReset]
    static void Clear() => hits.Clear();
}
