using System.Reflection;

namespace Ashbrand.Engine;

/// <summary>
/// Marks the static method that brings a class's static state back to its first moment.
/// `Loop.Reset` calls them all.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnResetAttribute : Attribute;

/// <summary>Marks a static method that runs once in the process, after the first scene was created.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AfterFirstSceneAttribute : Attribute;

/// <summary>Finds the marked static methods of the engine and of all assemblies that stand on it.</summary>
static class MarkedMethods
{
    const BindingFlags Statics =
        BindingFlags.Static
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    static readonly Dictionary<(Assembly, Type), Action[]> found = [];

    public static IEnumerable<Action> With<T>()
        where T : Attribute =>
        AppDomain.CurrentDomain.GetAssemblies().Where(StandsOnEngine).SelectMany(In<T>);

    public static bool StandsOnEngine(Assembly assembly) =>
        !assembly.IsDynamic
        && assembly.GetName().Name!.StartsWith("Ashbrand.", StringComparison.Ordinal);

    static Action[] In<T>(Assembly assembly)
        where T : Attribute
    {
        if (found.TryGetValue((assembly, typeof(T)), out var known))
            return known;
        var methods = assembly
            .GetTypes()
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetMethods(Statics))
            .Where(method => method.IsDefined(typeof(T), false))
            .Select(method => method.CreateDelegate<Action>())
            .ToArray();
        found[(assembly, typeof(T))] = methods;
        return methods;
    }
}
