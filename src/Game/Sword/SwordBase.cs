/*
 * Keeps the state of a weapon: its power, speed and durability, and the part data it is made of,
 * keyed by part type. Durability is a pair, the maximum and what is left of it, and both are
 * written together through one method. The numbers have protected setters, so other classes change
 * them through the public methods, while the flags and the reference sword can be set from
 * outside.
 */
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Sword;

/// An assembled weapon.
public class SwordBase : Component
{
    /// Shown outside a run.
    public bool IsDisplaySword { get; set; }
    public bool IsCloneSword { get; set; }

    /// Of a clone: the sword that shares its losses.
    public SwordBase? ReferenceSword { get; set; }
    public bool IsInvulnerable { get; set; }
    public float Power { get; protected set; }
    public float Speed { get; protected set; }
    public List<SwordPartDataBase> TempSwordPartList { get; } = [];
    public float Durability { get; protected set; }
    public float CurrentDurability { get; protected set; }
    public Dictionary<SwordPartsType, SwordPartDataBase> SwordPartsDict { get; } = [];

    public void BuildSword(bool ignoreBuiltEvent, bool useDefault, bool ignoreSuper) { }

    public void BuildSword(
        List<(SwordPartsType, int)> partDataList,
        bool ignoreBuiltEvent,
        bool useDefault,
        bool ignoreSuper
    ) { }

    public void BuildSword(
        List<SwordPartDataBase> partDataList,
        bool ignoreBuiltEvent,
        bool useDefault,
        bool ignoreSuper
    ) { }

    public SwordPartBase? GetSwordPart(SwordPartsType targetType) => null;

    /// <summary>
    /// Stores both numbers as given, without clamping, so the caller keeps the current one within
    /// the maximum. No message is published here.
    /// </summary>
    public void SetDurability(float maxDurability, float currentDurability)
    {
        Durability = maxDurability;
        CurrentDurability = currentDurability;
    }

    public void SetPower(float target) => Power = target;

    /// <summary>
    /// Raises both numbers by the same amount, so the loss so far stays: 4 left of 10, raised by 5,
    /// becomes 9 of 15.
    /// </summary>
    public void IncreaseMaxDurability(int value) =>
        SetDurability(Durability + value, CurrentDurability + value);

    public void RefreshSword(bool smooth, bool ignoreElemental) { }

    public void IncreaseDurability(int durabilityValue, bool ignoreReduction) { }

    public void DecreaseDurability(float decreaseValue) { }

    public void IncreaseSwordPartValue(SwordPartsType targetType, float increasePercent) { }

    public void ChangeToEpicSlicerFromSword(EpicSlicerType type) { }

    public void ChangeToSwordFromEpicSlicer() { }

    public void CheckElemental(int bypassLevel, bool increaseStats) { }

    public void CheckImplant(int bypassLevel, bool increaseStats) { }

    public void DisposeREvents() { }
}
