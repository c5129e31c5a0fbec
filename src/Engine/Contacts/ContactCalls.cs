/*
 * Turns the contact methods that a component type overrides into flags, so that one number tells
 * what is heard. Type finds the flags by reflection and keeps them per type; Entity joins the
 * Hears of an entity's components.
 */
using System.Reflection;

namespace Ashbrand.Engine;

[Flags]
enum ContactCalls
{
    None = 0,
    SensorBegan = 1,
    SensorHeld = 2,
    SensorEnded = 4,
    HitBegan = 8,
    HitHeld = 16,
    HitEnded = 32,

    Sensor = SensorBegan | SensorHeld | SensorEnded,
    Hit = HitBegan | HitHeld | HitEnded,
    Held = SensorHeld | HitHeld,
}

/// <summary>
/// Which contacts a component listens to. Most hear nothing, and what nobody hears is not tested.
/// </summary>
static class ContactCallsOf
{
    static readonly (string Name, ContactCalls Call)[] methods =
    [
        (nameof(Component.OnSensorBegan), ContactCalls.SensorBegan),
        (nameof(Component.OnSensorHeld), ContactCalls.SensorHeld),
        (nameof(Component.OnSensorEnded), ContactCalls.SensorEnded),
        (nameof(Component.OnHitBegan), ContactCalls.HitBegan),
        (nameof(Component.OnHitHeld), ContactCalls.HitHeld),
        (nameof(Component.OnHitEnded), ContactCalls.HitEnded),
    ];

    static readonly Dictionary<Type, ContactCalls> known = [];

    public static ContactCalls Entity(Entity entity)
    {
        var calls = ContactCalls.None;
        foreach (var component in entity.ComponentList)
            calls |= component.Hears;
        return calls;
    }

    public static ContactCalls Type(Type type)
    {
        // A miss leaves calls at None, which the loop below adds to.
        if (known.TryGetValue(type, out var calls))
            return calls;
        const BindingFlags Instance =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // A method that is not overridden is still declared by Component itself, so another
        // declaring type means that somebody listens. A type that overrides OnHitBegan and
        // OnHitEnded gets 8 | 32 = 40.
        foreach (var (name, call) in methods)
            if (type.GetMethod(name, Instance)!.DeclaringType != typeof(Component))
                calls |= call;
        return known[type] = calls;
    }
}
