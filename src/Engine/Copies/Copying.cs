namespace Ashbrand.Engine;

/// Copies of templates and of living entities. Names, places, flags, layers, children and the public
/// fields of all components travel; private fields and properties start anew. References inside the
/// tree lead into the copy, all others stay.
///
/// Every `OnCreated` of the copy runs before the call returns, every `OnFirstFrame` later.
public static class Copying
{
    /// The template's own place, no parent.
    public static Entity Copy(this Entity template) => template.CopyUnder(null);

    /// The template's local place under that parent.
    public static Entity Copy(this Entity template, Entity? under) => template.CopyUnder(under);

    /// That place in the world; unrotated unless said.
    public static Entity Copy(
        this Entity template,
        Entity? under,
        Vector3 position,
        Quaternion? rotation = null
    ) => template.CopyUnder(under, position, rotation);

    /// Copies the whole entity and returns the same component of the copy.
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

    /// The same component of a copy, by its place among those that were copied.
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
