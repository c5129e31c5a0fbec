namespace Ashbrand.Game.Shell;

/// <summary>What kind of thing a type describes. The base classes themselves answer no.</summary>
public static partial class TypeExtensions
{
    public static bool IsEngineComponent(this Type type) => type.IsSubclassOf(typeof(Component));

    /// <summary>Components, and data assets, which the engine makes too.</summary>
    public static bool IsEngineObject(this Type type) =>
        type.IsEngineComponent() || type.IsSubclassOf(typeof(DataAsset)) || type == typeof(Entity);

    public static bool IsPlainObject(this Type type) => !type.IsInterface && type != typeof(object);
}
