namespace Ashbrand.Game.Presentation;

/// <summary>
/// The named effects: each a sound with its haptic, as `SoundBank` lists them. `changePitch` lets rows of
/// the same one rise.
/// </summary>
public static partial class PlayFx
{
    public static void Confetti(bool changePitch) => Play("SFX_Confetti", changePitch);

    public static void OreHold(bool changePitch) => Play("SFX_Hold", changePitch);

    public static void OreDrop(bool changePitch) => Play("SFX_Drop", changePitch);

    public static void OreMerge(bool changePitch) => Play("SFX_Merge", changePitch);

    public static void OreSnap(bool changePitch) => Play("SFX_Snap", changePitch);

    public static void OreThrow(bool changePitch) => Play("SFX_Throw", changePitch);

    public static void OrePurchased(bool changePitch) => Play("SFX_Purchase", changePitch);

    public static void UIClick(bool changePitch) => Play("SFX_ButtonClick", changePitch);

    public static void HardHit(bool changePitch) => Play("SFX_HardHit", changePitch);

    public static void KnightHit(bool changePitch) => Play("SFX_KnightHit", changePitch);

    public static void Melt(bool changePitch) => Play("SFX_Melt", changePitch);

    public static void SwordDrop(bool changePitch) => Play("SFX_SwordDrop", changePitch);

    public static void Ice1(bool changePitch) => Play("SFX_Ice1", changePitch);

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
