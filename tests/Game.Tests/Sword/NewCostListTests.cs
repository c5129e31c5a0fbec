/*
 * Checks how a cost list takes over a price table sent as text. List makes a list with known
 * prices of its own, Init reads the text, and PricesOf shows which prices are in force. A text
 * that cannot be used must leave the own prices in place and log one error.
 */
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class NewCostListTests
{
    static NewCostList List(params int[] baseCosts)
    {
        Loop.Reset();
        return new()
        {
            id = "ores",
            baseCosts = [.. baseCosts],
            baseValue = "5",
            listLength = 6,
            minMaxMultipliers = [new(0, 6, 1)],
            allCosts = [6, 7, 8, 9, 10, 11],
        };
    }

    /// <summary>
    /// GetCost counts from 1, so the six prices belong to the numbers 1 to 6.
    /// </summary>
    static int[] PricesOf(NewCostList list) => [.. Enumerable.Range(1, 6).Select(list.GetCost)];

    [Fact]
    public void TakesItsPricesFromAfarOnce()
    {
        var list = List(1, 2, 3);
        // Three prices stand first: 10, 20, 35. From there each one adds 15, up to 80 for the
        // sixth; number 11 lies in the next range, with 25. The second Init must change nothing,
        // and allCosts keeps the list's own prices.
        list.Init("10:20:35-3-10-15-10-50-25");
        list.Init("1:1:1-3-10-1");
        Assert.Equal([10, 20, 35, 50, 65, 80], PricesOf(list));
        Assert.Equal([6, 7, 8, 9, 10, 11], list.allCosts);
        Assert.Equal(25, list.GetCopyRelevantMultiplier(11).increaseValue);
    }

    [Theory]
    [InlineData("10:20:35-3-10-15-10-50-25", "too few prices of its own")]
    [InlineData("10:x-0-10-5", "no number")]
    [InlineData("10", "no range")]
    [InlineData("10-0-10-2000000000", "beyond all money")]
    public void KeepsItsOwnPricesWhenThoseMakeNoTable(string remote, string why)
    {
        // Two own base costs, not three, are what makes the first text fail; the test above
        // accepts it. In the last case 10 + 2,000,000,000 still fits an int, but one more step
        // does not.
        var list = List(1, 2);
        list.Init(remote);
        Assert.Equal([6, 7, 8, 9, 10, 11], PricesOf(list));
        Assert.True(Log.Errors.Count() == 1, why);
    }
}
