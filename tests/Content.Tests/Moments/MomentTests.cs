/*
 * Holds the sector plans against the list of moments: four levels in a row repeat none, and both
 * name the same set.
 */
using Ashbrand.Content.Moments;
using Ashbrand.Content.Sectors;

namespace Ashbrand.Content.Tests.Moments;

public class MomentTests
{
    /// <summary>The baron throws in two modes, and is the same baron in both.</summary>
    static string WhoComes(string moment) => moment == "juggler" ? "thrower" : moment;

    [Fact]
    public void AllAreMetAndNoneTwiceInFourLevels()
    {
        for (int level = 4; level < 100; level++)
        {
            // The windows overlap: 4 to 7, then 5 to 8, so each start is tried.
            var met = Enumerable
                .Range(level, 4)
                .SelectMany(it => SectorPaths.PlanOf(it).Moments)
                .Select(WhoComes)
                .ToList();
            Assert.Equal(met.Distinct(), met);
        }
        // Raw names here, without WhoComes.
        Assert.Equal(
            Moment.All.Select(moment => moment.Name).Order(),
            SectorPlan.All.SelectMany(plan => plan.Moments).Distinct().Order()
        );
    }
}
