/*
 * Builds the win and loss screens and stores their buttons, labels and roots in the UIManager,
 * leaving both hidden. Build makes the win screen first, and the loss screen then finds a score
 * label already set and adds none of its own. BuildLoss can also be called alone with other words,
 * another icon and a delay. Both screens get their moving panel from the Panel helper.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game;

namespace Ashbrand.Content.Screens;

/// <summary>The panels that end a level: won with what it brought, or lost.</summary>
static class LevelEndPanels
{
    const int Order = 10;
    const int ConfettiPieces = 60;

    public static void Build(UIManager ui)
    {
        ui.winPanel = BuildWin(ui);
        // BuildWin has just set this button, so the call cannot move above it.
        ui.nextLevelButton!.Clicks();
        ui.winPanel.Shown = false;
        // Has to follow BuildWin: with the order reversed, the loss panel would get the score
        // label and BuildWin would then overwrite the reference to it.
        BuildLoss(ui, "SWORD BROKEN!", "broken sword");
    }

    static Entity BuildWin(UIManager ui)
    {
        var screen = Kit.Screen("Won", Order);
        var behind = Kit.Backdrop(screen);
        Kit.Light(screen, Festive.Beams(Palette.Gold), Spot.Middle(0, 400, 1500, 1500));
        Kit.Light(screen, Festive.Confetti(ConfettiPieces), Spot.All);
        var panel = Panel(screen, behind, new Vector2(860, 920), -60);
        Kit.Stars(panel.Entity, 3, Spot.Top(-200, 680, 280));
        Kit.RibbonOn(panel, "LEVEL DONE!", ButtonColour.Orange);
        var paper = panel.Paper!;
        Kit.Light(paper, Festive.Beams(Palette.PaleGold), Spot.Top(310, 560, 560));
        Kit.Icon(paper, "coin heap", Spot.Top(290, 420, 420));
        var earned = Kit.Bold(
            paper,
            "0",
            104,
            Spot.Top(500, 760, 130),
            ButtonColour.Orange.Letters
        );
        earned.Foot = Palette.Gold;
        ui.levelScoreText = earned;
        ui.nextLevelButton = Kit.Button(
            paper,
            "NEXT",
            ButtonColour.Green,
            Spot.Bottom(132, 600, 176)
        );
        return screen;
    }

    /// <summary>What happened, in words and as a picture, so many seconds after it.</summary>
    public static void BuildLoss(UIManager ui, string words, string icon, float after = 0)
    {
        var screen = Kit.Screen("Lost", Order);
        var behind = Kit.Backdrop(screen);
        var panel = Panel(screen, behind, new Vector2(880, 1050), 0);
        // With the default of 0 no OpensLate is added, and the panel comes without a delay of its
        // own.
        if (after > 0)
            screen.Add<OpensLate>(it =>
            {
                it.Seconds = after;
                it.Panel = panel.Entity;
                it.Behind = behind;
            });
        var paper = panel.Paper!;
        var window = Kit.Picture(
            paper,
            "Window",
            Faces.Showcase(Palette.WellEdge),
            Spot.TopStrip(295, 490, 36)
        );
        Kit.Icon(window.Entity, icon, Spot.Middle(0, -14, 430, 430)).Outline = 7;
        Kit.RibbonOn(panel, words, ButtonColour.Red);
        // The gun has no other panel that says what he keeps.
        ui.levelScoreText ??= AddEarned(paper);
        ui.restartButton = Kit.Button(
            paper,
            "TRY AGAIN",
            ButtonColour.Green,
            Spot.Bottom(144, 620, 176)
        );
        ui.restartButton.Clicks();
        ui.gameOverPanel = screen;
        // Hidden last, once its parts are built and the manager knows it.
        screen.Shown = false;
    }

    static Label AddEarned(Entity paper)
    {
        Kit.Quiet(paper, "YOU EARNED", 38, Spot.Top(588, 700, 48));
        var earned = Kit.Plain(paper, "0", 88, Spot.Top(668, 700, 100));
        Kit.Lead(earned, Icons.Coin);
        return earned;
    }

    /// <summary>
    /// A positive up goes to the Spot as its vertical offset; the win panel passes -60 and the loss
    /// panel 0. The motion is given the backdrop so that it can work on both together.
    /// </summary>
    static Panel Panel(Entity screen, Backdrop behind, Vector2 size, float up)
    {
        var panel = Kit.PlainPanel(screen, "Panel", Spot.Middle(0, up, size.X, size.Y));
        panel.Entity.Add<PanelMotion>(motion => motion.Behind = behind);
        return panel;
    }
}
