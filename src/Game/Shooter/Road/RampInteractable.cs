using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shooter;

/// <summary>Throws the player over what comes next, once.</summary>
public sealed class RampInteractable : BaseInteractable
{
    /// <summary>Where he lands; only its height and its way along the road count.</summary>
    public Entity? targetTransform;

    /// <summary>Metres that he rises above the landing.</summary>
    public float rampOffset = 3;
    public bool changeCamera;

    /// <summary>The lane behind the jump; without one the old lane goes on.</summary>
    public CartesianGetter? targetCartesianGetter;

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        if (targetTransform == null)
            return;
        player.Jump(targetTransform, targetCartesianGetter, rampOffset, changeCamera);
        RemoveAllListener();
    }
}
