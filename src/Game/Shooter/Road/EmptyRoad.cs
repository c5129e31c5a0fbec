using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// A hole in the road. The player begins to fall where his check of the road meets `myCollider`, which
/// lies on the layer "Road"; the level is lost when he reaches the trigger below.
/// </summary>
public sealed class EmptyRoad : VelmorObject<EmptyRoad>
{
    /// <summary>Below the road.</summary>
    public PlayerDetector? playerDetector;

    /// <summary>Tells when the hole is behind the player.</summary>
    public LevelEndPlayerDetector? levelEndPlayerDetector;
    public Collider? myCollider;

    protected override void OnSwitchedOn()
    {
        base.OnSwitchedOn();
        playerDetector?.TriggerEnter.Add(PlayerEnter);
        levelEndPlayerDetector?.OnFarAwayInteraction.Add(PlayerFarAway);
        levelEndPlayerDetector?.Initialize();
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        playerDetector?.TriggerEnter.Remove(PlayerEnter);
        levelEndPlayerDetector?.OnFarAwayInteraction.Remove(PlayerFarAway);
    }

    public void PlayerEnter(PlayerManager player)
    {
        GameStateHandler.Instance?.ChangeGameState(GameState.Finished);
        Singleton.Get<Level>()?.FireLevelFailStartedCase();
    }

    /// <summary>Who came past it safely can't fall into it any more, whatever throws him back.</summary>
    public void PlayerFarAway()
    {
        if (PlayerManager.Instance is { IsFall: false })
            myCollider?.On = false;
    }
}
