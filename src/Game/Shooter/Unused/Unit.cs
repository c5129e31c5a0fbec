/*
 * Lets a stopped unit move again, as far as the current state allows, and adds a sideways speed
 * that the player's settings take through ShooterRemote.
 */
namespace Ashbrand.Game.Shooter;

public sealed partial class UnitManager
{
    public void OpenMovement()
    {
        isStopped = false;
        if (gameState != null)
            FireOnGameStateChanged(gameState.CurrentState);
    }
}

public partial class UnitSettings
{
    public float unitSideSpeed = 24;

    public virtual float UnitSideSpeed => unitSideSpeed;
}

public sealed partial class PlayerUnitSettings
{
    public override float UnitSideSpeed => ShooterRemote.PlayerSideSpeed.Or(unitSideSpeed);
}
