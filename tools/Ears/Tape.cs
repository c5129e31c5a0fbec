using System.Text;
using Ashbrand.Content.Sounds;
using Ashbrand.Desktop.Audio;

namespace Ashbrand.Ears;

/// <summary>
/// A sound device that keeps what it plays, frame by frame: all of it, and the music and the effects by
/// themselves.
/// </summary>
sealed class Tape : ISoundDevice
{
    const int Rate = Clip.SampleRate;
    const int FrameLength = Rate / 60;
    const int Channels = 2;

    /// <summary>One thing mixed by itself.</summary>
    sealed class Part
    {
        public readonly Mixer Mixer = new(Rate);
        public readonly List<float> Samples = [];
    }

    readonly Part all = new();
    readonly Part music = new();
    readonly Part effects = new();

    /// <summary>Of each voice of the whole: where it plays by itself, and its number there.</summary>
    readonly Dictionary<int, (Part Part, int Voice)> voices = [];
    readonly float[] block = new float[FrameLength * Channels];
    readonly Dictionary<string, int> starts = [];

    /// <summary>Since the last frame.</summary>
    readonly List<string> now = [];

    /// <summary>Every effect with its beginning.</summary>
    readonly List<(SoundClip Clip, float Pitch, float Second)> effectStarts = [];

    public bool IsOpen => true;
    public float Seconds => all.Samples.Count / (float)Channels / Rate;
    public int MostVoices { get; private set; }

    /// <summary>The fullest frame: everything that started in it.</summary>
    public IReadOnlyList<string> MostStarts { get; private set; } = [];

    /// <summary>Sounds that started twice in one frame, which only makes them louder.</summary>
    public HashSet<string> Doubled { get; } = [];

    /// <summary>
    /// The share of effects that were the same recording at the same pitch as one within the second before.
    /// </summary>
    public float Repeats
    {
        get
        {
            int repeats = effectStarts.Where((it, index) => IsRepeated(it, index)).Count();
            return repeats / (float)Math.Max(effectStarts.Count, 1);
        }
    }

    /// <summary>What repeats most often.</summary>
    public IEnumerable<(string Name, int Count)> MostRepeated =>
        effectStarts
            .Where((it, index) => IsRepeated(it, index))
            .GroupBy(it => it.Clip.Name)
            .Select(group => (group.Key, group.Count()))
            .OrderByDescending(it => it.Item2);

    /// <summary>Hertz of the highest note of a row of cuts.</summary>
    public float HighestNote =>
        Note.D5
        * effectStarts
            .Where(it => it.Clip.Name == "SFX_RowNote")
            .Select(it => it.Pitch)
            .DefaultIfEmpty()
            .Max();

    /// <summary>How often each sound was started.</summary>
    public IReadOnlyDictionary<string, int> Starts => starts;
    public List<float> All => all.Samples;
    public List<float> Music => music.Samples;
    public List<float> Effects => effects.Samples;

    public int Start(SoundClip clip, float volume, float pitch, bool loops)
    {
        int voice = all.Mixer.Start(clip, volume, pitch, loops);
        var part = loops ? music : effects;
        voices[voice] = (part, part.Mixer.Start(clip, volume, pitch, loops));
        starts[clip.Name] = starts.GetValueOrDefault(clip.Name) + 1;
        if (now.Contains(clip.Name))
            Doubled.Add(clip.Name);
        now.Add(clip.Name);
        if (!loops)
            effectStarts.Add((clip, pitch, Seconds));
        return voice;
    }

    public void Change(int voice, float volume, float pitch)
    {
        if (!voices.TryGetValue(voice, out var own))
            return;
        all.Mixer.Change(voice, volume, pitch);
        own.Part.Mixer.Change(own.Voice, volume, pitch);
    }

    public void Stop(int voice)
    {
        if (!voices.TryGetValue(voice, out var own))
            return;
        all.Mixer.Stop(voice);
        own.Part.Mixer.Stop(own.Voice);
    }

    public void SetPaused(bool isPaused)
    {
        foreach (var part in new[] { all, music, effects })
            part.Mixer.IsPaused = isPaused;
    }

    public void Reset() { }

    bool IsRepeated((SoundClip Clip, float Pitch, float Second) effect, int index)
    {
        const float Alike = .005f;
        for (int i = index - 1; i >= 0 && effect.Second - effectStarts[i].Second < 1; i--)
            if (
                effectStarts[i].Clip == effect.Clip
                && MathF.Abs(effectStarts[i].Pitch - effect.Pitch) < Alike
            )
                return true;
        return false;
    }

    public bool IsHeardNear(string sound, float second, float distance) =>
        effectStarts.Exists(it =>
            it.Clip.Name == sound && MathF.Abs(it.Second - second) <= distance
        );

    /// <summary>The sound of one frame of the game.</summary>
    public void Record()
    {
        MostVoices = Math.Max(MostVoices, all.Mixer.VoiceCount);
        if (now.Count > MostStarts.Count)
            MostStarts = [.. now];
        now.Clear();
        foreach (var part in new[] { all, music, effects })
        {
            part.Mixer.Fill(block);
            part.Samples.AddRange(block);
        }
    }

    /// <summary>As a wave file of 16 bits.</summary>
    public void Write(string path)
    {
        const int Size = sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        int length = all.Samples.Count * Size;
        file.Write(Encoding.ASCII.GetBytes("RIFF"));
        file.Write(36 + length);
        file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        file.Write(16);
        file.Write((short)1);
        file.Write((short)Channels);
        file.Write(Rate);
        file.Write(Rate * Channels * Size);
        file.Write((short)(Channels * Size));
        file.Write((short)(8 * Size));
        file.Write(Encoding.ASCII.GetBytes("data"));
        file.Write(length);
        foreach (float sample in all.Samples)
            file.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
