using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Targets;

/// <summary>Published a second time as the `SwordHitREvent` that swords hear.</summary>
public sealed record OnSliceTargetHitREvent(
    SliceTargetBase TargetBase,
    SwordBase? Sword,
    bool PlayAudio
)
    : SwordHitREvent(
        Sword,
        TargetBase.Entity,
        TargetBase.damage,
        TargetBase.strength,
        TargetBase.endurance
    );

/// <summary>The sword hit something that jolts the hand.</summary>
public sealed record OnSliceTargetObstacleHitREvent : ReactiveGameEvent;

public sealed record OnSliceTargetDeathREvent(SliceTargetBase TargetBase) : ReactiveGameEvent;

public sealed record OnCollectableCollected(CollectableBase Collectable) : ReactiveGameEvent;

// ---- bosses of the run ----

public sealed record OnBossSpawnedREvent(BossTarget Boss) : ReactiveGameEvent;

public sealed record OnBossBattleStartedREvent(BossTarget Boss) : ReactiveGameEvent;

public sealed record OnBossHitREvent(BossTarget Boss) : ReactiveGameEvent;

public sealed record OnBossDeathREvent(BossTarget Boss) : ReactiveGameEvent;

/// <summary>Lets the boss show that it hurts.</summary>
public sealed record BossTakeDamage : ReactiveGameEvent;
