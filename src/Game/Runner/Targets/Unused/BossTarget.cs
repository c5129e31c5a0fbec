/*
 * Lets a caller start the boss's attack directly, through `StartAttack`.
 */
namespace Ashbrand.Game.Targets;

public sealed partial class BossTarget
{
    public void OnBossBattleStarted() => StartAttack();
}
