using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// A small cannon that rides beside the player. It aims and fires while nobody rests it: the road,
/// an open popup and the player's own switch each have a say.
/// </summary>
public sealed class SwordHelperController : Component
{
    /// <summary>The fire rate can take that share of the time between two shots.</summary>
    const float FireRateShare = .8f;
    const float FirstShotDelay = .1f;
    const float LookSeconds = .015f;

    /// <summary>Seconds between two shots or volleys.</summary>
    public float duration = 1;

    /// <summary>Shortens the time between two shots, in percent of the most that it can.</summary>
    public float fireRate;

    /// <summary>Bullets in a volley.</summary>
    public int bulletCount = 5;

    /// <summary>The share of the time that a volley takes.</summary>
    public float shootRatio = .5f;

    /// <summary>How far from the muzzle a bullet flies.</summary>
    public float range = 10;

    /// <summary>The cannon aims single shots; without it, it swings and fires volleys.</summary>
    public bool haveFocus;
    public Entity? systemActivateParent;
    public Entity? saveActivateParent;

    /// <summary>The turret.</summary>
    public Entity? rotateRoot;
    public Entity? colliderParent;
    public SwordHelperLocomation? swordHelperLocomation;
    public SwordBulletCreator? swordBulletCreator;
    public SwordHelperTargetFinder? swordTargetFinder;
    public SwordHelperTireController? swordHelperTireController;
    public SwordHelperAnimationController? swordHelperAnimationController;

    float shootTime;
    float lookTime;
    bool isInitialized;
    bool isActivatedForSystem = true;
    bool isActivatedForSave = true;

    public float Duration => duration - duration * FireRateShare * fireRate / 100;

    /// <summary>The road lets it work.</summary>
    public bool IsActivated { get; private set; } = true;

    bool MayFire => IsActivated && isActivatedForSystem && isActivatedForSave;

    protected override void OnFirstFrame()
    {
        if (!isInitialized && Singleton.Get<Player>() is { } player)
            swordHelperLocomation?.SetLookAtTarget(player.Entity.Position);
    }

    protected override void OnFrame()
    {
        if (!isInitialized)
            return;
        swordHelperLocomation?.Move();
        if (!MayFire)
            return;
        LookTargetUpdate();
        FireBulletUpdate();
    }

    /// <summary>The run begins. Only the first call counts.</summary>
    public void Initialize()
    {
        if (isInitialized)
            return;
        if (Singleton.Get<Player>() is { } player)
            swordHelperLocomation?.Initialize(player.Entity);
        swordBulletCreator?.Initialize();
        swordHelperTireController?.Initialize();
        swordHelperAnimationController?.Initialize();
        swordHelperAnimationController?.PlayShootAnimation();
        if (MayFire)
            swordBulletCreator?.FireOneBullet(range, FirstShotDelay);
        isInitialized = true;
    }

    public void LookTargetUpdate()
    {
        if (!haveFocus)
            return;
        swordHelperLocomation?.LookAt();
        lookTime += Clock.Delta;
        if (lookTime < LookSeconds)
            return;
        lookTime = 0;
        SetTheLookTarget();
    }

    public void SetTheLookTarget()
    {
        if (swordTargetFinder == null)
        {
            DebugTool.LogMessage("I dont have swordTargetFinder");
            return;
        }
        var target = swordTargetFinder.GetObjectPosition(out bool haveTarget);
        swordHelperLocomation?.SetLookAtTarget(
            haveTarget ? target : Entity.Position + Vector3.UnitZ
        );
    }

    public void FireBulletUpdate()
    {
        shootTime += Clock.Delta;
        if (shootTime < Duration)
            return;
        shootTime = 0;
        swordHelperAnimationController?.PlayShootAnimation();
        if (haveFocus)
            swordBulletCreator?.FireOneBullet(range, 0);
        else
            FireBulletForDontHaveFocus();
    }

    public void FireBulletForDontHaveFocus()
    {
        float volley = shootRatio * Duration;
        swordHelperLocomation?.PlayShootRotation(volley, Duration - volley);
        swordBulletCreator?.FireBullet(range, bulletCount, volley);
    }

    // ---- who may rest it ----

    /// <summary>The road lets the cannon work, or rest.</summary>
    public void Activate() => SetActivated(true);

    public void Deactivate() => SetActivated(false);

    void SetActivated(bool isNowActivated)
    {
        IsActivated = isNowActivated;
        rotateRoot?.Shown = isNowActivated;
        colliderParent?.Shown = isNowActivated;
    }

    /// <summary>A popup lets the cannon work, or rest.</summary>
    public void ActivateForSystem() => SetActivatedForSystem(true);

    public void DeactivateForSystem() => SetActivatedForSystem(false);

    void SetActivatedForSystem(bool isNowActivated)
    {
        isActivatedForSystem = isNowActivated;
        systemActivateParent?.Shown = isNowActivated;
    }

    /// <summary>The player lets the cannon work, or rest.</summary>
    public void ActivateForSave() => SetActivatedForSave(true);

    public void DeactivateForSave() => SetActivatedForSave(false);

    void SetActivatedForSave(bool isNowActivated)
    {
        isActivatedForSave = isNowActivated;
        saveActivateParent?.Shown = isNowActivated;
    }
}
