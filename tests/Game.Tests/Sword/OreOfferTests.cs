using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;
using Ashbrand.Game.Tests.Store;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Sword;

public class OreOfferTests
{
    sealed class Till : IAPProductManagerConnector
    {
        public override bool IsReady => true;

        public override void CheckOwnership(IAPProductBase product) { }

        public override void Construct() => MakeSingleton<IAPProductManagerConnector>();

        public override bool IsProductAvailableToPurchase(IAPProductBase product) => true;

        public override string GetProductPrice(IAPProductBase product) => $"{product.price}$";

        public override void TryPurchaseProduct(IAPProductBase product) => product.Purchase(false);
    }

    sealed class Sack : IAPProductBase
    {
        public override void Purchase(bool ignoreEvent) { }
    }

    [Theory]
    [InlineData(3, 10)]
    [InlineData(8, 10)]
    [InlineData(9, 15)]
    [InlineData(13, 15)]
    [InlineData(14, 20)]
    [InlineData(40, 30)]
    public void The_ore_for_money_goes_by_the_best_one(int best, int offered)
    {
        var smithy = new Smithy(1, best);
        Manager<Till>();
        smithy.Board.iapOreOfferData = Shop.Offer("An ore");
        for (int price = 1; price <= 5; price++)
            smithy.Board.iapOreProductList.Add(new Sack { price = price });
        // Not before the fifth level, and then every five levels.
        Assert.False(smithy.Board.CheckIAPOreOffer(best));
        smithy.Game.CoreSaveData.ActiveLevelNumber = 5;
        Assert.True(smithy.Board.CheckIAPOreOffer(best));
        var offer = Shop.Shown("An ore")!;
        Assert.Equal($"Level {offered}", offer.GetDescription());
        Assert.Equal($"{offered / 5 - 1}$", offer.GetAdditionalTextField(0)!.Text);
        smithy.Game.CoreSaveData.ActiveLevelNumber = 9;
        Assert.False(smithy.Board.CheckIAPOreOffer(best));
    }
}
