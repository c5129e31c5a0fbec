namespace Ashbrand.Tests;

static class Garbage
{
    /// <summary>
    /// What a piece of play leaves behind at its best of a few tries: what runs for the first time in the
    /// process always leaves something.
    /// </summary>
    public static long Of(Action play)
    {
        const int Tries = 5;
        long least = long.MaxValue;
        for (int i = 0; i < Tries && least > 0; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            play();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
