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

    /// <summary>The root for a preview of several pieces; those before it have the numbers of the slots.</summary>
    const int GroupRoot = 11;
    const float CompareRate = 50;

    /// <summary>The next one that the viewer shows.</summary>
    int shownArmorCount;
    PopupBase? shownArmor;
    bool isReminderShown;

    static int RewardIndex => Records.Battle.RewardedArmorIndex;

    bool HasReward(int index) => rewardedArmorCatalog?.HasArmor(index) == true;

    public void OpenWinUIWindow()
    {
        if (inBattleArea && !CheckLeagueFinished())
            ShowRewardedPopup();
    }

    // ---- the diamond ----

    public bool CheckLeagueFinished()
    {
        int index = Records.Battle.BattleDiamondIndex;
        if (!isLeagueCompleted || index >= DiamondCount)
            return false;
        if (battleDiamondPresentData?.OpenPopup(null) is not { } popup)
            return false;
        popup.SetTitle("YOU EARNED");
        popup.SetDirectClaimButton("CONTINUE", null);
        popup.SetDescription(battleDiamondCatalog?.At(index)?.label ?? "");
        ShowSword(popup);
        for (int i = 0; i < 3; i++)
            popup.GetAdditionalImage(i)?.Entity.Shown = i < 2;
        popup.SetAdditionalTextField("Forge:", 0);
        popup.SetAdditionalTextField($"+{ForgeLevelsOfDiamond}", 1);
        popup.SetAdditionalTextField("Edge:", 2);
        popup.SetAdditionalTextField($"+{index + 1}", 3);
        popup.OnPopupClosedAction += ShowRewardedPopup;
        return true;
    }

    /// <summary>With its new diamond.</summary>
    void ShowSword(PopupOffer popup)
    {
        const int SwordRoot = 4;
        const int AxeRoot = 5;
        bool isAxe = SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);
        var root = popup.GetAdditionalRoot(isAxe ? AxeRoot : SwordRoot);
        if (swordTemplateCatalog?.GetSwordModeTemplate?.Copy(root) is not { } sword)
            return;
        sword.BuildSword(ignoreBuiltEvent: true, useDefault: true, ignoreSuper: true);
        sword.GetSwordPart(SwordPartsType.Power)?.HideImplants();
        sword.GetSwordPart(SwordPartsType.Durability)?.CheckDiamond();
        sword.Entity.MoveToShowroom();
    }

    // ---- armour or money ----

    public void ShowRewardedPopup()
    {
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
        rewardedArmor = rewardedArmorCatalog!.GetArmor(rewardedIndex);
        cloneMesh = null;
        if (offerData?.OpenPopup(null) is not { } popup)
            return null;
        var before = OldRatings(rewardedIndex, rewardedArmor);
        var now = Ratings.Of(rewardedArmor);
        before = new Ratings(
            Convert("Battle_Defense_", before.Defense, now.Defense, popup),
            Convert("Battle_Damage_", before.Damage, now.Damage, popup),
            Convert("Battle_Stamina_", before.Stamina, now.Stamina, popup)
        );
        int[] values =
        [
            now.Defense,
            now.Stamina,
            now.Damage,
            before.Defense,
            before.Stamina,
            before.Damage,
        ];
        for (int i = 0; i < values.Length; i++)
            if (popup.GetAdditionalTextField(i) is { } label)
                label.Text = label.Text.Replace("<value>", $"{values[i]}");
        cloneMesh = rewardedArmor.Copy(popup.GetAdditionalRoot(RootOf(rewardedArmor)));
        cloneMesh.Entity.MoveToShowroom();
        popup.SetDescription(rewardedArmor.displayName);
        return popup;
    }

    static int RootOf(BattleArmorPieceBase armor) =>
        armor is BattleArmorPiece piece
            ? Math.Max((int)piece.armorPieceData.slotType, 0)
            : GroupRoot;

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
        if (reward is BattleMultipleArmorPieces group)
        {
            var sum = new Ratings();
            foreach (var piece in group.armorPieces)
                sum += WornRatings(piece.armorPieceData.slotType);
            return sum;
        }
        if (rewardedArmorCatalog?.GetOldArmor(rewardedIndex) is { } old)
            return Ratings.Of(old);
        return WornRatings(((BattleArmorPiece)reward).armorPieceData.slotType);
    }

    Ratings WornRatings(ArmorSlotType slot)
    {
        var worn = Records.Battle.PlayerArmors?.Find(piece => piece.slotType == slot);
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
            onFinishedAction?.Invoke();
            return;
        }
        popup.SetDescription(desc);
        if (cloneMesh.IsAlive())
        {
            var preview = cloneMesh.Entity;
            preview.SetParent(popup.GetAdditionalRoot(RootOf(cloneMesh)), keepPlace: false);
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
        popup.OnPopupClosedAction += CloseBattleArea;
        bool hasBoard = BattleRemote.EnableLeaderboard;
        popup.GetAdditionalRoot(0)?.Shown = !hasBoard;
        popup.GetAdditionalRoot(1)?.Shown = hasBoard;
        if (hasBoard)
            popup
                .GetAdditionalRoot(1)
                ?.Below<LeaderboardController>(hidden: true)
                ?.SetLeaders(downgrade: false);
    }

    public PopupOffer? ShowSpinOffer()
    {
        if (battleSpinOfferData?.OpenPopup(null) is not { } popup)
            return null;
        popup.OnRewardedClaimedAction += () =>
        {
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
        bool wasDeclined =
            Math.Abs(saved.DeclinedArmorIndex) == Math.Abs(saved.RewardedArmorIndex)
            && HasReward(saved.DeclinedArmorIndex);
        return wasDeclined ? ShowBeginningPopup(onClosedAction) : null;
    }

    public PopupOffer? ShowBeginningPopup(Action? onPresentClosedAction)
    {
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
            Records.Battle.DeclinedArmorIndex--;
            Records.Battle.Save();
            ShowPresentRewardPopup(preview, armor.displayName, onPresentClosedAction);
        };
        return popup;
    }

    // ---- the viewer ----

    /// <summary>Shows one armour after the other, or the one that is asked for.</summary>
    public void ShowArmorEditor(BattleArmorPiece? targetArmor)
    {
        var all = rewardedArmorCatalog?.rewardedArmorList ?? [];
        if (all.Count == 0)
            return;
        if (shownArmor.IsAlive())
            shownArmor.ClosePopup();
        if (targetArmor != null)
            shownArmorCount = Math.Max(all.IndexOf(targetArmor), 0);
        shownArmor = ShowArmorPopup(battleWinOfferData, shownArmorCount, out _, out _);
        shownArmorCount = (shownArmorCount + 1) % all.Count;
    }
}
