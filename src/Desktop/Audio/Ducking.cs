namespace Ashbrand.Desktop.Audio;

/// <summary>A loudness that steps back while something more important is heard; times in seconds.</summary>
sealed class Ducking(float loudness, float fall, float rise)
{
    /// <summary>At the start and at the end of the sound that is being made.</summary>
    public float Before { get; private set; } = 1;
    public float Now { get; private set; } = 1;

    public void Go(bool stepsBack, float seconds)
    {
        Before = Now;
        float goal = stepsBack ? loudness : 1;
        float time = goal < Now ? fall : rise;
        Now += (goal - Now) * (1 - MathF.Exp(-seconds / time));
    }
}
