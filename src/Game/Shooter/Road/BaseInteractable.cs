using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// What stands on the gun's road and reacts: to the player who drives into it, to bullets, or to both.
/// It goes inert when the run ends.
/// </summary>
public abstract partial class BaseInteractable : Component
{
    // Either may be missing.
    public PlayerDetector? playerDetector;
    public BulletDetector? bulletDetector;

    protected override void OnCreated()
    {
        playerDetector?.TriggerEnter.Add(PlayerTriggerEnter);
        playerDetector?.TriggerExit.Add(PlayerTriggerExit);
        bulletDetector?.TriggerEnter.Add(BulletTriggerEnter);
        bulletDetector?.TriggerExit.Add(BulletTriggerExit);
        GameStateHandler.Instance?.OnGameStateChanged += FireOnGameStateChange;
    }

    protected override void OnRemoved() => RemoveAllListener();

    /// <summary>It stays in sight, but reacts no more.</summary>
    public virtual void RemoveAllListener()
    {
        GameStateHandler.Instance?.OnGameStateChanged -= FireOnGameStateChange;
        LeaveDetectors();
    }

    protected void LeaveDetectors()
    {
        playerDetector?.TriggerEnter.Remove(PlayerTriggerEnter);
        playerDetector?.TriggerExit.Remove(PlayerTriggerExit);
        bulletDetector?.TriggerEnter.Remove(BulletTriggerEnter);
        bulletDetector?.TriggerExit.Remove(BulletTriggerExit);
    }

    void FireOnGameStateChange(GameState state)
    {
        if (state != GameState.Finished)
            return;
        RemoveAllListener();
        GameStateFinished();
    }

    // ---- what the kinds do ----

    protected virtual void PlayerTriggerEnter(PlayerManager player) { }

    protected virtual void PlayerTriggerExit(PlayerManager player) { }

    protected virtual void BulletTriggerEnter(float damage) { }

    protected virtual void BulletTriggerExit(float damage) { }

    protected virtual void GameStateFinished() { }
}
