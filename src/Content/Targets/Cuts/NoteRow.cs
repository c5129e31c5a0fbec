namespace Ashbrand.Content.Targets.Cuts;

/// <summary>
/// Cuts that follow each other closely climb a scale in which every note fits every other one.
/// </summary>
sealed class NoteRow
{
    const float LongestGap = .8f;
    static readonly int[] halfTones = [0, 2, 4, 7, 9, 12];

    double last = double.NegativeInfinity;
    int step;

    /// <summary>The pitch of the next note. At the top the row goes to and fro.</summary>
    public float Next()
    {
        step = Clock.ExactNow - last > LongestGap ? 0 : step + 1;
        last = Clock.ExactNow;
        int top = halfTones.Length - 1;
        int place = step <= top ? step : top - (step - top) % 3;
        return MathF.Pow(2, halfTones[place] / 12f);
    }
}
