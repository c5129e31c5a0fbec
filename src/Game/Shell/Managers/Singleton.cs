namespace Ashbrand.Game.Shell;

/// <summary>
/// Hands out the one instance of a type. Managers register themselves; every other component is
/// found in the scene when somebody first asks for it. Plain objects are made on demand.
/// </summary>
public static partial class Singleton
{
    static readonly Dictionary<Type, object> engineObjects = [];
    static readonly Dictionary<Type, object> plainObjects = [];
    static readonly Dictionary<Type, object> implementations = [];

    /// <summary>The answer may have been removed since it was registered: `IsAlive()` tells.</summary>
    public static T? Get<T>()
        where T : class
    {
        if (engineObjects.TryGetValue(typeof(T), out var known))
            return (T)known;
        if (typeof(T).IsEngineObject())
            return GetEngineObject<T>();
        if (typeof(T).IsPlainObject())
            return GetPlainObject<T>();
        throw new NotSupportedException(
            $"{typeof(T).FullName} cannot be created in {nameof(Singleton)} module."
        );
    }

    /// <summary>A miss is not remembered: the next call searches again.</summary>
    public static T? GetEngineObject<T>()
        where T : class
    {
        if (engineObjects.TryGetValue(typeof(T), out var known))
            return (T)known;
        var found = Scenes.First<T>();
        if (found != null)
            engineObjects.Add(typeof(T), found);
        return found;
    }

    public static T GetPlainObject<T>()
        where T : class
    {
        if (plainObjects.TryGetValue(typeof(T), out var known))
            return (T)known;
        var made = Activator.CreateInstance<T>();
        plainObjects.Add(typeof(T), made);
        return made;
    }

    /// <summary>Who registered first stays; remove first to take over.</summary>
    public static void AddEngineObject<T>(object engineObject)
        where T : class => engineObjects.TryAdd(typeof(T), engineObject);

    public static void RemoveEngineObject<T>()
        where T : class => engineObjects.Remove(typeof(T));

    /// <summary>Forgets everyone; nobody is removed from the scene.</summary>
    [OnReset]
    public static void RemoveAll()
    {
        engineObjects.Clear();
        plainObjects.Clear();
        implementations.Clear();
    }
}
