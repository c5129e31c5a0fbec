namespace Ashbrand.Game.Shell;

/// <summary>What kind of thing a type describes. The base classes themselves answer no.</summary>
public static class TypeExtensions
{
    public static bool IsEngineComponent(this Type type) => type.IsSubclassOf(typeof(Component));

    /// <summary>Components, and data assets, which the engine makes too.</summary>
    public static bool IsEngineObject(this Type type) =>
        type.IsEngineComponent() || type.IsSubclassOf(typeof(DataAsset)) || type == typeof(Entity);

    public static bool IsPlainObject(this Type type) => !type.IsInterface && type != typeof(object);

    /// <summary>Whether a `T` can be used where the type is expected.</summary>
    public static bool CheckIfImplements<T>(this Type type) => type.IsAssignableFrom(typeof(T));
}

public static class ReflectionHelper
{
    /// <summary>Every class of the type's own assembly that can stand for it.</summary>
    public static IEnumerable<Type> GetImplementationTypesOf(Type type) =>
        type.Assembly.GetTypes().Where(other => !other.IsInterface && type.IsAssignableFrom(other));
}
