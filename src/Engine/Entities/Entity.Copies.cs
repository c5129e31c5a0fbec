namespace Ashbrand.Engine;

public sealed partial class Entity
{
    /// <summary>
    /// What stands for it in the copy that is being made. References inside the tree find their way by
    /// it, so that none has to be looked up.
    /// </summary>
    internal Entity? Twin { get; private set; }

    /// <summary>
    /// Hands back a tree that stands and lives where it was asked for. Without a position it keeps the
    /// template's own.
    /// </summary>
    internal Entity CopyUnder(Entity? parent, Vector3? position = null, Quaternion? rotation = null)
    {
        var copy = CopyTree();
        copy.Name += " (Clone)";
        copy.Join(parent);
        if (position is { } place)
        {
            copy.SetPlace(place, rotation ?? Quaternion.Identity);
            copy.Get<Area>()?.StayHere();
        }
        if (copy.IsLive && copy.ShownInTree)
            Lifecycle.Wake(copy);
        return copy;
    }

    Entity CopyTree()
    {
        var work = CopyWork.Begin();
        try
        {
            var twin = MakeTwin();
            FillTwin(work);
            return twin;
        }
        finally
        {
            ForgetTwin();
            work.End();
        }
    }

    Entity MakeTwin()
    {
        var twin = new Entity(Name)
        {
            Layer = Layer,
            isShown = isShown,
            position = position,
            rotation = rotation,
            scale = scale,
        };
        Twin = twin;
        foreach (var component in components)
        {
            if (component.IsSilenced)
                continue;
            var other = (Component)RecordRule.For(component).Make(component);
            other.TakeSwitch(component);
            other.Entity = twin;
            twin.components.Add(other);
            component.Twin = other;
        }
        foreach (var child in children)
        {
            var below = child.MakeTwin();
            below.Parent = twin;
            twin.children.Add(below);
        }
        return twin;
    }

    void FillTwin(CopyWork work)
    {
        foreach (var component in components)
            if (component.Twin != null)
                RecordRule.For(component).Fill(component, component.Twin, work);
        foreach (var child in children)
            child.FillTwin(work);
    }

    void ForgetTwin()
    {
        Twin = null;
        foreach (var component in components)
            component.Twin = null;
        foreach (var child in children)
            child.ForgetTwin();
    }
}
