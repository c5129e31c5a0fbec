namespace Ashbrand.Game.Shell;

/// <summary>Brings the player along. Nobody calls it.</summary>
public sealed class PlayerHolder : Component
{
    public Entity? playerParent;

    protected override void OnCreated() => playerParent?.Copy(Entity);
}
