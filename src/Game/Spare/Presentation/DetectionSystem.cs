using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Tells registered objects when they touch one of a class. Only one side of a contact needs a
/// `Detector`; it serves both. Classes must be met exactly, and only who registered for anything is
/// known to others.
/// </summary>
public static class DetectionSystem
{
    readonly record struct Entry(Type Class, Action<Contact>? Callback);

    static readonly Dictionary<int, Type> classes = [];

    /// <summary>By kind of contact and searched class: who searches.</summary>
    static readonly Dictionary<(ContactKind, Type), Dictionary<int, Entry>> searches = [];

    /// <summary>With the searched class and the one who searches.</summary>
    public static event Action<ContactKind, Type, int>? OnAdded;

    /// <summary>Told while the search is still there, with the same.</summary>
    public static event Action<ContactKind, Type, int>? OnRemoved;

    // ---- registering ----

    public static void AddTriggerEnter<T>(
        this IVelmorObject obj,
        Action? callback,
        Detector? detector = null
    ) => Add<T>(obj, ContactKind.TriggerEnter, Plain(callback), detector);

    public static void AddTriggerExit<T>(
        this IVelmorObject obj,
        Action? callback,
        Detector? detector = null
    ) => Add<T>(obj, ContactKind.TriggerExit, Plain(callback), detector);

    public static void AddTriggerStay<T>(
        this IVelmorObject obj,
        Action? callback,
        Detector? detector = null
    ) => Add<T>(obj, ContactKind.TriggerStay, Plain(callback), detector);

    public static void AddCollisionEnter<T>(
        this IVelmorObject obj,
        Action<Contact>? callback,
        Detector? detector = null
    ) => Add<T>(obj, ContactKind.CollisionEnter, callback, detector);

    public static void AddCollisionExit<T>(
        this IVelmorObject obj,
        Action<Contact>? callback,
        Detector? detector = null
    ) => Add<T>(obj, ContactKind.CollisionExit, callback, detector);

    public static void AddCollisionStay<T>(
        this IVelmorObject obj,
        Action<Contact>? callback,
        Detector? detector = null
    ) => Add<T>(obj, ContactKind.CollisionStay, callback, detector);

    static Action<Contact>? Plain(Action? callback) => callback == null ? null : _ => callback();

    /// <summary>The first registration of an object for a class and kind stays.</summary>
    static void Add<T>(
        IVelmorObject obj,
        ContactKind kind,
        Action<Contact>? callback,
        Detector? detector
    )
    {
        if (!searches.TryGetValue((kind, typeof(T)), out var who))
            searches.Add((kind, typeof(T)), who = []);
        if (!who.TryAdd(obj.InstanceID, new Entry(obj.GetType(), callback)))
            return;
        classes.TryAdd(obj.InstanceID, obj.GetType());
        detector?.AddSearchType(kind, typeof(T));
        OnAdded?.Invoke(kind, typeof(T), obj.InstanceID);
    }

    public static void RemoveTriggerEnter<T>(this IVelmorObject obj) =>
        Remove<T>(obj, ContactKind.TriggerEnter);

    public static void RemoveTriggerExit<T>(this IVelmorObject obj) =>
        Remove<T>(obj, ContactKind.TriggerExit);

    public static void RemoveTriggerStay<T>(this IVelmorObject obj) =>
        Remove<T>(obj, ContactKind.TriggerStay);

    public static void RemoveCollisionEnter<T>(this IVelmorObject obj) =>
        Remove<T>(obj, ContactKind.CollisionEnter);

    public static void RemoveCollisionExit<T>(this IVelmorObject obj) =>
        Remove<T>(obj, ContactKind.CollisionExit);

    public static void RemoveCollisionStay<T>(this IVelmorObject obj) =>
        Remove<T>(obj, ContactKind.CollisionStay);

    /// <summary>The object is unknown to others from its first removal on.</summary>
    static void Remove<T>(IVelmorObject obj, ContactKind kind)
    {
        if (
            !searches.TryGetValue((kind, typeof(T)), out var who)
            || !who.ContainsKey(obj.InstanceID)
        )
            return;
        OnRemoved?.Invoke(kind, typeof(T), obj.InstanceID);
        who.Remove(obj.InstanceID);
        classes.Remove(obj.InstanceID);
    }

    // ---- telling ----

    /// <summary>A detector of class `detectorType` met something while it searched for `searched`.</summary>
    internal static void Check(
        ContactKind kind,
        Type searched,
        Type detectorType,
        int otherId,
        int detectorId,
        in Contact contact
    )
    {
        // The other side may search for the detector's class.
        if (IsSearching(kind, detectorType, otherId, searched, out var other))
        {
            DetectorSystem.Check(kind, detectorId, searched, contact);
            other?.Invoke(contact);
        }
        bool isKnown = classes.TryGetValue(otherId, out var otherClass) && otherClass == searched;
        if (
            searched != detectorType
            && isKnown
            && IsSearching(kind, searched, detectorId, detectorType, out var own)
        )
            own?.Invoke(contact);
    }

    static bool IsSearching(
        ContactKind kind,
        Type searched,
        int id,
        Type itsClass,
        out Action<Contact>? callback
    )
    {
        callback = null;
        if (
            !searches.TryGetValue((kind, searched), out var who)
            || !who.TryGetValue(id, out var entry)
            || entry.Class != itsClass
        )
            return false;
        callback = entry.Callback;
        return true;
    }

    [OnReset]
    static void Clear()
    {
        classes.Clear();
        searches.Clear();
        OnAdded = null;
        OnRemoved = null;
    }
}
