/*
 * Searches the game's assemblies by reflection for types that keep changeable static state but
 * have no [OnReset] method, and fails with their names. IsState decides which fields count, with
 * Holds judging the readonly ones; `lasting` lists the types that are excused.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Ashbrand.Game.Tests;

public class StaticStateTests
{
    /// <summary>
    /// Fields and methods are both looked up with DeclaredOnly, so a type needs an [OnReset] method
    /// of its own; one in a base class doesn't count for it.
    /// </summary>
    const BindingFlags Statics =
        BindingFlags.Static
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    /// <summary>Facts about types, and the thread that `Loop.Reset` itself renews.</summary>
    static readonly string[] lasting =
    [
        "Ashbrand.Engine.MarkedMethods",
        "Ashbrand.Engine.CopyRule",
        "Ashbrand.Engine.ContactCallsOf",
        "Ashbrand.Engine.Belongings",
        "Ashbrand.Engine.MainThread",
    ];

    /// <summary>What a class keeps between two games is found in the second one.</summary>
    [Fact]
    public void WhatIsKeptInStaticFieldsIsReset()
    {
        var forgetful = Directory
            .GetFiles(AppContext.BaseDirectory, "Ashbrand.*.dll")
            .Where(file => !file.EndsWith(".Tests.dll", StringComparison.Ordinal))
            .SelectMany(file => Assembly.LoadFrom(file).GetTypes())
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .Where(type => type.GetFields(Statics).Any(IsState))
            .Where(type =>
                !type.GetMethods(Statics).Any(method => method.IsDefined(typeof(OnResetAttribute)))
            )
            .Select(type => type.FullName)
            .Except(lasting);

        Assert.True(
            !forgetful.Any(),
            $"These need an [OnReset] method: {string.Join(", ", forgetful)}"
        );
    }

    /// <summary>
    /// Constants never count and writable fields do. A readonly field counts when its object can
    /// change: a `static readonly List&lt;int&gt;` is state, a `static readonly string` is not.
    /// </summary>
    static bool IsState(FieldInfo field) =>
        !field.IsLiteral
        && !field.FieldType.IsDefined(typeof(CompilerGeneratedAttribute))
        && (!field.IsInitOnly || Holds(field.FieldType));

    /// <summary>Tables that never change are frozen, so they don't count.</summary>
    static bool Holds(Type type) =>
        type.IsGenericType && changing.Contains(type.GetGenericTypeDefinition())
        || type.Namespace == "R3"
        || type.Name.StartsWith("Listeners", StringComparison.Ordinal);

    /// <summary>
    /// Compared with the exact generic definition, so another kind of changing collection needs its
    /// own entry here.
    /// </summary>
    static readonly Type[] changing =
    [
        typeof(List<>),
        typeof(Dictionary<,>),
        typeof(HashSet<>),
        typeof(Queue<>),
        typeof(Stack<>),
    ];
}
