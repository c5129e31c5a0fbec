/*
 * Builds the settings window once and hands its parts to the manager through the manager's fields.
 * The rows are stacked from the top of the paper, while the button, links and version are placed
 * from the bottom. The window is hidden last, through the same entity that the manager holds as
 * its panel.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Interface;

/// <summary>Three switches, two ways to close; below them what the publisher has to say, and the version.</summary>
public static class SettingsScreen
{
    const float RowHeight = 184;
    const float RowGap = 28;
    const float Margin = 44;

    /// <summary>The window starts hidden; the manager shows it.</summary>
    public static void Build(SettingsManager manager)
    {
        var panel = Kit.Window("Settings", "SETTINGS", Spot.Middle(0, 20, 880, 1190), order: 20);
        var paper = panel.Paper!;
        manager.panel = panel.Screen;
        // SwitchLook compares a switch's picture with Faces.SwitchOpen to choose the side and edge
        // of its word, so the manager has to use these same images.
        manager.openImg = Faces.SwitchOpen;
        manager.closeImg = Faces.SwitchClosed;
        manager.soundButton = Row(paper, 0, "Sound", "speaker", out manager.soundButtonText);
        manager.musicButton = Row(paper, 1, "Music", "note", out manager.musicButtonText);
        manager.hapticButton = Row(paper, 2, "Vibration", "phone", out manager.hapticButtonText);
        manager.exitButton = panel.Close;
        manager.exitButton2 = Kit.Button(
            paper,
            "DONE",
            ButtonColour.Green,
            Spot.Bottom(246, 500, 148)
        );
        AddLinks(paper);
        manager.versionTextField = Kit.Quiet(paper, "", 28, Spot.Bottom(48, 700, 40));
        panel.Screen!.Shown = false;
    }

    /// <summary>Only a publisher who reads letters is written to.</summary>
    static void AddLinks(Entity paper)
    {
        const float Aside = 190;
        var links = paper.Add<OpenURL>();
        bool hasMail = PublisherSettings.SupportAddress != "";
        // Alone it stands in the middle. With two links the centres are 380 apart and each is 340
        // wide, which leaves 40 between them.
        Link(paper, "Privacy", hasMail ? -Aside : 0).Clicked.Wire(links.OpenPrivacy);
        if (hasMail)
            Link(paper, "Contact us", Aside).Clicked.Wire(links.ContactUs);
    }

    static Button Link(Entity paper, string text, float x) =>
        Kit.Quiet(paper, text, 40, Spot.Bottom(114, 340, 60, x)).Entity.Add<Button>();

    static Button Row(Entity paper, int index, string name, string icon, out Label? word)
    {
        // The middle of the row, counted from the top: 136, 348 and 560 for the three rows.
        float down = Margin + RowHeight / 2 + index * (RowHeight + RowGap);
        var row = Kit.Well(paper, name, Spot.TopStrip(down, RowHeight, Margin));
        Kit.Icon(row, icon, Spot.Left(100, 136, 136));
        Kit.Plain(row, name, 50, Spot.Left(340, 296, 70), Align.Left);
        var button = Kit.Switch(row, "Switch", Spot.Right(156, 248, 96));
        // The word lies on the switch itself, not on the row, whose own label is the name.
        word = button.Below<Label>(hidden: true);
        return button;
    }
}
