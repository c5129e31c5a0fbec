namespace Ashbrand.Game.Runner;

/// <summary>
/// A list that takes its changes only when asked to, so that whoever walks through it is not
/// disturbed by contacts.
/// </summary>
public sealed partial class FollowList<T>
{
    readonly List<T> current = [];
    readonly List<T> toAdd = [];
    readonly List<T> toRemove = [];

    public List<T> CurrentList
    {
        get
        {
            SyncList();
            return current;
        }
    }

    public void AddObject(T item) => toAdd.Add(item);

    public void RemoveObject(T item) => toRemove.Add(item);

    public void SyncList()
    {
        current.AddRange(toAdd);
        toAdd.Clear();
        foreach (var item in toRemove)
            current.Remove(item);
        toRemove.Clear();
    }
}
