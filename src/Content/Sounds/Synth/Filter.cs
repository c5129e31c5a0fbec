/*
 * Filters samples in place: Apply retunes the gain from the glide every 16 samples, half a
 * millisecond, and Next carries first and second from one sample to the next. That memory is not
 * cleared, so each clip needs a new Filter.
 */
namespace Ashbrand.Content.Sounds;

public enum FilterKind
{
    LowPass,
    BandPass,
    HighPass,
}

/// <summary>State variable filter with two poles. It stays calm while its cutoff glides.</summary>
public sealed class Filter(FilterKind kind, Glide cutoff, float resonance)
{
    const int GlideStep = 16;
    const float HighestCutoff = Clip.SampleRate * .45f;

    readonly float damping = 1 / resonance;
    float gain;
    float first;
    float second;

    public void Apply(float[] samples)
    {
        for (int index = 0; index < samples.Length; index++)
        {
            if (index % GlideStep == 0)
                Tune(cutoff.At((float)index / Clip.SampleRate));
            samples[index] = Next(samples[index]);
        }
    }

    void Tune(float frequency)
    {
        // Capped at 14400 Hz, because the tangent grows without bound towards half the sample
        // rate, 16000 Hz.
        gain = MathF.Tan(MathF.PI * Math.Min(frequency, HighestCutoff) / Clip.SampleRate);
    }

    float Next(float input)
    {
        float high = (input - (damping + gain) * first - second) / (1 + gain * (gain + damping));
        float band = first + gain * high;
        float low = second + gain * band;
        first = band + gain * high;
        second = low + gain * band;
        // Multiplying by damping lets the centre of the band through at full size, whatever the
        // resonance.
        return kind switch
        {
            FilterKind.LowPass => low,
            FilterKind.BandPass => band * damping,
            _ => high,
        };
    }
}
