/*
 * Makes the player reachable: as a singleton from its creation on, and in the helper's list while
 * it is switched on. Starting and stopping change nothing here; they are published as messages for
 * listeners to act on.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Runner;

/// The one who holds the sword.
public class Player : Component, IVelmorObject
{
    public PlayerHand? playerHand;

    public int InstanceID { get; set; }
    public PlayerHand? Hand => playerHand;
    public PlayerHand? ClonePlayerHand { get; set; }
    public SwordBase? MeltedSword { get; set; }
    public SwordBase? CloneSword { get; set; }

    protected override void OnCreated() => Singleton.AddEngineObject<Player>(this);

    protected override void OnSwitchedOn()
    {
        // Set before AddObj, so that the object already carries its id when the helper receives
        // it.
        InstanceID = Entity.Id;
        VelmorObjectHelper.AddObj(this);
    }

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj(this);

    public void StartPlayer() => ReactiveMessageHelper.Publish(new PlayerStartedREvent());

    public void StopPlayer() => ReactiveMessageHelper.Publish(new PlayerStoppedREvent());

    public void BoingPlayer() { }

    public void ShowCloneHand() { }

    public void HideCloneHand() { }
}
