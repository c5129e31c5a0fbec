namespace Ashbrand.Game.Presentation;

/// <summary>
/// The named effects: each a sound with its haptic. `changePitch` lets rows of the same one rise.
/// </summary>
public static partial class PlayFx
{
    public static void Confetti(bool changePitch) =>
        Cue("SFX_Confetti", changePitch, HapticPreset.MediumImpact);

    public static void SampleFX(bool changePitch) => Cue("SFX_ClipSample", changePitch);

    public static void OreHold(bool changePitch) => Cue("SFX_Hold", changePitch);

    public static void OreDrop(bool changePitch) => Cue("SFX_Drop", changePitch);

    public static void OreMerge(bool changePitch) => Cue("SFX_Merge", changePitch);

    public static void OreSnap(bool changePitch) => Cue("SFX_Snap", changePitch);

    public static void OreThrow(bool changePitch) => Cue("SFX_Throw", changePitch);

    public static void OrePurchased(bool changePitch) => Cue("SFX_Purchase", changePitch);

    public static void UIClick(bool changePitch) => Cue("SFX_ButtonClick", changePitch);

    public static void StoreButtonClick(bool changePitch) => Cue("SFX_ClipSample", changePitch);

    public static void BasicHit(bool changePitch) => Cue("SFX_BasicHit", changePitch);

    public static void SoftHit(bool changePitch) => Cue("SFX_SoftHit", changePitch);

    public static void HardHit(bool changePitch) => Cue("SFX_HardHit", changePitch);

    public static void MediumHit(bool changePitch) => Cue("SFX_MediumHit", changePitch);

    public static void BambooHit(bool changePitch) => Cue("SFX_BambooHit", changePitch);

    public static void KnightHit(bool changePitch) =>
        Cue("SFX_KnightHit", changePitch, HapticPreset.HeavyImpact);

    public static void Obstacle(bool changePitch) =>
        Cue("SFX_Obstacle", changePitch, HapticPreset.HeavyImpact);

    public static void Obstacle2(bool changePitch) =>
        Cue("SFX_Obstacle2", changePitch, HapticPreset.HeavyImpact);

    public static void PaintDeath(bool changePitch) => Cue("SFX_PaintDeath", changePitch);

    public static void Soda(bool changePitch) => Cue("SFX_Soda", changePitch);

    public static void Collect(bool changePitch) => Cue("SFX_Collect", changePitch);

    public static void Collect2(bool changePitch) => Cue("SFX_Collect2", changePitch);

    public static void OrbCrack(bool changePitch) => Cue("SFX_OrbCrack", changePitch);

    public static void Melt(bool changePitch) =>
        Cue("SFX_Melt", changePitch, HapticPreset.MediumImpact);

    public static void SwordDrop(bool changePitch) =>
        Cue("SFX_SwordDrop", changePitch, HapticPreset.MediumImpact);

    public static void Pop(bool changePitch) => Cue("SFX_Pop", changePitch);

    public static void Ice1(bool changePitch) =>
        Cue("SFX_Ice1", changePitch, HapticPreset.MediumImpact);

    public static void SfxBalloonPop(bool changePitch) => Cue("SFX_BalloonPop", changePitch);

    public static void SfxWoodCreak(bool changePitch) => Cue("SFX_WoodCreak", changePitch);

    public static void SfxGlassBreak(bool changePitch) => Cue("SFX_GlassBreak", changePitch);

    public static void SfxGlassBreak2(bool changePitch) => Cue("SFX_GlassBreak2", changePitch);

    public static void SfxImpactWood(bool changePitch) => Cue("SFX_ImpactWood", changePitch);

    public static void SfxImpactWood2(bool changePitch) => Cue("SFX_ImpactWood2", changePitch);

    public static void SfxRain(bool changePitch) => Cue("SFX_Rain", changePitch);

    public static void SfxGlassShatter(bool changePitch) => Cue("SFX_GlassShatter", changePitch);

    public static void SfxGlassShatter2(bool changePitch) => Cue("SFX_GlassShatter2", changePitch);

    public static void SfxKitchenTap(bool changePitch) => Cue("SFX_KitchenTap", changePitch);

    public static void SfxThud(bool changePitch) => Cue("SFX_Thud", changePitch);

    public static void SfxGlassShatter3(bool changePitch) => Cue("SFX_GlassShatter3", changePitch);

    public static void SfxMatryoshkaPop(bool changePitch) => Cue("SFX_MatryoshkaPop", changePitch);

    public static void SfxCrush(bool changePitch) => Cue("SFX_Crush4", changePitch);

    public static void SfxBarrelBreak(bool changePitch) => Cue("SFX_BarrelBreak", changePitch);

    public static void SfxBarrelHit(bool changePitch) => Cue("SFX_BarrelHit", changePitch);

    /// <summary>Never rises, and neither do the two cuts.</summary>
    public static void LevelUp(bool changePitch) =>
        Cue("SFX_Collect", false, HapticPreset.MediumImpact);

    public static void LazerSwordCut() => Cue("SFX_lightSaberSwing", false);

    public static void ChainsawCut() => Cue("SFX_Chainsaw_CutLong1", false);

    public static void StorePurchase() => PlayHaptic(HapticPreset.RigidImpact);

    public static void StoreSelect() => PlayHaptic(HapticPreset.RigidImpact);

    static void Cue(
        string sound,
        bool changePitch,
        HapticPreset haptic = HapticPreset.RigidImpact
    ) => PlaySfx(sound, haptic, changePitch);
}
