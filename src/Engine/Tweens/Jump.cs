/*
 * Adds parabolic hops along Y to the straight, eased movement of `Change`.
 */
namespace Ashbrand.Engine;

/// <summary>The straight way with equal arcs on top.</summary>
sealed class Jump(
    Entity entity,
    Property<Entity, Vector3> property,
    Vector3 end,
    float height,
    int hops,
    float seconds
) : Change<Entity, Vector3>(entity, property, end, seconds)
{
    private protected override Vector3 At(Vector3 from, Vector3 to, float share)
    {
        var way = base.At(from, to, share);
        float hop = share * Math.Max(hops, 1);
        float inHop = hop - MathF.Floor(hop);
        // Reaches `height` halfway through a hop and is 0 at share 1; with two hops, share .25
        // gives `inHop` .5.
        return way + Vector3.UnitY * (4 * height * inHop * (1 - inHop));
    }
}
