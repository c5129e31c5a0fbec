using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shooter;

/// <summary>Lets the player down to a lower road.</summary>
public sealed class DropInteractable : BaseInteractable
{
    /// <summary>Only its height counts: the player keeps his way along the road.</summary>
    public Entity? targetTransform;

    /// <summary>The lane below; without one the old lane goes on.</summary>
    public CartesianGetter? cartesianGetter;

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        if (targetTransform != null)
            player.Drop(targetTransform, cartesianGetter);
    }
}
