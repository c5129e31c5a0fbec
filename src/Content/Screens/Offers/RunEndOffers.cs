using Ashbrand.Game;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What comes between the end of a run and the forge: a new sword, more money, and the look that the
/// player has earned.
/// </summary>
static class RunEndOffers
{
    const string Folder = "Offers/Run end/";

    /// <summary>The two runners show the same, but for their own looks.</summary>
    public static void Give(UIManager ui)
    {
        ui.reviveOfferData = Load("Revive");
        ui.bossReviveOfferData = Load("Boss revive");
        ui.spinOfferData = Load("Spin");
        ui.skinInfoOfferData = ui.skinInfoShooterOfferData = Load("Prize");
        ui.skinPresentOfferData = ui.skinPresentShooterOfferData = Load("Prize taken");
        ui.giftOfferData = Load("Gift");
        ui.giftPresentPop = Load("Gift taken");
    }

    static PopupDataOffer Load(string name) => Catalog.Load<PopupDataOffer>(Folder + name)!;

    public static void Register()
    {
        Add("Revive", "SWORD BROKEN!", ReviveScreen.Load);
        Add("Boss revive", "SO CLOSE!", ReviveScreen.Load);
        Add(
            "Spin",
            "YOU EARNED",
            SpinScreen.Load,
            offer => offer.rewardedAdCategory = RewardedAdCategoryTypes.Income
        );
        Add("Prize", "NEW LOOK!", PrizeScreen.Load, IsFree);
        Add("Prize taken", "IT IS YOURS!", PrizeScreen.LoadTaken, IsFree);
        Add("Gift", "A GIFT!", PrizeScreen.LoadGift, IsFree);
        Add("Gift taken", "IT IS YOURS!", PrizeScreen.LoadGiftTaken, IsFree);
    }

    static void IsFree(PopupDataOffer offer) => offer.hasRewardedButton = false;

    /// <summary>The texts of the templates stay, but for the title.</summary>
    static void Add(
        string name,
        string title,
        Func<PopupOffer> template,
        Action<PopupDataOffer>? more = null
    ) =>
        Catalog.Add(
            Folder + name,
            () =>
            {
                var offer = new PopupDataOffer
                {
                    popupID = name.Replace(' ', '_'),
                    popupTemplate = template(),
                    popupOpeningData = OfferTemplate.Opening,
                    title = title,
                    hasRewardedButton = true,
                    closeOnClaim = true,
                };
                more?.Invoke(offer);
                return offer;
            }
        );
}
