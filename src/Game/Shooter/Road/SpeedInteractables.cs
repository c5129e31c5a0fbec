namespace Ashbrand.Game.Shooter;

/// <summary>Lends the player speed for a while, once.</summary>
public sealed class SpeedZoneInteractable : BaseInteractable
{
    /// <summary>Metres a second on top.</summary>
    public float power;

    /// <summary>Seconds.</summary>
    public float duration;

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        player.SpeedBoost(power, duration);
        RemoveAllListener();
    }
}

/// <summary>A stretch with a speed of its own: mud, or ice.</summary>
public sealed class SpeedManipulateAreaInteractable : BaseInteractable
{
    /// <summary>Metres a second.</summary>
    public float manipulatedSpeed;

    float enteredSpeed;

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        enteredSpeed = player.CurrentSpeed;
        player.UnitManager?.unitLocomotion?.OverrideSpeed(manipulatedSpeed, canOverride: true);
    }

    protected override void PlayerTriggerExit(PlayerManager player) =>
        player.UnitManager?.unitLocomotion?.OverrideSpeed(enteredSpeed, canOverride: false);
}
