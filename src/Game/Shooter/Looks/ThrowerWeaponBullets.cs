using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>What the player's bullets look like at every level of their upgrade.</summary>
public sealed class ThrowerWeaponBulletData : DataAsset
{
    public SerializedDictionary<int, ThrowerWeaponBulletContainer> throwerWeaponBulletDict = [];

    public bool GetTargetThrowerWeaponBullet(
        int index,
        [NotNullWhen(true)] out ThrowerWeaponBulletContainer? template
    ) => throwerWeaponBulletDict.TryGetValue(index, out template);
}

/// <summary>One look of a bullet: what shines, and what it leaves behind.</summary>
public sealed partial class ThrowerWeaponBulletContainer : Component
{
    public List<Trail> trailList = [];
    public List<Renderer> rendererList = [];
}

/// <summary>Dresses a bullet of the player, also while it waits in its pool.</summary>
public sealed class ThrowerWeaponBulletBuilder : Component
{
    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? throwerWeaponBulletDefaultData;
    public ThrowerWeaponBulletData? throwerWeaponBulletData;
    public Entity? root;
    public Bullet? bullet;

    readonly LookFollower looks = new();
    ThrowerWeaponBulletContainer? current;

    protected override void OnFirstFrame() =>
        looks.Begin(throwerWeaponBulletDefaultData, CreateBullet);

    protected override void OnRemoved() => looks.End();

    public void CreateBullet(int level)
    {
        current?.Entity.Remove();
        current =
            throwerWeaponBulletData != null
            && throwerWeaponBulletData.GetTargetThrowerWeaponBullet(level, out var look)
                ? look.Copy(root)
                : null;
        bullet?.SetTrails(current?.trailList ?? []);
        bullet?.SetRenderers(current?.rendererList ?? []);
    }
}
