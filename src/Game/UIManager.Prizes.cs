/*
 * Shows the earned prize and hands it over when it is claimed. ShowSkinInfoPopup opens the first
 * popup; its claim runs HandOver, which notes the kind of look, reports the claim and, if enabled
 * remotely, opens a second popup. Both popups are filled by Fill, with the model on a stand and,
 * for looks, a comparison of old and new bonuses. Whichever popup comes last leads to the forge,
 * and a popup that can't be opened leads there directly.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Store;

namespace Ashbrand.Game;

/// <summary>
/// The last step before the forge: the costume that the player has earned, first shown, then handed over.
/// In the shooter a trinket is the look of a gun.
/// </summary>
public sealed partial class UIManager
{
    public PopupDataOffer? skinInfoOfferData;
    public PopupDataOffer? skinInfoShooterOfferData;
    public PopupDataOffer? giftOfferData;
    public PopupDataOffer? skinPresentOfferData;
    public PopupDataOffer? skinPresentShooterOfferData;
    public PopupDataOffer? giftPresentPop;
    public ShooterShowroomData? shooterShowroomData;

    /// <summary>The look before the new one; found once.</summary>
    ShowRoomData? oldGunSkin;

    static bool IsShooter => GameModeHelper.IsCurrentGameMode(GameModesType.Shooter);

    /// <summary>
    /// Needs both the type and a place in the manager's list; without a manager the prize is
    /// treated as a hand.
    /// </summary>
    static bool IsAccessory(CosmeticData data) =>
        data is AccessoryData
        && Singleton.Get<CosmeticManager>()?.GetAccessoryDataList().Contains(data) == true;

    public void ShowSkinInfoPopup(
        CosmeticData currentData,
        CosmeticOfferManager cosmeticOfferManager
    )
    {
        // Taken before the claim and passed on, so both popups compare with the same look.
        var previous = cosmeticOfferManager.GetOldData();
        var offer = ChooseOffer(
            currentData,
            giftOfferData,
            skinInfoShooterOfferData,
            skinInfoOfferData
        );
        if (offer?.OpenPopup(null) is not { } popup)
        {
            // Without a popup nothing would be left to close, and the player would never reach the
            // forge.
            LoadMergeScene();
            return;
        }
        Fill(popup, currentData, previous, null);
        // For nothing or for an advertisement, as the offer says.
        popup.OnClaimedCommonAction += () => HandOver(currentData, previous, cosmeticOfferManager);
        // When a second popup follows a claim, only the close button may lead to the forge from
        // here; listening to every closing would load it under that second popup. Without one, any
        // closing leads on, a claim's too.
        if (RunEndRemote.EnableSkinPresentPopup)
            popup.AddCloseButtonAction(LoadMergeScene);
        else
            popup.OnPopupClosedAction += LoadMergeScene;
    }

    void HandOver(CosmeticData prize, CosmeticData? previous, CosmeticOfferManager prizes)
    {
        // First, so that it is saved with the prize.
        if (!prize.IsGift)
            Note(prize);
        prizes.OfferClaimed();
        // The first popup's closing action already goes to the forge in this case.
        if (!RunEndRemote.EnableSkinPresentPopup)
            return;
        var offer = ChooseOffer(
            prize,
            giftPresentPop,
            skinPresentShooterOfferData,
            skinPresentOfferData
        );
        if (offer?.OpenPopup(null) is not { } popup)
        {
            LoadMergeScene();
            return;
        }
        // The popup is passed a second time as finalPop, which marks this as the handover for the
        // value conversion; the first popup passes null.
        Fill(popup, prize, previous, popup);
        popup.OnPopupClosedAction += LoadMergeScene;
    }

    /// <summary>Remembers which kind of look was given, since hands and trinkets take turns.</summary>
    void Note(CosmeticData prize)
    {
        var store = Records.Store;
        bool isAccessory = IsAccessory(prize);
        store.isHandGiven = !isAccessory;
        // A hand, or a trinket outside the shooter, needs no more than the flag above.
        if (!isAccessory || !IsShooter)
            return;
        store.isFirstShooterWeaponGiven = true;
        // Unlocks only a name that the showroom knows.
        if (GunSkinOf(prize) != null)
            shooterShowroomData?.UnlockGunSkin(prize.cosmeticName);
    }

    static PopupDataOffer? ChooseOffer(
        CosmeticData data,
        PopupDataOffer? gift,
        PopupDataOffer? shooter,
        PopupDataOffer? sword
    )
    {
        // Asked before the game mode, since a gift has one offer for both modes.
        if (data.IsGift)
            return gift;
        return IsShooter ? shooter : sword;
    }

    ShowRoomData? GunSkinOf(CosmeticData data) =>
        IsShooter && IsAccessory(data) ? shooterShowroomData?.GetGunSkin(data.cosmeticName) : null;

    // ---- what the popup shows ----

    void Fill(PopupOffer popup, CosmeticData data, CosmeticData? previous, PopupOffer? finalPop)
    {
        var gunSkin = data.IsGift ? null : GunSkinOf(data);
        // A prize without a gun skin, gifts included, shows its shop model.
        var model = gunSkin == null ? data.shopBlueprint : gunSkin.showroomObjBlueprint;
        // No stand in the popup means no model, but the texts are still set.
        if (StandOf(data, new ModelView(popup)) is { } root)
            model?.Copy(root).MoveToShowroom();
        if (data.IsGift)
        {
            // A cost of 1500 gives "1,500 coins" where the culture groups with commas; a gift has
            // no bonuses to compare, so it ends here.
            popup.SetDescription($"{data.cost:#,0} coins");
            return;
        }
        popup.SetDescription(gunSkin?.name ?? data.storeName);
        SetSkinInfoTexts(data, popup, previous, finalPop);
    }

    static Entity? StandOf(CosmeticData data, ModelView view)
    {
        if (data.IsGift)
            return view.Thing;
        if (!IsAccessory(data))
            return view.Hand;
        return IsShooter ? view.GunSkin : view.Thing;
    }

    public void SetSkinInfoTexts(
        CosmeticData currentData,
        PopupOffer skinInfoOffer,
        CosmeticData? oldData,
        PopupOffer? finalPop
    )
    {
        int rate = RunEndRemote.RewardedBasedOfferSkinOfferLabelRate;
        // Looked up only when there is no old look at all; its cards then supply the "before"
        // numbers.
        var gunSkin = oldData == null ? OldGunSkinOf(currentData) : null;
        var view = new LookView(skinInfoOffer);
        foreach (var (i, part) in LookView.Parts.Index())
        {
            // Null means that the look has no bonus for this part, which is not the same as a
            // bonus of 0. A bonus of .25 arrives here as 25.
            int? old = BonusOf(oldData, part);
            int? own = BonusOf(currentData, part);
            float next = own ?? 0;
            // May change next as well as return the old value, so both labels are written after
            // it.
            float now = OfferStatic.ConvertCompareValues(
                PromiseOf(part),
                old ?? 0,
                ref next,
                finalPop,
                rate
            );
            // An old bonus is cut to whole percent, 12.7 to 12. Without one the number comes from
            // the gun skin's card at the same index, so the cards must be in the order of
            // LookView.Parts; a missing card gives 0.
            float shown = old.HasValue
                ? MathF.Truncate(now)
                : gunSkin?.infoCardList.ElementAtOrDefault(i)?.infoValues.X ?? 0;
            var (nowLabel, thenLabel) = view[part];
            nowLabel?.Text = Percent(shown);
            // A part that the new look doesn't improve reads 0%, whatever the conversion made of
            // next.
            thenLabel?.Text = Percent(own.HasValue ? next : 0);
        }
    }

    /// <summary>Under this name offers remember what they promised.</summary>
    static string PromiseOf(SwordPartsType part) =>
        part == SwordPartsType.Durability ? "Skin_Health_" : $"Skin_{part}_";

    /// <summary>
    /// Expects percent already: 25 gives "25%", and .25 would give "0%".
    /// </summary>
    static string Percent(float value) => $"{Numbers.Text(value, "0")}%";

    /// <summary>
    /// The first skin found is kept and returned whatever name is passed later, so the second
    /// popup, filled after the unlock, still shows the one from the first. A null isn't kept and is
    /// looked up again.
    /// </summary>
    ShowRoomData? OldGunSkinOf(CosmeticData data) =>
        IsShooter && IsAccessory(data)
            ? oldGunSkin ??= shooterShowroomData?.GetOldGunSkin(data.cosmeticName)
            : null;

    /// <summary>What the look adds to that part, in percent.</summary>
    static int? BonusOf(CosmeticData? data, SwordPartsType part) =>
        data?.bonusContainerList.FindLast(bonus => bonus.bonusType == part) is { } found
            ? Numbers.Round(found.bonusValue * 100)
            : null;
}
