namespace Ashbrand.Content.Sounds;

/// <summary>
/// One way in which a thing swings when it is struck.
/// The ratio is its frequency, measured against the lowest one; the volume, how much of it a hard
/// strike wakes; the ring, the seconds until a thousandth is left.
/// </summary>
public readonly record struct Partial(float Ratio, float Volume, float Ring);

/// <summary>
/// A thing that can be struck. Its partials decide whether it sounds like wood, glass or metal.
/// </summary>
public sealed class Resonator(params Partial[] partials)
{
    const float HighestFrequency = 13000;

    /// <summary>
    /// Even a quick strike touches for a moment; without it every note would start with a tick.
    /// </summary>
    const float ContactSeconds = .001f;

    /// <summary>
    /// The sound of one strike; the frequency is that of the lowest partial. `ring` stretches
    /// (above 1) or damps (below 1) the ringing. `hardness` says where the strike loses its highs,
    /// in hertz: felt 800, wood 3000, steel 9000.
    /// </summary>
    public Clip Strike(float frequency, float ring = 1, float hardness = 4000)
    {
        var clip = new Clip(partials.Max(partial => partial.Ring) * ring);
        foreach (Partial partial in partials)
        {
            float pitch = frequency * partial.Ratio;
            if (pitch < HighestFrequency)
            {
                float softened = partial.Volume / (1 + pitch * pitch / (hardness * hardness));
                AddDyingSine(clip.Samples, pitch, softened, partial.Ring * ring);
            }
        }

        return clip.FadeIn(ContactSeconds);
    }

    /// <summary>The same thing sounding evenly for a time, as if bowed or blown.</summary>
    public Clip Sustain(float frequency, float seconds)
    {
        var clip = new Clip(seconds);
        foreach (Partial partial in partials)
            AddDyingSine(
                clip.Samples,
                frequency * partial.Ratio,
                partial.Volume,
                float.PositiveInfinity
            );
        return clip;
    }

    /// <summary>
    /// Turns a pointer by the same angle for each sample: much cheaper than asking for its sine.
    /// </summary>
    static void AddDyingSine(float[] samples, float frequency, float volume, float ring)
    {
        double angle = Math.Tau * frequency / Clip.SampleRate;
        double factor = Envelope.FactorPerSample(ring);
        double turnX = factor * Math.Cos(angle);
        double turnY = factor * Math.Sin(angle);
        double x = volume;
        double y = 0;
        int length = (int)Math.Min(samples.Length, ring * Clip.SampleRate);
        for (int index = 0; index < length; index++)
        {
            samples[index] += (float)y;
            (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
        }
    }
}
