/*
 * Walks the entities below each canvas and hands what they show to a Canvas. Flat canvases go in
 * the order in which LayOut left `canvases`, with the flying bursts above them; those in the world
 * are sorted by depth on each call. Both ways meet in the private Draw, which applies the group's
 * opacity, draws the entity's own components and then goes down to its children.
 */
namespace Ashbrand.Engine;

public static partial class Interface
{
    static readonly List<Burst> flying = [];
    static readonly List<Area> signs = [];

    internal static List<Burst> Flying => flying;

    /// <summary>Describes everything on the screen, the lowest first.</summary>
    public static void Draw(Canvas canvas)
    {
        foreach (var area in canvases)
            if (area.MetresPerUnit <= 0)
                Draw(canvas, area.Entity, area);
        foreach (var burst in flying)
            burst.Draw(canvas);
    }

    /// <summary>Describes the canvases that stand in the world, the farthest first.</summary>
    public static void DrawInWorld(Canvas canvas)
    {
        signs.Clear();
        foreach (var area in canvases)
            if (area.MetresPerUnit > 0)
                signs.Add(area);
        // Sort doesn't keep the order of equals, so signs of the same depth, or all of them
        // without a camera, have no fixed order.
        signs.Sort(farthestFirst);
        foreach (var area in signs)
        {
            // The scale comes first, so units become metres before the entity's own place applies:
            // at .01, 1080 units are 10.8 metres before the entity's own scale.
            var place = Matrix4x4.CreateScale(area.MetresPerUnit) * area.Entity.World;
            using var standing = canvas.Standing(place);
            Draw(canvas, area.Entity, area);
        }
    }

    static readonly Comparison<Area> farthestFirst = (a, b) =>
        DistanceOf(b).CompareTo(DistanceOf(a));

    /// <summary>
    /// Depth along the camera's view, not the straight distance; behind the camera it is negative.
    /// </summary>
    static float DistanceOf(Area area) =>
        World.Camera is { } camera
            ? Vector3.Dot(area.Entity.Position - camera.Entity.Position, camera.Entity.Forward)
            : 0;

    static void Draw(Canvas canvas, Entity entity, Area area)
    {
        float opacity = entity.Get<Group>() is { IsRunning: true } group
            ? Math.Clamp(group.Opacity, 0, 1)
            : 1;
        // Leaving here skips the whole branch, children included.
        if (opacity <= 0)
            return;
        using var faded = canvas.Faded(opacity);
        bool isCut = false;
        // An entity without an area of its own arrives with that of an ancestor. It draws nothing
        // itself, but its children are still visited.
        if (area.Entity == entity)
        {
            // This place ends with the block, before the children are drawn with theirs.
            using var placed = canvas.Placed(area.Place);
            DrawOwn(canvas, entity, area.Inside);
            isCut = entity.Get<Scroll>() is { IsRunning: true };
        }
        if (isCut)
            DrawCut(canvas, entity, area);
        else
            DrawChildren(canvas, entity, area);
    }

    static void DrawOwn(Canvas canvas, Entity entity, Rect inside)
    {
        foreach (var component in entity.ComponentList)
        {
            if (!component.IsRunning)
                continue;
            switch (component)
            {
                case Picture picture:
                    picture.Draw(canvas, inside);
                    break;
                case Label label:
                    label.Draw(canvas, inside);
                    break;
                case Preview:
                    canvas.Texture(component, inside, Colour.White);
                    break;
                case Backdrop { Share: > 0 } backdrop:
                    canvas.Backdrop(backdrop, inside, backdrop.Share);
                    break;
            }
        }
    }

    static void DrawCut(Canvas canvas, Entity entity, Area area)
    {
        using var placed = canvas.Placed(area.Place);
        // The cut is made while the area's place applies, so its rectangle is read in the area's
        // own units; only then is the place taken back.
        using var cut = canvas.Clipped(area.Inside);
        // The children bring their whole place along.
        using var back = canvas.Unplaced();
        DrawChildren(canvas, entity, area);
    }

    static void DrawChildren(Canvas canvas, Entity entity, Area area)
    {
        var children = entity.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i].Shown)
                Draw(canvas, children[i], children[i].Get<Area>() ?? area);
    }
}
