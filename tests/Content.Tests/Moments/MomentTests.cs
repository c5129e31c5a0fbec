using Ashbrand.Content.Moments;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Tests.Moments;

public class MomentTests
{
    /// <summary>Bonus and boss roads, each fifth one, have none.</summary>
    static List<string> MetAt(int level) =>
        level % 5 == 0
            ? []
            :
            [
                .. Enumerable
                    .Range(0, Moment.CountOf(SectorTypes.Level, level))
                    .Select(index => Moment.Of(level, index).Name),
            ];

    /// <summary>The baron throws in two modes, and is the same baron in both.</summary>
    static string WhoComes(string moment) => moment == "juggler" ? "thrower" : moment;

    [Fact]
    public void AllAreMetAndNoneTwiceInFourLevels()
    {
        Assert.Equal([0, 1, 1, 2], new[] { 3, 4, 11, 12 }.Select(level => MetAt(level).Count));
        for (int level = 4; level < 100; level++)
        {
            var met = Enumerable.Range(level, 4).SelectMany(MetAt).Select(WhoComes).ToList();
            Assert.Equal(met.Distinct(), met);
        }
        var all = Moment.All.Select(moment => moment.Name).Distinct().Order();
        Assert.Equal(all, Enumerable.Range(4, 18).SelectMany(MetAt).Distinct().Order());
    }

    /// <summary>An edited save may name it.</summary>
    [Fact]
    public void TheLastOfAllLevelsHasOne() => Assert.NotNull(Moment.Of(int.MaxValue, 1));
}
