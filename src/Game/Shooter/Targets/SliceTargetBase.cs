using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// Something that the gun wears down: crates, barrels, the columns of the finale. It breaks once and pays
/// once. An obstacle only reacts and never breaks.
/// </summary>
public sealed class SliceTargetBase : BaseInteractable
{
    const float SecondsToStay = 5;
    const float Untouched = .001f;

    // ---- its worth; the level text writes most of it anew ----

    /// <summary>Of the template: the game adds some before the level text comes.</summary>
    public float health = 2;
    public float strength;
    public int rewardValue;
    public bool showRewardText = true;

    /// <summary>Throws back only who touches it first.</summary>
    public bool haveOneStun = true;
    public bool levelEndBonusSliceTarget;

    /// <summary>A touch costs the gun power.</summary>
    public bool haveDecreasePowerNumberEffect;
    public bool haveObstacle;

    /// <summary>An obstacle shakes too.</summary>
    public bool haveHitShake;

    public SliceTargetData? myData;

    /// <summary>What stops the player; off when it breaks.</summary>
    public Collider? detectionCollider;

    /// <summary>Where its number pops out.</summary>
    public Vector3 rewardSpawnOffset;

    /// <summary>Pieces that stay in the level for a while when it is gone.</summary>
    public List<Entity> changeParentList = [];
    public List<SliceTargetSkinnedMeshContainer> skinnedMeshContainerList = [];

    public Listeners<PlayerManager?> cut = new();
    public Listeners hit = new();
    public Listeners hitObstacle = new();
    public Listeners<float> hitWithDamage = new();

    /// <summary>The first bullet.</summary>
    public Listeners firstCut = new();

    bool isCut;
    bool hasStunned;
    Sequence? bending;
    Tween? removal;

    /// <summary>After each bullet that took health.</summary>
    public Listeners OnBulletEnter { get; } = new();
    public Listeners OnPlayerEnter { get; } = new();

    public float StartHealth { get; set; }

    /// <summary>What is left.</summary>
    public float Health { get; set; }

    /// <summary>0 when whole; above 1 when the last bullet took more than there was.</summary>
    public float DamageShare => DamageShareDownTo(0);

    /// <summary>0 when whole, 1 at a lower health.</summary>
    public float DamageShareDownTo(float lower) =>
        StartHealth == lower ? 1 : (StartHealth - Health) / (StartHealth - lower);

    // ---- its beginning ----

    protected override void OnCreated()
    {
        base.OnCreated();
        health = MathF.Max(health + ShooterRemote.TargetHealthBalance, 1);
        if (LevelManagerForShooter.IsRandomLevel)
            health += ShooterRemote.TargetExtraHealth.Value.In(
                LevelManagerForShooter.RoundOfRandomLevels
            );
        StartHealth = Health = health;
        if (levelEndBonusSliceTarget)
            firstCut.Add(ResetPitch);
        WireParts();
    }

    void ResetPitch() => myData?.bulletHitSfxData?.ResetPitch();

    void WireParts()
    {
        foreach (var part in Entity.AllBelow<SliceTargetPart>(hidden: true))
            part.Initialize(this);
        foreach (var rotator in Entity.AllBelow<SliceTargetRotator>(hidden: true))
            rotator.Initialize(this);
        foreach (var shaker in Entity.AllBelow<SliceTargetShaker>(hidden: true))
        {
            shaker.Initialize(this);
            if (!haveObstacle)
                hit.Add(shaker.Shake);
            else if (haveHitShake)
                hitObstacle.Add(shaker.Shake);
        }
        foreach (var setter in Entity.AllBelow<SliceTargetShaderSetter>(hidden: true))
        {
            setter.Initialize(StartHealth);
            hitWithDamage.Add(setter.Hit);
        }
    }

    /// <summary>What its line of the level says. The health stays that of the template.</summary>
    public void SetValues(ShooterSliceTargetSpawnData data)
    {
        health = data.Health;
        strength = data.Strength;
        rewardValue = data.RewardValue;
        showRewardText = data.ShowRewardText;
        haveOneStun = data.HaveOneStun;
        levelEndBonusSliceTarget = data.LevelEndBonusSliceTarget;
        haveDecreasePowerNumberEffect = data.HaveDecreasePowerNumberEffect;
        haveObstacle = data.HaveObstacle;
        haveHitShake = data.HaveHitShake;
    }

    /// <summary>After both healths were set by somebody else.</summary>
    public void ReInitialize()
    {
        foreach (var setter in Entity.AllBelow<SliceTargetShaderSetter>(hidden: true))
            setter.Initialize(StartHealth);
    }

    // ---- contacts ----

    protected override void BulletTriggerEnter(float damage)
    {
        if (isCut)
            return;
        if (haveObstacle)
        {
            hitObstacle.Raise();
            myData?.bulletHitSfxData?.PlaySfx();
            return;
        }
        if (MathF.Abs(Health - StartHealth) < Untouched)
            firstCut.Raise();
        myData?.bulletHitSfxData?.PlaySfx();
        hit.Raise();
        hitWithDamage.Raise(damage);
        Health -= damage;
        Bend();
        OnBulletEnter.Raise();
        if (Health <= 0)
            CutSliceTarget();
    }

    void Bend()
    {
        if (skinnedMeshContainerList.Count == 0)
            return;
        bending.Stop();
        bending = Sequence.New();
        foreach (var container in skinnedMeshContainerList)
            if (container.Blend(DamageShare, container.targetBlendValue) is { } blend)
                bending.With(blend);
    }

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        if (myData is { haveStun: true })
            Stun(player, myData);
        OnPlayerEnter.Raise();
    }

    void Stun(PlayerManager player, SliceTargetData data)
    {
        if (!haveOneStun || !hasStunned)
        {
            hasStunned = true;
            player.TakeDamage(0, data.stunPower, goBack: true);
            data.playerHitSfxData?.PlaySfx();
        }
        if (haveDecreasePowerNumberEffect)
            player.PlayDecreaseDamageEffect();
    }

    // ---- its end ----

    public void CutSliceTarget()
    {
        if (isCut)
            return;
        isCut = true;
        RemoveAllListener();
        detectionCollider?.On = false;
        var level = Singleton.Get<Level>();
        foreach (var piece in changeParentList)
        {
            piece.SetParent(level?.Entity);
            piece.RemoveAfter(SecondsToStay);
        }
        cut.Raise(PlayerManager.Instance);
        myData?.deathSfxData?.PlaySfx();
        ShotReward.Pay(rewardValue, Entity.Position + rewardSpawnOffset, showRewardText);
        removal = Entity.RemoveAfter(SecondsToStay);
    }

    public override void RemoveAllListener()
    {
        base.RemoveAllListener();
        removal.Stop();
    }
}
