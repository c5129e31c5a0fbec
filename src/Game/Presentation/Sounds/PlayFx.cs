using System.Collections.Frozen;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Sounds and haptics that rules ask for. Without a manager for them in the scene nothing happens.
/// </summary>
public static partial class PlayFx
{
    /// <summary>What the numbers in content stand for.</summary>
    static readonly FrozenDictionary<SfxTypes, Action<bool>> byType = new Dictionary<
        SfxTypes,
        Action<bool>
    >
    {
        [SfxTypes.None] = static _ => { },
        [SfxTypes.SfxClipSample] = static _ => { },
        [SfxTypes.SfxContinuousClipSample] = static _ => { },
        [SfxTypes.UIClipSample] = static _ => { },
        [SfxTypes.StrClipSample] = static _ => { },
        [SfxTypes.SfxStorePurchase] = static _ => StorePurchase(),
        [SfxTypes.SfxSelectCostume] = static _ => StoreSelect(),
        [SfxTypes.SfxStoreButtonClick] = StoreButtonClick,
        [SfxTypes.SfxDrop] = OreDrop,
        [SfxTypes.SfxMerge] = OreMerge,
        [SfxTypes.SfxHold] = OreHold,
        [SfxTypes.SfxSnap] = OreSnap,
        [SfxTypes.SfxPurchase] = OrePurchased,
        [SfxTypes.SfxThrow] = OreThrow,
        [SfxTypes.SfxButtonClick] = UIClick,
        [SfxTypes.SfxBambooHit] = BambooHit,
        [SfxTypes.SfxBasicHit] = BasicHit,
        [SfxTypes.SfxHardHit] = HardHit,
        [SfxTypes.SfxKnightHit] = KnightHit,
        [SfxTypes.SfxMediumHit] = MediumHit,
        [SfxTypes.SfxObstacle] = Obstacle,
        [SfxTypes.SfxObstacle2] = Obstacle2,
        [SfxTypes.SfxPaintDeath] = PaintDeath,
        [SfxTypes.SfxSoda] = Soda,
        [SfxTypes.SfxSoftHit] = SoftHit,
        [SfxTypes.SfxCollect] = Collect,
        [SfxTypes.SfxCollect2] = Collect2,
        [SfxTypes.SfxOrbCrack] = OrbCrack,
        [SfxTypes.SfxMelt] = Melt,
        [SfxTypes.SwordDrop] = SwordDrop,
        [SfxTypes.SfxPop] = Pop,
        [SfxTypes.SfxBalloonPop] = SfxBalloonPop,

        // These come in crowds and keep their pitch.
        [SfxTypes.SfxWoodCreak] = static _ => SfxWoodCreak(false),
        [SfxTypes.SfxGlassBreak] = static _ => SfxGlassBreak(false),
        [SfxTypes.SfxGlassBreak2] = static _ => SfxGlassBreak2(false),
        [SfxTypes.SfxImpactWood] = static _ => SfxImpactWood(false),
        [SfxTypes.SfxImpactWood2] = static _ => SfxImpactWood2(false),
        [SfxTypes.SfxRain] = static _ => SfxRain(false),
        [SfxTypes.SfxGlassShatter] = static _ => SfxGlassShatter(false),
        [SfxTypes.SfxGlassShatter2] = static _ => SfxGlassShatter2(false),
        [SfxTypes.SfxKitchenTap] = static _ => SfxKitchenTap(false),
        [SfxTypes.SfxThud] = static _ => SfxThud(false),
        [SfxTypes.SfxGlassShatter3] = static _ => SfxGlassShatter3(false),
        [SfxTypes.SfxMatryoshkaPop] = static _ => SfxMatryoshkaPop(false),
        [SfxTypes.SfxCrush] = static _ => SfxCrush(false),
        [SfxTypes.SfxBarrelBreak] = static _ => SfxBarrelBreak(false),
        [SfxTypes.SfxBarrelHit] = static _ => SfxBarrelHit(false),
    }.ToFrozenDictionary();

    static AudioManager? Audio => Singleton.Get<AudioManager>();

    public static void PlayHaptic(HapticPreset hapticType) =>
        Singleton.Get<HapticManager>()?.GiveHaptic(hapticType);

    public static void PlayHapticOnlySfx(HapticPreset hapticType) => PlayHaptic(hapticType);

    public static void PlaySfx(SfxTypes targetType, bool changePitch)
    {
        if (!byType.TryGetValue(targetType, out var play))
            throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null);
        play(changePitch);
    }

    // ---- by name ----

    public static void PlaySfx(string sfxName, HapticPreset hapticType, bool changePitch)
    {
        PlayHaptic(hapticType);
        PlaySfx(sfxName, changePitch);
    }

    public static void PlaySfx(string sfxName, bool changePitch)
    {
        if (string.IsNullOrWhiteSpace(sfxName))
            return;
        if (changePitch)
            Audio?.PlaySfxAudioWithPitch(sfxName);
        else
            Audio?.PlaySfxAudio(sfxName);
    }

    public static void PlaySfxRandomPitch(string sfxName)
    {
        if (!string.IsNullOrWhiteSpace(sfxName))
            Audio?.PlaySfxAudioWithRandomPitch(sfxName);
    }

    // ---- by clip ----

    public static void PlaySfx(
        SoundClip? sfxClip,
        HapticPreset hapticType,
        bool changePitch,
        bool hapticOnly
    )
    {
        PlayHaptic(hapticType);
        if (!hapticOnly)
            PlaySfx(sfxClip, changePitch);
    }

    public static void PlaySfx(SoundClip? sfxClip, bool changePitch)
    {
        if (sfxClip == null)
            return;
        if (changePitch)
            Audio?.PlaySfxAudioWithPitch(sfxClip);
        else
            Audio?.PlaySfxAudio(sfxClip);
    }

    public static void PlaySfxCustomPitch(
        SoundClip? sfxClip,
        HapticPreset hapticType,
        float customPitch,
        bool hapticOnly
    )
    {
        PlayHaptic(hapticType);
        if (!hapticOnly)
            PlaySfxCustomPitch(sfxClip, customPitch);
    }

    public static void PlaySfxCustomPitch(SoundClip? sfxClip, float customPitch)
    {
        if (sfxClip != null)
            Audio?.PlaySfxAudioWithCustomPitch(sfxClip, customPitch);
    }

    public static void KillSfx() => Audio?.StopSfx();
}
