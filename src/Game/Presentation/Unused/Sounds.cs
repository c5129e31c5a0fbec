/*
 * Plays sounds through the sources of AudioManager and offers short calls for them in PlayFx. The
 * manager looks clips up by name in a dictionary for each kind of sound, and plays nothing new
 * while audio is disabled. PlayFx passes names on to it and does nothing when there is no Audio.
 * The named effects below all go through Play, which gets the clip name and whether to change the
 * pitch.
 */
namespace Ashbrand.Game.Presentation;

public sealed partial class AudioManager
{
    /// <summary>
    /// These two bounds keep a random pitch within .05 of 1 on either side.
    /// </summary>
    const float LowestRandomPitch = .95f;
    const float HighestRandomPitch = 1.05f;

    /// <summary>A row that follows starts near there.</summary>
    public void PlaySfxAudioWithRandomPitch(string sfxClipName)
    {
        // When BeginSfx refuses, neither the clip nor the row is touched.
        if (!BeginSfx())
            return;
        // Two separate draws: the clip may sound at .97 while the row starts at 1.03, but they are
        // never more than .1 apart.
        PlayPitched(Find(SfxClipNameAudioDict, sfxClipName), RandomPitch());
        namedRow.StartAt(sfxClipName, RandomPitch());
    }

    static float RandomPitch() => Dice.Float(LowestRandomPitch, HighestRandomPitch);

    public void StopSfx() => sfxAudioSource?.Stop();

    public void PlaySoundTrackAudio(string soundTrackClipName)
    {
        if (disableAudio)
            return;
        // Told before the lookup, so the event marks the request and not the sound itself.
        FireOnSoundTrackAudioClipStarted();
        var clip = Find(SoundTrackClipNameAudioDict, soundTrackClipName);
        if (soundTrackAudioSource is not { } source)
            return;
        // The source holds one clip, so a new track takes the place of the one before.
        source.Clip = clip;
        source.Play();
    }

    public void StopSoundTrackAudio() => soundTrackAudioSource?.Stop();

    public void PlayUIAudio(string uiClipName)
    {
        if (disableAudio)
            return;
        // Raised even without a source; the lookup in the next line is then skipped along with the
        // playing.
        FireOnUIAudioClipStarted();
        uiAudioSource?.PlayOnce(Find(UIClipNameAudioDict, uiClipName));
    }

    /// <summary>Keeps it audible for a moment more.</summary>
    public void PlayContinuousSound()
    {
        if (disableAudio || continuousAudioSourceSample is not { } source)
            return;
        // Starting only a silent source keeps repeated calls from beginning the sound anew each
        // time.
        if (!source.IsPlaying)
            source.Play();
        source.Muted = false;
        isContinuous = true;
        // Every call starts the count again, so the sound goes on for as long as calls keep coming
        // in time.
        continuousTimer = 0;
    }

    public void FireOnSoundTrackAudioClipStarted() => OnSoundTrackAudioClipStarted.Raise();

    public void FireOnUIAudioClipStarted() => OnUIAudioClipStarted.Raise();
}

public static partial class PlayFx
{
    /// <summary>
    /// Gives the haptic alone, without any clip.
    /// </summary>
    public static void PlayHapticOnlySfx(HapticPreset hapticType) => PlayHaptic(hapticType);

    public static void PlaySfxRandomPitch(string sfxName)
    {
        // Blank names stop here, and without Audio the call has no effect.
        if (!string.IsNullOrWhiteSpace(sfxName))
            Audio?.PlaySfxAudioWithRandomPitch(sfxName);
    }

    public static void KillSfx() => Audio?.StopSfx();

    /// <summary>
    /// The name is the key of the clip, so it must match the lookup exactly; a changed spelling
    /// would ask for another clip.
    /// </summary>
    public static void SampleFX(bool changePitch) => Play("SFX_ClipSample", changePitch);

    /// <summary>
    /// Shares its clip with SampleFX, so changing that clip changes both.
    /// </summary>
    public static void StoreButtonClick(bool changePitch) => Play("SFX_ClipSample", changePitch);

    public static void BasicHit(bool changePitch) => Play("SFX_BasicHit", changePitch);

    public static void SoftHit(bool changePitch) => Play("SFX_SoftHit", changePitch);

    public static void MediumHit(bool changePitch) => Play("SFX_MediumHit", changePitch);

    public static void BambooHit(bool changePitch) => Play("SFX_BambooHit", changePitch);

    public static void Obstacle(bool changePitch) => Play("SFX_Obstacle", changePitch);

    public static void Obstacle2(bool changePitch) => Play("SFX_Obstacle2", changePitch);

    public static void PaintDeath(bool changePitch) => Play("SFX_PaintDeath", changePitch);

    public static void Soda(bool changePitch) => Play("SFX_Soda", changePitch);

    public static void Collect(bool changePitch) => Play("SFX_Collect", changePitch);

    public static void Collect2(bool changePitch) => Play("SFX_Collect2", changePitch);

    public static void OrbCrack(bool changePitch) => Play("SFX_OrbCrack", changePitch);

    public static void Pop(bool changePitch) => Play("SFX_Pop", changePitch);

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

    /// <summary>
    /// The clip name ends in 4, unlike the name of the method.
    /// </summary>
    public static void SfxCrush(bool changePitch) => Play("SFX_Crush4", changePitch);

    public static void SfxBarrelBreak(bool changePitch) => Play("SFX_BarrelBreak", changePitch);

    public static void SfxBarrelHit(bool changePitch) => Play("SFX_BarrelHit", changePitch);
}
