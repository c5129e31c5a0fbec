/*
 * Couples a gun's holder to this component's switch: off disables the holder, on enables it. The
 * first switch-on that finds its three references sets the gun up instead, and from then on each
 * shot plays the animation.
 */
namespace Ashbrand.Game.Shooter;

/// <summary>A second gun beside the player's own. It fires by itself while it is switched on.</summary>
public sealed partial class HelperGunController : Component
{
    const string ShootAnimation = "Ballista_Shoot";

    public GunSettings? gunSettings;
    public WeaponHolder? weaponHolder;
    public WeaponController? weaponController;
    public Animator? myAnimator;

    public bool IsInitialized { get; private set; }

    protected override void OnSwitchedOn()
    {
        if (IsInitialized)
            weaponHolder?.EnableWeapon();
        else
            Initialize();
    }

    void Initialize()
    {
        if (gunSettings == null || weaponController == null || weaponHolder == null)
            return;
        gunSettings.ResetAuxiliary();
        weaponHolder.Initialize(weaponController, gunSettings);
        // Setup ends with the holder disabled, so EnableWeapon is reached here only by a later
        // switch-on.
        weaponHolder.DisableWeapon();
        weaponController.OnShoot += ShootAnim;
        IsInitialized = true;
    }

    protected override void OnSwitchedOff() => weaponHolder?.DisableWeapon();

    public void ShootAnim(float targetTime) => myAnimator?.Play(ShootAnimation);
}
