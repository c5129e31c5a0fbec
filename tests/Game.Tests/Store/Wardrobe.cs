/*
 * Creates hand costumes from plain data and a CosmeticManager that holds them. The Hand methods
 * make costumes that are allowed, available, unlocked and priced but not purchased. Open puts them
 * into the manager's container, marks the first as purchased and default, and only then starts the
 * initialization.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Tests.Store;

/// <summary>Looks without models. The first one is worn.</summary>
static class Wardrobe
{
    public static HandCostumeData Hand(string name, SwordPartsType type, float bonus) =>
        Hand(
            name,
            hand =>
                hand.bonusContainerList = [
                    new()
                    {
                        // Both values get the same bonus, so it makes no difference to a test
                        // which of them is read.
                        bonusType = type,
                        bonusValue = bonus,
                        actualPercentageValue = bonus,
                    },
                ]
        );

    public static HandCostumeData Hand(string name, Action<HandCostumeData>? set = null)
    {
        var hand = new HandCostumeData { cosmeticName = name, storeName = name };
        hand.flags = new CosmeticFlags
        {
            allowed = true,
            available = true,
            unlocked = true,
            priced = true,
        };
        // Comes after the defaults, so a test can switch off single flags.
        set?.Invoke(hand);
        return hand;
    }

    /// <summary>Needs a game manager.</summary>
    public static CosmeticManager Open(params HandCostumeData[] hands)
    {
        // The order of the arguments becomes the offer order and replaces one set through Hand. At
        // least one hand is needed, as hands[0] is read without a check.
        for (int i = 0; i < hands.Length; i++)
            hands[i].offerOrder = i;
        hands[0].flags.purchased = true;
        var looks = Presentation.Stage.Manager<CosmeticManager>(manager =>
        {
            var container = manager.cosmeticResources.handCostumeContainer;
            container.handCostumeDataList = [.. hands];
            container.defaultHandCostumeData = hands[0];
        });
        looks.StartInitialization();
        return looks;
    }
}
