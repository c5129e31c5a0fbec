namespace Ashbrand.Desktop.Audio;

/// <summary>Adds all voices up. The sound device calls `Fill` from a thread of its own.</summary>
sealed class Mixer(int rate)
{
    const int MostVoices = 48;

    /// <summary>Seconds over which a voice changes its loudness: jumps would click.</summary>
    const float Fade = .006f;
    const float MusicFade = .7f;

    /// <summary>Seconds that an effect may wait for being made; later it would belong to nothing.</summary>
    const float LongestWait = .12f;

    /// <summary>Above the knee loud moments are bent towards the top instead of cut off.</summary>
    const float Knee = .6f;
    const float Top = .87f;

    /// <summary>Brings the whole to the loudness of other games.</summary>
    const float Gain = 1.15f;

    /// <summary>Seconds at the start of a cue in which everything else steps back.</summary>
    const float CueLength = .3f;

    struct Voice
    {
        public int Number;
        public SoundClip Clip;
        public double Place;
        public float Pitch;
        public float Loudness;
        public float Goal;

        /// <summary>0 once it stands still in a pause.</summary>
        public float Presence;

        /// <summary>Seconds until its clip was made.</summary>
        public float Waited;
        public bool Loops;
        public bool IsEnding;

        public readonly bool IsFree => Number == 0;
        public readonly bool IsCue => Clip.Role == SoundRole.Cue;
        public readonly bool IsMusic => Clip.Role == SoundRole.Music;
    }

    readonly Voice[] voices = new Voice[MostVoices];
    readonly Lock door = new();

    /// <summary>Where each piece of music goes on.</summary>
    readonly Dictionary<string, double> places = [];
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
        clip.MakeSoon();
        lock (door)
        {
            int place = clip.Role == SoundRole.Music ? EndingPlaceOf(clip) : -1;
            if (place < 0)
            {
                place = FreePlace();
                voices[place] = new Voice
                {
                    Clip = clip,
                    Place = places.GetValueOrDefault(clip.Name),
                    Loudness = clip.Role == SoundRole.Music ? 0 : volume,
                    Presence = 1,
                    Loops = loops,
                };
            }
            ref var voice = ref voices[place];
            (voice.Number, voice.Pitch, voice.Goal) = (++lastNumber, pitch, volume);
            voice.IsEnding = false;
            return lastNumber;
        }
    }

    /// <summary>Music that is still fading out swells again, as when two rooms have the same.</summary>
    int EndingPlaceOf(SoundClip clip) =>
        Array.FindIndex(
            voices,
            voice => !voice.IsFree && voice.IsEnding && voice.Clip.Name == clip.Name
        );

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

    public void Change(int number, float volume, float pitch)
    {
        lock (door)
            for (int i = 0; i < MostVoices; i++)
                if (voices[i].Number == number && !voices[i].IsEnding)
                {
                    voices[i].Goal = volume;
                    voices[i].Pitch = pitch;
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
                HasVoice(
                    (in Voice voice) => voice.IsCue && voice.Place < voice.Clip.Rate * CueLength
                ),
                seconds
            );
            for (int i = 0; i < MostVoices; i++)
                if (IsHeard(voices[i]) && !Add(ref voices[i], output))
                    End(ref voices[i]);
                else if (!voices[i].IsFree && !voices[i].Clip.IsMade)
                    Await(ref voices[i], seconds);
        }
        foreach (ref float sample in output)
            sample = Bend(sample * Gain);
    }

    void End(ref Voice voice)
    {
        if (voice.IsMusic)
            places[voice.Clip.Name] = voice.Place;
        voice = default;
    }

    static void Await(ref Voice voice, float seconds)
    {
        voice.Waited += seconds;
        if (voice.IsEnding || (!voice.Loops && voice.Waited > LongestWait))
            voice = default;
    }

    bool IsPausedFor(in Voice voice) => voice.Number <= lastPaused;

    bool IsHeard(in Voice voice) =>
        !voice.IsFree && voice.Clip.IsMade && (voice.Presence > 0 || !IsPausedFor(voice));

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
        var (samples, channels) = (voice.Clip.Samples, voice.Clip.Channels);
        int length = samples.Length / channels;
        double step = voice.Clip.Rate * Math.Clamp(voice.Pitch, .05, 8) / rate;
        float change = 1 / (Fade * rate);
        float fade = voice.IsMusic ? 1 / (MusicFade * rate) : change;
        float presenceStep = IsPausedFor(voice) ? -change : change;
        var ducking = voice.Loops ? music : crowd;
        float gain = voice.IsCue ? 1 : ducking.Before;
        float gainStep = voice.IsCue ? 0 : (ducking.Now - ducking.Before) / (output.Length / 2);
        for (int i = 0; i < output.Length; i += 2)
        {
            voice.Presence = Math.Clamp(voice.Presence + presenceStep, 0, 1);
            if (voice.Presence == 0)
                return true;
            if (voice.Place >= length)
            {
                if (!voice.Loops || length == 0)
                    return false;
                voice.Place %= length;
            }
            voice.Loudness += Math.Clamp(voice.Goal - voice.Loudness, -fade, fade);
            if (voice.IsEnding && voice.Loudness == 0)
                return false;
            gain += gainStep;
            int place = (int)voice.Place;
            float share = (float)(voice.Place - place);
            int next =
                place + 1 < length ? place + 1
                : voice.Loops ? 0
                : place;
            float loudness = voice.Loudness * voice.Presence * gain;
            output[i] += Between(0) * loudness;
            output[i + 1] += Between(channels - 1) * loudness;
            voice.Place += step;

            float Between(int channel)
            {
                float from = samples[place * channels + channel];
                return from + (samples[next * channels + channel] - from) * share;
            }
        }
        return true;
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
