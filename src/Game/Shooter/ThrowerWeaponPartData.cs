using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// One level of one part of the gun.
public sealed class ThrowerWeaponBlendData
{
    public ThrowerWeaponPart? partTemplate;

    /// The blend shape that makes it longer.
    public int lengthIndex;

    /// The level at which it is as long as `lengthMaxBlendValue` makes it.
    public int lengthMax = 1;
    public float lengthMaxBlendValue = 100;

    /// The weight of every blend shape, in their order.
    public List<float> keyList = [];
}

/// Every level of every part of the gun.
public sealed class ThrowerWeaponPartData : DataAsset
{
    public SerializedDictionary<
        ThrowerWeaponPartType,
        SerializedDictionary<int, ThrowerWeaponBlendData>
    > throwerWeaponDict = [];

    /// The blend shape of the barrel that makes the gun wider, and the ore that makes it widest.
    public int widthIndex;
    public int widthMax = 1;

    /// A missing level counts as the highest, a missing type as plain ammunition.
    public ThrowerWeaponBlendData? GetPart(ThrowerWeaponPartType type, int level)
    {
        if (!throwerWeaponDict.TryGetValue(type, out var levels) || levels.Count == 0)
            return throwerWeaponDict
                .GetValueOrDefault(ThrowerWeaponPartType.Ammo)
                ?.GetValueOrDefault(0);
        return levels.TryGetValue(level, out var part) ? part : levels[levels.Keys.Max()];
    }
}
