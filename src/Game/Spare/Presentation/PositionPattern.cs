namespace Ashbrand.Game.Presentation;

/// <summary>Lines its children up, the first one stays. Nobody calls it.</summary>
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
