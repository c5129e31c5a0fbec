/*
 * Swaps the mounted parts of the neighbouring `SwordBase` for one portal weapon, and back. The way
 * in hides the parts, then shows the common root and the chosen slicer. The way out hides all four
 * slicers, so which one was on need not be remembered.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>What a sword turns into behind a portal. Stands beside the `SwordBase`.</summary>
public sealed class PortalForms : Component
{
    public Entity? epicSlicerRoot;
    public Entity? axeSlicer;
    public Entity? lazerSlicer;
    public Entity? maceSlicer;
    public Entity? chainsawSlicer;

    public void ChangeToEpicSlicerFromSword(EpicSlicerType slicerType)
    {
        // Music has no slicer here: the sword stays as it is and nothing is published.
        if (slicerType == EpicSlicerType.Music)
            return;
        // Chosen before anything is hidden, so an unknown type throws with the sword still shown.
        var slicer = slicerType switch
        {
            EpicSlicerType.Axe => axeSlicer,
            EpicSlicerType.LightSaber => lazerSlicer,
            EpicSlicerType.Mace => maceSlicer,
            EpicSlicerType.Chainsaw => chainsawSlicer,
            _ => throw new ArgumentOutOfRangeException(nameof(slicerType), slicerType, null),
        };
        Get<SwordBase>()?.ShowParts(false);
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
        Get<SwordBase>()?.ShowParts(true);
        // Sent even after an axe or a mace, so a listener may hear of an end without a start.
        ReactiveMessageHelper.Publish(new OnLazerSwordDisabledREvent());
        ReactiveMessageHelper.Publish(new OnChainsawDisabledREvent());
    }
}
