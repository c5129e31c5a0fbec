using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>The helper gun of every level; below the first one there is none.</summary>
public sealed class HelperGunData : DataAsset
{
    public SerializedDictionary<int, HelperGunController> helperGunDict = [];

    public bool GetTargetHelperGun(
        int index,
        [NotNullWhen(true)] out HelperGunController? template
    ) => helperGunDict.TryGetValue(index, out template);
}

/// <summary>What the bullets of helpers look like at every level.</summary>
public sealed class HelperGunBulletData : DataAsset
{
    public SerializedDictionary<int, Entity> helperGunBulletDict = [];

    public bool GetTargetHelperGunBullet(int index, [NotNullWhen(true)] out Entity? template) =>
        helperGunBulletDict.TryGetValue(index, out template);
}
