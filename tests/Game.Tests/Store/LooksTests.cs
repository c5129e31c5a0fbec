/*
 * Follows hand costumes from the save and the remote price list to what is worn, what it does to a
 * sword and how new looks are offered. Smithy.NewGame supplies the save data and has to come
 * first, since Wardrobe.Open builds the costume lists from it. Opening the wardrobe or the offers
 * a second time stands for a later scene that knows only what was saved.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;
using Ashbrand.Game.Tests.Sword;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Store;

public class LooksTests
{
    /// <summary>
    /// Built anew on each call, so a second Wardrobe.Open gets costumes without a trace of the
    /// first and has to learn from the save what is owned.
    /// </summary>
    static HandCostumeData[] Hands() =>
        [
            Wardrobe.Hand("bare"),
            Wardrobe.Hand("frost", hand => hand.cost = 800),
            Wardrobe.Hand(
                "royal",
                hand =>
                {
                    hand.flags.unlocked = hand.flags.priced = false;
                    hand.flags.showed = hand.flags.free = true;
                    (hand.endGameReward, hand.endGameRewardOrder) = (true, 5);
                }
            ),
        ];

    /// <summary>What is owned outlives the scene; what an edited save says beyond that is left out.</summary>
    [Fact]
    public void TheSaveKnowsWhatIsOwnedAndSurvivesNonsense()
    {
        var store = Smithy.NewGame().StoreSaveData;
        // No costume has this name, so the choice falls back to "bare".
        store.HandCurrentCostume = "gone";
        store.HandCostumeList =
        [
            "frost,1,0,1/",
            "frost,0,0,0/",
            "bare",
            "old,1,0,1/",
            "royal,yes,0/",
            "///,,,,",
        ];
        var looks = Wardrobe.Open(Hands());

        Assert.Equal("bare", store.HandCurrentCostume);
        // The first "frost" row wins over the contradicting second one. "old" belongs to no
        // costume here but is kept, so its purchase isn't lost.
        Assert.Equal(["frost,1,0,1/", "old,1,0,1/"], store.HandCostumeList.Take(2));
        Assert.Equal(["bare", "royal", "frost"], Names(looks.HandCostumes));
        Assert.True(looks.HandCostumes.Find("frost")!.flags.purchased);

        looks.HandCostumes.Purchase(looks.HandCostumes.Find("royal")!);
        looks.HandCostumes.ChangeCurrent("royal");
        // An unknown name changes nothing; "royal" stays on.
        looks.HandCostumes.ChangeCurrent("nobody");
        var next = Wardrobe.Open(Hands());
        Assert.Equal("royal", next.GetCurrentHandCostumeData()!.cosmeticName);
        // "bare" counts as purchased besides "frost" from the old save and "royal" from just now.
        Assert.Equal(3, next.HandCostumes.GetList().Count(hand => hand.flags.purchased));
    }

    static IEnumerable<string> Names(CosmeticKind kind) =>
        kind.GetList().Select(item => item.cosmeticName);

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void ALevelOpensItsLook(int level, bool isOpen)
    {
        Smithy.NewGame().CoreSaveData.ActiveLevelNumber = level;
        var looks = Wardrobe.Open(Hands());
        // The result is dropped; the call is there for its effect on the looks before the lock is
        // read. "royal" has order 5, so it is locked at level 4 and open at 5.
        looks.HandCostumes.GetList();
        Assert.Equal(!isOpen, looks.HandCostumes.Find("royal")!.IsLocked);
    }

    /// <summary>A price below nothing would pay whoever buys.</summary>
    [Theory]
    [InlineData("frost,1,0,1,0,0,1,250/", 250)]
    [InlineData("frost,1,0,1,0,0,1,-250/", 800)]
    [InlineData("frost,1,0,1,0,0,1,cheap/", 800)]
    [InlineData("frost,1/frost,1,0,1,0,0,1,90/frost,1,0,1,0,0,1,10/", 90)]
    [InlineData("<script>/,,,,,,,,,/", 800)]
    public void ThePublisherSetsPricesThatMakeSense(string remote, int price)
    {
        Smithy.NewGame();
        // The price is the eighth field. A negative or unreadable one leaves the designed 800. The
        // row "frost,1" is too short to count, so the next one sets 90, and the 10 after it comes
        // too late.
        Remote.Set("v1_shop_hand_costume_property", remote);
        var frost = Wardrobe.Open(Hands()).HandCostumes.Find("frost")!;
        // A remote row may change the price, but it must not give the costume away.
        Assert.Equal((price, false), (frost.cost, frost.flags.purchased));
    }

    [Fact]
    public void WhatIsWornMakesTheSwordLastLonger()
    {
        Smithy.NewGame();
        float plain = Smithy.Sword(null, 1, 1, 1, 1, 1).Durability;
        Wardrobe.Open(Wardrobe.Hand("stone", SwordPartsType.Durability, .5f));
        float dressed = Smithy.Sword(null, 1, 1, 1, 1, 1).Durability;
        // The same sword is forged before and after, so the bonus of .5 alone makes the ratio 1 +
        // .5.
        Assert.Equal(1.5f, dressed / plain, .01f);
    }

    /// <summary>Hands and trinkets take turns; then comes money, again and again.</summary>
    [Fact]
    public void EveryFewRunsBringALookAndLaterMoney()
    {
        var game = Smithy.NewGame();
        Remote.Set("v2_cosmetic_offer_frequency", "0");
        Wardrobe.Open(Wardrobe.Hand("bare"), Wardrobe.Hand("frost"));
        var offers = Offers();
        // "bare" is owned already, which leaves "frost" as the one look to offer.
        Assert.Equal("frost", offers.CurrentCosmeticData!.cosmeticName);
        offers.IncreaseCosmeticLevel();
        Assert.Equal(100, offers.CurrentPercent);
        offers.OfferClaimed();
        Assert.Equal("frost", game.StoreSaveData.HandCurrentCostume);
        Assert.Null(offers.CurrentCosmeticData);
        // With nothing on offer a claim must pass without effect.
        offers.OfferClaimed();

        // A new manager finds no look left and turns to the gift, which is still on offer after it
        // was claimed.
        var later = Offers();
        later.OfferClaimed();
        Assert.Equal(
            (true, 1),
            (later.CurrentCosmeticData!.IsGift, game.StoreSaveData.CosmeticOfferCounter)
        );

        static CosmeticOfferManager Offers()
        {
            var offers = Manager<CosmeticOfferManager>(it =>
                it.giftData = new CosmeticData { offerOrder = 99999, cost = 15000 }
            );
            // Called by hand once the manager exists; the tests read the current offer only after
            // it.
            offers.EndInitialization();
            return offers;
        }
    }
}
