using System.Reflection;

namespace Ashbrand.Engine;

/// <summary>
/// Ends with the component that holds it in a field of its own: its owner can't forget it, and needn't
/// remember.
/// </summary>
public interface IBelonging
{
    void End();
}

static class Belongings
{
    static readonly Dictionary<Type, FieldInfo[]> known = [];

    public static void End(Component owner)
    {
        foreach (var field in FieldsOf(owner.GetType()))
            (field.GetValue(owner) as IBelonging)?.End();
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        if (known.TryGetValue(type, out var fields))
            return fields;
        var found = new List<FieldInfo>();
        // The private fields of a base class are only found there.
        for (var owner = type; owner != typeof(Component); owner = owner.BaseType!)
            found.AddRange(
                owner
                    .GetFields(
                        BindingFlags.Instance
                            | BindingFlags.DeclaredOnly
                            | BindingFlags.Public
                            | BindingFlags.NonPublic
                    )
                    .Where(field => field.FieldType.IsAssignableTo(typeof(IBelonging)))
            );
        return known[type] = [.. found];
    }
}
