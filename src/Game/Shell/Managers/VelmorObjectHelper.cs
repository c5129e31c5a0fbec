using System.Diagnostics.CodeAnalysis;

namespace Ashbrand.Game.Shell;

/// <summary>What can be found by the entity that it stands on. Set the id before registering.</summary>
public interface IVelmorObject
{
    int InstanceID { get; set; }
}

/// <summary>
/// Turns the entity of a contact into the player, the ore or the target that lives on it, without a
/// search. Everybody registers under a class of its choice while switched on.
/// </summary>
public static partial class VelmorObjectHelper
{
    static readonly Dictionary<Type, Dictionary<int, IVelmorObject>> tables = [];

    /// <summary>Comes after somebody was added.</summary>
    public static event Action<Type, int>? OnAddObject;

    /// <summary>Comes while the one who leaves can still be found.</summary>
    public static event Action<Type, int>? OnRemoveObject;

    public static void AddObj<T>(T obj)
        where T : class, IVelmorObject
    {
        if (!tables.TryGetValue(typeof(T), out var table))
            tables.Add(typeof(T), table = []);
        if (table.TryAdd(obj.InstanceID, obj))
            OnAddObject?.Invoke(typeof(T), obj.InstanceID);
    }

    public static void RemoveObj<T>(T obj)
        where T : class, IVelmorObject
    {
        if (!tables.TryGetValue(typeof(T), out var table) || !table.ContainsKey(obj.InstanceID))
            return;
        OnRemoveObject?.Invoke(typeof(T), obj.InstanceID);
        table.Remove(obj.InstanceID);
    }

    public static bool TryToGetObj<T>(int id, [NotNullWhen(true)] out T? target)
        where T : class, IVelmorObject
    {
        target = null;
        if (!tables.TryGetValue(typeof(T), out var table) || !table.TryGetValue(id, out var found))
            return false;
        target = (T)found;
        return true;
    }

    /// <summary>Forgets every object; who listens goes on listening.</summary>
    public static void ClearAll() => tables.Clear();

    [OnReset]
    static void Clear()
    {
        ClearAll();
        OnAddObject = null;
        OnRemoveObject = null;
    }
}
