using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Tells touches of the world from those of the interface.</summary>
public static class ScreenTouch
{
    static readonly List<Entity> hits = [];

    public static bool IsOnInterface(Vector2 position)
    {
        Engine.Interface.Hits(position, hits);
        return hits.Count > 0;
    }

    /// <summary>
    /// The cover of a scene change lies over everything and isn't meant: a thumb that came too early
    /// needn't leave.
    /// </summary>
    public static bool IsOnButtonOrWindow(Vector2 position)
    {
        Engine.Interface.Hits(position, hits);
        var covers = Singleton.Get<Fader>()?.faderImageList;
        foreach (var hit in hits)
            if (covers == null || !covers.Exists(cover => cover.Entity == hit))
                return true;
        return false;
    }

    [OnReset]
    static void Clear() => hits.Clear();
}
