/*
 * Runs the popups after a victory as a chain in which the end of one step starts the next, down to
 * CloseBattleArea; a step that neither opens a popup nor calls the next would leave the player in
 * the arena. OpenWinUIWindow starts it, and CheckSpin is its last step. RewardedArmorIndex says
 * which armour is due, and DeclinedArmorIndex, compared with it, tells whether a reminder is due
 * before a later fight. The reminder uses the same armour popup but goes on to an action of its
 * caller.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

/// <summary>
/// What a won fight brings, one popup after the other: a diamond when the league is through, a piece of
/// armour or money, and a spin with the climb on the board. A popup that can't open counts as closed.
/// </summary>
public sealed partial class BattleManager
{
    // Of a gift of money, in thousands.
    const int LeastGift = 10;
    const int MostGift = 19;
    const int Thousand = 1000;

    const float SecondsOfGift = 3;
    const float SecondsOfSpin = 1;

    const float CompareRate = 50;
    /// <summary>
    /// Lives only as long as this manager and is not saved. It is set once a popup has really
    /// opened, so a failed try may be repeated.
    /// </summary>
    bool isReminderShown;

    /// <summary>
    /// Read from the save each time, so after GiveArmorToPlayer it already means the next reward.
    /// </summary>
    static int RewardIndex => Records.Battle.RewardedArmorIndex;

    /// <summary>
    /// False without a catalogue too, and then a victory brings money.
    /// </summary>
    bool HasReward(int index) => rewardedArmorCatalog?.HasArmor(index) == true;

    public void OpenWinUIWindow()
    {
        // CheckLeagueFinished returns true when it has opened the diamond popup, whose closing
        // then calls ShowRewardedPopup; calling it here as well would start the chain twice.
        if (inBattleArea && !CheckLeagueFinished())
            ShowRewardedPopup();
    }

    // ---- the diamond ----

    public bool CheckLeagueFinished()
    {
        // CheckLeague moved this index on at the kill, so it already points to the diamond just
        // won: index 2 is shown as Edge +3. At the last diamond the index stays where it is.
        int index = Records.Battle.BattleDiamondIndex;
        // Without a diamond catalogue the count is 0, so no index from 0 up gets through.
        if (!isLeagueCompleted || index >= DiamondCount)
            return false;
        if (battleDiamondPresentData?.OpenPopup(null) is not { } popup)
            return false;
        popup.SetTitle("YOU EARNED");
        popup.SetDirectClaimButton("CONTINUE", null);
        popup.SetDescription(battleDiamondCatalog?.At(index)?.label ?? "");
        var view = new DiamondView(popup);
        ShowSword(view);
        Say(view.Forge, "Forge:", $"+{ForgeLevelsOfDiamond}");
        Say(view.Edge, "Edge:", $"+{index + 1}");
        popup.OnPopupClosedAction += ShowRewardedPopup;
        return true;
    }

    static void Say((Label? Name, Label? Amount) line, string name, string amount)
    {
        line.Name?.Text = name;
        line.Amount?.Text = amount;
    }

    /// <summary>With its new diamond.</summary>
    void ShowSword(DiamondView view)
    {
        bool isAxe = SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);
        var root = isAxe ? view.Axe : view.Sword;
        if (swordTemplateCatalog?.GetSwordModeTemplate?.Copy(root) is not { } sword)
            return;
        // The parts asked for below belong to the built sword, so the building comes first.
        sword.BuildSword(ignoreBuiltEvent: true, useDefault: false, ignoreSuper: true);
        sword.GetSwordPart(SwordPartsType.Power)?.HideImplants();
        sword.GetSwordPart(SwordPartsType.Durability)?.CheckDiamond();
        sword.Entity.MoveToShowroom();
    }

    // ---- armour or money ----

    public void ShowRewardedPopup()
    {
        // Has to be asked before ShowArmorPopup, which takes the catalogue and the index for
        // granted.
        if (!HasReward(RewardIndex))
        {
            ShowGift();
            return;
        }
        if (
            ShowArmorPopup(battleWinOfferData, RewardIndex, out var armor, out var preview)
            is not { } popup
        )
        {
            CheckSpin();
            return;
        }
        popup.OnRewardedClaimedAction += () =>
        {
            // The armour is given and saved before the next popup, so it isn't lost if the game is
            // closed there. The spin waits until that popup is closed.
            GiveArmorToPlayer(armor);
            ShowPresentRewardPopup(preview, armor.displayName, CheckSpin);
        };
        popup.AddCloseButtonAction(() =>
        {
            DeclineArmor();
            CheckSpin();
        });
    }

    static void DeclineArmor()
    {
        // Brings this index level with RewardedArmorIndex when it was one behind: with 3 and 2,
        // declining gives 3 and 3, which ShowSkinReminderPop takes as a declined armour. The
        // reward index stays, so the same piece is due again.
        Records.Battle.DeclinedArmorIndex++;
        Records.Battle.Save();
    }

    /// <summary>Whoever closes it by hand while the coins still fly goes on at once, and only once.</summary>
    void ShowGift()
    {
        if (battleGiftOfferData?.OpenPopup(null) is not { } popup)
        {
            CheckSpin();
            return;
        }
        // Whole thousands: a roll of 12 gives 12,000. The + 1 is meant to let MostGift itself come
        // up.
        int value = Dice.Int(LeastGift, MostGift + 1) * Thousand;
        popup.OnRewardedClaimedAction += () =>
        {
            popup.ActivateRewarded(false);
            CoinSpawner.Instance?.IncreaseScoreWithCoinBurst(value);
            CloseLater(popup, SecondsOfGift);
        };
        popup.OnPopupClosedAction += CheckSpin;
    }

    static void CloseLater(PopupBase popup, float seconds) =>
        Tween.Delay(
            seconds,
            () =>
            {
                // The player may have closed it by hand during the wait.
                if (popup.IsAlive())
                    popup.ClosePopup();
            }
        );

    public void GiveArmorToPlayer(BattleArmorPieceBase armorPiece)
    {
        var armor = player?.armorHandler;
        if (armorPiece is BattleArmorPiece piece)
            armor?.AddArmor(piece);
        else if (armorPiece is BattleMultipleArmorPieces pieces)
            armor?.AddMultipleArmor(pieces);
        // Both indices move together, so the distance between them stays the same: 3 and 2 become
        // 4 and 3.
        Records.Battle.RewardedArmorIndex++;
        Records.Battle.DeclinedArmorIndex++;
        Records.Battle.Save();
    }

    public PopupOffer? ShowArmorPopup(
        PopupDataOffer? offerData,
        int rewardedIndex,
        out BattleArmorPieceBase rewardedArmor,
        out BattleArmorPieceBase? cloneMesh
    )
    {
        // Set even when no popup opens and null is returned. The index must have passed HasReward.
        rewardedArmor = rewardedArmorCatalog!.GetArmor(rewardedIndex);
        cloneMesh = null;
        if (offerData?.OpenPopup(null) is not { } popup)
            return null;
        // Taken before GiveArmorToPlayer can change what is worn, so it shows the state before the
        // reward.
        var before = OldRatings(rewardedIndex, rewardedArmor);
        var now = Ratings.Of(rewardedArmor);
        // Only the old ratings are converted, each against its new one. Mind the order of defence,
        // damage and stamina: all are int, so the compiler wouldn't notice a swap.
        before = new Ratings(
            Convert("Battle_Defense_", before.Defense, now.Defense, popup),
            Convert("Battle_Damage_", before.Damage, now.Damage, popup),
            Convert("Battle_Stamina_", before.Stamina, now.Stamina, popup)
        );
        var view = new ArmourView(popup);
        Compare(view.Defense, now.Defense, before.Defense);
        Compare(view.Stamina, now.Stamina, before.Stamina);
        Compare(view.Damage, now.Damage, before.Damage);
        // The caller gets this copy too and may carry it over to the present popup.
        cloneMesh = rewardedArmor.Copy(view.StandOf(rewardedArmor));
        cloneMesh.Entity.MoveToShowroom();
        popup.SetDescription(rewardedArmor.displayName);
        return popup;
    }

    static void Compare((Label? Now, Label? Before) rating, int now, int before)
    {
        // The number is put into the text that the label already has, so that text must hold a
        // place for it.
        rating.Now?.Text = StringReplacer.ReplaceValue(rating.Now.Text, $"{now}");
        rating.Before?.Text = StringReplacer.ReplaceValue(rating.Before.Text, $"{before}");
    }

    /// <summary>
    /// Takes the new rating by value, so whatever the call does to its ref argument stays in here.
    /// The cast drops the fraction: 40.9 becomes 40.
    /// </summary>
    static int Convert(string id, int before, float now, PopupOffer popup) =>
        (int)OfferStatic.ConvertCompareValues(id, before, ref now, popup, CompareRate);

    /// <summary>How good an armour is.</summary>
    readonly record struct Ratings(int Defense, int Damage, int Stamina)
    {
        public static Ratings Of(BattleArmorPieceBase armor) =>
            new(armor.defenseRating, armor.damageRating, armor.staminaRating);

        public static Ratings operator +(Ratings one, Ratings other) =>
            new(
                one.Defense + other.Defense,
                one.Damage + other.Damage,
                one.Stamina + other.Stamina
            );
    }

    /// <summary>Those of the reward before, or else of what the player wears in its place.</summary>
    Ratings OldRatings(int rewardedIndex, BattleArmorPieceBase reward)
    {
        // A group is measured against the sum of what is worn in its slots: defences of 5 and 7
        // and an empty slot make 12.
        if (reward is BattleMultipleArmorPieces group)
        {
            var sum = new Ratings();
            foreach (var piece in group.armorPieces)
                sum += WornRatings(piece.armorPieceData.slotType);
            return sum;
        }
        if (rewardedArmorCatalog?.GetOldArmor(rewardedIndex) is { } old)
            return Ratings.Of(old);
        // Whatever is not a group must be a BattleArmorPiece, or the cast throws.
        return WornRatings(((BattleArmorPiece)reward).armorPieceData.slotType);
    }

    Ratings WornRatings(ArmorSlotType slot)
    {
        var worn = Records.Battle.PlayerArmors?.Find(piece => piece.slotType == slot);
        // An empty slot, a missing catalogue or a piece that isn't found counts as zero in all
        // three ratings.
        return worn != null && armorCatalog?.Find(worn) is { } piece ? Ratings.Of(piece) : default;
    }

    public void ShowPresentRewardPopup(
        BattleArmorPieceBase? cloneMesh,
        string desc,
        Action? onFinishedAction
    )
    {
        if (battlePresentRewardOfferData?.OpenPopup(null) is not { } popup)
        {
            // The caller's next step runs even without a popup, or the chain would stop here.
            onFinishedAction?.Invoke();
            return;
        }
        popup.SetDescription(desc);
        // The preview was made for the popup before and may be gone with it; then only the name is
        // shown.
        if (cloneMesh.IsAlive())
        {
            var preview = cloneMesh.Entity;
            // Drops the place it had on the old stand; the lines below centre it on the new one,
            // unturned and at its normal scale.
            preview.SetParent(new ArmourView(popup).StandOf(cloneMesh), keepPlace: false);
            preview.LocalPosition = Vector3.Zero;
            preview.LocalRotation = Quaternion.Identity;
            preview.LocalScale = Vector3.One;
        }
        popup.OnPopupClosedAction += () => onFinishedAction?.Invoke();
    }

    // ---- the spin ----

    public void CheckSpin()
    {
        if (ShowSpinOffer() is not { } popup)
        {
            CloseBattleArea();
            return;
        }
        // Leaving hangs on the closing alone, so closing by hand and the timed close after a claim
        // both end here.
        popup.OnPopupClosedAction += CloseBattleArea;
        bool hasBoard = BattleRemote.EnableLeaderboard;
        var view = new VictoryView(popup);
        // One of the two views is shown, depending on the leaderboard switch.
        view.Plain?.Shown = !hasBoard;
        view.Board?.Shown = hasBoard;
        if (hasBoard)
            view.Board?.Below<LeaderboardController>(hidden: true)?.SetLeaders(downgrade: false);
    }

    public PopupOffer? ShowSpinOffer()
    {
        if (battleSpinOfferData?.OpenPopup(null) is not { } popup)
            return null;
        popup.OnRewardedClaimedAction += () =>
        {
            // Switched off for the second until CloseLater closes the popup.
            popup.ActivateRewarded(false);
            CloseLater(popup, SecondsOfSpin);
        };
        return popup;
    }

    // ---- before the next fight ----

    /// <summary>An armour that was declined once is offered again, once.</summary>
    public PopupOffer? ShowSkinReminderPop(Action? onClosedAction)
    {
        if (isReminderShown)
            return null;
        var saved = Records.Battle;
        // Equal indices mean that the armour now due was turned down. With 3 and 3 piece 3 is
        // offered again; with 4 and 3 nothing was declined.
        bool wasDeclined =
            Math.Abs(saved.DeclinedArmorIndex) == Math.Abs(saved.RewardedArmorIndex)
            && HasReward(saved.DeclinedArmorIndex);
        return wasDeclined ? ShowBeginningPopup(onClosedAction) : null;
    }

    public PopupOffer? ShowBeginningPopup(Action? onPresentClosedAction)
    {
        // On null the action is not called, here or below, so the caller has to go on by itself.
        if (isReminderShown || !HasReward(RewardIndex))
            return null;
        if (
            ShowArmorPopup(battleReminderOfferData, RewardIndex, out var armor, out var preview)
            is not { } popup
        )
            return null;
        isReminderShown = true;
        popup.AddCloseButtonAction(() => onPresentClosedAction?.Invoke());
        popup.OnRewardedClaimedAction += () =>
        {
            GiveArmorToPlayer(armor);
            // Takes back one of the steps of GiveArmorToPlayer: 3 and 3 became 4 and 4, and this
            // leaves 4 and 3. Otherwise the next armour would count as declined before it was ever
            // offered.
            Records.Battle.DeclinedArmorIndex--;
            Records.Battle.Save();
            ShowPresentRewardPopup(preview, armor.displayName, onPresentClosedAction);
        };
        return popup;
    }
}
