/*
 * Makes the ForgeManager that a scene puts among its managers, with its two curves and the sound
 * of a new level.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Scenes;

/// <summary>How the forge grows. Every scene that shows its bar has one.</summary>
static class ForgeLevels
{
    public static ForgeManager Build(ForgeSlider? bar) =>
        Entity
            .New("Forge levels")
            .Add<ForgeManager>(forge =>
            {
                // Stays null in a scene without a bar, as in the battle, so users of this field
                // must allow for that.
                forge.forgeSlider = bar;
                forge.expCurve = Curve.Of((0, 20), (1, 30), (7, 30), (8, 20));
                forge.oldUserForgeLevel = Curve.Of((2, 1), (14, 27), (42, 100), (60, 150));
                forge.levelUpSfx = SfxData.Of("Sounds/SFX_Collect2", HapticPreset.Success);
            });
}
