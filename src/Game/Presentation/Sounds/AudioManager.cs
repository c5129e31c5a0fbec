/*
 * Indexes the clips of a scene by name and plays effects through shared sources. An effect passes
 * BeginSfx, which refuses it while audio is disabled, then the crowd, which refuses the same name
 * too soon after its last start. After that either the crowd or a pitch row sets the pitch, and
 * the clip is played once. Construct has to run before any sound is asked for by name, since it
 * fills the dictionaries. The continuous loop stands apart: it is muted and unmuted instead of
 * started and stopped.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Plays every sound of a scene; others ask for them by name. Rows of the same one rise in pitch.
/// </summary>
public sealed partial class AudioManager : ManagerBase
{
    const string ContinuousClip = "SFX_Melt";
    const float ContinuousSeconds = .2f;

    public List<SoundClip> sFXClipList = [];
    public List<SoundClip> soundTrackClipList = [];
    public List<SoundClip> uiClipList = [];

    /// <summary>For effects whose pitch changes.</summary>
    public SoundSource? sfxAudioSource;
    public SoundSource? sfxAudioSourceFixedPitch;
    public SoundSource? soundTrackAudioSource;
    public SoundSource? uiAudioSource;

    /// <summary>A loop that is heard only while somebody asks for it in every frame.</summary>
    public SoundSource? continuousAudioSourceSample;

    readonly SoundCrowd crowd = new();
    /// <summary>
    /// Sounds asked for by name and by clip count their rows apart, so one kind doesn't interrupt
    /// the other. In a row the first two sound at the starting pitch, and the third is two half
    /// tones up, about 1.12 times as high.
    /// </summary>
    readonly PitchRow namedRow = new();
    readonly PitchRow clipRow = new();
    bool disableAudio;
    bool disableMusic;
    bool isContinuous;
    float continuousTimer;

    public Dictionary<string, SoundClip> SfxClipNameAudioDict { get; } = [];
    public Dictionary<string, SoundClip> SoundTrackClipNameAudioDict { get; } = [];
    public Dictionary<string, SoundClip> UIClipNameAudioDict { get; } = [];

    public Action? AudioDisabledAction { get; set; }
    public Action? AudioEnabledAction { get; set; }

    public Listeners OnSfxAudioClipStarted { get; } = new();
    public Listeners OnSoundTrackAudioClipStarted { get; } = new();
    public Listeners OnUIAudioClipStarted { get; } = new();

    /// <summary>Effects and interface sounds, switched off by the player.</summary>
    public bool DisableAudio
    {
        get => disableAudio;
        set
        {
            // Set before the action runs, so a handler that reads the property sees the new value.
            // The action is called on every assignment, even when the value stays the same.
            disableAudio = value;
            (value ? AudioDisabledAction : AudioEnabledAction)?.Invoke();
            // Mutes the loop in both cases, so enabling audio doesn't bring back an old one.
            StopContinuousSound();
            if (!value)
                return;
            sfxAudioSource?.Stop();
            uiAudioSource?.Stop();
            continuousAudioSourceSample?.Stop();
        }
    }

    public bool DisableMusic
    {
        get => disableMusic;
        set
        {
            disableMusic = value;
            if (value)
                soundTrackAudioSource?.Stop();
            else
                soundTrackAudioSource?.Play();
        }
    }

    public override void Construct()
    {
        MakeSingleton<AudioManager>();
        // Names must be unique within each list, as Add throws on a second clip of the same name.
        // The same name may stand in two different lists.
        Index(sFXClipList, SfxClipNameAudioDict);
        Index(soundTrackClipList, SoundTrackClipNameAudioDict);
        Index(uiClipList, UIClipNameAudioDict);
        if (continuousAudioSourceSample is not { } continuous)
            return;
        // With a continuous source set, the effects list must hold this clip, or the lookup throws
        // and Construct ends here.
        continuous.Clip = SfxClipNameAudioDict[ContinuousClip];
        // Looping but muted is its resting state.
        continuous.Muted = continuous.Loops = true;
    }

    static void Index(List<SoundClip> clips, Dictionary<string, SoundClip> byName)
    {
        foreach (var clip in clips)
            byName.Add(clip.Name, clip);
    }

    protected override void OnSwitchedOff()
    {
        OnSfxAudioClipStarted.Clear();
        OnSoundTrackAudioClipStarted.Clear();
        OnUIAudioClipStarted.Clear();
    }

    // ---- effects ----

    public void PlaySfxAudio(string sfxClipName)
    {
        // The order matters: IsTooSoon notes a new start when it lets a sound pass, so it mustn't
        // be asked while audio is disabled. An unknown name throws in Find only after both checks
        // have passed.
        if (BeginSfx() && !crowd.IsTooSoon(sfxClipName))
            PlayTake(Find(SfxClipNameAudioDict, sfxClipName));
    }

    public void PlaySfxAudio(SoundClip sfxClip)
    {
        if (BeginSfx() && !crowd.IsTooSoon(sfxClip.Name))
            PlayTake(sfxClip);
    }

    public void PlaySfxAudioWithPitch(string sfxClipName)
    {
        // The crowd still chooses which recording is next, but its small pitch change is dropped
        // in favour of the pitch of the row.
        if (BeginSfx() && !crowd.IsTooSoon(sfxClipName))
            PlayPitched(
                crowd.Next(Find(SfxClipNameAudioDict, sfxClipName)).Clip,
                namedRow.Next(sfxClipName)
            );
    }

    public void PlaySfxAudioWithPitch(SoundClip sfxClip)
    {
        if (BeginSfx() && !crowd.IsTooSoon(sfxClip.Name))
            PlayPitched(crowd.Next(sfxClip).Clip, clipRow.Next(sfxClip.Name));
    }

    public void PlaySfxAudioWithCustomPitch(SoundClip sfxClip, float customPitch)
    {
        DebugTool.LogMessage($"customPitch: {customPitch}");
        if (!BeginSfx() || crowd.IsTooSoon(sfxClip.Name))
            return;
        // A sound with its own pitch doesn't join a row, but it sends a row of another name back
        // to its start.
        clipRow.Interrupt(sfxClip.Name);
        PlayPitched(crowd.Next(sfxClip).Clip, customPitch);
    }

    /// <summary>
    /// Raises the started listeners before the crowd is asked, so they also hear of sounds that are
    /// then dropped as too soon.
    /// </summary>
    bool BeginSfx()
    {
        if (!disableAudio)
            FireOnSFXAudioClipStarted();
        return !disableAudio;
    }

    /// <summary>
    /// Despite the name of the source, its pitch is set for each take: a sound with a single
    /// recording goes through 1, 1.03 and .97 and then begins again.
    /// </summary>
    void PlayTake(SoundClip clip)
    {
        if (sfxAudioSourceFixedPitch is not { } source)
            return;
        (var take, source.Pitch) = crowd.Next(clip);
        source.PlayOnce(take);
    }

    void PlayPitched(SoundClip clip, float pitch)
    {
        if (sfxAudioSource is not { } source)
            return;
        source.Pitch = pitch;
        source.PlayOnce(clip);
    }

    static SoundClip Find(Dictionary<string, SoundClip> clips, string name) =>
        clips.TryGetValue(name, out var clip)
            ? clip
            : throw new ArgumentException(
                "Given audio clip name doesn't exist in Audio Manager",
                name
            );

    public void ResetPitch()
    {
        namedRow.Reset();
        clipRow.Reset();
    }

    // ---- the continuous sound ----

    public void StopContinuousSound()
    {
        isContinuous = false;
        if (continuousAudioSourceSample is not { } source)
            return;
        source.Muted = source.Loops = true;
    }

    protected override void OnLateFrame()
    {
        if (!isContinuous)
            return;
        // Counts frame time, so the loop falls silent in the first late frame in which the sum
        // reaches .2 seconds.
        continuousTimer += Clock.Delta;
        if (continuousTimer >= ContinuousSeconds)
            StopContinuousSound();
    }

    public void FireOnSFXAudioClipStarted() => OnSfxAudioClipStarted.Raise();
}
