namespace Ashbrand.Game.Presentation;

/// <summary>
/// Moves below another parent and keeps the numbers of its place, not the place.
/// Nobody calls it.
/// </summary>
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
