using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A boss on the road. The fight begins when the player is near; his attacks are only seen, his weapon
/// strikes by a `Stunner` of its own.
/// </summary>
public sealed partial class BossTarget : SliceTargetComponentBase
{
    const float LookInterval = .01f;
    const float HighestStep = 5;
    const int AttacksInLoop = 5;

    /// <summary>How far ahead of the player he starts to fight.</summary>
    public float nearbyDistance = 20;
    public Listeners onPlayerNearbyEvent = new();

    /// <summary>Whole seconds between two attacks; the highest one is never reached.</summary>
    public int attackMinDelay = 2;
    public int attackMaxDelay = 4;
    public BossStatsData? bossStatsData;

    /// <summary>Bosses take their turns with these looks.</summary>
    public List<BossBase> bossList = [];

    /// <summary>Played at his end.</summary>
    public List<Particles> particleList = [];
    public List<string> attackAnimKeyList = [];
    public string takeDamageAnimKey = "TakeDamage";

    readonly BusListener bus = new();
    bool isPlayerNearby;
    Sequence? attacks;

    public float CachedMaxHealth { get; private set; }
    public string BossName { get; private set; } = "";

    /// <summary>The number of the boss, counted from 0.</summary>
    public int BossLevel { get; private set; }
    public Animator? BossAnimator { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (sliceTarget is { } target)
        {
            target.onBeforeBuiltEvent.Add(Choose);
            target.onBuiltEvent.Add(Present);
            target.onKilledEvent.Add(OnDeath);
        }
        Every(LookInterval, LookInterval, IsPlayerNearby);
        bus.Hear<BossTakeDamage>(_ => BossAnimator?.Trigger(takeDamageAnimKey));
    }

    protected override void OnSwitchedOff()
    {
        attacks.Stop();
        Cancel(IsPlayerNearby);
        sliceTarget?.onSwordHitEvent.Remove(OnSwordHit);
        bus.Leave();
    }

    // ---- who he is ----

    void Choose()
    {
        BossLevel = Math.Max(0, Records.Core.ActiveBossLevel);
        for (int i = 0; i < bossList.Count; i++)
            bossList[i].Entity.Shown = i == BossLevel % bossList.Count;
        if (bossList.Count > 0)
            BossAnimator = bossList[BossLevel % bossList.Count].Animator;
        TakeStats();
    }

    /// <summary>
    /// His worth has nothing to do with the level of the road, by which the target has just grown.
    /// </summary>
    void Present()
    {
        TakeStats();
        CachedMaxHealth = sliceTarget!.MaxHealth;
        sliceTarget.onSwordHitEvent.Add(OnSwordHit);
        ReactiveMessageHelper.Publish(new OnBossSpawnedREvent(this));
    }

    void TakeStats()
    {
        var stats = bossStatsData?.Of(BossLevel) ?? new BossStats();
        BossName = stats.bossName;
        sliceTarget!.SetStatus(
            stats.bossName,
            stats.health,
            stats.damage,
            stats.str,
            0,
            stats.reward,
            stats.takeDamagePercent
        );
    }

    public int GetCurrentHealth() =>
        sliceTarget.IsAlive() ? Numbers.Round(sliceTarget.CurrentHealth) : 0;

    public int GetBossMaxHealth() =>
        Numbers.Round(sliceTarget.IsAlive() ? sliceTarget.MaxHealth : CachedMaxHealth);

    // ---- the fight ----

    public void IsPlayerNearby()
    {
        if (isPlayerNearby || Singleton.Get<Player>() is not { } player || !player.IsAlive())
            return;
        var way = Entity.Position - player.Entity.Position;
        if (MathF.Abs(way.Y) >= HighestStep || way.Z > nearbyDistance)
            return;
        isPlayerNearby = true;
        StartAttack();
        onPlayerNearbyEvent.Raise();
        ReactiveMessageHelper.Publish(new OnBossBattleStartedREvent(this));
        ReactiveMessageHelper.Publish(new BossMetREvent());
        Cancel(IsPlayerNearby);
    }

    public void StartAttack()
    {
        if (BossAnimator != null)
            StartAttackSequence();
    }

    public void StartAttackSequence()
    {
        attacks.Stop();
        attacks = Sequence.New();
        for (int i = 0; i < AttacksInLoop; i++)
            attacks.Then(
                Tween.Delay(Dice.Int(attackMinDelay, attackMaxDelay), PlayRandomAttackAnimation)
            );
        attacks.WhenDone(StartAttackSequence);
    }

    public void PlayRandomAttackAnimation()
    {
        if (attackAnimKeyList.Count > 0)
            BossAnimator?.Trigger(attackAnimKeyList.VlRandomItem());
    }

    public void OnSwordHit() => ReactiveMessageHelper.Publish(new OnBossHitREvent(this));

    public void OnDeath()
    {
        // He may fall to a blow from afar just as the player comes: the run would stand before nobody.
        Cancel(IsPlayerNearby);
        Singleton.Get<InfiniteMainTarget>()?.StartMove();
        Records.Core.ActiveBossLevel = BossLevel + 1;
        Records.Core.Save();
        PlayFx.Confetti(false);
        foreach (var particles in particleList)
        {
            particles.Entity.SetParent(Entity.Parent);
            particles.Play();
        }
        ReactiveMessageHelper.Publish(new OnBossDeathREvent(this));
    }
}
