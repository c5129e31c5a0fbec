using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>The player of the gun run: a ball that carries a gun.</summary>
public sealed class PlayerManager : Component, IVelmorObject
{
    public HelperGunBuilder? helperGunBuilder;
    public UnitManager? unitManager;
    public ThrowerWeaponUpgradeData? throwerWeaponUpgradeData;

    public static PlayerManager? Instance { get; private set; }

    public int InstanceID { get; set; }

    public event Action? OnTakeDamage;
    public event Action? OnPlayerHitLevelEndColumn;
    public event Action? OnEnableDualHand;

    public float CurrentDistance => unitManager?.CurrentDistance ?? 0;
    public float CurrentSpeed => unitManager?.CurrentSpeed ?? 0;
    public bool IsFall => unitManager?.unitLocomotion?.IsFall ?? false;
    public UnitManager? UnitManager => unitManager;
    public HelperGunBuilder? HelperGunBuilder => helperGunBuilder;
    public ThrowerWeaponUpgradeData? ThrowerWeaponUpgradeData => throwerWeaponUpgradeData;

    /// <summary>None until the costume has brought the guns.</summary>
    public GunSettings? CurrentGunSettings { get; private set; }
    public HelperGunController? HelperGunController { get; set; }
    public bool IsEnableDualHand { get; private set; }

    /// <summary>Single steps of power that this run has given and taken.</summary>
    public int BonusPowerLevel { get; set; }

    /// <summary>What ammunition and width add to the power at the start.</summary>
    public int PowerBonusLevel { get; private set; }

    /// <summary>At the start of the run.</summary>
    public float PowerLevel { get; private set; }

    protected override void OnSwitchedOn() => Instance = this;

    // ---- what happens to him on the road ----

    /// <summary>Only `goBack` counts: he is knocked back.</summary>
    public void TakeDamage(float damageValue, bool goBack) => OnTakeDamage?.Invoke();

    /// <summary>The same at a speed of its own, below 0.</summary>
    public void TakeDamage(float damageValue, float customNegativeDamage, bool goBack) { }

    /// <summary>Takes a little power.</summary>
    public void PlayDecreaseDamageEffect() { }

    public void Collect(float collectValue) { }

    public void Bump() { }

    public void SpeedBoost(float power, float time) { }

    public void Jump(
        Entity targetTransform,
        CartesianGetter? cartesianGetter,
        float rampOffset,
        bool changeCamera
    ) { }

    public void Drop(Entity targetTransform, CartesianGetter? cartesianGetter) { }

    // ---- gates ----

    public void UpgradeInGameValues(UpgradeType targetUpgradeType, float upgradeLevel) { }

    public void DowngradeInGameValues(UpgradeType targetUpgradeType, float upgradeLevel) { }

    public void UpgradePowerOneLevel() { }

    public void DecreasePowerOneLevel() { }

    // ---- his guns ----

    public void ShowWeapons() { }

    public void HideWeapons() { }

    public void OpenNewWeapon() { }

    public void StartFireOffer() { }

    public void EnableDualHand() => OnEnableDualHand?.Invoke();

    // ---- the finale ----

    public void SetLevelEndSpeed() { }

    public void LevelEndSuccess(LevelEndPodium? levelEndPodium) { }

    public void HitLevelEndColumn() => OnPlayerHitLevelEndColumn?.Invoke();

    public void StopAllMovement() { }

    [OnReset]
    static void Clear() => Instance = null;
}
