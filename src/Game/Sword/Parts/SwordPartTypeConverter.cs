/*
 * Translates between the part types of the thrower and those of the sword, in both directions. The
 * two overloads share one name, so the argument's type picks the direction. They are not exact
 * inverses, because two thrower parts share one sword part.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>The same five slots feed the sword and the gun.</summary>
public static class SwordPartTypeConverter
{
    /// <summary>
    /// Power and PowerMuzzle both become Power; a type without an arm throws.
    /// </summary>
    public static SwordPartsType ConvertThrowerToSwordPartType(ThrowerWeaponPartType targetType) =>
        targetType switch
        {
            ThrowerWeaponPartType.Ammo => SwordPartsType.Durability,
            ThrowerWeaponPartType.Range => SwordPartsType.Length,
            ThrowerWeaponPartType.Rate => SwordPartsType.Speed,
            ThrowerWeaponPartType.Power => SwordPartsType.Power,
            ThrowerWeaponPartType.Width => SwordPartsType.Width,
            ThrowerWeaponPartType.PowerMuzzle => SwordPartsType.Power,
            _ => throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null),
        };

    /// <summary>
    /// Power gives back Power, never PowerMuzzle: PowerMuzzle sent there and back ends as Power.
    /// </summary>
    public static ThrowerWeaponPartType ConvertThrowerToSwordPartType(SwordPartsType targetType) =>
        targetType switch
        {
            SwordPartsType.Durability => ThrowerWeaponPartType.Ammo,
            SwordPartsType.Power => ThrowerWeaponPartType.Power,
            SwordPartsType.Speed => ThrowerWeaponPartType.Rate,
            SwordPartsType.Width => ThrowerWeaponPartType.Width,
            SwordPartsType.Length => ThrowerWeaponPartType.Range,
            _ => throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null),
        };
}
