/*
 * Answers small questions about thrower weapons and their upgrades, and copies blend shape weights
 * from part templates into key lists. `SetKeyValues` goes through the entries by level and the
 * default ones, and each reads its own template in `GetKeyValues`.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

public sealed partial class ThrowerWeaponMaterialBuilder
{
    public void UpgradeMaterial() => looks.Upgrade?.Upgrade();
}

public sealed partial class ThrowerWeaponPart
{
    public bool IsMuzzle() => partType == ThrowerWeaponPartType.PowerMuzzle;
}

public sealed partial class ThrowerWeaponUpgrade
{
    public int GetMaxLevel() => MaxLevel;
}

public sealed partial class ThrowerWeaponUpgradeData
{
    public ThrowerWeaponUpgrade AmmoUpgrade => ammoUpgrade;
    public ThrowerWeaponUpgrade RangeUpgrade => rangeUpgrade;
    public ThrowerWeaponUpgrade RateUpgrade => rateUpgrade;
    public ThrowerWeaponUpgrade PowerUpgrade => powerUpgrade;
    public ThrowerWeaponUpgrade WidthUpgrade => widthUpgrade;
}

public sealed partial class UpgradeData
{
    /// <summary>
    /// Rises evenly with the level: 10 to begin with and 5 a level make 25 at level 3.
    /// </summary>
    public float Cost => beginCost + costIncreaseValue * level;
}

public sealed partial class ThrowerWeaponBlendData
{
    /// <summary>Takes over the weights that the template has now.</summary>
    public void GetKeyValues()
    {
        // Leaves before the clearing, so without a template or renderer the old weights stay.
        if (partTemplate is not { targetRendererList: [var renderer, ..] })
            return;
        keyList.Clear();
        // The place in the list is the index of the shape, so the order matters.
        for (int shape = 0; shape < renderer.BlendCount; shape++)
            keyList.Add(renderer.GetWeight(shape));
    }
}

public sealed partial class ThrowerWeaponPartData
{
    /// <summary>
    /// `GetDefaultPart` turns to `Ammo` when a type has no entry; an entry without a template gives
    /// false.
    /// </summary>
    public SerializedDictionary<
        ThrowerWeaponPartType,
        ThrowerWeaponBlendData
    > defaultThrowerWeaponDict = [];

    /// <summary>A missing type counts as ammunition.</summary>
    public bool GetDefaultPart(ThrowerWeaponPartType type) =>
        (
            defaultThrowerWeaponDict.GetValueOrDefault(type)
            ?? defaultThrowerWeaponDict.GetValueOrDefault(ThrowerWeaponPartType.Ammo)
        )
            is { partTemplate: not null };

    /// <summary>
    /// Asks for the keys alone, whatever is stored under the level.
    /// </summary>
    public bool CheckTargetThrowerWeaponPart(ThrowerWeaponPartType type, int level) =>
        throwerWeaponDict.TryGetValue(type, out var levels) && levels.ContainsKey(level);

    public void SetKeyValues()
    {
        foreach (var levels in throwerWeaponDict.Values)
        foreach (var part in levels.Values)
            part.GetKeyValues();
        foreach (var part in defaultThrowerWeaponDict.Values)
            part.GetKeyValues();
    }
}
