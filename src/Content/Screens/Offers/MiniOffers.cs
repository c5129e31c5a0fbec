/*
 * Registers the two small offers of the board, Magnet and Rush, and builds the button each appears
 * as. Register has to run before either property is read. Add fills in what both have in common
 * and then lets the caller's function set the rest. Build makes two faces in one place, Ready with
 * the button and Running with the ring, and hands both to a TimedView.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>Small offers at the edge of the board: a button, and a ring that runs down once it is taken.</summary>
static class MiniOffers
{
    const string Folder = "Offers/Mini/";
    const float Size = 116;

    public static PopupMiniOfferData Magnet => Load("Magnet");
    public static PopupMiniOfferData Rush => Load("Rush");

    static PopupMiniOfferData Load(string name) => Catalog.Load<PopupMiniOfferData>(Folder + name)!;

    public static void Register()
    {
        // Nothing to add: Magnet keeps the common settings and gets no time limit, delay, fade or
        // respawn here.
        Add("Magnet", "magnet", "MERGE TO <level>", _ => { });
        Add(
            "Rush",
            "Ores/3",
            "x2 FOR <value> S",
            offer =>
            {
                // Each pair of Min and Max bounds a range: 3 to 8 for the start delay, 15 to 25
                // for the fade, 15 to 30 for the respawn. Keep Min at or below Max, and leave the
                // flag above a pair on when changing its numbers.
                offer.hasTimeLimit = true;
                offer.duration = 20;
                offer.enableStartDelay = true;
                offer.startDelayMin = 3;
                offer.startDelayMax = 8;
                offer.enableFade = true;
                offer.fadeMin = 15;
                offer.fadeMax = 25;
                offer.enableRespawn = true;
                offer.respawnDurationMin = 15;
                offer.respawnDurationMax = 30;
                offer.hasMultipleRewarded = true;
            }
        );
    }

    /// <summary>
    /// For "Rush" the key is "Offers/Mini/Rush" and the popupID "Mini_Rush". The words may hold a
    /// placeholder such as &lt;value&gt;, which is passed on here as it stands.
    /// </summary>
    static void Add(string name, string icon, string words, Action<PopupMiniOfferData> set) =>
        Catalog.Add(
            Folder + name,
            () =>
            {
                var offer = new PopupMiniOfferData
                {
                    popupID = $"Mini_{name}",
                    popupTemplate = OfferTemplate.LoadOwn($"Mini {name}", () => Build(icon)),
                    popupOpeningData = StartOffers.Opening,
                    durationText = words,
                    hasRewardedButton = true,
                    ignoreQueue = true,
                };
                set(offer);
                return offer;
            }
        );

    static Entity Build(string icon)
    {
        var root = Entity.New("Mini offer");
        root.Add<Area>(area => area.Size = new Vector2(Size, Size));
        var middle = Kit.Part(root, "Middle", Spot.All);
        var ready = Kit.Part(middle, "Ready", Spot.All);
        var button = Kit.IconButton(
            ready,
            "Take",
            Icons.Of(icon),
            ButtonColour.Purple,
            Spot.Middle(Size, Size)
        );
        button.Clicks();
        button.Entity.Add<Inviting>();
        Kit.FilmOn(button, Spot.TopRight(2, 6, 56, 56));
        var running = Kit.Part(middle, "Running", Spot.All);
        var ring = Kit.Ring(running, "Ring", 14, Spot.Middle(Size, Size));
        // The icon measures 69.6 units (116 * .6), which keeps it within the ring of 116.
        Kit.Icon(running, icon, Spot.Middle(Size * .6f, Size * .6f));
        // Ready and Running cover the same place, so one starts hidden. The words below belong to
        // Ready and go out of sight with it.
        running.Shown = false;
        // The label is 180 units wide, 64 more than the button, so that a line like "MERGE TO
        // <level>" has more room.
        var words = Kit.Bold(ready, "", 30, Spot.Bottom(2, Size + 64, 40));
        root.Add<PopupOffer>(offer =>
        {
            offer.midGroundRoot = middle;
            offer.descriptionTextField = words;
            offer.rewardedButton = OfferTemplate.Wrap(button);
            var view = new TimedView(offer);
            (view.Ready, view.Running, view.Ring) = (ready, running, ring);
        });
        return root;
    }
}
