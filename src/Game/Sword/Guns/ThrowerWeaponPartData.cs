using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>One level of one part of the gun.</summary>
public sealed partial class ThrowerWeaponBlendData
{
    public ThrowerWeaponPart? partTemplate;

    /// <summary>The blend shape that makes it longer.</summary>
    public int lengthIndex;

    /// <summary>The level at which it is as long as `lengthMaxBlendValue` makes it.</summary>
    public int lengthMax = 1;
    public float lengthMaxBlendValue = 100;

    /// <summary>The weight of every blend shape, in their order.</summary>
    public List<float> keyList = [];
}

/// <summary>Every level of every part of the gun.</summary>
public sealed partial class ThrowerWeaponPartData : DataAsset
{
    public SerializedDictionary<
        ThrowerWeaponPartType,
        SerializedDictionary<int, ThrowerWeaponBlendData>
    > throwerWeaponDict = [];

    /// <summary>
    /// The blend shape of the barrel that makes the gun wider, and the ore that makes it widest.
    /// </summary>
    public int widthIndex;
    public int widthMax = 1;

    /// <summary>A missing level counts as the highest, a missing type as plain ammunition.</summary>
    public ThrowerWeaponBlendData? GetPart(ThrowerWeaponPartType type, int level)
    {
        if (!throwerWeaponDict.TryGetValue(type, out var levels) || levels.Count == 0)
            return throwerWeaponDict
                .GetValueOrDefault(ThrowerWeaponPartType.Ammo)
                ?.GetValueOrDefault(0);
        return levels.TryGetValue(level, out var part) ? part : levels[levels.Keys.Max()];
    }
}
