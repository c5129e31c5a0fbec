namespace Ashbrand.Game.Presentation;

// Small things that content lets happen to places.

/// <summary>Puts others where it is told to stand.</summary>
public sealed class TransformSetter : Component
{
    public Entity? rootTransform;

    public void SetTransform(Entity target)
    {
        if (rootTransform == null)
            return;
        target.SetPlace(rootTransform.Position, rootTransform.Rotation);
        target.LocalScale = rootTransform.LocalScale;
    }
}

/// <summary>Moves below another parent and keeps the numbers of its place, not the place.</summary>
public sealed class ParentSetter : Component
{
    public Entity? newParent;

    protected override void OnFirstFrame()
    {
        var place = Entity.LocalPosition;
        Entity.SetParent(newParent);
        Entity.LocalScale = Vector3.One;
        Entity.LocalPosition = place;
    }
}

/// <summary>Plays particles beside a target on its way across the road.</summary>
public sealed class ParticlePositionSetter : Component
{
    public Entity? target;
    public Particles? particle;

    public void UpdatePosition()
    {
        if (target == null || particle == null)
            return;
        particle.Entity.SetX(target.Position.X);
        particle.Play();
    }
}

/// <summary>Lines its children up, the first one stays.</summary>
public sealed class PositionPattern : Component
{
    public Vector3 offset;

    public void Set()
    {
        var children = Entity.Children;
        for (int i = 1; i < children.Count; i++)
            children[i].Position = children[0].Position + i * offset;
    }
}
