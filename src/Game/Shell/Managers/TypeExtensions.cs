namespace Ashbrand.Game.Shell;

/// What kind of thing a type describes. The base classes themselves answer no.
public static class TypeExtensions
{
    public static bool IsEngineComponent(this Type type) => type.IsSubclassOf(typeof(Component));

    /// Components, and data assets, which the engine makes too.
    public static bool IsEngineObject(this Type type) =>
        type.IsEngineComponent() || type.IsSubclassOf(typeof(DataAsset)) || type == typeof(Entity);

    public static bool IsPlainObject(this Type type) => !type.IsInterface && type != typeof(object);

    /// Whether a `T` can be used where the type is expected.
    public static bool CheckIfImplements<T>(this Type type) => type.IsAssignableFrom(typeof(T));
}

public static class ReflectionHelper
{
    /// Every class of the type's own assembly that can stand for it.
    public static IEnumerable<Type> GetImplementationTypesOf(Type type) =>
        type.Assembly.GetTypes().Where(other => !other.IsInterface && type.IsAssignableFrom(other));
}
