using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>
/// All colliders that are shown, found by their place. What flies and hears nothing moves all the time
/// and looks around itself, so it stays out of the tree.
/// </summary>
static class Space
{
    /// <summary>Collects what a box of the space holds.</summary>
    sealed class Found : ISink<IDynamicTreeProxy>
    {
        public readonly List<Proxy> Proxies = [];

        public void Add(in IDynamicTreeProxy item) => Proxies.Add((Proxy)item);
    }

    // Pairs are ours, so the tree keeps none.
    static DynamicTree tree = NewTree();
    static readonly List<Proxy> proxies = [];
    static readonly List<Proxy> flying = [];
    static readonly List<Proxy> stale = [];
    static readonly List<Proxy> withoutWay = [];
    static Found found = new();

    /// <summary>Whose pairs must be tested again.</summary>
    public static List<Proxy> Moved { get; } = [];

    public static List<Proxy> Proxies => proxies;

    static DynamicTree NewTree() => new((_, _) => false);

    public static void Add(Proxy proxy)
    {
        proxy.Enter();
        proxy.NextOfEntity = proxy.Entity.FirstProxy;
        proxy.Entity.FirstProxy = proxy;
        proxy.Measure();
        proxy.Index = proxies.Count;
        proxies.Add(proxy);
        Enlist(proxy);
        withoutWay.Add(proxy);
        NoteMoved(proxy);
    }

    public static void Remove(Proxy proxy)
    {
        proxy.Leave();
        Dismiss(proxy);
        // The last one takes its place: shots come and go all the time.
        var last = proxies[^1];
        last.Index = proxy.Index;
        proxies[proxy.Index] = last;
        proxies.RemoveAt(proxies.Count - 1);
        if (proxy.Entity.FirstProxy == proxy)
            proxy.Entity.FirstProxy = proxy.NextOfEntity;
        else
            for (var other = proxy.Entity.FirstProxy; other != null; other = other.NextOfEntity)
                if (other.NextOfEntity == proxy)
                    other.NextOfEntity = proxy.NextOfEntity;
        proxy.NextOfEntity = null;
    }

    static void Enlist(Proxy proxy)
    {
        proxy.IsFlying = proxy.MayFly;
        if (proxy.IsFlying)
            flying.Add(proxy);
        else
            tree.AddProxy(proxy, false);
    }

    static void Dismiss(Proxy proxy)
    {
        if (proxy.IsFlying)
            flying.Remove(proxy);
        else
            tree.RemoveProxy(proxy);
    }

    /// <summary>An entity with colliders was moved; each is measured when somebody asks.</summary>
    public static void NoteMoved(Entity entity)
    {
        for (var proxy = entity.FirstProxy; proxy != null; proxy = proxy.NextOfEntity)
            NoteStale(proxy);
    }

    /// <summary>Something that colliders read from above has changed: a body or a listener.</summary>
    public static void NoteChangedBelow(Entity entity)
    {
        NoteMoved(entity);
        foreach (var child in entity.ChildList)
            NoteChangedBelow(child);
    }

    static void NoteStale(Proxy proxy)
    {
        if (proxy.IsStale)
            return;
        proxy.IsStale = true;
        stale.Add(proxy);
    }

    public static void NoteMoved(Proxy proxy)
    {
        if (proxy.HasMoved)
            return;
        proxy.HasMoved = true;
        Moved.Add(proxy);
    }

    /// <summary>Fields can be written at any time, so they are compared.</summary>
    public static void ReadLooks()
    {
        foreach (var proxy in proxies)
            if (!proxy.IsStale && proxy.LooksDifferent())
                NoteStale(proxy);
    }

    /// <summary>Measures whatever was moved since the last time.</summary>
    public static void Refresh()
    {
        foreach (var proxy in stale)
        {
            proxy.IsStale = false;
            if (!proxy.IsIn)
                continue;
            proxy.Measure();
            if (proxy.IsFlying != proxy.MayFly)
            {
                Dismiss(proxy);
                Enlist(proxy);
            }
            else if (!proxy.IsFlying)
            {
                tree.Update(proxy);
            }
            NoteMoved(proxy);
        }
        stale.Clear();
    }

    /// <summary>What was shown since the last step starts its way where it stands now.</summary>
    public static void BeginWays()
    {
        if (withoutWay.Count == 0)
            return;
        Refresh();
        foreach (var proxy in withoutWay)
            if (!proxy.KnowsWay)
                proxy.BeginWay();
        withoutWay.Clear();
    }

    public static void ForgetWay(Entity entity)
    {
        for (var proxy = entity.FirstProxy; proxy != null; proxy = proxy.NextOfEntity)
        {
            proxy.ForgetWay();
            withoutWay.Add(proxy);
        }
        foreach (var child in entity.ChildList)
            ForgetWay(child);
    }

    /// <summary>The list is used again by the next question.</summary>
    public static List<Proxy> Within(Vector3 min, Vector3 max)
    {
        var all = WithinTree(min, max);
        foreach (var proxy in flying)
            if (proxy.IsWithin(min, max, way: default))
                all.Add(proxy);
        return all;
    }

    /// <summary>The same without what flies.</summary>
    public static List<Proxy> WithinTree(Vector3 min, Vector3 max)
    {
        found.Proxies.Clear();
        tree.Query(ref found, new JBoundingBox(min.Jitter(), max.Jitter()));
        return found.Proxies;
    }

    [OnReset]
    static void Clear()
    {
        tree = NewTree();
        proxies.Clear();
        flying.Clear();
        stale.Clear();
        withoutWay.Clear();
        Moved.Clear();
    }
}
