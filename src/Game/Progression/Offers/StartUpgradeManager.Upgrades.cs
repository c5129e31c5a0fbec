/*
 * Offers lasting upgrades in popups and applies them once the reward is claimed: the sword's
 * helper, its ammo, a star for a kind of target, and three unlocks for the gun run. A check asks
 * whether the level is due and whether there is something to give, then opens the offer and
 * returns true only if it opened. The claim handler on that popup opens a second one, the present,
 * and then raises the upgrade. Helper and gun offers share Offer, ShowLines and Present through
 * the Upgrade record; stars go through OfferStar and PresentStar instead.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Progression;

/// <summary>Upgrades that stay, for an advertisement each: of the helper, its bullets, a kind of target.</summary>
public sealed partial class StartUpgradeManager
{
    const float StarSeconds = .5f;

    public PopupDataOffer? swordHelperOfferData;
    public PopupDataOffer? swordHelperAmmoOfferData;
    /// <summary>
    /// The present for both the helper and its ammo; a star has its own in
    /// swordItemUpgradePresentData.
    /// </summary>
    public PopupDataOffer? swordPresentOfferData;
    public PopupDataOffer? swordItemUpgradeOfferData;
    public PopupDataOffer? swordItemUpgradePresentData;
    public PopupDataOffer? shooterSkinInfoOfferLabel;
    public PopupDataOffer? shooterSkinOfferNoInfo;
    public PopupDataOffer? shooterPresentOffer;
    public UpgradeData? helperGunDefaultData;
    public ShooterShowroomData? shooterShowroomData;

    /// <summary>What the next level is like: its model, on its stand, and its numbers now and then.</summary>
    readonly record struct Upgrade(
        string Name,
        Entity? Model,
        int Stand,
        IEnumerable<(string Label, Vector2 Values)> Lines
    )
    {
        public static Upgrade Of(SwordHelperShowroomData data) =>
            new(
                data.name,
                data.showRoomTemplate,
                data.ShowroomIndex,
                data.panelDataList.Select(line => (line.label, line.value))
            );

        /// <summary>
        /// Without haveInfo there are no lines, so ShowLines only hides the rows and infoCardList
        /// is not read.
        /// </summary>
        public static Upgrade Of(ShowRoomData data) =>
            new(
                data.name,
                data.showroomObjBlueprint,
                data.showroomIndex,
                data.haveInfo
                    ? data.infoCardList.Select(card => (card.labelName, card.infoValues))
                    : []
            );
    }

    /// <summary>`report` names it, `linesId` keeps what its numbers promised.</summary>
    PopupOffer? Offer(
        PopupDataOffer? offer,
        Upgrade upgrade,
        string title,
        string report,
        string linesId
    )
    {
        if (Open(offer) is not { } popup)
            return null;
        // Set while the offer opens, before a claim can come: report SwordHelper and an upgrade
        // named Bow give SwordHelper_Bow.
        offer!.RewardedParams.Set("pop_name", $"{report}_{upgrade.Name}");
        popup.SetTitle(title);
        popup.SetDescription(upgrade.Name);
        Show(upgrade.Model, popup, upgrade.Stand);
        ShowLines(popup, upgrade, linesId);
        // Closing this offer asks for offers again, which is how one follows the other.
        popup.AddCloseButtonAction(CheckOffersAgain);
        return popup;
    }

    /// <summary>
    /// When no present can open, onClosed still runs, so whatever waits for it goes on. It then
    /// runs at once, before the caller has applied the upgrade.
    /// </summary>
    static void Present(PopupDataOffer? present, Upgrade upgrade, Action? onClosed = null)
    {
        if (present?.OpenPopup(null) is not { } popup)
        {
            onClosed?.Invoke();
            return;
        }
        popup.SetDescription(upgrade.Name);
        // Adding a null handler changes nothing, so onClosed needs no check here.
        popup.OnPopupClosedAction += onClosed;
        new UpgradeView(popup).HideLines();
        Show(upgrade.Model, popup, upgrade.Stand);
    }

    static void Show(Entity? model, PopupOffer popup, int stand)
    {
        // The model is copied under the stand, so the template in the data stays as it is. Without
        // a stand or a model the popup just shows none.
        if (new ModelView(popup).Stand(stand) is { } root)
            model?.Copy(root).MoveToShowroom();
    }

    static void ShowLines(PopupOffer popup, Upgrade upgrade, string id)
    {
        var view = new UpgradeView(popup);
        view.HideLines();
        foreach (var (line, (label, values)) in upgrade.Lines.Take(UpgradeView.MostLines).Index())
        {
            float next = values.Y;
            // The call can change next through the ref, so both texts are made after it. The key
            // joins id and row number, Sword_Helper_ and row 0 giving Sword_Helper_0; reordering
            // the lines therefore shifts their keys.
            float now = OfferStatic.ConvertCompareValues(
                $"{id}_{line}",
                values.X,
                ref next,
                popup,
                ProgressionRemote.OfferLabelRate
            );
            view.Show(line, label, Numbers.Text(now), Numbers.Text(next));
        }
    }

    // ---- the helper of the sword ----

    bool CheckSwordHelperOffer(Action? onPresentClosed)
    {
        if (
            !OfferRules.CheckLastShownLevel(ProgressionRemote.HelperSettings, "SwordHelperUpgrades")
            || Singleton.Get<SwordHelperManager>() is not { } helper
            || !helper.TryGetShowroomObjForHelper(out var data)
        )
            return false;
        var upgrade = Upgrade.Of(data);
        if (
            Offer(swordHelperOfferData, upgrade, "Helper", "SwordHelper", "Sword_Helper_")
            is not { } popup
        )
            return false;
        // The upgrade was read when the offer opened, and the present opens before the helper's
        // level goes up, so it shows the one that was promised.
        popup.OnRewardedClaimedAction += () =>
        {
            Present(swordPresentOfferData, upgrade, onPresentClosed);
            helper.UpgradeHelper();
        };
        return true;
    }

    bool CheckSwordHelperAmmoOffer()
    {
        // Here the helper comes before the level rule: without one the rule is not asked at all.
        if (
            Singleton.Get<SwordHelperManager>() is not { } helper
            || !helper.CheckHaveHelper()
            || !OfferRules.CheckLastShownLevel(
                ProgressionRemote.HelperAmmoSettings,
                "SwordHelperAmmoUpgrades"
            )
            || !helper.TryGetShowroomObjForHelperBullet(out var data)
        )
            return false;
        var upgrade = Upgrade.Of(data);
        if (
            Offer(
                swordHelperAmmoOfferData,
                upgrade,
                "Ammo",
                "SwordHelperAmmo",
                "Sword_Helper_Ammo_"
            )
            is not { } popup
        )
            return false;
        popup.OnRewardedClaimedAction += () =>
        {
            Present(swordPresentOfferData, upgrade);
            helper.UpgradeHelperBullet();
        };
        return true;
    }

    // ---- a star for a kind of target ----

    /// <summary>
    /// One for the next kind in turn. Whoever asks for it says where, and what follows the present.
    /// </summary>
    public override bool CheckSwordItemUpgrade(
        out PopupOffer? shownOffer,
        OfferRule rule,
        string saveName,
        string source,
        Action? onPresentClosed
    )
    {
        // The chain below can stop before OfferStar sets the out value, so it starts as null.
        shownOffer = null;
        return OfferRules.CheckLastShownLevel(rule, saveName)
            && Singleton.Get<SliceTargetManager>() is { } targets
            && targets.TryGetSliceTargetOfferData(out var kind)
            && OfferStar(out shownOffer, kind, saveName, source, onPresentClosed);
    }

    bool OfferStar(
        out PopupOffer? shownOffer,
        SliceTargetShowRoomData kind,
        string saveName,
        string source,
        Action? onPresentClosed
    )
    {
        shownOffer = Open(swordItemUpgradeOfferData);
        if (shownOffer is not { } popup)
            return false;
        string name = kind.ShowroomName;
        swordItemUpgradeOfferData!.RewardedParams.Set("pop_name", $"{saveName}_{name}_{source}");
        popup.SetDescription(name);
        ShowTarget(kind, popup);
        // Read once and captured by the claim handler, so offer and present show the same count:
        // star level 0 gives 2 stars, level 1 gives 3.
        int stars = Singleton.Get<SliceTargetManager>()!.GetMyStarLevel(kind.ID) + 2;
        var view = new StarView(popup);
        view.ShowStars(0);
        for (int star = 1; star <= stars; star++)
            ShowStarsLater(view, popup, star);
        int forgeLevels = SetItemUpgradeTexts(view, kind, stars);
        // The present asks the manager for this kind's ratios again, so it opens before
        // UpgradeSliceTarget. The forge gets the captured forgeLevels, the number the offer
        // showed.
        popup.OnRewardedClaimedAction += () =>
        {
            CheerFirstStar();
            PresentStar(kind, stars, onPresentClosed);
            Singleton.Get<ForgeManager>()?.LevelUpForge(forgeLevels);
            Singleton.Get<SliceTargetManager>()?.UpgradeSliceTarget(kind.ID);
        };
        return true;
    }

    /// <summary>
    /// Lights the stars one after the other: 3 of them come at .5, 1 and 1.5 seconds. Being a
    /// method, it gives each delay its own count; a lambda inside the loop would share the loop
    /// variable and see only its last value.
    /// </summary>
    static void ShowStarsLater(StarView view, PopupOffer popup, int count) =>
        Tween.Delay(
            count * StarSeconds,
            () =>
            {
                // The popup may be closed before the last delay ends.
                if (popup.IsAlive())
                    view.ShowStars(count);
            }
        );

    /// <summary>Only what it looks like.</summary>
    static void ShowTarget(SliceTargetShowRoomData kind, PopupOffer popup)
    {
        if (new ModelView(popup).Target is not { } root)
            return;
        if (kind.ShowroomObj?.Entity.Copy(root) is not { } model)
            return;
        // The copy is only to be looked at, so the parts that make it a target go, first those
        // below it and then the target itself. The object in the data keeps them.
        foreach (var part in model.AllBelow<SliceTargetComponentBase>(hidden: true))
            part.Remove();
        model.Get<Targets.SliceTargetBase>()?.Remove();
        model.MoveToShowroom();
    }

    /// <summary>Income, forge levels and chance of an ore; returns the forge levels.</summary>
    static int SetItemUpgradeTexts(StarView view, SliceTargetShowRoomData kind, int stars)
    {
        const float MostForgeLevels = 10;
        var targets = Singleton.Get<SliceTargetManager>()!;
        // Grows in proportion to the stars: half of MostStars gives 5, and from MostStars on it
        // stays at 10. The float constant keeps the division from dropping fractions.
        int forgeLevels = Numbers.Round(
            Math.Clamp(MostForgeLevels * stars / StarView.MostStars, 0, MostForgeLevels)
        );
        float chance = targets.GetOreChanceRatio(kind.ID);
        // Added after the clamp, so the sum can pass 10: level 2 adds 2 forge levels and .2 to the
        // chance.
        if (OfferStatic.CurrentRewardedBasedOfferType == RewardedBasedOfferModeTypes.AdjustRewards)
        {
            int level = OfferStatic.GetRewardedBaseOfferLevel();
            forgeLevels += level;
            chance += level * .1f;
        }
        view.Income?.Text = $"+{Numbers.Text(targets.GetIncomeRatio(kind.ID))}%";
        view.ForgeLevels?.Text = $"+{forgeLevels}";
        view.OreChance?.Text = $"+{Numbers.Text(chance)}%";
        return forgeLevels;
    }

    /// <summary>The first star ever doubles what the sword can take.</summary>
    static void CheerFirstStar()
    {
        if (Records.Remote.IsFirstStarUpgradePurchased)
            return;
        if (Singleton.Get<Player>()?.MeltedSword is { } sword && sword.IsAlive())
            sword.IncreaseDurability(Numbers.Round(sword.CurrentDurability), true);
        // Set even when there was no living sword to strengthen, so this happens at most once for
        // a save.
        Records.Remote.IsFirstStarUpgradePurchased = true;
        Records.Remote.Save();
    }

    void PresentStar(SliceTargetShowRoomData kind, int stars, Action? onClosed)
    {
        if (swordItemUpgradePresentData?.OpenPopup(null) is not { } popup)
        {
            onClosed?.Invoke();
            return;
        }
        popup.SetDescription(kind.ShowroomName);
        popup.OnPopupClosedAction += onClosed;
        var view = new StarView(popup);
        view.ShowStars(stars);
        SetItemUpgradeTexts(view, kind, stars);
        ShowTarget(kind, popup);
    }

    // ---- the gun run ----

    const int ShooterInterval = 4;

    /// <summary>
    /// The first level is a lower bound, not always a turn itself. 7 gives levels 9, 13, 17; 6
    /// gives 6, 10, 14; 5 gives 7, 11, 15. The three callers thus never share a turn; a changed
    /// number can make them collide.
    /// </summary>
    static bool IsShooterTurn(int firstLevel) =>
        OfferRules.ShooterLevel >= firstLevel
        && (OfferRules.ShooterLevel + firstLevel) % ShooterInterval == 0;

    /// <summary>
    /// FirstShooterHelperLevel is a turn of its own, outside the four-level rhythm.
    /// </summary>
    public bool ShowHelperPresentOffer() =>
        (OfferRules.ShooterLevel == FirstShooterHelperLevel || IsShooterTurn(7))
        && OfferToShooter(
            shooterShowroomData?.GetHelper(),
            "Helper",
            "Helper",
            () => shooterShowroomData!.UnlockGunHelper()
        );

    public bool ShowAmmoPresentOffer() =>
        IsShooterTurn(6)
        && OfferToShooter(
            shooterShowroomData?.GetGunBullet(),
            "Ammo",
            "Helper",
            () => shooterShowroomData!.UnlockGunBullet()
        );

    /// <summary>
    /// Arrows are for the helper's gun, so its upgrade must be above level 0; a missing manager or
    /// upgrade fails the pattern, too.
    /// </summary>
    public bool ShowArrowPresentOffer() =>
        IsShooterTurn(5)
        && Singleton.Get<UpgradeManager>()?.GetUpgradeData(helperGunDefaultData?.upgradeName ?? "")
            is { level: > 0 }
        && OfferToShooter(
            shooterShowroomData?.GetHelperBullet(),
            "Arrow",
            "Arrow",
            () => shooterShowroomData!.UnlockGunHelperBullet()
        );

    bool OfferToShooter(ShowRoomData? data, string title, string report, Action unlock)
    {
        // The turn is asked for only when there is something to unlock. Missing showroom data also
        // arrives here as null, which is why the unlock actions can use shooterShowroomData
        // without a check.
        if (data == null || !OfferRules.TakeTurn(OfferRules.ShooterLevel, title, ShooterKey))
            return false;
        var upgrade = Upgrade.Of(data);
        var offer = data.haveInfo ? shooterSkinInfoOfferLabel : shooterSkinOfferNoInfo;
        // The title is more than text: it also goes into TakeTurn and the keys of the lines, such
        // as Ammo_Extras_0. Renaming one changes those keys.
        if (Offer(offer, upgrade, title, report, $"{title}_Extras_") is not { } popup)
            return false;
        popup.OnRewardedClaimedAction += () =>
        {
            Present(shooterPresentOffer, upgrade);
            unlock();
        };
        return true;
    }
}
