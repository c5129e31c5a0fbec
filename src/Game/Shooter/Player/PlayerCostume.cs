using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// The player's body with its arms and its gun. It hands them to the player, and shows how he shoots, is
/// hit and breaks.
/// </summary>
public sealed class PlayerCostume : CostumeObject
{
    const string ShootAnimation = "Shoot_Anim";
    const string FastShootAnimation = "Shoot_Low";
    const string HitAnimation = "Crash_Anim";
    const float HitFade = .25f;

    /// <summary>A faster gun has no time for the whole recoil.</summary>
    const int FastRateLevel = 12;

    public GunSettings? gunSettings;

    /// <summary>In pairs, from the middle to the sides.</summary>
    public List<WeaponController> weaponControllers = [];
    public Entity? leftArm;
    public Entity? rightArm;

    /// <summary>Rolls.</summary>
    public Entity? rotationTransform;
    public Entity? gyroTransform;

    /// <summary>Flashes of the muzzle, and what carries them.</summary>
    public List<Entity> shootParticleParentList = [];
    public List<Particles> shootParticleList = [];
    public Animator? costumeAnimation;
    public ThrowerWeaponBuilder? throwerWeaponBuilder;

    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? rateUpgradeData;

    /// <summary>Dresses the hand that holds the gun; a second one is of that material.</summary>
    public HandCostumeController? handCostumeController;
    public Material? dualHandMaterial;

    /// <summary>Only its haptic: the gun itself is heard.</summary>
    public SfxData? shootSfx;
    public SwerveToRotate? swerveToRotate;

    PlayerManager? player;
    UpgradeData? rate;

    /// <summary>As the player's first hand.</summary>
    public override void Initialize()
    {
        if (PlayerManager.Instance is not { } owner)
            return;
        player = owner;
        HearGuns(owner);
        owner.ThrowerWeaponBuilder = throwerWeaponBuilder;
        owner.InitializeArm(leftArm, rightArm);
        if (gunSettings != null)
            owner.InitializeWeapons(weaponControllers, gunSettings);
        owner.InitializeBallLocomotionCostumeTransforms(rotationTransform, gyroTransform);
        owner.SetMuzzles();
        MeetRun(owner);
    }

    /// <summary>As the second hand, which leans the other way.</summary>
    public override void InitializeDual()
    {
        if (PlayerManager.Instance is not { } owner)
            return;
        player = owner;
        HearGuns(owner);
        owner.ThrowerWeaponBuilderDualHand = throwerWeaponBuilder;
        handCostumeController?.SetDualHand(dualHandMaterial);
        swerveToRotate?.SwitchAngles();
        owner.InitializeArmDual(leftArm, rightArm);
        if (gunSettings != null)
            owner.InitializeWeaponsDual(weaponControllers, gunSettings);
        owner.SetMuzzlesDual(throwerWeaponBuilder?.GetMuzzlePoint());
        MeetRun(owner);
    }

    void HearGuns(PlayerManager owner)
    {
        if (weaponControllers.Count == 0)
            return;
        weaponControllers[0].OnShoot += PlayShootAnim;
        owner.OnTakeDamage += ShootActivate;
    }

    void MeetRun(PlayerManager owner)
    {
        owner.OnPlayerHitLevelEndColumn += OnPlayerHitLevelEndColumn;
        var muzzle = throwerWeaponBuilder?.GetParticlePoint();
        foreach (var flash in shootParticleParentList)
        {
            flash.SetParent(muzzle);
            flash.LocalPosition = Vector3.Zero;
            flash.Rotation = Quaternion.Identity;
        }
        rate = Singleton.Get<UpgradeManager>()?.GetUpgradeData(rateUpgradeData?.upgradeName ?? "");
    }

    protected override void OnRemoved()
    {
        if (weaponControllers.Count > 0)
            weaponControllers[0].OnShoot -= PlayShootAnim;
        if (player == null)
            return;
        player.OnTakeDamage -= ShootActivate;
        player.OnPlayerHitLevelEndColumn -= OnPlayerHitLevelEndColumn;
    }

    // ---- what is seen ----

    public void PlayShootAnim(float targetTime)
    {
        foreach (var flash in shootParticleList)
        {
            flash.Stop();
            flash.Play();
        }
        shootSfx?.PlaySfx(pitch: false, hapticOnly: true);
        costumeAnimation?.Play(rate?.level > FastRateLevel ? FastShootAnimation : ShootAnimation);
    }

    public void ShootActivate() => costumeAnimation?.Play(HitAnimation, HitFade);

    /// <summary>The gun falls apart.</summary>
    public void OnPlayerHitLevelEndColumn()
    {
        player?.OnPlayerHitLevelEndColumn -= OnPlayerHitLevelEndColumn;
        if (throwerWeaponBuilder is not { } gun)
            return;
        foreach (var container in gun.partDict.Values)
        {
            if (container.Part is not { } part)
                continue;
            if (part.rb is { } body)
            {
                body.LockedMoves = default;
                body.LockedTurns = default;
                body.Held = false;
            }
            part.col?.On = true;
        }
    }
}
