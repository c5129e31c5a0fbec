namespace Ashbrand.Game.Presentation;

/// <summary>
/// The same sound again and again climbs one octave of the scale, slower the longer the row is, and a long one
/// sways on its way. After a rest it begins anew.
/// </summary>
sealed class PitchRow
{
    const double Rest = 1.5;
    const float StepsForEach = .75f;

    const int LongRow = 8;

    static readonly int[] halfTones = [0, 2, 4, 7, 9, 12];

    string key = "";
    float start = 1;
    int count;
    double last;

    public float Next(string name)
    {
        double now = Clock.ExactNow;
        if (key != name)
            StartAt(name, 1);
        else if (now - last > Rest || now < last)
            count = 0;
        last = now;
        int step = Math.Min((int)(MathF.Sqrt(count) * StepsForEach), halfTones.Length - 1);
        if (count >= LongRow)
            step = Math.Max(step - count % 3, 0);
        count++;
        return start * MathF.Pow(2, halfTones[step] / 12f);
    }

    public void StartAt(string name, float pitch)
    {
        key = name;
        start = pitch;
        count = 0;
    }

    /// <summary>Another sound sends the row back to its start without beginning one of its own.</summary>
    public void Interrupt(string name)
    {
        if (key == "")
            key = name;
        else if (key != name)
            StartAt(key, 1);
    }

    public void Reset() => StartAt("", 1);
}
