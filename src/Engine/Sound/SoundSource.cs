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

    /// <summary>`Left`: seconds at normal pitch until it ends.</summary>
    record struct Voice(int Number, float Volume, float Pitch, float Left);

    readonly List<Voice> once = [];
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
        main = new Voice(number, 1, Pitch, Clip.Seconds);
    }

    /// <summary>Overlaps freely and keeps the pitch of its start.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1)
    {
        if (!IsRunning)
            return;
        int number = Device?.Start(clip, Loudness(volume), Pitch, false) ?? 0;
        once.Add(new Voice(number, volume, Pitch, clip.Seconds));
    }

    /// <summary>Ends these too.</summary>
    public void Stop()
    {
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
        for (int i = once.Count - 1; i >= 0; i--)
        {
            var voice = once[i];
            voice.Left -= seconds * voice.Pitch;
            once[i] = voice;
            if (voice.Left <= 0)
                once.RemoveAt(i);
            else
                Device?.Change(voice.Number, Loudness(voice.Volume), voice.Pitch);
        }
    }

    void AdvanceMain(float seconds)
    {
        main.Left -= seconds * Pitch;
        if (main.Left <= 0 && Loops)
            main.Left += playing!.Seconds;
        if (main.Left <= 0)
            playing = null;
        else
            Device?.Change(main.Number, Loudness(1), Pitch);
    }
}
