/*
 * Changes a built sword: a portal weapon takes the place of its parts, or the parts are checked
 * for elements and implants. The portal pair switches the mounts in `swordPartSpawnDict`, while
 * the rest walks `spawnedParts`, which `BuildSword` fills, so before a build it does nothing. Of
 * the stats only power can change here, through `IncreaseSwordPartValue`.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// What it turns into: the weapon of a portal level, or a sword with an element or an implant.
/// </summary>
public sealed partial class SwordBase
{
    /// <summary>In place of a level: the one that the player has reached.</summary>
    public const int SavedLevel = -1;

    public Entity? epicSlicerRoot;
    public Entity? axeSlicer;
    public Entity? lazerSlicer;
    public Entity? maceSlicer;
    public Entity? chainsawSlicer;

    public void ChangeToEpicSlicerFromSword(EpicSlicerType slicerType)
    {
        if (slicerType == EpicSlicerType.Music)
            return;
        // An unknown type throws here, before the parts are hidden or a slicer is shown.
        var slicer = slicerType switch
        {
            EpicSlicerType.Axe => axeSlicer,
            EpicSlicerType.LightSaber => lazerSlicer,
            EpicSlicerType.Mace => maceSlicer,
            EpicSlicerType.Chainsaw => chainsawSlicer,
            _ => throw new ArgumentOutOfRangeException(nameof(slicerType), slicerType, null),
        };
        ShowParts(false);
        epicSlicerRoot?.Shown = true;
        slicer?.Shown = true;
        if (slicerType == EpicSlicerType.LightSaber)
            ReactiveMessageHelper.Publish(new OnLazerSwordActivatedREvent());
        if (slicerType == EpicSlicerType.Chainsaw)
            ReactiveMessageHelper.Publish(new OnChainsawActivatedREvent());
    }

    public void ChangeToSwordFromEpicSlicer()
    {
        epicSlicerRoot?.Shown = false;
        axeSlicer?.Shown = false;
        lazerSlicer?.Shown = false;
        maceSlicer?.Shown = false;
        chainsawSlicer?.Shown = false;
        ShowParts(true);
        // Both go out whichever slicer was on, even after an axe or a mace, which announced no
        // start.
        ReactiveMessageHelper.Publish(new OnLazerSwordDisabledREvent());
        ReactiveMessageHelper.Publish(new OnChainsawDisabledREvent());
    }

    void ShowParts(bool areShown)
    {
        foreach (var mount in swordPartSpawnDict.Values)
            mount.Shown = areShown;
    }

    public void CheckElemental(int bypassLevel, bool increaseStats)
    {
        // Each part is asked first, whatever `increaseStats` says. `BuildSword` passes true, but
        // `RefreshSword` passes false, or each refresh would add the same power again.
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
        // The share is a fraction of the blade's own value, not of the power so far: on a blade
        // worth 40, .1 from an element and .2 from an implant add 4 and 8, so a power of 40
        // becomes 52.
        if (part.swordPartType == SwordPartsType.Power && CosmeticManager.EnableCosmeticPowers)
            IncreaseSwordPartValue(SwordPartsType.Power, share);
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
