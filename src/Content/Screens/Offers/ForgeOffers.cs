/*
 * Registers the forge's five popups in the Catalog and hands them out through properties. Register
 * has to run before a property is read, because Load looks up what Add has put there. Four of the
 * popups share the plain template; the reminder gets its own, in which ReminderTemplate replaces
 * the claim button and adds a second one for declining.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>What the forge tells its player in a window. Nothing here costs anything.</summary>
public static class ForgeOffers
{
    const string Folder = "Offers/";
    const string Reminded = "Reminder";

    /// <summary>Reminds the player that there is money left for ores.</summary>
    public static PopupDataOffer Reminder => Load(Reminded);

    // "<level>" becomes the level of the forge that opens the weapon.
    public static PopupDataOffer AxeLocked => Load("Axe locked");
    public static PopupDataOffer GunLocked => Load("Gun locked");

    public static PopupDataOffer AxeUnlocked => Load("Axe unlocked");
    public static PopupDataOffer GunUnlocked => Load("Gun unlocked");

    /// <summary>
    /// The name must match one given to Add letter for letter. The exclamation mark only quiets the
    /// compiler and doesn't check that the entry exists.
    /// </summary>
    static PopupDataOffer Load(string name) => Catalog.Load<PopupDataOffer>(Folder + name)!;

    public static void Register()
    {
        Add(Reminded, "MORE ORES!", "You have money for more ores.", () => Icons.Ore(3), "Buy All");
        Add("Axe locked", "AXE", "Opens at forge level <level>.", () => Icons.Of("axe"), "OK");
        Add("Gun locked", "GUN", "Opens at forge level <level>.", () => Icons.Of("gun"), "OK");
        Add("Axe unlocked", "NEW WEAPON!", "The axe is yours.", () => Icons.Of("axe"), "TAKE IT");
        Add("Gun unlocked", "NEW WEAPON!", "The gun is yours.", () => Icons.Of("gun"), "TAKE IT");
    }

    /// <summary>What costs coins is blue, and who declines melts at once.</summary>
    static PopupOffer ReminderTemplate =>
        OfferTemplate.Load(
            Reminded,
            popup =>
            {
                // Both parents are read from the old button first, since directClaimButton is
                // replaced further down and the new button hangs on the paper itself.
                var buttons = popup.directClaimButton!.Entity.Parent!;
                var paper = buttons.Parent!;
                // Hides the whole row with the old button. The new one must not be put into this
                // row, or it would be hidden too.
                buttons.Shown = false;
                popup.midGroundRoot!.Get<Area>()!.Size += new Vector2(0, 116);
                // The caption is empty here; the words "Buy All" come with the offer, as its
                // claimButtonText.
                popup.directClaimButton = OfferTemplate.Wrap(
                    Kit.Button(paper, "", ButtonColour.Blue, Spot.Bottom(282, 600, 156), "Take")
                );
                popup.directClaimButton.buttonText!.Capitals = true;
                OfferTemplate.AddWayOut(popup, paper, "RELEASE", Spot.Bottom(98, 520, 124));
                // Going back ends in ClosePopup, so the popup can be left without a tap on one of
                // its buttons.
                popup.closeButton!.Get<AnswersEscape>()!.GoesBack.Wire(popup.ClosePopup);
            }
        );

    /// <summary>
    /// The name serves as key and as ID: "Axe locked" is stored under "Offers/Axe locked" and gets
    /// the popupID "Axe_locked". Compared with Reminded, it also picks template and opening. The
    /// picture comes as a function, so that it is made when the catalog builds the offer and not
    /// during Register.
    /// </summary>
    static void Add(
        string name,
        string title,
        string words,
        Func<ModelImage> picture,
        string button
    ) =>
        Catalog.Add(
            Folder + name,
            () =>
                new PopupDataOffer
                {
                    popupID = name.Replace(' ', '_'),
                    popupTemplate = name == Reminded ? ReminderTemplate : OfferTemplate.Plain,
                    popupOpeningData =
                        name == Reminded ? OfferTemplate.QuickOpening : OfferTemplate.Opening,
                    title = title,
                    description = words,
                    offerSprite = picture(),
                    overrideClaimButton = true,
                    claimButtonText = button,
                    closeOnClaim = true,
                }
        );
}
