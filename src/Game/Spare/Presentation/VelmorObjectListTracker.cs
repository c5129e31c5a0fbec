using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// All registered objects of one class. Who comes and goes is taken in when the list is asked for, so
/// walking it is never disturbed.
/// Nobody calls it.
/// </summary>
public sealed class VelmorObjectListTracker<T> : IDisposable
    where T : class, IVelmorObject
{
    readonly List<T> shouldAddList = [];
    readonly List<T> shouldRemoveList = [];

    public VelmorObjectListTracker()
    {
        if (VelmorObjectHelper.TryToGetObjList<T>(out var known))
            PureCurrentList.AddRange(known);
        VelmorObjectHelper.OnAddObject += VelmorObjectHelperOnOnAddObject;
        VelmorObjectHelper.OnRemoveObject += VelmorObjectHelperOnOnRemoveObject;
    }

    public List<T> CurrentList
    {
        get
        {
            SyncList();
            return PureCurrentList;
        }
    }

    /// <summary>As it was the last time.</summary>
    public List<T> PureCurrentList { get; } = [];

    public T? GetRandomItem() => CurrentList.Count == 0 ? null : PureCurrentList.VlRandomItem();

    public void SyncList()
    {
        PureCurrentList.AddRange(shouldAddList);
        shouldAddList.Clear();
        foreach (var gone in shouldRemoveList)
            PureCurrentList.Remove(gone);
        shouldRemoveList.Clear();
    }

    void VelmorObjectHelperOnOnAddObject(Type type, int id) => Note(shouldAddList, type, id);

    void VelmorObjectHelperOnOnRemoveObject(Type type, int id) => Note(shouldRemoveList, type, id);

    static void Note(List<T> list, Type type, int id)
    {
        if (type == typeof(T) && VelmorObjectHelper.TryToGetObj<T>(id, out var found))
            list.Add(found);
    }

    public void Dispose()
    {
        VelmorObjectHelper.OnAddObject -= VelmorObjectHelperOnOnAddObject;
        VelmorObjectHelper.OnRemoveObject -= VelmorObjectHelperOnOnRemoveObject;
    }
}
