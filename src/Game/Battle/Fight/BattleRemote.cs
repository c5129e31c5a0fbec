/*
 * Holds the switches and factors of boss fights that can be tuned remotely;
 * BattleBossCharacter.Init multiplies the two attack factors into his damage multipliers, so the
 * default of 1 leaves his own data unchanged.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>What the publisher may tune about boss fights.</summary>
public static class BattleRemote
{
    public static readonly RemoteBool EnableBattleReturnInterAd = new(
        "v7_enable_battle_return_inter_ad",
        true
    );
    public static readonly RemoteBool EnableLeaderboard = new("v8_enable_leaderboard", true);

    public static readonly RemoteFloat BossSkillAttackMultiplier = new(
        "v7_battle_boss_skill_attack_multiplier",
        1
    );
    public static readonly RemoteFloat BossNormalAttackMultiplier = new(
        "v7_battle_boss_normal_attack_multiplier",
        1
    );
}
