/*
 * Finds the colliders that a moving form or a resting ball meets, and lists them nearest first. A
 * moving cast takes the proxies around its whole way, drops some by layer, silence and a cheap box
 * test, and only then runs the exact sweep. Both kinds of query empty the caller's list and
 * refresh the space before they read it.
 */
namespace Ashbrand.Engine;

/// <summary>What a cast met.</summary>
public readonly record struct CastHit(
    Collider Collider,
    Vector3 Point,
    Vector3 Normal,
    float Distance
)
{
    public Entity Entity => Collider.Entity;
}

/// <summary>A form that flies through the space and notes what it meets.</summary>
static class Casts
{
    /// <summary>
    /// Equal distances fall back to the proxies' order, because the list's sort is not stable by
    /// itself.
    /// </summary>
    static readonly Comparison<CastHit> nearestFirst = (a, b) =>
        a.Distance != b.Distance
            ? a.Distance.CompareTo(b.Distance)
            : a.Collider.Proxy!.Order.CompareTo(b.Collider.Proxy!.Order);

    /// <summary>
    /// Shared by the calls of `First`, which copies its hit out before the next cast empties the
    /// list.
    /// </summary>
    static readonly List<CastHit> single = [];

    public static bool First(
        in Form form,
        Vector3 from,
        Vector3 direction,
        float distance,
        uint layers,
        out CastHit hit
    )
    {
        All(form, Quaternion.Identity, from, direction, distance, layers, single);
        hit = single.Count > 0 ? single[0] : default;
        return single.Count > 0;
    }

    public static void All(
        in Form form,
        Quaternion rotation,
        Vector3 from,
        Vector3 direction,
        float distance,
        uint layers,
        List<CastHit> hits
    )
    {
        hits.Clear();
        Space.Refresh();
        direction = Mix.Direction(direction);
        // A negative distance counts as zero, which tests the form where it stands.
        var way = direction * MathF.Max(distance, 0);
        var extent = form.Extent(rotation);
        var min = Vector3.Min(from, from + way) - extent;
        var max = Vector3.Max(from, from + way) + extent;
        foreach (var proxy in Space.Within(min, max))
        {
            if (!IsAsked(proxy, layers) || !MayMeet(proxy, extent, from, way))
                continue;
            if (!Narrow.Sweep(form, from, rotation, way, proxy, proxy.Position, out var touch))
                continue;
            // The sweep's normal points from the form into the collider, so it is turned to face
            // the form. The share becomes a length: .25 of a way of 10 gives 2.5.
            hits.Add(new(proxy.Collider, touch.Point, -touch.Normal, touch.Share * way.Length()));
        }
        hits.Sort(nearestFirst);
    }

    static bool IsAsked(Proxy proxy, uint layers) =>
        Layers.Holds(layers, proxy.Entity.Layer) && !proxy.Collider.IsSilenced;

    /// <summary>
    /// Whether the way crosses the box of the collider at all: a long slanted one crosses few.
    /// </summary>
    static bool MayMeet(Proxy proxy, Vector3 extent, Vector3 from, Vector3 way)
    {
        // Growing the box by the form's extent lets the form count as a point that starts at zero.
        var min = proxy.WorldBoundingBox.Min.Plain() - extent - from;
        var max = proxy.WorldBoundingBox.Max.Plain() + extent - from;
        float enter = 0;
        float leave = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            // Without movement on this axis there is nothing to divide by; the start must already
            // lie between the two sides.
            if (way[axis] == 0)
            {
                if (min[axis] > 0 || max[axis] < 0)
                    return false;
                continue;
            }
            // With a way of 10 and sides at 4 and 6 the point is inside from .4 to .6; a negative
            // way swaps the two, hence the Min and Max below.
            float a = min[axis] / way[axis];
            float b = max[axis] / way[axis];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return enter <= leave;
    }

    public static void Within(Vector3 centre, float radius, uint layers, List<CastHit> hits)
    {
        hits.Clear();
        Space.Refresh();
        var extent = new Vector3(radius);
        foreach (var proxy in Space.Within(centre - extent, centre + extent))
        {
            if (!IsAsked(proxy, layers))
                continue;
            Narrow.Nearest(centre, proxy, out var point, out float distance);
            if (distance > radius)
                continue;
            // A centre that lies on the point itself gives no direction, so up is used.
            var normal = Mix.Direction(centre - point);
            hits.Add(
                new(proxy.Collider, point, normal == default ? Vector3.UnitY : normal, distance)
            );
        }
        hits.Sort(nearestFirst);
    }

    [OnReset]
    static void Clear() => single.Clear();
}
