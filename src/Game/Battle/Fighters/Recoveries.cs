namespace Ashbrand.Game.Battle;

/// <summary>
/// After each hit a fighter finds back into his stance a little later. Blows that he strikes himself make
/// up for the last one only.
/// </summary>
sealed class Recoveries(float seconds, Action recover)
{
    readonly List<float> waiting = [];
    bool holdsLast;

    public void Add()
    {
        waiting.Add(seconds);
        holdsLast = true;
    }

    public void Clear() => waiting.Clear();

    public bool StopLast()
    {
        bool stops = holdsLast && waiting.Count > 0;
        if (stops)
            waiting.RemoveAt(waiting.Count - 1);
        holdsLast = false;
        return stops;
    }

    public void FinishLast()
    {
        if (StopLast())
            recover();
    }

    public void Advance(float passed)
    {
        for (int i = 0; i < waiting.Count; i++)
            waiting[i] -= passed;
        while (waiting.Count > 0 && waiting[0] <= Clock.Margin)
        {
            waiting.RemoveAt(0);
            recover();
        }
    }
}
