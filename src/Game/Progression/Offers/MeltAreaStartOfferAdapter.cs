/*
 * Runs a chain of offers at the forge, starting on the first frame. StartOfferWaterfall asks the
 * checks in order; a check returns true once its popup is open, which ends the pass, and closing
 * that popup starts another pass or plans one. Saved levels, session flags and the turns kept by
 * OfferRules stop the same offer from coming back in every pass. The element offer also builds a
 * display sword, which moves on to the present popup when the element is taken.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// What awaits the player at the forge: super ores, a weapon that has opened since his last visit, better
/// ores to buy, and another element for the sword. The first that is due opens; closing it lets the next
/// one come.
/// </summary>
public sealed class MeltAreaStartOfferAdapter : Component
{
    const string OreGap = "<ore>";

    /// <summary>Before another look whether the next one may come.</summary>
    const float WaitingPause = .2f;

    public SwordTemplateCatalog? swordTemplateCatalog;
    public ElementalSwordCatalog? elementalSwordCatalog;
    public PopupDataOffer? elementalOfferData;
    public PopupDataOffer? elementalPresentData;
    public PopupDataOffer? oreLevelOfferData;

    /// <summary>By level, from 1 on.</summary>
    public List<object> oreSpriteList = [];
    public PopupDataOffer? superOreOffer;
    public PopupDataOffer? superOreIAPOffer;
    public IAPProductBase? superOreIAPProduct;

    readonly BusListener bus = new();
    /// <summary>
    /// The planned next look, kept so that the release button can stop it.
    /// </summary>
    Tween? waiting;

    /// <summary>The one that shows the next element.</summary>
    public SwordBase? DisplaySword { get; private set; }

    List<ElementalSwordData> Elements => elementalSwordCatalog?.elementalSwordDataList ?? [];

    protected override void OnFirstFrame()
    {
        StartOfferWaterfall();
        UpdateSwordElementText();
        // Once the player releases, a planned look must not open an offer any more; the label is
        // written again from the saved element.
        bus.Hear<OnReleaseButtonClickedREvent>(_ =>
        {
            waiting.Stop();
            UpdateSwordElementText();
        });
    }

    public void StartOfferWaterfall()
    {
        // Delayed calls and popup callbacks lead here and may come after the component is gone,
        // hence the test for being alive.
        if (!Records.Core.IsTutorialComplete || !this.IsAlive())
            return;
        if (OfferStatic.IsCovered)
        {
            // Something covers the screen, so the look is put off by .2 s, again and again until
            // the view is free.
            GoOnSoon();
            return;
        }
        bool isSword = GameModeHelper.IsTargetGameMode(GameModesType.Sword);
        // The order is the priority: || stops at the first true, so later checks aren't asked and
        // don't use up their turn. && binds tighter, so isSword guards just the check beside it. A
        // missing SwordModeManager counts as nothing shown.
        _ =
            CheckSuperOreIAPOffer()
            || isSword && CheckSuperOreOffer()
            || isSword && Singleton.Get<SwordModeManager>()?.CheckStartOffers(GoOnSoon) == true
            || CheckOreLevelOffer()
            || isSword && CheckElementalOffer();
    }

    /// <summary>A new weapon may open a board of its own: what came at once would go with the old one.</summary>
    void GoOnSoon() => waiting = Tween.Delay(WaitingPause, StartOfferWaterfall);

    /// <summary>The board names the element of the sword.</summary>
    public void UpdateSwordElementText()
    {
        // Math.Clamp throws if its upper bound is below the lower one, and an empty list would
        // give -1.
        if (Elements.Count == 0)
            return;
        // A saved level outside the catalog falls back to the nearest element: with 4 elements,
        // level 5 shows index 3.
        int element = Math.Clamp(Records.Ore.ElementalLevel, 0, Elements.Count - 1);
        Singleton.Get<MergeController>()?.elementText?.Text = Elements[element].StoreName;
    }

    // ---- super ores ----

    bool CheckSuperOreIAPOffer()
    {
        // TakeTurn writes the level to the save, so the ore limit and the product are tested
        // before it and the popup is opened after it.
        if (
            Records.Ore.ClaimedSuperOreCount >= SessionStatic.MaxSuperOreCount
            || superOreIAPProduct is not { } product
            || !OfferRules.TakeTurn(
                ProgressionRemote.SuperOreSettings,
                ProgressionRemote.SuperOreLevels,
                ref Records.Offer.LastShownSuperOreOfferLevel
            )
            || superOreIAPOffer?.OpenPopup(null) is not { } popup
        )
            return false;
        // The amount comes from the first entry of the product: "3" reads "3X", and a product
        // without entries reads "1X".
        popup.SetDescription(
            $"{product.iapOfferDataList.FirstOrDefault()?.ProductValueText ?? "1"}X"
        );
        popup.SetOfferImage(product.offerSprite);
        new SaleView(popup).Price?.Text = product.GetPriceText();
        var report = superOreIAPOffer.DirectClaimVelmorParams.Set("product", product.storeKey);
        popup.AddDirectClaimEvent(() => OfferStatic.BuyFrom(popup, report, product));
        popup.OnPopupClosedAction += StartOfferWaterfall;
        return true;
    }

    /// <summary>For one that lay on the road.</summary>
    bool CheckSuperOreOffer()
    {
        if (!SessionStatic.SuperOreCollected)
            return false;
        // The flag is cleared before the limit and the popup are tried, so one find leads to one
        // attempt, whatever comes of it.
        SessionStatic.SuperOreCollected = false;
        if (Records.Ore.ClaimedSuperOreCount >= SessionStatic.MaxSuperOreCount)
            return false;
        if (superOreOffer?.OpenPopup(null) is not { } popup)
            return false;
        OfferStatic.SetCommonOfferExtrasRoot(popup, 0);
        popup.OnRewardedClaimedAction += () => Singleton.Get<MergeController>()?.TakeSuperOre();
        popup.OnPopupClosedAction += StartOfferWaterfall;
        return true;
    }

    // ---- better ores to buy ----

    /// <summary>One free tap takes it: all that can be earned is balanced on it.</summary>
    bool CheckOreLevelOffer()
    {
        // Saved is the level the player has, target the one he could have. As the sprite list
        // begins with level 1, index saved is the picture of the next level; the last test keeps
        // that index inside the list.
        int saved = Records.Ore.ActiveMinimumOreLevel;
        int target = OreHelper.GetMinimumOreLevel();
        if (
            !ProgressionRemote.OreLevelUpSettings.Value
            || target <= 1
            || saved >= target
            || saved >= oreSpriteList.Count
        )
            return false;
        string key = SessionStatic.IsAxeProgressActive ? "Ore_Axe" : "Ore";
        // The turn is counted by the saved ore level, not by the level being played, so the offer
        // can return once the minimum ore has risen. Axe and sword have separate keys.
        if (!OfferRules.TakeTurn(saved, "MinOreLevel", key))
            return false;
        if (oreLevelOfferData?.OpenPopup(null) is not { } popup)
            return false;
        popup.IgnoreAd = true;
        popup.SetOfferImage(oreSpriteList[saved]);
        // With 2 saved, the picture is at index 2 and the text names level 3.
        popup.SetDescription(popup.GetDescription().Replace(OreGap, $"{saved + 1}"));
        OfferStatic.SetCommonOfferExtrasRoot(popup, 0);
        popup.OnClaimedCommonAction += () => Singleton.Get<MergeUI>()?.LevelUpMinimumOre();
        popup.AddCloseButtonAction(StartOfferWaterfall);
        return true;
    }

    // ---- elements ----

    bool CheckElementalOffer()
    {
        // The interval runs from the last time shown: with interval 3 and last level 10, level 12
        // is too early and 13 is due. The bounds on next keep both Elements[next - 1] and
        // Elements[next] valid.
        OfferRule rule = ProgressionRemote.ElementSettings;
        int level = OfferRules.SwordLevel;
        int next = Records.Ore.ElementalLevel + 1;
        if (
            !rule.IsOn
            || rule.FirstLevel >= level
            || level - Records.Offer.LastMeltElementalOfferShownLevel < rule.Interval
            || next < 1
            || next >= Elements.Count
        )
            return false;
        if (elementalOfferData?.OpenPopup(null) is not { } popup)
            return false;
        // The level is saved after the popup has opened, so an offer that couldn't open stays due.
        Records.Offer.LastMeltElementalOfferShownLevel = level;
        Records.Offer.Save();
        ShowElement(popup, Elements[next - 1], Elements[next], next);
        popup.OnRewardedClaimedAction += () => TakeElement(Elements[next]);
        popup.AddCloseButtonAction(StartOfferWaterfall);
        return true;
    }

    void ShowElement(
        PopupOffer popup,
        ElementalSwordData current,
        ElementalSwordData target,
        int level
    )
    {
        // Not null here: the popup that was passed in has been opened from this offer.
        elementalOfferData!.RewardedParams.Set("element_name", target.DisplayName);
        popup.SetTitle("Element Upgrade");
        popup.SetDescription(target.DisplayName);
        var sword = MeltSword(new ModelView(popup).Thing);
        sword?.CheckElemental(level, false);
        sword?.HideImplants();
        float next = target.displayPowerValue;
        // next goes in by ref and may come back changed, so both texts must be made after this
        // call.
        float now = OfferStatic.ConvertCompareValues(
            "Elemental Current",
            current.displayPowerValue,
            ref next,
            popup,
            ProgressionRemote.ElementRate
        );
        var view = new UpgradeView(popup);
        view.HideLines();
        view.Show(0, "Power", $"+{Numbers.Text(now)}%", $"+{Numbers.Text(next)}%");
        OfferStatic.SetCommonOfferExtrasRoot(popup, 0);
    }

    void TakeElement(ElementalSwordData element)
    {
        // The element is saved before the present is opened, so the player keeps it even if that
        // popup can't open.
        Records.Ore.ElementalLevel++;
        Records.Ore.Save();
        UpdateSwordElementText();
        if (elementalPresentData?.OpenPopup(null) is not { } present)
            return;
        present.SetDescription(element.DisplayName);
        if (new ModelView(present).Thing is not { } root || !DisplaySword.IsAlive())
            return;
        // The sword already built for the offer is moved over instead of being copied again; its
        // local placement is reset because the parent is new.
        DisplaySword.Entity.SetParent(root);
        DisplaySword.Entity.ResetLocal();
    }

    /// <summary>The weapon as the player has it, for a panel.</summary>
    SwordBase? MeltSword(Entity? parent)
    {
        // The former model is removed first, so that repeated offers don't pile up display swords.
        if (DisplaySword.IsAlive())
            DisplaySword.Entity.Remove();
        DisplaySword = swordTemplateCatalog?.GetSwordModeTemplate?.Copy(parent);
        if (DisplaySword is not { } sword)
            return null;
        sword.IsDisplaySword = true;
        sword.DisposeREvents();
        sword.BuildSword(ignoreBuiltEvent: true, useDefault: true, ignoreSuper: true);
        sword.Entity.MoveToShowroom();
        return sword;
    }
}
