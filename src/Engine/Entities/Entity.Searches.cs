namespace Ashbrand.Engine;

public sealed partial class Entity
{
    // T may be a base class or an interface everywhere.

    /// <summary>On the entity itself, hidden or not.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsSilenced)
                return found;
        return null;
    }

    /// <summary>Fills the list with all of a kind on the entity itself.</summary>
    public void GetAll<T>(List<T> list)
        where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsSilenced)
                list.Add(found);
    }

    /// <summary>The nearest one: itself first, then its ancestors.</summary>
    public T? Above<T>(bool hidden = false)
        where T : class
    {
        for (var entity = this; entity != null; entity = entity.Parent)
            if ((hidden || entity.ShownInTree) && entity.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Itself, then its descendants, depth first.</summary>
    public T? Below<T>(bool hidden = false)
        where T : class
    {
        if (!hidden && !isShown)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.Below<T>(hidden) is { } found)
                return found;
        return null;
    }

    public List<T> AllBelow<T>(bool hidden = false)
        where T : class
    {
        var list = new List<T>();
        AllBelow(list, hidden);
        return list;
    }

    public void AllBelow<T>(List<T> list, bool hidden = false)
        where T : class
    {
        if (!hidden && !isShown)
            return;
        GetAll(list);
        foreach (var child in children)
            child.AllBelow(list, hidden);
    }

    /// <summary>The first descendant whose name contains the text.</summary>
    public Entity? BelowNamed(string text)
    {
        foreach (var child in children)
        {
            if (child.Name.Contains(text, StringComparison.Ordinal))
                return child;
            if (child.BelowNamed(text) is { } found)
                return found;
        }
        return null;
    }
}
