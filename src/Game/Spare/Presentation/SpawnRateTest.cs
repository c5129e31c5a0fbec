namespace Ashbrand.Game.Presentation;

/// <summary>
/// Empties a bag some times at a press of the space key, and says whether it gave what was put in.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class SpawnRateTest : Component
{
    const int Passes = 5;

    /// <summary>The draw of a pass that goes by what is left, not by the ratio.</summary>
    const int PlainDraw = 2;

    static readonly int[] counts = [5, 6, 8, 10];
    static readonly int[] ratio = [0, 3, 45, 0];

    readonly int[] drawn = new int[counts.Length];
    SpawnRate? bag;

    protected override void OnCreated() => bag = new SpawnRate(counts);

    protected override void OnFrame()
    {
        if (bag == null || !Keys.WentDown("Space"))
            return;
        for (int pass = 0; pass < Passes; pass++)
            Empty(bag);
        Compare("Ratio Success!", "Ratio Problem", "Init Ratio", counts, "Rate Ratio", bag.Counts);
        Compare("Count Success", "Count Problem", "Current Count", drawn, "Rate Count", bag.Counts);
    }

    void Empty(SpawnRate bag)
    {
        Array.Clear(drawn);
        int total = counts.Sum();
        for (int draw = 0; draw < total; draw++)
        {
            bag.SetNewRatio(ratio);
            drawn[draw == PlainDraw ? bag.Get() : bag.GetWithRatio()]++;
        }
    }

    static void Compare(
        string success,
        string problem,
        string foundName,
        IReadOnlyList<int> found,
        string wantedName,
        IReadOnlyList<int> wanted
    )
    {
        bool isSame = true;
        for (int i = 0; i < wanted.Count; i++)
        {
            if (found[i] == wanted[i])
                continue;
            isSame = false;
            Log.Error($"{problem} index: {i} {foundName}: {found[i]} {wantedName}: {wanted[i]}");
        }
        if (isSame)
            Log.Info(success);
    }
}
