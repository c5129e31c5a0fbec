using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// How it shows what it is worth: its wear, its elements and implants. What else is seen of it are
/// components beside it, `SwordSize`, `SwordHeat`, `SwordGrowth`, `SwordSparks` and `PortalForms`.
/// </summary>
public sealed partial class SwordBase
{
    /// <summary>In place of a level: the one that the player has reached.</summary>
    public const int SavedLevel = -1;

    // Blend shapes of the blade.
    public int breakBlendIndex = 5;
    public int sharpenerBlendIndex = 14;

    SwordPartBase? blade;

    /// <summary>Left behind when the sword breaks.</summary>
    SwordPartBase? Blade => (blade ??= GetSwordPart(SwordPartsType.Power)).IsAlive() ? blade : null;

    /// <summary>None before it has shown any wear: what is only looked at never glows.</summary>
    public SwordPartBase? WornBlade => blade;

    /// <summary>The more it lost, the more it bends and chips.</summary>
    public void CheckBreakBlend()
    {
        if (Blade is not { } part)
            return;
        float left = Durability == 0 ? 0 : Math.Clamp(CurrentDurability / Durability, 0, 1);
        float weight = Mix.Of(part.maxBreakBlendValue, part.minBreakBlendValue, left);
        foreach (var renderer in part.skinnedRendererList)
        {
            renderer.SetWeight(breakBlendIndex, weight);
            renderer.SetWeight(sharpenerBlendIndex, weight);
        }
    }

    // ---- size ----

    void AdjustSwordScale(bool smooth) => Get<SwordSize>()?.AdjustSwordScale(Width, Length, smooth);

    public void AdjustSwordScaleWidth(int widthLevel, bool smooth)
    {
        Width = ValueOf(SwordPartsType.Width, widthLevel) ?? Width;
        AdjustSwordScale(smooth);
    }

    public void AdjustSwordScaleLength(int lengthLevel, bool smooth)
    {
        Length = ValueOf(SwordPartsType.Length, lengthLevel) ?? Length;
        AdjustSwordScale(smooth);
    }

    float? ValueOf(SwordPartsType type, int level) =>
        allSwordPartsContainerData is { } parts
            ? Entry(type, Math.Min(level, parts.GetMaxLevel(type)))?.PartValue
            : null;

    // ---- what its neighbours do ----

    public void PlayHitParticle(Vector3 pos, Entity? parent) =>
        Get<SwordSparks>()?.PlayHitParticle(pos, parent);

    public void LevelUpBlendLevel(SwordPartsType targetType, int targetLevel) =>
        Get<SwordGrowth>()?.LevelUpBlendLevel(targetType, targetLevel);

    public void ChangeToEpicSlicerFromSword(EpicSlicerType slicerType) =>
        Get<PortalForms>()?.ChangeToEpicSlicerFromSword(slicerType);

    public void ChangeToSwordFromEpicSlicer() => Get<PortalForms>()?.ChangeToSwordFromEpicSlicer();

    // ---- its parts ----

    public void ChangeAllPartMaterials(Material mat)
    {
        foreach (var part in spawnedParts)
            part.SetMaterial(mat);
    }

    public void ShowParts(bool areShown)
    {
        foreach (var mount in swordPartSpawnDict.Values)
            mount.Shown = areShown;
    }

    public void CheckElemental(int bypassLevel, bool increaseStats)
    {
        foreach (var part in spawnedParts)
            if (part.CheckElemental(bypassLevel) is { } element && increaseStats)
                AddCosmeticPower(part, element.increasePowerPercentValue);
    }

    public void CheckImplant(int bypassLevel, bool increaseStats)
    {
        foreach (var part in spawnedParts)
            if (part.CheckImplant(bypassLevel) is { } implant && increaseStats)
                AddCosmeticPower(part, implant.increasePowerPercentValue);
    }

    void AddCosmeticPower(SwordPartBase part, float share)
    {
        if (part.swordPartType == SwordPartsType.Power && CosmeticManager.EnableCosmeticPowers)
            IncreaseSwordPartValue(SwordPartsType.Power, share);
    }

    void AddBonusesOfLooks()
    {
        if (Singleton.Get<CosmeticManager>() is not { } looks)
            return;
        foreach (var bonus in looks.GetBonuses())
            IncreaseSwordPartValue(bonus.bonusType, bonus.actualPercentageValue);
        RefreshSword(smooth: false, ignoreElemental: false);
    }

    public void ActivateImplantEffect()
    {
        foreach (var part in spawnedParts)
            part.ActivateImplantEffect();
    }

    public void HideImplants()
    {
        foreach (var part in spawnedParts)
            part.HideImplants();
    }
}
