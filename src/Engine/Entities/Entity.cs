namespace Ashbrand.Engine;

/// <summary>
/// A thing of the game: a name, a place, children and components. A tree that was never brought to
/// life is a template; `Copy` makes living ones of it.
/// This file holds the tree; the others hold its place and its searches.
/// </summary>
public sealed partial class Entity
{
    static int lastId;

    readonly List<Entity> children = [];
    readonly List<Component> components = [];
    bool isShown = true;

    Entity(string name)
    {
        Id = ++lastId;
        Name = name;
    }

    /// <summary>One number for the entity and all its components, never used again before a reset.</summary>
    public int Id { get; }
    public string Name { get; set; }

    /// <summary>0 to 30, for this entity alone; see `Layers`.</summary>
    public int Layer { get; set; }

    public Entity? Parent { get; private set; }
    public IReadOnlyList<Entity> Children => children;
    public IReadOnlyList<Component> Components => components;

    internal List<Entity> ChildList => children;
    internal List<Component> ComponentList => components;

    /// <summary>Part of the running world; templates and scenes that are still being built are not.</summary>
    internal bool IsLive { get; private set; }

    /// <summary>Marked for the end of this frame.</summary>
    internal bool IsLeaving { get; set; }

    /// <summary>It removed itself while it was created, so the rest of its tree never begins.</summary>
    internal bool NeverBegins { get; set; }
    internal bool IsGone { get; set; }

    /// <summary>Roots that stay when the scene changes.</summary>
    internal bool Survives { get; private set; }

    /// <summary>
    /// Makes an empty one. Under a template it is part of the template; while content builds a
    /// template or a scene everything new is silent.
    /// </summary>
    public static Entity New(string name, Entity? under = null)
    {
        var entity = new Entity(name);
        entity.Join(under);
        return entity;
    }

    /// <summary>A new one finds its place in the world, or in what is being built.</summary>
    void Join(Entity? under)
    {
        if (under != null)
        {
            Attach(under);
            return;
        }
        if (Building.IsSilent)
        {
            Building.NoteRoot(this);
            return;
        }
        // What the end of a scene still makes goes with it and never begins.
        SetLive(!Scenes.IsLeaving);
        Scenes.AddRoot(this);
    }

    /// <summary>The entity's own flag.</summary>
    public bool Shown
    {
        get => isShown;
        set
        {
            if (isShown == value)
                return;
            isShown = value;
            if (!IsLive || IsGone || Parent is { ShownInTree: false })
                return;
            if (value)
                Lifecycle.Wake(this);
            else
                Lifecycle.Sleep(this);
        }
    }

    /// <summary>Shown together with all its ancestors.</summary>
    public bool ShownInTree
    {
        get
        {
            for (var entity = this; entity != null; entity = entity.Parent)
                if (!entity.isShown || entity.IsGone)
                    return false;
            return true;
        }
    }

    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>Adds a component and sets its fields before its first callback.</summary>
    public T Add<T>(Action<T> set)
        where T : Component, new()
    {
        var component = new T();
        set(component);
        Add(component);
        return component;
    }

    internal void Add(Component component)
    {
        component.Entity = this;
        components.Add(component);
        if (IsLive && !IsGone && ShownInTree)
            Lifecycle.BringToLife(component);
    }

    /// <summary>
    /// Its end comes with the end of the frame; until then it works, and children that are moved
    /// out survive.
    /// </summary>
    public void Remove() => Lifecycle.Remove(this);

    /// <summary>Counts game time and goes on while the entity is hidden.</summary>
    public Tween RemoveAfter(float seconds) => Tween.Delay(seconds, Remove).GameTime();

    /// <summary>Keeps a root when the scene changes.</summary>
    public void Survive()
    {
        if (Parent == null)
            Survives = true;
        else
            Log.Warning($"{Name} is no root and can't survive its scene.");
    }

    /// <summary>Runs motion that must finish even after a component was switched off.</summary>
    public Routine Run(IEnumerator<Wait?> steps) => Waiting.Start(this, steps);

    // ---- the tree ----

    /// <summary>Null detaches. With `keepPlace` it stays where it is in the world.</summary>
    public void SetParent(Entity? parent, bool keepPlace = true)
    {
        if (parent == Parent || IsGone || (parent?.IsGone ?? false))
            return;
        if (parent != null && parent.IsBelow(this))
        {
            Log.Error($"{Name} can't stand below itself.");
            return;
        }
        bool wasShown = IsLive && ShownInTree;
        var place = keepPlace ? WorldPlace() : default;
        Detach();
        if (parent != null)
            Attach(parent);
        else if (IsLive)
            Scenes.AddRoot(this);
        if (keepPlace)
            SetWorldPlace(place);
        else
            Moved();
        bool isNowShown = IsLive && ShownInTree;
        if (isNowShown && !wasShown)
            Lifecycle.Wake(this);
        else if (wasShown && !isNowShown)
            Lifecycle.Sleep(this);
    }

    /// <summary>Place among its siblings; the last one is drawn on top in the interface.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    List<Entity> Siblings => Parent?.children ?? Scenes.RootList;

    public bool IsBelow(Entity other)
    {
        for (var entity = this; entity != null; entity = entity.Parent)
            if (entity == other)
                return true;
        return false;
    }

    void Attach(Entity parent)
    {
        Parent = parent;
        parent.children.Add(this);
        SetLive(parent.IsLive);
    }

    /// <summary>The end: its parent forgets it, but it still knows where it was.</summary>
    internal void Leave()
    {
        _ = World;
        Siblings.Remove(this);
    }

    internal void Detach()
    {
        if (Parent != null)
            Parent.children.Remove(this);
        else
            Scenes.RootList.Remove(this);
        Parent = null;
    }

    /// <summary>A silent tree that moves below a living entity joins the world.</summary>
    internal void SetLive(bool isLive)
    {
        if (IsLive == isLive)
            return;
        IsLive = isLive;
        foreach (var child in children)
            child.SetLive(isLive);
    }

    public void SetLayer(int layer, bool below = true)
    {
        Layer = layer;
        if (!below)
            return;
        foreach (var child in children)
            child.SetLayer(layer);
    }

    public override string ToString() => Name;

    [OnReset]
    static void Clear() => lastId = 0;
}
