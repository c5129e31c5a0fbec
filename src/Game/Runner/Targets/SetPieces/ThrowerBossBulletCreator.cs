using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>Makes what a boss throws, and knows which places are taken.</summary>
public sealed partial class ThrowerBossBulletCreator : Component
{
    public ThrowerBossBullet bossBullet = null!;

    /// <summary>Carries a bullet until it starts.</summary>
    public Entity? muzzlePoint;

    /// <summary>Bullets wait on places instead of rolling down the road.</summary>
    public bool enableStaticPoint;

    /// <summary>The free places.</summary>
    public List<Entity> throwPointList = [];

    /// <summary>Of bullets that wait at a time.</summary>
    public int maxCount = 3;

    readonly Dictionary<ThrowerBossBullet, Entity> places = [];

    public bool HaveEmptyPoint() => places.Count < maxCount;

    public void FireBullet()
    {
        if (muzzlePoint == null || enableStaticPoint && throwPointList.Count == 0)
            return;
        if (!enableStaticPoint)
        {
            MakeBullet(muzzlePoint, muzzlePoint.Rotation).Initialize();
            return;
        }
        var bullet = MakeBullet(muzzlePoint, Quaternion.Identity);
        var place = throwPointList.VlRandomItemRemove();
        places[bullet] = place;
        bullet.OnKill.Add(BulletKillSpecificPoint);
        bullet.InitializeStaticPoint(place);
    }

    ThrowerBossBullet MakeBullet(Entity muzzle, Quaternion rotation)
    {
        var bullet = bossBullet.Copy(muzzle, muzzle.Position, rotation);
        // The one that it is made after may be hidden.
        bullet.Entity.Shown = true;
        return bullet;
    }

    public void BulletKillSpecificPoint(ThrowerBossBullet obj)
    {
        if (places.Remove(obj, out var place))
            throwPointList.Add(place);
    }
}
