/*
 * Holds the run's tuning as static fields, each pairing a text key with a default and, for some, a
 * Least and a Most. The readers do the arithmetic. When a target is created, SliceTargetBase adds
 * TargetHealthBalance to its template health, raises the sum to at least 1, then adds
 * TargetExtraHealth on random levels. ShooterRoadRules divides GateGainOnRandomLevels by 100, so
 * 75 becomes .75.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Tuning values of the gun run.</summary>
public static class ShooterRemote
{
    // ---- how units roll; of most the asset says what they are otherwise ----

    public static readonly RemoteFloat PlayerMoveSpeed = new(
        "st0_player_unit_start_move_speed",
        7,
        Least: 3,
        Most: 50
    );
    public static readonly RemoteFloat PlayerTurnSpeed = new("st0_player_start_turn_speed", 360);
    public static readonly RemoteFloat PlayerSideSpeed = new("st0_player_side_move_speed", 24);
    public static readonly RemoteFloat UnitAcceleration = new(
        "st0_unit_acceleration_speed",
        15,
        Least: 1,
        Most: 200
    );
    /// <summary>
    /// Signed: the declared range ends at 0, so a positive speed lies outside it.
    /// </summary>
    public static readonly RemoteFloat UnitNegativeSpeed = new(
        "st0_unit_negative_speed",
        -15,
        Least: -50,
        Most: 0
    );

    // ---- targets and gates ----

    /// <summary>On top of the health of every target.</summary>
    public static readonly RemoteFloat TargetHealthBalance = new(
        "v11_shooter_slice_target_health_balance",
        7
    );

    /// <summary>
    /// ExtraHealth.Read takes the numbers in this order: always, from the third round, each round
    /// more. With 5,3,1 and rounds counted from 0, rounds 0 and 1 add 5, round 2 adds 5 + 3 = 8 and
    /// round 3 adds 9.
    /// </summary>
    public static readonly RemoteRow<ExtraHealth> TargetExtraHealth = new(
        "v9_shooter_slice_target_extra_health_random_level",
        "5,3,1",
        ExtraHealth.Read
    );

    /// <summary>Percent of the number on a gate.</summary>
    public static readonly RemoteFloat GateGainOnRandomLevels = new(
        "v9_shooter_upgrade_door_gain_ratio_random_level",
        75
    );

    // ---- the finale ----

    public static readonly RemoteBool HasFinale = new("st0_bonus_type_switch", true);

    /// <summary>Metres.</summary>
    public static readonly RemoteFloat WallDistance = new(
        "st0_alternative_bonus_distance_between_objects",
        15,
        Least: 5,
        Most: 100
    );
    public static readonly RemoteFloat WallStartOffset = new(
        "st0_alternative_bonus_start_offset_distance",
        15,
        Least: 0,
        Most: 100
    );

    public static readonly RemoteInt MaxWallCount = new(
        "st0_alternative_bonus_start_max_wall_count",
        15
    );
    public static readonly RemoteInt MoreWallsPerPodium = new(
        "st0_alternative_bonus_success_wall_multiplier_amount",
        5
    );
    /// <summary>
    /// With 2, the first two walls share a number: the 4, 4 that opens the row under
    /// FirstWallNumber.
    /// </summary>
    public static readonly RemoteInt EqualWalls = new(
        "st0_alternative_bonus__dont_increase_the_wall_until",
        2
    );

    public static readonly RemoteInt FirstWallNumber = new("st0_alternative_bonus_start_count", 20)
    {
        // The walls are 4, 4, 8, 12 and so on; past the 62nd they grow faster with each podium.
        Shipped = 4,
    };

    public static readonly RemoteInt WallGrowth = new(
        "st0_alternative_bonus_wall_increase_amount",
        8
    )
    {
        Shipped = 1,
    };

    /// <summary>
    /// The shipped 60, counted after the 2 equal walls, leads to the 62nd wall named under
    /// FirstWallNumber.
    /// </summary>
    public static readonly RemoteInt WallGrowthPeriod = new(
        "st0_alternative_bonus_wall_increase_period_count",
        3
    )
    {
        Shipped = 60,
    };

    public static readonly RemoteInt MoneyPerColumn = new(
        "st0_alternative_bonus_money_per_wall_amount",
        10
    )
    {
        Shipped = 200,
    };
    public static readonly RemoteInt PodiumReward = new(
        "st0_alternative_bonus_podium_reward",
        1000
    );
}
