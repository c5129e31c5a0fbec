namespace Ashbrand.Content.Sounds;

/// <summary>The curves by which sounds start and die away.</summary>
public static class Envelope
{
    /// <summary>A soft step from 0 to 1 without corners.</summary>
    public static float Rise(float progress)
    {
        float clamped = Math.Clamp(progress, 0, 1);
        return clamped * clamped * (3 - 2 * clamped);
    }

    /// <summary>What each sample keeps of the one before, so that a thousandth is left in the end.</summary>
    public static float FactorPerSample(float ringSeconds) =>
        MathF.Pow(.001f, 1 / (ringSeconds * Clip.SampleRate));
}
