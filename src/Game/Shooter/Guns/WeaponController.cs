namespace Ashbrand.Game.Shooter;

/// <summary>The model of a gun: open or closed, shown or hidden. It tells of every shot.</summary>
public sealed partial class WeaponController : Component
{
    public const string Open = "Open";
    public const string Close = "Close";
    public const string Fire = "Fire";

    const float HidingSeconds = .1f;

    /// <summary>Where bullets leave.</summary>
    public Entity? muzzlePoint;

    /// <summary>The template of its bullets.</summary>
    public Entity? bulletBlueprint;
    public Animator? mAnimator;
    public bool isLeft;

    /// <summary>An open gun may fire.</summary>
    public bool isActive;

    /// <summary>What is seen of it.</summary>
    public Entity? meshRoot;

    Tween? hiding;

    /// <summary>With the seconds until the next shot.</summary>
    public event Action<float>? OnShoot;

    /// <summary>With whether it may fire now.</summary>
    public event Action<bool>? OnShootActivate;

    public bool IsLeft => isLeft;

    protected override void OnCreated() => meshRoot?.Shown = isActive;

    public void EnableWeapon() => isActive = true;

    public void DisableWeapon() => isActive = false;

    /// <summary>Its model goes when the closing is over, unless it is shown again meanwhile.</summary>
    public void HideWeapon()
    {
        PlayAnimation(Close, 0);
        hiding.Stop();
        hiding = Tween.Delay(HidingSeconds, () => meshRoot?.Shown = false);
    }

    public void BackToDefaultActivate()
    {
        if (!isActive)
        {
            HideWeapon();
            return;
        }
        hiding.Stop();
        meshRoot?.Shown = true;
        PlayAnimation(Fire, 0);
    }

    public void PlayAnimation(string stateName, float duration)
    {
        if (meshRoot is { Shown: true } && mAnimator is { HasStates: true } animator)
            animator.Play(stateName, duration);
    }

    public void Shoot(float targetTime) => OnShoot?.Invoke(targetTime);

    public void GunActivateStatus(bool status) => OnShootActivate?.Invoke(status);
}
