namespace Ashbrand.Game.Presentation;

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
