/*
 * Links the numbers that content uses to the sounds of SoundBank. Register enters one function for
 * each row of the table under a path made from the number, and Of loads the result by the same
 * path. Make gathers the takes by asking the catalogue which paths exist, so SoundBank must have
 * registered its sounds before a cue is made.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Sounds;

/// <summary>
/// The sounds that content names by number, as assets for whoever wants one with its haptic: "Cues/8".
/// What comes often is heard in several takes.
/// </summary>
public static class SoundCues
{
    /// <summary>
    /// The sound must be spelled as in SoundBank.Recipes, since it becomes a catalogue path. The
    /// haptic here is the one that goes into SfxData; the haptic of the recipe is not read, so a
    /// change there does not reach this table.
    /// </summary>
    static readonly (SfxTypes Type, string Sound, HapticPreset Haptic)[] cues =
    [
        (SfxTypes.SfxStoreButtonClick, "SFX_ClipSample", HapticPreset.RigidImpact),
        (SfxTypes.SfxDrop, "SFX_Drop", HapticPreset.RigidImpact),
        (SfxTypes.SfxMerge, "SFX_Merge", HapticPreset.RigidImpact),
        (SfxTypes.SfxHold, "SFX_Hold", HapticPreset.RigidImpact),
        (SfxTypes.SfxSnap, "SFX_Snap", HapticPreset.RigidImpact),
        (SfxTypes.SfxPurchase, "SFX_Purchase", HapticPreset.RigidImpact),
        (SfxTypes.SfxThrow, "SFX_Throw", HapticPreset.RigidImpact),
        (SfxTypes.SfxButtonClick, "SFX_ButtonClick", HapticPreset.RigidImpact),
        (SfxTypes.SfxBambooHit, "SFX_BambooHit", HapticPreset.RigidImpact),
        (SfxTypes.SfxBasicHit, "SFX_BasicHit", HapticPreset.RigidImpact),
        (SfxTypes.SfxHardHit, "SFX_HardHit", HapticPreset.RigidImpact),
        (SfxTypes.SfxKnightHit, "SFX_KnightHit", HapticPreset.HeavyImpact),
        (SfxTypes.SfxMediumHit, "SFX_MediumHit", HapticPreset.RigidImpact),
        (SfxTypes.SfxObstacle, "SFX_Obstacle", HapticPreset.HeavyImpact),
        (SfxTypes.SfxObstacle2, "SFX_Obstacle2", HapticPreset.HeavyImpact),
        (SfxTypes.SfxPaintDeath, "SFX_PaintDeath", HapticPreset.RigidImpact),
        (SfxTypes.SfxSoda, "SFX_Soda", HapticPreset.RigidImpact),
        (SfxTypes.SfxSoftHit, "SFX_SoftHit", HapticPreset.SoftImpact),
        (SfxTypes.SfxCollect, "SFX_Collect", HapticPreset.RigidImpact),
        (SfxTypes.SfxCollect2, "SFX_Collect2", HapticPreset.RigidImpact),
        (SfxTypes.SfxOrbCrack, "SFX_OrbCrack", HapticPreset.RigidImpact),
        (SfxTypes.SfxMelt, "SFX_Melt", HapticPreset.MediumImpact),
        (SfxTypes.SwordDrop, "SFX_SwordDrop", HapticPreset.MediumImpact),
        (SfxTypes.SfxPop, "SFX_Pop", HapticPreset.RigidImpact),
        (SfxTypes.SfxBalloonPop, "SFX_BalloonPop", HapticPreset.RigidImpact),
        (SfxTypes.SfxWoodCreak, "SFX_WoodCreak", HapticPreset.RigidImpact),
        (SfxTypes.SfxGlassBreak, "SFX_GlassBreak", HapticPreset.RigidImpact),
        (SfxTypes.SfxGlassBreak2, "SFX_GlassBreak2", HapticPreset.RigidImpact),
        (SfxTypes.SfxImpactWood, "SFX_ImpactWood", HapticPreset.RigidImpact),
        (SfxTypes.SfxImpactWood2, "SFX_ImpactWood2", HapticPreset.RigidImpact),
        (SfxTypes.SfxRain, "SFX_Rain", HapticPreset.RigidImpact),
        (SfxTypes.SfxGlassShatter, "SFX_GlassShatter", HapticPreset.RigidImpact),
        (SfxTypes.SfxGlassShatter2, "SFX_GlassShatter2", HapticPreset.RigidImpact),
        (SfxTypes.SfxKitchenTap, "SFX_KitchenTap", HapticPreset.RigidImpact),
        (SfxTypes.SfxThud, "SFX_Thud", HapticPreset.RigidImpact),
        (SfxTypes.SfxGlassShatter3, "SFX_GlassShatter3", HapticPreset.RigidImpact),
        (SfxTypes.SfxMatryoshkaPop, "SFX_MatryoshkaPop", HapticPreset.RigidImpact),
        (SfxTypes.SfxCrush, "SFX_Crush4", HapticPreset.RigidImpact),
        (SfxTypes.SfxBarrelBreak, "SFX_BarrelBreak", HapticPreset.RigidImpact),
        (SfxTypes.SfxBarrelHit, "SFX_BarrelHit", HapticPreset.RigidImpact),
    ];

    public static void Register()
    {
        foreach (var (type, sound, haptic) in cues)
            Catalog.Add(PathOf(type), () => Make(sound, haptic));
    }

    /// <summary>
    /// A number without a row, such as SfxTypes.None, ends in the exception rather than in a null
    /// for the caller.
    /// </summary>
    public static SfxData Of(SfxTypes type) =>
        Catalog.Load<SfxData>(PathOf(type))
        ?? throw new ArgumentOutOfRangeException(nameof(type), type, "It has no sound.");

    /// <summary>
    /// The path holds the value of the enum member, not its name: renaming a member changes nothing
    /// here, giving it another value moves its asset.
    /// </summary>
    static string PathOf(SfxTypes type) => $"Cues/{(int)type}";

    static SfxData Make(string sound, HapticPreset haptic)
    {
        var cue = SfxData.Of($"Sounds/{sound}", haptic);
        // Stops at the first path that is missing. SFX_Merge has 4 takes, so takes 1 to 4 are
        // added and the test for 5 ends the loop; a take after a gap would not be found.
        for (int take = 1; Catalog.Has(TakeOf(sound, take)); take++)
        {
            cue.useRandomSfxClip = true;
            // The two lists grow together, so that the same index means the same take in both.
            cue.sfxClipPathList.Add(TakeOf(sound, take));
            cue.sfxClipList.Add(new SfxClipData { hapticType = haptic });
        }
        return cue;
    }

    /// <summary>
    /// Must spell paths as SoundBank.Register does, where the first take has no number.
    /// </summary>
    static string TakeOf(string sound, int take) =>
        take == 1 ? $"Sounds/{sound}" : $"Sounds/{sound} {take}";
}
