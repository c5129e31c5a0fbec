/*
 * Starts, times and ends the voices of one component: a main one for `Clip`, and overlapping ones
 * kept in `once`. While it is switched on, the source is registered with `Sound`, whose `Run`
 * passes the elapsed time to `Advance`. Playing time is counted here and not asked of the device,
 * so voices also end when there is none.
 */
namespace Ashbrand.Engine;

/// <summary>Plays clips. The host makes them heard.</summary>
public sealed class SoundSource : Component
{
    public SoundClip? Clip;
    public bool Loops;
    public bool PlaysAtStart;
    public float Volume = 1;
    public float Pitch = 1;
    public bool Muted;

    /// <summary>`Played`: seconds at normal pitch.</summary>
    record struct Voice(int Number, SoundClip Clip, float Volume, float Pitch, float Played)
    {
        /// <summary>What nobody hears isn't made, and is over at once.</summary>
        public readonly bool IsOver => Clip.IsMade ? Played >= Clip.Seconds : !Sound.IsHeard;
    }

    readonly List<Voice> once = [];
    /// <summary>
    /// Keeps its last values after the clip has ended; whether it still counts is told by
    /// `playing`.
    /// </summary>
    Voice main;
    SoundClip? playing;

    public bool IsPlaying => playing != null;

    /// <summary>
    /// From the beginning, also when it plays already. Volume, pitch and muting can be changed
    /// meanwhile.
    /// </summary>
    public void Play()
    {
        if (!IsRunning || Clip == null)
            return;
        Device?.Stop(main.Number);
        playing = Clip;
        int number = Device?.Start(Clip, Loudness(1), Pitch, Loops) ?? 0;
        main = new Voice(number, Clip, 1, Pitch, 0);
    }

    /// <summary>Overlaps freely and keeps the pitch of its start.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1)
    {
        if (!IsRunning)
            return;
        int number = Device?.Start(clip, Loudness(volume), Pitch, false) ?? 0;
        once.Add(new Voice(number, clip, volume, Pitch, 0));
    }

    /// <summary>Ends these too.</summary>
    public void Stop()
    {
        // Must come before `playing` is cleared, because `Silence` skips the main voice once that
        // is null.
        Silence();
        playing = null;
        once.Clear();
    }

    protected internal override void OnSwitchedOn()
    {
        Sound.Add(this);
        if (PlaysAtStart)
            Play();
    }

    protected internal override void OnSwitchedOff()
    {
        Stop();
        Sound.Remove(this);
    }

    static ISoundDevice? Device => Sound.Device;

    float Loudness(float volume) => Muted ? 0 : Volume * volume;

    internal void Silence()
    {
        if (playing != null)
            Device?.Stop(main.Number);
        foreach (var voice in once)
            Device?.Stop(voice.Number);
    }

    internal void Advance(float seconds)
    {
        if (playing != null)
            AdvanceMain(seconds);
        // Backwards, so that `RemoveAt` shifts only voices already visited.
        for (int i = once.Count - 1; i >= 0; i--)
        {
            var voice = once[i];
            voice.Played += seconds * voice.Pitch;
            // `Voice` is a struct, so the advanced copy has to be put back.
            once[i] = voice;
            if (voice.IsOver)
                once.RemoveAt(i);
            else
                Device?.Change(voice.Number, Loudness(voice.Volume), voice.Pitch);
        }
    }

    void AdvanceMain(float seconds)
    {
        // Takes the pitch of this moment: at pitch 2, half a second adds 1 second of clip. With
        // `Loops` the count runs on past the clip's length.
        main.Played += seconds * Pitch;
        if (main.IsOver && !Loops)
            playing = null;
        else
            Device?.Change(main.Number, Loudness(1), Pitch);
    }
}
