/*
 * Registers a window for each message the publisher may show, under the paths that SdkPopup names.
 * Build makes the window and hands its title, text, links and answer button to an SdkPopup on the
 * window's screen, through which they can be changed later.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What the publisher may have to tell the player. The texts come with the message; these stand in
/// for missing ones.
/// </summary>
static class PublisherPopups
{
    /// <summary>
    /// Handed to Kit.Window as its order, where the quest panel has 20.
    /// </summary>
    const int AboveEverything = 1000;

    public static void Register()
    {
        Add(SdkPopup.TermsPath, "TERMS", "Please accept our terms to play.", "ACCEPT");
        Add(SdkPopup.VideoPrivacyPath, "VIDEOS", "Please accept how we treat videos.", "ACCEPT");
        Add(SdkPopup.AdConsentPath, "ADS", "May ads be chosen for you?", "YES");
        // The only one whose button agrees to nothing, so Escape may press it.
        Add(
            SdkPopup.SettingsPath,
            "PRIVACY",
            "Your progress stays on this machine.\nThere is no account.\nAds and purchases are make-believe.",
            "DONE",
            agrees: false
        );
        // With no answer and the close button hidden, the player has no button to leave by.
        Add(SdkPopup.OfflinePath, "OFFLINE", "Please connect to the internet.", null);
        Add(SdkPopup.BlockedPath, "SORRY", "This game can't be played here.", null);
    }

    /// <summary>
    /// Only a popup with an answer may pass false for agrees, because Build then reaches for the
    /// accept button.
    /// </summary>
    static void Add(string path, string title, string text, string? answer, bool agrees = true) =>
        Catalog.Template(path, () => Build(title, text, answer, agrees));

    /// <summary>
    /// A popup without an answer stays until the game takes it away. Nobody agrees with a key that leads back.
    /// </summary>
    static Entity Build(string title, string text, string? answer, bool agrees)
    {
        var panel = Kit.Window("Publisher", title, Spot.Middle(920, 880), AboveEverything);
        panel.Close!.Entity.Shown = false;
        var paper = panel.Paper!;
        panel.Screen!.Add<SdkPopup>(popup =>
        {
            popup.title = panel.Title;
            popup.text = Kit.Plain(paper, text, 46, Spot.Inside(60, 380, 60, 40));
            popup.text.Wraps = true;
            popup.terms = Link(paper, "Terms of service", 330);
            popup.privacy = Link(paper, "Privacy policy", 250);
            if (answer != null)
                popup.accept = Kit.Button(
                    paper,
                    answer,
                    ButtonColour.Green,
                    Spot.Bottom(120, 460, 140)
                );
            if (!agrees)
                popup.accept!.Entity.Add<AnswersEscape>();
        });
        // Comes after the buttons are made, and includes hidden ones because the two links start
        // out hidden.
        foreach (var button in panel.Screen.AllBelow<Button>(hidden: true))
            button.Clicks();
        return panel.Screen;
    }

    /// <summary>
    /// The link is hidden here and reaches SdkPopup through its terms or privacy field; nothing in
    /// this class shows it.
    /// </summary>
    static Button Link(Entity paper, string text, float up)
    {
        var link = Kit.Quiet(paper, text, 40, Spot.Bottom(up, 700, 60)).Entity.Add<Button>();
        link.Entity.Shown = false;
        return link;
    }
}
