namespace Ashbrand.Engine;

/// <summary>
/// Copies of templates and of living entities. Names, places, flags, layers, children and the public
/// fields of all components travel; private fields and properties start anew. References inside the
/// tree lead into the copy, all others stay.
///
/// Every `OnCreated` of the copy runs before the call returns, every `OnFirstFrame` later.
/// </summary>
public static class Copying
{
    /// <summary>The template's own place, no parent.</summary>
    public static Entity Copy(this Entity template) => template.CopyUnder(null);

    /// <summary>The template's local place under that parent.</summary>
    public static Entity Copy(this Entity template, Entity? under) => template.CopyUnder(under);

    /// <summary>That place in the world; unrotated unless said.</summary>
    public static Entity Copy(
        this Entity template,
        Entity? under,
        Vector3 position,
        Quaternion? rotation = null
    ) => template.CopyUnder(under, position, rotation);

    /// <summary>Copies the whole entity and returns the same component of the copy.</summary>
    public static T Copy<T>(this T component)
        where T : Component => component.In(component.Entity.CopyUnder(null));

    public static T Copy<T>(this T component, Entity? under)
        where T : Component => component.In(component.Entity.CopyUnder(under));

    public static T Copy<T>(
        this T component,
        Entity? under,
        Vector3 position,
        Quaternion? rotation = null
    )
        where T : Component => component.In(component.Entity.CopyUnder(under, position, rotation));

    /// <summary>The same component of a copy, by its place among those that were copied.</summary>
    static T In<T>(this T component, Entity copy)
        where T : Component
    {
        int index = 0;
        foreach (var other in component.Entity.Components)
        {
            if (other == component)
                break;
            if (!other.IsSilenced)
                index++;
        }
        return (T)copy.Components[index];
    }
}
