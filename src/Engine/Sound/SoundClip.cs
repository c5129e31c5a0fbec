namespace Ashbrand.Engine;

/// A finished sound: samples from -1 to 1, one after the other for each channel.
public sealed class SoundClip(string name, float[] samples, int rate = 32000, int channels = 1)
{
    public string Name { get; } = name;
    public float[] Samples { get; } = samples;
    public int Rate { get; } = rate;
    public int Channels { get; } = channels;
    public float Seconds => Samples.Length / (float)(Rate * Channels);
}
