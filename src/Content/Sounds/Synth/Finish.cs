namespace Ashbrand.Content.Sounds;

/// <summary>The last step of every effect: clean edges, the loudness of its group, no overload.</summary>
public static class Finish
{
    /// <summary>
    /// No sample gets louder than this (-2 dB), which leaves air for playing at other pitches.
    /// </summary>
    public const float Ceiling = .79f;

    const float LowestUsefulFrequency = 50;
    const float Silence = .001f;
    const float FadeInSeconds = .0015f;
    const float FadeOutSeconds = .015f;
    const int LevellingRounds = 3;

    public static Clip Effect(Clip raw, float loudness)
    {
        raw.HighPass(LowestUsefulFrequency);
        var clip = CutSilence(raw);
        clip.FadeIn(FadeInSeconds);
        clip.FadeOut(FadeOutSeconds);
        for (int round = 0; round < LevellingRounds; round++)
        {
            Amplify(clip.Samples, loudness - Loudness.OfMoment(clip.Samples));
            PressUnderCeiling(clip.Samples);
        }

        return clip;
    }

    public static void Amplify(float[] samples, float decibels)
    {
        float factor = MathF.Pow(10, decibels / 20);
        for (int index = 0; index < samples.Length; index++)
            samples[index] *= factor;
    }

    /// <summary>Leaves quiet samples alone and bends the loud ones towards the ceiling.</summary>
    public static void PressUnderCeiling(float[] samples)
    {
        const float Knee = Ceiling * .6f;
        const float Range = Ceiling - Knee;
        for (int index = 0; index < samples.Length; index++)
        {
            float size = MathF.Abs(samples[index]);
            if (size > Knee)
            {
                float pressed = Knee + Range * MathF.Tanh((size - Knee) / Range);
                samples[index] = MathF.CopySign(pressed, samples[index]);
            }
        }
    }

    static Clip CutSilence(Clip clip)
    {
        float threshold = Silence * clip.Samples.Max(MathF.Abs);
        int last = Array.FindLastIndex(clip.Samples, sample => MathF.Abs(sample) > threshold);
        int length = Math.Min(clip.Samples.Length, last + 1 + Clip.SamplesIn(FadeOutSeconds));
        return new Clip(clip.Samples[..length]);
    }
}
