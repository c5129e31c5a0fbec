namespace Ashbrand.Content.Sounds;

/// <summary>
/// One channel of samples. Recipes make small clips and lay them over each other.
/// Every shaping method changes the clip in place and returns it, so that calls can be chained.
/// </summary>
public sealed class Clip
{
    /// <summary>Samples a second. No recipe needs anything above 16 kHz.</summary>
    public const int SampleRate = 32000;

    public Clip(float seconds)
        : this(new float[SamplesIn(seconds)]) { }

    public Clip(float[] samples)
    {
        Samples = samples;
    }

    public float[] Samples { get; }

    public float Seconds => (float)Samples.Length / SampleRate;

    public static int SamplesIn(float seconds) => (int)MathF.Round(seconds * SampleRate);

    /// <summary>Lays another clip over this one. What would reach past the end is left out.</summary>
    public Clip Add(Clip layer, float at = 0, float volume = 1)
    {
        int start = SamplesIn(at);
        int length = Math.Min(layer.Samples.Length, Samples.Length - start);
        for (int index = 0; index < length; index++)
            Samples[start + index] += layer.Samples[index] * volume;
        return this;
    }

    /// <summary>Multiplies every sample by a volume that depends on the time in seconds.</summary>
    public Clip Shape(Func<float, float> volumeAt)
    {
        for (int index = 0; index < Samples.Length; index++)
            Samples[index] *= volumeAt((float)index / SampleRate);
        return this;
    }

    public Clip FadeIn(float seconds)
    {
        int length = Math.Min(SamplesIn(seconds), Samples.Length);
        for (int index = 0; index < length; index++)
            Samples[index] *= Envelope.Rise((float)index / length);
        return this;
    }

    public Clip FadeOut(float seconds)
    {
        int length = Math.Min(SamplesIn(seconds), Samples.Length);
        for (int index = 0; index < length; index++)
            Samples[^(index + 1)] *= Envelope.Rise((float)index / length);
        return this;
    }

    /// <summary>Lets the clip die away: after the given time a thousandth is left (-60 dB).</summary>
    public Clip Ring(float seconds)
    {
        float factor = Envelope.FactorPerSample(seconds);
        float volume = 1;
        for (int index = 0; index < Samples.Length; index++)
        {
            Samples[index] *= volume;
            volume *= factor;
        }

        return this;
    }

    /// <summary>Grows to full volume at the given moment and shrinks to nothing at the end.</summary>
    public Clip Swell(float peakAt)
    {
        float end = Seconds;
        return Shape(time =>
            time < peakAt
                ? Envelope.Rise(time / peakAt)
                : Envelope.Rise((end - time) / (end - peakAt))
        );
    }

    public Clip LowPass(Glide cutoff, float resonance = .7f)
    {
        new Filter(FilterKind.LowPass, cutoff, resonance).Apply(Samples);
        return this;
    }

    public Clip BandPass(Glide centre, float resonance = 1)
    {
        new Filter(FilterKind.BandPass, centre, resonance).Apply(Samples);
        return this;
    }

    public Clip HighPass(Glide cutoff, float resonance = .7f)
    {
        new Filter(FilterKind.HighPass, cutoff, resonance).Apply(Samples);
        return this;
    }

    /// <summary>Warm saturation: the louder the sample, the more it is pressed together.</summary>
    public Clip Drive(float amount)
    {
        for (int index = 0; index < Samples.Length; index++)
            Samples[index] = MathF.Tanh(Samples[index] * amount);
        return this;
    }

    /// <summary>Puts the clip into a small room; the result is longer by the room's tail.</summary>
    public Clip InRoom(float share, float tail = .25f)
    {
        var room = new Room(tail);
        var result = new Clip(Seconds + tail);
        result.Add(this);
        for (int index = 0; index < result.Samples.Length; index++)
            result.Samples[index] += share * room.Next(result.Samples[index]);
        return result;
    }
}
