using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Sword;

/// An assembled weapon.
public class SwordBase : Component
{
    /// Shown outside a run.
    public bool IsDisplaySword { get; set; }
    public bool IsCloneSword { get; set; }
    public float Durability { get; protected set; }
    public float CurrentDurability { get; protected set; }
    public Dictionary<SwordPartsType, SwordPartDataBase> SwordPartsDict { get; } = [];

    public void BuildSword(bool ignoreBuiltEvent, bool useDefault, bool ignoreSuper) { }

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
