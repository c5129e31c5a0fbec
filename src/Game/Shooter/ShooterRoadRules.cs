using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Shooter;

/// <summary>What several things on the gun's road have in common.</summary>
public static class ShooterRoadRules
{
    /// <summary>Obstacles of gates are a third tougher there.</summary>
    public const float ObstacleDamageOnRandomLevels = .75f;

    const float Percent = 100;

    /// <summary>A share of the number on a gate.</summary>
    public static float GateGainOnRandomLevels => ShooterRemote.GateGainOnRandomLevels / Percent;

    /// <summary>A negative number is a loss of that size.</summary>
    public static void ApplyGate(this PlayerManager player, UpgradeType track, float number)
    {
        if (number < 0)
            player.DowngradeInGameValues(track, -number);
        else
            player.UpgradeInGameValues(track, number);
    }

    /// <summary>
    /// What the ore in a slot counts for. A super ore stands for the best one in every slot, as the gun looks.
    /// </summary>
    public static int OreLevel(SwordPartsType slot) =>
        SessionStatic.IsSuperOreEquipped
            ? SessionStatic.MaxSwordPartLevel
            : Records.Ore.GetOreSlotSave(slot)?.OreLevel ?? 0;

    /// <summary>In every slot: a super ore adds nothing to them.</summary>
    public static bool HasBestOres =>
        Enum.GetValues<SwordPartsType>()
            .All(slot =>
                Records.Ore.GetOreSlotSave(slot)?.OreLevel >= SessionStatic.MaxSwordPartLevel
            );

    /// <summary>Of the ore that makes the gun strong.</summary>
    public static int PowerOreLevel => OreLevel(SwordPartsType.Power);
}
