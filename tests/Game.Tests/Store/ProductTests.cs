/*
 * Checks what purchases, ownership checks, gifts and the rotation of offers do to a game. Every
 * test starts with a fresh game from Smithy.NewGame, and those that need a store then put a Till
 * into Services.Store. Till answers within the call, so results can be asserted at once without
 * playing any time. Gifts are judged by the save data they change.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Tests.Sword;

namespace Ashbrand.Game.Tests.Store;

public class ProductTests
{
    /// <summary>
    /// One key serves as iapID and storeKey, so a test can put the same word into Till.Owned.
    /// Without gifts the action list is empty, not null.
    /// </summary>
    static IAPProductBase Product(
        string key,
        IAPProductPurchaseTypes type,
        params IAPProductActionBase[] gifts
    ) =>
        new()
        {
            iapID = key,
            storeKey = key,
            iapProductPurchaseType = type,
            iapActionsList = [.. gifts],
        };

    [Theory]
    [InlineData(true, 10, 1)]
    [InlineData(false, 0, 0)]
    public void OnlyWhoPaysGetsSomething(bool pays, int tokens, int count)
    {
        var game = Smithy.NewGame();
        Till.Open().Pays = pays;
        var product = Product(
            "tickets",
            IAPProductPurchaseTypes.Consumable,
            new IAPActionEarnSkipRewarded { count = 10 }
        );
        IAPProductManagerConnector.TryPurchaseProduct(product);
        Assert.Equal(
            (tokens, count),
            (game.UpgradeSaveData.SkipRewardedCount, product.GetPurchaseCount())
        );
        Assert.Equal(pays, LtvManager.GetInstance().IsBuyer);
    }

    /// <summary>The week has ended, the month goes on: both double the ores.</summary>
    [Fact]
    public void OneSubscriptionThatEndsTakesNothingFromAnother()
    {
        var game = Smithy.NewGame();
        var till = Till.Open();
        var week = Product("week", IAPProductPurchaseTypes.Subscription, new IAPActionDoubleOre());
        var month = Product(
            "month",
            IAPProductPurchaseTypes.Subscription,
            new IAPActionDoubleOre()
        );
        // Only the month is owned, and the week is checked after it. Both gifts drive the same
        // flag, so a week that switched it off would undo what the month had just given.
        till.Owned.Add("month");
        IAPProductManagerConnector.CheckOwnership([month, week]);
        Assert.True(game.OreSaveData.IsDoubleOreActive);

        till.Owned.Clear();
        IAPProductManagerConnector.CheckOwnership([month, week]);
        Assert.False(game.OreSaveData.IsDoubleOreActive);
        IAPProductManagerConnector.TryPurchaseProduct(week);
        Assert.True(game.OreSaveData.IsDoubleOreActive);
    }

    [Fact]
    public void APartOfABundleGivesNothingAgain()
    {
        var game = Smithy.NewGame();
        Till.Open();
        var part = Product(
            "part",
            IAPProductPurchaseTypes.NonConsumable,
            new IAPActionEarnSkipRewarded { count = 3 }
        );
        var bundle = Product(
            "bundle",
            IAPProductPurchaseTypes.NonConsumable,
            new IAPActionEarnSkipRewarded { count = 5 }
        );
        (bundle.hasBounds, bundle.boundedProductsList) = (true, [part]);
        // The order matters: the bundle comes first and gives 5. Its part must then add neither
        // its 3 tokens (5 + 3 would be 8) nor a purchase of its own.
        bundle.Purchase(ignoreEvent: false);
        part.Purchase(ignoreEvent: false);
        Assert.Equal((5, 0), (game.UpgradeSaveData.SkipRewardedCount, part.GetPurchaseCount()));
    }

    /// <summary>
    /// The limit is 99 and the gift is 2: 97 + 2 just reaches it, 98 + 2 = 100 is cut to 99, and 99
    /// stays.
    /// </summary>
    [Theory]
    [InlineData(97, 99)]
    [InlineData(98, 99)]
    [InlineData(99, 99)]
    public void NobodyGetsMoreSuperOresThanHeMayHold(int before, int after)
    {
        var game = Smithy.NewGame();
        game.OreSaveData.ClaimedSuperOreCount = before;
        new IAPActionEarnOre { isSuperOre = true, count = 2 }.ApplyProduct();
        Assert.Equal(after, game.OreSaveData.ClaimedSuperOreCount);
    }

    /// <summary>Owned ones and those of a helper that the player has are passed.</summary>
    [Theory]
    [InlineData(0, 0, "second")]
    [InlineData(2, 0, "helper")]
    [InlineData(2, 3, "second")]
    [InlineData(-7, 0, "second")]
    public void BundlesTakeTurns(int place, int helper, string offered)
    {
        var game = Smithy.NewGame();
        // The search begins at the saved place and wraps round. Place 2 offers the helper while
        // its level is 0; at level 3 it is passed, then the owned first one, which leaves the
        // second. A place outside the list, such as -7, must not throw.
        game.OfferSaveData.LastShownBundleIndex = place;
        game.UpgradeSaveData.SwordHelperLevel = helper;
        Till.Open().Owned.Add("first");
        var catalog = new IAPProductCatalog
        {
            iapProductBaseForOfferList =
            [
                Product("first", IAPProductPurchaseTypes.NonConsumable),
                Product("second", IAPProductPurchaseTypes.Consumable),
                Product("helper", IAPProductPurchaseTypes.NonConsumable),
            ],
        };
        catalog.iapProductBaseForOfferList[2].enableHelperPurchaseCheck = true;
        Assert.Equal(offered, catalog.GetRandomAvailableProductForOffer()!.storeKey);
    }
}
