using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Shooter;

/// <summary>A gate that gives the second gun. Who has it meets no such gate.</summary>
public sealed class DualHandDoor : BaseInteractable
{
    const float SecondsToHide = .2f;
    static readonly Vector3 above = new(0, 2, 0);

    public SfxData? playerEnterSfx;
    public Entity? playerEnterParticle;

    PlayerManager? player;

    protected override void OnCreated()
    {
        base.OnCreated();
        player = PlayerManager.Instance;
        if (player is null or { IsEnableDualHand: true })
            Entity.Remove();
        else
            player.OnEnableDualHand += EnableDualHand;
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        player?.OnEnableDualHand -= EnableDualHand;
    }

    /// <summary>The player has got it, here or elsewhere.</summary>
    public void EnableDualHand()
    {
        player?.OnEnableDualHand -= EnableDualHand;
        Entity.Remove();
    }

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        RemoveAllListener();
        playerEnterSfx?.PlaySfx();
        playerEnterParticle?.Copy(null, Entity.Position + above);
        Singleton
            .Get<StartUpgradeManagerBase>()
            ?.buttonControllers.GetValueOrDefault(StartUpgradeType.DualHand)
            ?.Claim();
        // Without such a boost in the scene the gate gives it by itself.
        if (!player.IsEnableDualHand)
            player.EnableDualHand();
        Later(SecondsToHide, () => Entity.Shown = false);
    }
}
