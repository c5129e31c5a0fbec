namespace Ashbrand.Engine;

/// <summary>A finished sound: samples from -1 to 1, one after the other for each channel.</summary>
public sealed class SoundClip
{
    readonly Lazy<SoundClip>? later;
    readonly float[] samples = [];
    readonly int rate;
    readonly int channels;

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
    public float[] Samples => later?.Value.samples ?? samples;
    public int Rate => later?.Value.rate ?? rate;
    public int Channels => later?.Value.channels ?? channels;
    public float Seconds => Samples.Length / (float)(Rate * Channels);
}
