namespace Ashbrand.Content.Sounds;

/// The curves by which sounds start and die away.
public static class Envelope
{
    /// A soft step from 0 to 1 without corners.
    public static float Rise(float progress)
    {
        float clamped = Math.Clamp(progress, 0, 1);
        return clamped * clamped * (3 - 2 * clamped);
    }

    /// What each sample keeps of the one before, so that a thousandth is left in the end.
    public static float FactorPerSample(float ringSeconds) =>
        MathF.Pow(.001f, 1 / (ringSeconds * Clip.SampleRate));
}
