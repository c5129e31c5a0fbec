/*
 * Checks when an ore is offered for money and which level it has. Selling builds a smithy with the
 * given ores, opens the till and lists products in steps of five levels. The tests then set
 * ActiveLevelNumber, on which the offer depends, and read the shown offer back by its title.
 */
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Tests.Store;

namespace Ashbrand.Game.Tests.Sword;

public class OreOfferTests
{
    /// <summary>
    /// The rows fit the lowest product at least two levels above the best ore: 8 gives 10, but 9
    /// gives 15. Beyond the list, as with 36, the last product stays on offer.
    /// </summary>
    [Theory]
    [InlineData(3, 10)]
    [InlineData(8, 10)]
    [InlineData(9, 15)]
    [InlineData(13, 15)]
    [InlineData(14, 20)]
    [InlineData(24, 30)]
    [InlineData(36, 30)]
    public void TheOreForMoneyGoesByTheBestOne(int best, int offered)
    {
        var smithy = Selling(1, best);
        // Not before the fifth level, and then every five levels.
        Assert.False(smithy.Offers.CheckIAPOreOffer(best));
        smithy.Game.CoreSaveData.ActiveLevelNumber = 5;
        Assert.True(smithy.Offers.CheckIAPOreOffer(best));
        var offer = Shop.Shown("An ore")!;
        Assert.Equal($"Level {offered}", offer.GetDescription());
        offer.directClaimButton!.myButton!.Press();
        Assert.Equal(offered, smithy.Saved.ActiveTotalEarnedOreSlotsByLevelList[^1]);
        smithy.Game.CoreSaveData.ActiveLevelNumber = 9;
        Assert.False(smithy.Offers.CheckIAPOreOffer(best));
    }

    /// <summary>The ore that comes of it doesn't make the offered one dearer.</summary>
    [Fact]
    public void AMergeIsOfferedTheNextStepAndNotTheOneAfterIt()
    {
        // A best ore of 8 is offered 10 and one of 9 is offered 15, so "Level 10" proves that the
        // choice ignores the merged ore.
        var smithy = Selling(8, 8);
        smithy.Game.CoreSaveData.ActiveLevelNumber = 5;
        smithy.Board.MergeOres(smithy.Board.SpawnedOreList[0], smithy.Board.SpawnedOreList[1]);
        Assert.Equal("Level 10", Shop.Shown("An ore")!.GetDescription());
    }

    static Smithy Selling(params int[] ores)
    {
        var smithy = new Smithy(ores);
        Till.Open();
        smithy.Offers.iapOreOfferData = Shop.Offer("An ore");
        for (int level = 10; level <= 30; level += 5)
            smithy.Offers.iapOreProductList.Add(
                new IAPProductBase { iapActionsList = [new IAPActionEarnOre { oreLevel = level }] }
            );
        return smithy;
    }
}
