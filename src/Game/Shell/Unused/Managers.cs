using System.Diagnostics.CodeAnalysis;

namespace Ashbrand.Game.Shell;

public abstract partial class SingletonDataAsset<T>
{
    /// <summary>
    /// The catalog keeps it; without the asset there is none, and the next read looks again.
    /// </summary>
    public static T? Instance => Catalog.Load<T>();
}

public static class ReflectionHelper
{
    /// <summary>Every class of the type's own assembly that can stand for it.</summary>
    public static IEnumerable<Type> GetImplementationTypesOf(Type type) =>
        type.Assembly.GetTypes().Where(other => !other.IsInterface && type.IsAssignableFrom(other));
}

public static partial class Singleton
{
    /// <summary>One instance of every class that can stand for a `T`.</summary>
    public static IEnumerable<T> GetImplementationsOf<T>()
        where T : class
    {
        if (implementations.TryGetValue(typeof(T), out var known))
            return (List<T>)known;
        var made = ReflectionHelper
            .GetImplementationTypesOf(typeof(T))
            .Select(type => (T)Activator.CreateInstance(type)!)
            .ToList();
        implementations.Add(typeof(T), made);
        return made;
    }

    public static void Remove<T>()
        where T : class => engineObjects.Remove(typeof(T));
}

public static partial class TypeExtensions
{
    /// <summary>Whether a `T` can be used where the type is expected.</summary>
    public static bool CheckIfImplements<T>(this Type type) => type.IsAssignableFrom(typeof(T));
}

public static partial class VelmorObjectHelper
{
    /// <summary>True when the class ever had somebody in this scene.</summary>
    public static bool TryToGetObjCount<T>(out int count)
        where T : class, IVelmorObject
    {
        bool isKnown = tables.TryGetValue(typeof(T), out var table);
        count = table?.Count ?? 0;
        return isKnown;
    }

    public static bool TryToGetObjList<T>([NotNullWhen(true)] out List<T>? list)
        where T : class, IVelmorObject
    {
        list = tables.TryGetValue(typeof(T), out var table) ? [.. table.Values.Cast<T>()] : null;
        return list != null;
    }
}
