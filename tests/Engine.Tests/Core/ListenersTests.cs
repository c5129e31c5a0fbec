/*
 * Checks in which order Listeners calls its entries, and what adding, clearing or removing does to
 * them, by letting A and B write into a shared list.
 */
namespace Ashbrand.Engine.Tests.Core;

public class ListenersTests
{
    readonly List<string> told = [];

    void A() => told.Add("a");

    void B() => told.Add("b");

    [Fact]
    public void WiredOnesComeFirstAndWhoeverWasThereRuns()
    {
        Loop.Reset();
        var list = new Listeners();
        list.Add(A);
        list.Add(() =>
        {
            list.Clear();
            list.Add(B);
        });
        list.Add(() => throw new InvalidOperationException("broken"));
        list.Add(A);
        list.Wire(B);

        // Clearing, in the middle of the round, spares neither the failing entry nor the last A
        // their turn; only the B added then is left for the next round.
        list.Raise();
        Assert.Equal(["b", "a", "a"], told);
        Assert.Single(Log.Errors);
        Assert.Equal(1, list.Count);
        list.Raise();
        Assert.Equal(["b", "a", "a", "b"], told);
    }

    [Fact]
    public void RemoveTakesTheLastEqualEntry()
    {
        var list = new Listeners();
        list.Add(A);
        list.Add(B);
        list.Add(A);

        list.Remove(A);
        list.Raise();
        Assert.Equal(["a", "b"], told);

        list.Remove(A);
        list.Remove(A);
        Assert.Equal(1, list.Count);
    }
}
