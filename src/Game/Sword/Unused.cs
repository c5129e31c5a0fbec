using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

// What the classes of this room can do and nobody asks of them.

public abstract partial class DragCasterBase
{
    public void DropCurrentDraggable() => Release();
}

public sealed partial class MergeUI
{
    /// <summary>Pays and raises the price; the ore comes from elsewhere.</summary>
    public void PurchaseOreWithoutOre() => Buy(ignoreOre: true);
}

public sealed partial class NewCostList
{
    public IReadOnlyList<MinMaxMultiplier> MinMaxMultipliers => minMaxMultipliers;

    /// <summary>Levels beyond the table cost what its last one does.</summary>
    public int GetCost(int level)
    {
        var costs = (copy ?? this).allCosts;
        return costs[Math.Clamp(level - 1, 0, costs.Count - 1)];
    }
}

public sealed partial class SwordGrowth
{
    /// <summary>Lets all three models grow at once.</summary>
    public void UpgradeEpic(int nextPartLevel, float moddedBlend, bool isEpic)
    {
        foreach (var part in Sword.Parts)
        {
            var goal = Sword.allSwordPartsContainerData?.GetPart(
                part.swordPartType,
                nextPartLevel,
                isEpic,
                false
            );
            Grow(part.swordPartType, goal, moddedBlend);
            var look =
                part.swordPartType == SwordPartsType.Power ? epicSwordMaterial : epicHandleMaterial;
            if (isEpic && look != null)
                part.ChangeElementalMaterials(look);
        }
    }
}

public sealed partial class SwordModeButton
{
    /// <summary>For content that chooses the weapon without the row of buttons.</summary>
    public void ChangeButtonMode()
    {
        GameModeHelper.ChangeTargetGameMode(targetGameMode);
        SwordModeHelper.ChangeSwordMode(targetSwordMode);
    }
}

public sealed partial class SwordPartBase
{
    public List<Collider>? GetPartCollider()
    {
        if (colList.Count > 0)
            return colList;
        DebugTool.LogColoredMessage("Collider not found", new Colour(1, 0, 0));
        return null;
    }

    /// <summary>They come out one after another.</summary>
    public void ShowImplants()
    {
        implantOpening.Stop();
        var opening = Sequence.New();
        for (int i = 0; i < implantRootList.Count; i++)
        {
            var implant = implantRootList[i].Entity;
            var size = implant.LocalScale;
            implant.Shown = true;
            implant.LocalScale = Vector3.Zero;
            opening.With(Tween.Scale(implant, size, i * OpeningStep));
        }
        implantOpening = opening;
    }
}

public sealed partial class SwordPartsContainerData
{
    public IReadOnlyList<SwordPartDataBase> SwordPartDataList => swordPartDataList;
}

public sealed partial class SwordSize
{
    /// <summary>On top of the size that it has; its width and length stay what they are.</summary>
    public void IncreaseSwordScale(float width, float length)
    {
        handleRoot?.LocalScale += width * Vector3.UnitX;
        WidthRoot?.LocalScale += width * Vector3.UnitX;
        LengthRoot?.LocalScale += length * Vector3.UnitZ;
    }
}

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
    public float Cost => beginCost + costIncreaseValue * level;
}
