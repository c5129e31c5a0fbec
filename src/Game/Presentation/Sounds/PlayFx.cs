/*
 * Static entry point through which game rules ask for sounds and haptics by number, name or clip.
 * A number is turned into a named cue, which brings its own haptic; names and clips go to the
 * audio manager, with or without a rising pitch. The haptic is sent first and on its own, so it
 * can be felt even when no sound follows.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Sounds and haptics that rules ask for. Without a manager for them in the scene nothing happens.
/// </summary>
public static partial class PlayFx
{
    /// <summary>
    /// Looked up anew on each use, so no manager of an earlier scene is held.
    /// </summary>
    static AudioManager? Audio => Singleton.Get<AudioManager>();

    public static void PlayHaptic(HapticPreset hapticType) =>
        Singleton.Get<HapticManager>()?.GiveHaptic(hapticType);

    /// <summary>As content names sounds. Some numbers are only felt, and some are nothing.</summary>
    public static void PlaySfx(SfxTypes targetType, bool changePitch)
    {
        // A number outside the enum throws, while a defined one that no cue is listed for is
        // silently passed over.
        if (!Enum.IsDefined(targetType))
            throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null);
        if (targetType == SfxTypes.SfxStorePurchase)
            StorePurchase();
        else if (targetType == SfxTypes.SfxSelectCostume)
            StoreSelect();
        else if (SoundCues.Of(targetType) is { } cue)
            Play(cue.Name, changePitch && !cue.KeepsPitch);
    }

    // ---- by name ----

    public static void PlaySfx(string sfxName, HapticPreset hapticType, bool changePitch)
    {
        // Comes before the name is checked, so a blank name still gives the haptic.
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

    // ---- by clip ----

    public static void PlaySfx(
        SoundClip? sfxClip,
        HapticPreset hapticType,
        bool changePitch,
        bool hapticOnly
    )
    {
        PlayHaptic(hapticType);
        // With hapticOnly the clip is ignored and may be null.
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
        // No clip means no sound, and the row of pitches isn't interrupted either.
        if (sfxClip != null)
            Audio?.PlaySfxAudioWithCustomPitch(sfxClip, customPitch);
    }
}
