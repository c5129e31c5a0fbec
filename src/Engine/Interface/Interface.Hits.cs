namespace Ashbrand.Engine;

public static partial class Interface
{
    /// <summary>
    /// Fills the list with the elements below a point, topmost first. One counts while it is shown,
    /// on, larger than nothing and takes hits; opacity does not matter.
    /// </summary>
    public static void Hits(Vector2 point, List<Entity> list)
    {
        list.Clear();
        LayOut();
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].MetresPerUnit <= 0)
                HitsOf(canvases[i].Entity, canvases[i], point, list);
    }

    static void HitsOf(Entity entity, Area area, Vector2 point, List<Entity> list)
    {
        if (!CutsAway(entity, area, point))
        {
            var children = entity.ChildList;
            for (int i = children.Count - 1; i >= 0; i--)
                if (children[i].Shown)
                    HitsOf(children[i], children[i].Get<Area>() ?? area, point, list);
        }
        if (area.Entity == entity && TakesHits(entity) && area.Covers(point))
            list.Add(entity);
    }

    static bool TakesHits(Entity entity)
    {
        foreach (var component in entity.ComponentList)
            if (component is Element { TakesHits: true, IsRunning: true, IsSilenced: false })
                return true;
        return false;
    }

    /// <summary>What scrolled out of its window can't be touched.</summary>
    static bool CutsAway(Entity entity, Area area, Vector2 point) =>
        area.Entity == entity && entity.Get<Scroll>() is { IsRunning: true } && !area.Covers(point);
}
