/*
 * `MergeOres` calls `CheckMergeOffer` before it changes the record, and one of two popups may
 * follow. The priced one is tried first; if it opens, the rewarded one waits until the player
 * closes it with its button. Each kind keeps its popup in a field, and saved levels decide when it
 * may come again.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// What a merge may lead to: an ore for money, or more ores for an advertisement. An offer whose
/// definition has no template never comes. Stands beside the `OreController`.
/// </summary>
public sealed class OreOffers : Component
{
    const int FirstPricedLevel = 10;
    const int LevelsPerProduct = 5;

    public PopupDataOffer? mergeOreOfferData;
    public PopupDataOffer? iapOreOfferData;

    /// <summary>One for every five levels of the player's best ore, from 10 to 30.</summary>
    public List<IAPProductBase> iapOreProductList = [];

    OreController board = null!;
    PopupOffer? mergeOffer;
    PopupOffer? pricedOffer;

    protected override void OnCreated() => board = Get<OreController>()!;

    public void CheckMergeOffer(int targetOreLevel)
    {
        if (!CheckIAPOreOffer(targetOreLevel))
            ShowMergeOffer(targetOreLevel);
    }

    static void Close(ref PopupOffer? popup)
    {
        if (popup.IsAlive())
            popup.ClosePopup();
        popup = null;
    }

    // ---- for money ----

    public bool CheckIAPOreOffer(int lastOfferedOreLevel)
    {
        Close(ref pricedOffer);
        // Goes by the best owned ore, not by the merge at hand: best 13 gives 14, product 14 / 5 -
        // 1 = 1 and level 15. Best 3 would give product -1 and best 29 product 5; the clamp makes
        // them 0 and 4, levels 10 and 30.
        int merged = OreController.HighestLevel() + 1;
        int product = Math.Clamp(merged / LevelsPerProduct - 1, 0, 4);
        int level = FirstPricedLevel + product * LevelsPerProduct;
        // The popup opens only as the last test, so a refusal leaves nothing on the screen and the
        // record untouched.
        if (
            !IsPricedOfferDue(out int nextLevel)
            || !IAPProductManagerConnector.IsReady
            || iapOreProductList.ElementAtOrDefault(product) is not { } ore
            || !ore.IsProductAvailableToPurchase()
            || iapOreOfferData?.OpenPopup(null) is not { } popup
        )
            return false;
        Records.Upgrade.LastIAPOreMergeOfferLevel = nextLevel;
        Records.Upgrade.Save();
        pricedOffer = popup;
        new SaleView(popup).Price?.Text = ore.GetPriceText();
        popup.SetOfferImage(ore.offerSprite);
        popup.SetDescription($"Level {level}");
        popup.OnDirectClaimedAction += () =>
            OfferStatic.BuyFrom(popup, iapOreOfferData.DirectClaimVelmorParams, ore);
        popup.AddCloseButtonAction(() =>
        {
            pricedOffer = null;
            ShowMergeOffer(lastOfferedOreLevel);
        });
        return true;
    }

    /// <summary>`nextLevel` is the player level that the one after this waits for.</summary>
    static bool IsPricedOfferDue(out int nextLevel)
    {
        OfferRule rule = SwordRemote.IapOreMergeOfferSettings;
        int level = Records.Core.ActiveLevelNumber;
        // At player level 12 with an interval of 3, the next one is due from 15, whether this one
        // is bought or not.
        nextLevel = level + rule.Interval;
        return rule.IsOn
            && rule.FirstLevel <= level
            && Records.Upgrade.LastIAPOreMergeOfferLevel <= level;
    }

    // ---- for an advertisement ----

    /// <summary>More ores of the level that was just merged, once for each result.</summary>
    public void ShowMergeOffer(int targetOreLevel)
    {
        int level = targetOreLevel - 1;
        if (
            targetOreLevel < SwordRemote.OreOfferStartLevel
            || Records.Ore.ActiveLastMergedOfferLevel >= targetOreLevel
        )
            return;
        // Comes after the returns above, so a lesser merge leaves an open offer alone.
        Close(ref mergeOffer);
        if (mergeOreOfferData?.OpenPopup(null) is not { } popup)
            return;
        // Written only once the popup is open, so a failed opening doesn't use up the level. After
        // 8 is stored, results of 8 and below bring no offer.
        Records.Ore.ActiveLastMergedOfferLevel = targetOreLevel;
        mergeOffer = popup;
        popup.SetDescription($"Level {level}");
        ShowOre(level, new ModelView(popup).Thing);
        int firstLevel = OfferRemote.ForgeExtrasStartLevel;
        int extra = OfferStatic.SetDoubleOfferExtrasRoot(popup, 1, "+", " More Ore", firstLevel);
        popup.OnRewardedClaimedAction += () =>
        {
            for (int i = 0; i < 1 + Math.Max(extra, 0); i++)
                board.SpawnOre(level);
            mergeOffer = null;
        };
        popup.AddCloseButtonAction(() => mergeOffer = null);
    }

    /// <summary>
    /// Makes a copy for display that enters neither the board's list nor the record, so `MergeOres`
    /// would ignore it.
    /// </summary>
    void ShowOre(int level, Entity? root)
    {
        if (root == null || board.GetOreTemplate(level)?.Copy(root) is not { } ore)
            return;
        ore.CheckSwordMode();
        ore.Entity.MoveToShowroom();
        // The template may belong to another level when this one has none of its own.
        ore.ChangeOreLevel(level);
        ore.SetText();
        ore.Rb?.Held = true;
    }
}
