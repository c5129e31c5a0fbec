/*
 * Holds the values that describe a target: its health, strength, reward, flags and sounds. The
 * defaults stand until content or SetSpawnData replaces them. Nothing is computed here; other code
 * reads the fields.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// Something that can be cut.
public class SliceTargetBase : Component
{
    public float health = 10;
    public int strength = 1;

    /// A sword with less power pays double.
    public int endurance = 1;

    /// What a hit heats the blade up by.
    public int damage = 1;
    public int rewardValue = 1;
    public string myID = "";
    public bool enableMaxHealth;
    public int maxHealthValue = 100;
    public bool enableMaxStr;
    public int maxStrValue = 50;
    public bool enableMaxMoney;
    public int maxMoneyValue = 100;
    public float additionalMultiplier;
    public bool ignoreStarMoney;
    public bool canAddMoney;
    public bool _ignoreHealthLimit;
    public bool canAddSliceTarget = true;
    public bool showHealth = true;
    public bool isImmuneHelper;
    public bool isBoss;
    public float percentValue = 5;

    public SfxTypes hitSfx;
    public SfxTypes deathSfx;
    public bool changePitch;

    /// No hit sound for the last hit.
    public bool ignoreHitSfxOnDeath;

    /// Somebody else lets it be heard.
    public bool IgnoreDefaultSfx { get; set; }
    /// <summary>
    /// Separate from health, which SetSpawnData writes without touching this one.
    /// </summary>
    public float CurrentHealth { get; set; }

    /// Before its first frame.
    public void SetSpawnData(SliceTargetSpawnData data)
    {
        health = data.Health;
        strength = data.Strength;
        rewardValue = data.Reward;
        // Each switch is copied with its number, so a switch never meets the number of an earlier
        // setup.
        enableMaxHealth = data.EnableMaxHealth;
        maxHealthValue = data.MaxHealthValue;
        enableMaxStr = data.EnableMaxStr;
        maxStrValue = data.MaxStrValue;
        enableMaxMoney = data.EnableMaxMoney;
        maxMoneyValue = data.MaxMoneyValue;
        additionalMultiplier = data.AdditionalMultiplier;
        ignoreStarMoney = data.IgnoreStarMoney;
        canAddMoney = data.CanAddMoney;
        _ignoreHealthLimit = data.IgnoreHealthLimit;
        canAddSliceTarget = data.CanAddSliceTarget;
        showHealth = data.ShowHealth;
        isImmuneHelper = data.IsImmuneHelper;
        isBoss = data.IsBoss;
        percentValue = data.PercentValue;
        myID = data.MyID;
    }
}
