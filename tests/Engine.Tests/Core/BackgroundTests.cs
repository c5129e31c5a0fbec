namespace Ashbrand.Engine.Tests.Core;

public class BackgroundTests
{
    /// <summary>With more of it than there are threads, nobody would be left to do what all wait for.</summary>
    [Fact]
    public void WorkMayWaitForOtherWork()
    {
        int steps = 0;
        var works = Enumerable
            .Range(0, Environment.ProcessorCount * 2)
            .Select(_ =>
                Background.Run(() =>
                {
                    Background.Run(() => Interlocked.Increment(ref steps)).Wait();
                    Background.Share(10, _ => Interlocked.Increment(ref steps));
                })
            )
            .ToArray();
        Assert.True(Task.WaitAll(works, TimeSpan.FromSeconds(20)));
        Assert.Equal(works.Length * 11, steps);
    }
}
