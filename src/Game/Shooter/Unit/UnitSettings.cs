namespace Ashbrand.Game.Shooter;

/// <summary>How a unit rolls: metres, and degrees for turns, in a second.</summary>
public partial class UnitSettings : DataAsset
{
    public float accelerationSpeed = 15;

    /// <summary>Of a knock-back.</summary>
    public float negativeSpeed = -15;
    public float unitMoveSpeed = 7;
    public float unitTurnSpeed = 360;

    /// <summary>In the finale.</summary>
    public float unitBonusSpeed = 20;

    public virtual float UnitMoveSpeed => unitMoveSpeed;
    public virtual float UnitTurnSpeed => unitTurnSpeed;
    public virtual float UnitBonusSpeed => unitBonusSpeed;

    public float AccelerationSpeed => ShooterRemote.UnitAcceleration.Or(accelerationSpeed);

    public float NegativeSpeed => ShooterRemote.UnitNegativeSpeed.Or(negativeSpeed);
}

/// <summary>The player's: the publisher may tune it.</summary>
public sealed partial class PlayerUnitSettings : UnitSettings
{
    public override float UnitMoveSpeed => ShooterRemote.PlayerMoveSpeed;

    public override float UnitTurnSpeed => ShooterRemote.PlayerTurnSpeed.Or(unitTurnSpeed);
}

/// <summary>The hop over something small.</summary>
public sealed class UnitBumpEffectSettings : DataAsset
{
    /// <summary>Metres.</summary>
    public float bumpHeightValue = .5f;

    // Seconds up and down.
    public float bumpDuration = .07f;
    public float bumpRecoveryDuration = .07f;

    public float BumpHeightValue => bumpHeightValue;
    public float BumpDuration => bumpDuration;
    public float BumpRecoveryDuration => bumpRecoveryDuration;
}
