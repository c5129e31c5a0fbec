using System.Collections.Frozen;

namespace Ashbrand.Desktop.Audio;

/// <summary>Adds all voices up. The sound device calls `Fill` from a thread of its own.</summary>
sealed class Mixer(int rate)
{
    const int MostVoices = 48;

    /// <summary>Seconds over which a voice changes its loudness: jumps would click.</summary>
    const float Fade = .006f;

    /// <summary>Above the knee loud moments are bent towards the top instead of cut off.</summary>
    const float Knee = .6f;
    const float Top = .87f;

    /// <summary>Brings the whole to the loudness of other games.</summary>
    const float Gain = 1.2f;

    /// <summary>Seconds at the start of a cue in which everything else steps back.</summary>
    const float CueLength = .3f;

    /// <summary>What a player must not miss among the cuts.</summary>
    static readonly FrozenSet<string> cues = FrozenSet.Create(
        "SFX_Collect",
        "SFX_Collect2",
        "SFX_Obstacle",
        "SFX_Obstacle2",
        "SFX_Confetti",
        "SFX_Portal",
        "SFX_GateUp",
        "SFX_GateDown",
        "SFX_Merge"
    );

    struct Voice
    {
        public int Number;
        public float[] Samples;
        public int Channels;
        public double Place;
        public int Rate;
        public double Step;
        public float Loudness;
        public float Goal;
        public bool Loops;
        public bool IsEnding;
        public bool IsCue;

        public readonly bool IsFree => Number == 0;
    }

    readonly Voice[] voices = new Voice[MostVoices];
    readonly Lock door = new();
    int lastNumber;

    /// <summary>Music steps back while there are effects, and effects while there is a cue.</summary>
    readonly Ducking music = new(.6f, .03f, .5f);
    readonly Ducking crowd = new(.5f, .008f, .15f);

    /// <summary>The last voice that stands still. Those that start during a pause are heard.</summary>
    int? lastPaused;

    public bool IsPaused
    {
        get => lastPaused != null;
        set
        {
            lock (door)
                lastPaused = value ? lastNumber : null;
        }
    }

    public int VoiceCount => voices.Count(static voice => !voice.IsFree);

    /// <summary>When all voices are taken, the oldest one that ends by itself gives way.</summary>
    public int Start(SoundClip clip, float volume, float pitch, bool loops)
    {
        lock (door)
        {
            int place = FreePlace();
            voices[place] = new Voice
            {
                Number = ++lastNumber,
                Samples = clip.Samples,
                Channels = clip.Channels,
                Rate = clip.Rate,
                Step = StepOf(clip.Rate, pitch),
                Loudness = volume,
                Goal = volume,
                Loops = loops,
                IsCue = cues.Contains(clip.Name),
            };
            return lastNumber;
        }
    }

    int FreePlace()
    {
        int oldest = 0;
        int oldestNumber = int.MaxValue;
        for (int i = 0; i < MostVoices; i++)
        {
            if (voices[i].Number == 0)
                return i;
            if (voices[i].Loops || voices[i].Number >= oldestNumber)
                continue;
            oldest = i;
            oldestNumber = voices[i].Number;
        }
        return oldest;
    }

    double StepOf(int clipRate, float pitch) => clipRate * Math.Clamp(pitch, .05, 8) / rate;

    public void Change(int number, float volume, float pitch)
    {
        lock (door)
            for (int i = 0; i < MostVoices; i++)
                if (voices[i].Number == number && !voices[i].IsEnding)
                {
                    voices[i].Goal = volume;
                    voices[i].Step = StepOf(voices[i].Rate, pitch);
                }
    }

    public void Stop(int number)
    {
        lock (door)
            for (int i = 0; i < MostVoices; i++)
                if (voices[i].Number == number)
                {
                    voices[i].Goal = 0;
                    voices[i].IsEnding = true;
                }
    }

    /// <summary>Left and right in turn.</summary>
    public void Fill(Span<float> output)
    {
        output.Clear();
        lock (door)
        {
            float seconds = output.Length / 2f / rate;
            music.Go(HasVoice((in Voice voice) => !voice.Loops), seconds);
            crowd.Go(
                HasVoice((in Voice voice) => voice.IsCue && voice.Place < voice.Rate * CueLength),
                seconds
            );
            for (int i = 0; i < MostVoices; i++)
                if (IsHeard(voices[i]) && !Add(ref voices[i], output))
                    voices[i] = default;
        }
        foreach (ref float sample in output)
            sample = Bend(sample * Gain);
    }

    bool IsHeard(in Voice voice) => !voice.IsFree && !(voice.Number <= lastPaused);

    delegate bool VoiceTest(in Voice voice);

    bool HasVoice(VoiceTest test)
    {
        foreach (ref readonly var voice in voices.AsSpan())
            if (IsHeard(voice) && test(voice))
                return true;
        return false;
    }

    /// <summary>False when the voice has ended.</summary>
    bool Add(ref Voice voice, Span<float> output)
    {
        int length = voice.Samples.Length / voice.Channels;
        float change = 1 / (Fade * rate);
        var ducking = voice.Loops ? music : crowd;
        float gain = voice.IsCue ? 1 : ducking.Before;
        float gainStep = voice.IsCue ? 0 : (ducking.Now - ducking.Before) / (output.Length / 2);
        for (int i = 0; i < output.Length; i += 2)
        {
            if (voice.Place >= length)
            {
                if (!voice.Loops || length == 0)
                    return false;
                voice.Place %= length;
            }
            voice.Loudness += Math.Clamp(voice.Goal - voice.Loudness, -change, change);
            gain += gainStep;
            int place = (int)voice.Place;
            float share = (float)(voice.Place - place);
            int next =
                place + 1 < length ? place + 1
                : voice.Loops ? 0
                : place;
            output[i] += Sample(voice, place, next, 0, share) * gain;
            output[i + 1] += Sample(voice, place, next, voice.Channels - 1, share) * gain;
            voice.Place += voice.Step;
        }
        return !voice.IsEnding || voice.Loudness > 0;
    }

    static float Sample(in Voice voice, int place, int next, int channel, float share)
    {
        float a = voice.Samples[place * voice.Channels + channel];
        float b = voice.Samples[next * voice.Channels + channel];
        return (a + (b - a) * share) * voice.Loudness;
    }

    static float Bend(float sample)
    {
        float size = MathF.Abs(sample);
        if (size <= Knee)
            return sample;
        float over = (size - Knee) / (Top - Knee);
        return MathF.CopySign(Knee + (Top - Knee) * MathF.Tanh(over), sample);
    }
}
