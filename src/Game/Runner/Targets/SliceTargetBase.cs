using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Something that can be cut: its strength by the player's level, its hits, its end and what it pays.
/// What a hit looks like is up to the add-ons that listen to it.
///
/// This file holds what it is worth; the others hold its hits and its end.
/// </summary>
public abstract partial class SliceTargetBase : Component
{
    const int LevelOfRicherPortals = 61;
    const int MoneyPerPrize = 100;

    // ---- its worth; the level text writes most of it anew ----

    public float health = 10;

    /// <summary>What a hit takes off the sword's durability.</summary>
    public int strength = 1;
    public int rewardValue = 1;

    /// <summary>Its kind: the key of its stars.</summary>
    public string myID = "";

    /// <summary>Counts for this quest; the first one stands for none.</summary>
    public QuestType questType;
    public bool showRewardText = true;
    public bool useVerticalRewardText;

    /// <summary>What a hit heats the blade up by.</summary>
    public int damage = 1;

    /// <summary>A sword with less power pays double.</summary>
    public int endurance = 1;

    // Growth by the level, as shares of the value itself.
    public float hardnessRatio = .12f;
    public float strRatio = .2f;
    public float damageRatio = .1f;
    public float endRatio;
    public float rewardRatio = .33f;

    public bool enableMaxHealth;
    public int maxHealthValue = 100;
    public bool enableMaxStr;
    public int maxStrValue = 50;
    public bool enableMaxMoney;
    public int maxMoneyValue = 100;

    /// <summary>A share that comes on top of strength, reward and health.</summary>
    public float additionalMultiplier;
    public bool ignoreStarMoney;

    /// <summary>Carries money: no stars, no health bar, no double income.</summary>
    public bool canAddMoney;
    public bool _ignoreHealthLimit;

    /// <summary>The cannon aims at it.</summary>
    public bool canAddSliceTarget = true;
    public bool showHealth = true;
    public bool isImmuneHelper;

    /// <summary>A hit takes a share of its health, in percent, whatever the sword's power.</summary>
    public bool isBoss;
    public float percentValue = 5;

    /// <summary>Pays more with every prize sword that was won.</summary>
    public bool isHighScoreObject;
    public bool isEpicSliceObject;

    // ---- how it takes a hit ----

    /// <summary>A hit on it stuns the player.</summary>
    public bool isSolid;

    /// <summary>Without it only the sword hurts, and a solid one not even that.</summary>
    public bool takeDamageWhileSolid;
    public bool ignoreStunOnOneShot;
    public float stunPower = -5;
    public float stunDuration = 1;

    /// <summary>Jolts the hand; the sword pays for the hit twice.</summary>
    public bool useImpactEffect;

    public SfxTypes hitSfx;
    public SfxTypes deathSfx;

    /// <summary>Its sound climbs the scale when several are hit in a row.</summary>
    public bool changePitch;

    /// <summary>No hit sound for the last hit.</summary>
    public bool ignoreHitSfxOnDeath;

    /// <summary>What is seen of it; it stays a while after the end.</summary>
    public Entity? meshRoot;

    /// <summary>Told after every hit, whatever cut.</summary>
    public Listeners onSwordHitEvent = new();
    public Listeners onKilledEvent = new();
    public Listeners onBuiltEvent = new();
    public Listeners onBeforeBuiltEvent = new();

    int startReward;
    float builtHealth;

    public string BossName { get; private set; } = "";
    public float CurrentHealth { get; set; }

    /// <summary>What it was built with: the whole of every health bar.</summary>
    public float MaxHealth => builtHealth;

    /// <summary>What is left of its health, from 0 to 1.</summary>
    public float HealthShare =>
        builtHealth == 0 ? 0 : Math.Clamp(CurrentHealth / builtHealth, 0, 1);

    /// <summary>How many of so many steps are due by the health that it has lost.</summary>
    public int StepsLost(int steps) =>
        builtHealth == 0 ? steps : (int)Mathc.Map(CurrentHealth, builtHealth, 0, 0, steps);

    public bool IsKilled { get; private set; }

    /// <summary>A thrown knife does it no harm: it threw the knife itself.</summary>
    public bool IsImmuneToThrowKnife { get; set; }

