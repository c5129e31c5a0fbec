using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>What several things on the gun's road have in common.</summary>
static class ShooterRoadRules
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

    /// <summary>The ore in the slot that makes the gun strong.</summary>
    public static int PowerOreLevel =>
        Singleton.Get<GameManager>()?.OreSaveData.GetOreSlotSave(SwordPartsType.Power)?.OreLevel
        ?? 0;
}
