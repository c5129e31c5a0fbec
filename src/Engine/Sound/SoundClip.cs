namespace Ashbrand.Engine;

/// <summary>What a sound is to the others that are heard with it.</summary>
public enum SoundRole
{
    Effect,

    /// <summary>Nobody may miss it: everything else steps back for a moment.</summary>
    Cue,

    /// <summary>Comes and goes softly, and goes on where it was when it is heard again.</summary>
    Music,
}

/// <summary>A finished sound: samples from -1 to 1, one after the other for each channel.</summary>
public sealed class SoundClip
{
    readonly Lazy<SoundClip>? later;
    readonly float[] samples = [];
    readonly int rate;
    readonly int channels;
    int isAskedFor;

    public SoundClip(string name, float[] samples, int rate = 32000, int channels = 1)
    {
        Name = name;
        this.samples = samples;
        this.rate = rate;
        this.channels = channels;
    }

    /// <summary>Made when somebody first wants to hear it, on any thread.</summary>
    public SoundClip(string name, Func<SoundClip> make)
    {
        Name = name;
        later = new Lazy<SoundClip>(make);
    }

    public string Name { get; }
    public SoundRole Role { get; init; }

    /// <summary>Until then its samples keep whoever asks for them waiting.</summary>
    public bool IsMade => later?.IsValueCreated ?? true;
    public float[] Samples => later?.Value.samples ?? samples;
    public int Rate => later?.Value.rate ?? rate;
    public int Channels => later?.Value.channels ?? channels;
    public float Seconds => Samples.Length / (float)(Rate * Channels);

    /// <summary>On another thread.</summary>
    public void MakeSoon()
    {
        if (!IsMade && Interlocked.Exchange(ref isAskedFor, 1) == 0)
            Task.Run(() => later!.Value);
    }
}
