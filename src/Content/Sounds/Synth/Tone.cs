namespace Ashbrand.Content.Sounds;

/// <summary>Steady sources: a plain sine, a sine bent by another sine, and noise.</summary>
public static class Tone
{
    const int GlideStep = 16;

    public static Clip Sine(float seconds, Glide frequency) => Modulated(seconds, frequency, 1, 0);

    /// <summary>
    /// Frequency modulation. A whole ratio gives a buzzing tone, a broken one a metallic tone;
    /// depth 0 is a plain sine, depth 3 is harsh.
    /// </summary>
    public static Clip Modulated(float seconds, Glide frequency, float ratio, float depth)
    {
        var clip = new Clip(seconds);
        double phase = 0;
        double step = 0;
        for (int index = 0; index < clip.Samples.Length; index++)
        {
            if (index % GlideStep == 0)
                step = Math.Tau * frequency.At((float)index / Clip.SampleRate) / Clip.SampleRate;
            double bend = depth == 0 ? 0 : depth * Math.Sin(phase * ratio);
            clip.Samples[index] = (float)Math.Sin(phase + bend);
            phase += step;
        }

        return clip;
    }

    public static Clip Noise(float seconds, Chance chance)
    {
        var clip = new Clip(seconds);
        for (int index = 0; index < clip.Samples.Length; index++)
            clip.Samples[index] = chance.Between(-1, 1);
        return clip;
    }
}
