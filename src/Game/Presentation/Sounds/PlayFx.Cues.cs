namespace Ashbrand.Game.Presentation;

/// <summary>
/// The named effects: each a sound with its haptic, as `SoundBank` lists them. `changePitch` lets rows of
/// the same one rise.
/// </summary>
public static partial class PlayFx
{
    public static void Confetti(bool changePitch) => Play("SFX_Confetti", changePitch);

    public static void SampleFX(bool changePitch) => Play("SFX_ClipSample", changePitch);

    public static void OreHold(bool changePitch) => Play("SFX_Hold", changePitch);

    public static void OreDrop(bool changePitch) => Play("SFX_Drop", changePitch);

    public static void OreMerge(bool changePitch) => Play("SFX_Merge", changePitch);

    public static void OreSnap(bool changePitch) => Play("SFX_Snap", changePitch);

    public static void OreThrow(bool changePitch) => Play("SFX_Throw", changePitch);

    public static void OrePurchased(bool changePitch) => Play("SFX_Purchase", changePitch);

    public static void UIClick(bool changePitch) => Play("SFX_ButtonClick", changePitch);

    public static void StoreButtonClick(bool changePitch) => Play("SFX_ClipSample", changePitch);

    public static void BasicHit(bool changePitch) => Play("SFX_BasicHit", changePitch);

    public static void SoftHit(bool changePitch) => Play("SFX_SoftHit", changePitch);

    public static void HardHit(bool changePitch) => Play("SFX_HardHit", changePitch);

    public static void MediumHit(bool changePitch) => Play("SFX_MediumHit", changePitch);

    public static void BambooHit(bool changePitch) => Play("SFX_BambooHit", changePitch);

    public static void KnightHit(bool changePitch) => Play("SFX_KnightHit", changePitch);

    public static void Obstacle(bool changePitch) => Play("SFX_Obstacle", changePitch);

    public static void Obstacle2(bool changePitch) => Play("SFX_Obstacle2", changePitch);

    public static void PaintDeath(bool changePitch) => Play("SFX_PaintDeath", changePitch);

    public static void Soda(bool changePitch) => Play("SFX_Soda", changePitch);

    public static void Collect(bool changePitch) => Play("SFX_Collect", changePitch);

    public static void Collect2(bool changePitch) => Play("SFX_Collect2", changePitch);

    public static void OrbCrack(bool changePitch) => Play("SFX_OrbCrack", changePitch);

    public static void Melt(bool changePitch) => Play("SFX_Melt", changePitch);

    public static void SwordDrop(bool changePitch) => Play("SFX_SwordDrop", changePitch);

    public static void Pop(bool changePitch) => Play("SFX_Pop", changePitch);

    public static void Ice1(bool changePitch) => Play("SFX_Ice1", changePitch);

    public static void SfxBalloonPop(bool changePitch) => Play("SFX_BalloonPop", changePitch);

    public static void SfxWoodCreak(bool changePitch) => Play("SFX_WoodCreak", changePitch);

    public static void SfxGlassBreak(bool changePitch) => Play("SFX_GlassBreak", changePitch);

    public static void SfxGlassBreak2(bool changePitch) => Play("SFX_GlassBreak2", changePitch);

    public static void SfxImpactWood(bool changePitch) => Play("SFX_ImpactWood", changePitch);

    public static void SfxImpactWood2(bool changePitch) => Play("SFX_ImpactWood2", changePitch);

    public static void SfxRain(bool changePitch) => Play("SFX_Rain", changePitch);

    public static void SfxGlassShatter(bool changePitch) => Play("SFX_GlassShatter", changePitch);

    public static void SfxGlassShatter2(bool changePitch) => Play("SFX_GlassShatter2", changePitch);

    public static void SfxKitchenTap(bool changePitch) => Play("SFX_KitchenTap", changePitch);

    public static void SfxThud(bool changePitch) => Play("SFX_Thud", changePitch);

    public static void SfxGlassShatter3(bool changePitch) => Play("SFX_GlassShatter3", changePitch);

    public static void SfxMatryoshkaPop(bool changePitch) => Play("SFX_MatryoshkaPop", changePitch);

    public static void SfxCrush(bool changePitch) => Play("SFX_Crush4", changePitch);

    public static void SfxBarrelBreak(bool changePitch) => Play("SFX_BarrelBreak", changePitch);

    public static void SfxBarrelHit(bool changePitch) => Play("SFX_BarrelHit", changePitch);

    /// <summary>Never rises, and neither do the two cuts.</summary>
    public static void LevelUp(bool changePitch) =>
        PlaySfx("SFX_Collect", HapticPreset.MediumImpact, false);

    public static void LazerSwordCut() => Play("SFX_lightSaberSwing", false);

    public static void ChainsawCut() => Play("SFX_Chainsaw_CutLong1", false);

    public static void StorePurchase() => PlayHaptic(HapticPreset.RigidImpact);

    public static void StoreSelect() => PlayHaptic(HapticPreset.RigidImpact);

    /// <summary>With the haptic that belongs to the sound.</summary>
    public static void Play(string sound, bool changePitch) =>
        PlaySfx(sound, SoundCues.Of(sound).Haptic, changePitch);
}
