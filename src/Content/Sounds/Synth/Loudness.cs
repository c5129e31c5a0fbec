namespace Ashbrand.Content.Sounds;

/// <summary>
/// How loud samples seem to an ear, in decibels below full scale. The weighting is the one that
/// broadcasters use: it lifts the highs by 4 dB and leaves out the lowest lows.
/// </summary>
public static class Loudness
{
    /// <summary>The ear adds sound up over about this time; anything shorter seems less loud.</summary>
    const float EarSeconds = .125f;
    const float Silence = 1e-12f;

    /// <summary>The loudest moment of a short sound.</summary>
    public static float OfMoment(float[] samples)
    {
        var weighted = Weigh(samples);
        int window = Clip.SamplesIn(EarSeconds);
        double energy = 0;
        double highest = 0;
        for (int index = 0; index < weighted.Length; index++)
        {
            energy += weighted[index] * weighted[index];
            if (index >= window)
                energy -= weighted[index - window] * weighted[index - window];
            highest = Math.Max(highest, energy);
        }

        return Decibels(highest / window);
    }

    /// <summary>The average over a whole piece of music with two channels.</summary>
    public static float OfMusic(float[] left, float[] right) =>
        Decibels(MeanSquare(Weigh(left)) + MeanSquare(Weigh(right)));

    public static double MeanSquare(float[] samples)
    {
        double sum = 0;
        foreach (float sample in samples)
            sum += sample * sample;
        return sum / samples.Length;
    }

    static float Decibels(double meanSquare) =>
        (float)(10 * Math.Log10(meanSquare + Silence)) - .691f;

    static float[] Weigh(float[] samples) => HighPass(HighShelf(samples));

    static float[] HighShelf(float[] samples)
    {
        double tangent = Math.Tan(Math.PI * 1681.97 / Clip.SampleRate);
        double square = tangent * tangent;
        double slope = tangent / 0.70718;
        double high = Math.Pow(10, 4.0 / 20);
        double middle = Math.Sqrt(high);
        double scale = 1 + slope + square;
        return Filter(
            samples,
            [
                (high + middle * slope + square) / scale,
                2 * (square - high) / scale,
                (high - middle * slope + square) / scale,
            ],
            [2 * (square - 1) / scale, (1 - slope + square) / scale]
        );
    }

    static float[] HighPass(float[] samples)
    {
        double tangent = Math.Tan(Math.PI * 38.14 / Clip.SampleRate);
        double square = tangent * tangent;
        double slope = tangent / 0.50033;
        double scale = 1 + slope + square;
        return Filter(
            samples,
            [1, -2, 1],
            [2 * (square - 1) / scale, (1 - slope + square) / scale]
        );
    }

    static float[] Filter(float[] samples, double[] forward, double[] back)
    {
        var result = new float[samples.Length];
        double first = 0;
        double second = 0;
        for (int index = 0; index < samples.Length; index++)
        {
            double output = forward[0] * samples[index] + first;
            first = forward[1] * samples[index] - back[0] * output + second;
            second = forward[2] * samples[index] - back[1] * output;
            result[index] = (float)output;
        }

        return result;
    }
}