    /// <summary>An add-on plays another sound in place of its own.</summary>
    public bool IgnoreDefaultSfx { get; set; }

    /// <summary>Has to come before the target's first frame.</summary>
    public void SetSpawnData(SliceTargetSpawnData data) => TargetColumns.Give(data, this);

    /// <summary>Sets the worth of a boss, which has nothing to do with the level.</summary>
    public void SetStatus(
        string bossName,
        int hp,
        int dmg,
        int str,
        int end,
        int rwd,
        float takeDamagePercent
    )
    {
        BossName = bossName;
        health = builtHealth = hp;
        damage = dmg;
        strength = str;
        endurance = end;
        rewardValue = rwd;
        percentValue = takeDamagePercent;
    }

    protected override void OnFirstFrame() => Build();

    public virtual void Build()
    {
        onBeforeBuiltEvent.Raise();
        SetStatsEconomy();
        var core = Records.Core;
        if (isHighScoreObject && core != null)
            rewardValue +=
                MoneyPerPrize * Math.Max(core.ActiveHorizontalHighScoreSegmentHolderIndex - 1, 0);
        if (isEpicSliceObject && core?.ActiveLevelNumber + 1 >= LevelOfRicherPortals)
            rewardValue = (int)MathF.Ceiling(rewardValue * 1.5f);
        onBuiltEvent.Raise();
        if (canAddSliceTarget)
            Entity.Add<SwordHelperTarget>();
    }

    // ---- its worth by the level ----

    public virtual void SetStatsEconomy()
    {
        startReward = rewardValue;
        Grow(GrowthLevel());
        strength += Numbers.Round(additionalMultiplier * strength);
        rewardValue += Numbers.Round(additionalMultiplier * rewardValue);
        SetHealth(health + Numbers.Round(health * additionalMultiplier));
        Limit();
        if (Singleton.Get<SectorManager>() is { } sectors)
            strength = Numbers.Round(sectors.LevelHardnessRate * strength);
        HardenByRewards();
    }

    /// <summary>Bonus sectors do not count. The axe began some levels into the road.</summary>
    public static int GrowthLevel()
    {
        var core = Records.Core;
        int level = core.ActiveSectorLevel - core.ActiveBonusSectorLevel;
        if (!SessionStatic.IsAxeProgressActive)
            return level;
        int start = RunnerRemote.AxeStartSector;
        return level + start - start / 5;
    }

    void Grow(int level)
    {
        strength += Numbers.Round(strRatio * level * strength);
        health += Numbers.Round(hardnessRatio * level * health);
        damage += Numbers.Round(damageRatio * level * damage);
        rewardValue += Numbers.Round(rewardRatio * level * rewardValue);
        endurance += Numbers.Round(endRatio * level * endurance);
    }

    void Limit()
    {
        if (enableMaxMoney)
            rewardValue = Limited(rewardValue, maxMoneyValue);
        if (enableMaxStr)
        {
            float more = TargetsRemote.RandomLevelAdditionalMaxStrPercent;
            strength = Limited(strength, Numbers.Round(more * maxStrValue + maxStrValue));
        }
        if (enableMaxHealth && !_ignoreHealthLimit)
            SetHealth(MathF.Max(0, MathF.Min(health, maxHealthValue)));
    }

    static int Limited(int value, int most) => Math.Max(0, Math.Min(value, most));

    /// <summary>
    /// Who takes many rewards meets stronger targets: "10#10" are percents of strength and health for
    /// each level of rewards.
    /// </summary>
    void HardenByRewards()
    {
        if (!TargetsRemote.EnableRewardedBasedSliceTargetHardness)
            return;
        var parts = TargetsRemote.RewardedBasedSliceTargetHardnessSettings.Value.Split('#');
        if (
            parts.Length < 2
            || !Numbers.TryRead(parts[0], out int strengthPercent)
            || !Numbers.TryRead(parts[1], out int healthPercent)
        )
            return;
        int level = Singleton.Get<GameManagerBase>()?.OfferLevel ?? 0;
        strength += Numbers.Round(strengthPercent / 100f * strength * level);
        SetHealth(health + healthPercent / 100f * health * level);
    }

    void SetHealth(float value) => health = builtHealth = CurrentHealth = value;
}
