using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// For the object of a `Detector` that wants to know the contact itself. It is told before the other
/// side, and only when that one searches for its class.
/// </summary>
public static class DetectorSystem
{
    static readonly Dictionary<(ContactKind, int, Type), Action<Contact>> callbacks = [];

    public static void AddDetectorTriggerEnter<T>(
        this IVelmorObject obj,
        Action<Contact> callback
    ) => Add<T>(ContactKind.TriggerEnter, obj, callback);

    public static void AddDetectorTriggerExit<T>(
        this IVelmorObject obj,
        Action<Contact> callback
    ) => Add<T>(ContactKind.TriggerExit, obj, callback);

    public static void AddDetectorTriggerStay<T>(
        this IVelmorObject obj,
        Action<Contact> callback
    ) => Add<T>(ContactKind.TriggerStay, obj, callback);

    public static void RemoveDetectorTriggerEnter<T>(this IVelmorObject obj) =>
        Remove<T>(ContactKind.TriggerEnter, obj);

    public static void RemoveDetectorTriggerExit<T>(this IVelmorObject obj) =>
        Remove<T>(ContactKind.TriggerExit, obj);

    public static void RemoveDetectorTriggerStay<T>(this IVelmorObject obj) =>
        Remove<T>(ContactKind.TriggerStay, obj);

    /// <summary>The first callback for a class stays.</summary>
    static void Add<T>(ContactKind kind, IVelmorObject obj, Action<Contact> callback) =>
        callbacks.TryAdd((kind, obj.InstanceID, typeof(T)), callback);

    static void Remove<T>(ContactKind kind, IVelmorObject obj) =>
        callbacks.Remove((kind, obj.InstanceID, typeof(T)));

    internal static void Check(ContactKind kind, int detectorId, Type otherType, in Contact contact)
    {
        if (callbacks.TryGetValue((kind, detectorId, otherType), out var callback))
            callback(contact);
    }

    [OnReset]
    static void Clear() => callbacks.Clear();
}
