namespace Ashbrand.Engine;

/// <summary>What became due in one frame: by time, then in the order in which it was made.</summary>
sealed class DueOrder<T>
{
    /// <summary>
    /// Sums of frame times differ in their last digits; what is closer than this is due together.
    /// </summary>
    const double SameMoment = 1 / Clock.Margin;

    static readonly Comparison<(long Late, int Number, T Item)> latestFirst = (a, b) =>
        a.Late != b.Late ? b.Late.CompareTo(a.Late) : a.Number.CompareTo(b.Number);

    readonly List<(long Late, int Number, T Item)> due = [];

    /// <summary>`late` is for how many seconds it has been due.</summary>
    public void Add(double late, T item) =>
        due.Add(((long)Math.Round(late * SameMoment), due.Count, item));

    public void Run(Action<T> call)
    {
        if (due.Count > 1)
            due.Sort(latestFirst);
        for (int i = 0; i < due.Count; i++)
            call(due[i].Item);
        due.Clear();
    }

    public void Clear() => due.Clear();
}
