using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Fires the bullets of one gun, by its own beat.</summary>
public sealed class BulletCreator : Component
{
    const int BulletsAtStart = 10;

    /// <summary>Guns at the side fire later: so many seconds for each metre.</summary>
    const float SideDelay = .25f;

    static readonly Quaternion turned = Entity.RotationOf(0, 180, 0);

    /// <summary>The player's bullets take his speed along and fly into a lane.</summary>
    public bool isPlayer = true;

    WeaponController? weaponController;
    GunSettings? gunSettings;
    ObjectPool<Bullet>? bulletPool;
    Entity? muzzle;
    Entity? gyro;
    Material? fireModeMaterial;
    float bulletXOffset;
    float rateTime;
    bool canFireByDefault;
    bool canFire;

    public void Initialize(
        WeaponController weaponController,
        GunSettings gunSettings,
        float bulletXOffset,
        Entity? gyro
    )
    {
        this.weaponController = weaponController;
        this.gunSettings = gunSettings;
        this.bulletXOffset = bulletXOffset;
        this.gyro = gyro;
        muzzle = weaponController.muzzlePoint;
        canFireByDefault = weaponController.isActive;
        SetStatusFireBullet(canFireByDefault);
        if (weaponController.bulletBlueprint is { } bullet)
            bulletPool = new ObjectPool<Bullet>(bullet, BulletsAtStart, isDestroyable: true);
    }

    public void SetBulletXOffset(float bulletXOffset)
    {
        this.bulletXOffset = bulletXOffset;
        rateTime = -SideDelay * MathF.Abs(bulletXOffset);
    }

    public void SetStatusFireBullet(bool status)
    {
        canFire = status;
        weaponController?.GunActivateStatus(status);
    }

    public void ChangeDefaultStatusFireBullet(bool status) => canFireByDefault = status;

    public void BackToDefaultFireBulletStatus() => SetStatusFireBullet(canFireByDefault);

    /// <summary>From now on every bullet burns.</summary>
    public void StartFireMode(Material target) => fireModeMaterial = target;

    /// <summary>The mount of the new muzzle takes the place of the old one, so that it moves along.</summary>
    public void SetMuzzle(Entity targetMuzzle)
    {
        if (muzzle is { } old && old != targetMuzzle)
        {
            var mount = old.Parent;
            var newMount = targetMuzzle.Parent;
            old.SetParent(null);
            newMount?.SetParent(mount);
            old.SetParent(mount);
        }
        muzzle = targetMuzzle;
    }

    /// <summary>Late, so that the muzzle is where this frame shows it.</summary>
    protected override void OnLateFrame()
    {
        if (!canFire || gunSettings is not { } gun || bulletPool is not { } bullets)
            return;
        rateTime += InGameTime.PlayerDeltaTime;
        float pause = gun.FireRate;
        if (rateTime < pause || !muzzle.IsAlive())
            return;
        rateTime = 0;
        Launch(bullets.Pull(), gun, muzzle);
        weaponController?.Shoot(pause);
    }

    void Launch(Bullet bullet, GunSettings gun, Entity from)
    {
        bullet.Entity.SetPlace(from.Position, LooksBack(from) ? turned : Quaternion.Identity);
        bullet.Construct(
            gun.BulletDamage,
            gun.BulletRange,
            gun.BulletSpeed,
            isPlayer,
            isPlayer ? LaneOf(from) : 0,
            from
        );
        if (fireModeMaterial != null)
            bullet.SetFireModeActivate(fireModeMaterial);
    }

    /// <summary>Who faces the player shoots at him.</summary>
    bool LooksBack(Entity from) => !isPlayer && from.Forward.Z < 0;

    float LaneOf(Entity from)
    {
        float side = Entity.PointInside(from.Position).X <= 0 ? -bulletXOffset : bulletXOffset;
        var lane = Vector3.UnitX * side;
        return gyro?.PointOutside(lane).X ?? lane.X;
    }
}
