namespace Ashbrand.Game.Shell;

/// <summary>
/// Comes to the front of its siblings whenever it is switched on.
/// Nobody calls it.
/// </summary>
public sealed class EmptyObjectController : Component
{
    protected override void OnSwitchedOn() =>
        Entity.SiblingIndex = (Entity.Parent?.Children ?? Scenes.Roots).Count - 1;
}
