/*
 * Opens single screens without playing through the game, and checks what their windows and notices
 * do. Open gives each test a fresh loop and one screen, and Tap presses the middle of a button.
 * The tests then look at panels, offers and visible labels, with waits that let these open or go.
 */
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Tests.Screens;

public class ScreenTests
{
    static void Open(string screen)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(screen);
        Play(1);
    }

    static void Tap(Button? button)
    {
        var middle = button!.Get<Area>()!.Rect.Centre;
        Pointer.Feed(0, middle, true);
        // Press and lift are fed with no frame between them, so even the shortest touch has to
        // count.
        Pointer.Feed(0, middle, false);
        Play(.2f);
    }

    [Fact]
    public void ThePauseButtonStopsTheGameUntilTheWindowIsClosed()
    {
        Open("Screen/Run");
        var ui = Singleton.Get<UIManager>()!;
        Assert.Equal(0, ui.Fader!.canvasGroup!.Opacity);
        Tap(ui.settingsButton);
        Assert.True(ui.settingsManager!.panel!.Shown);
        Assert.Equal(GameState.Paused, GameStateHandler.Instance!.CurrentState);
        // The window gets time to open before its exit button is touched.
        Play(.5f);
        Tap(ui.settingsManager.exitButton2);
        Assert.False(ui.settingsManager.panel.Shown);
        // No run had begun before the pause, so closing must lead back to Init and not into a run.
        Assert.Equal(GameState.Init, GameStateHandler.Instance.CurrentState);
    }

    /// <summary>Escape presses what lies on top, and only that.</summary>
    [Fact]
    public void EscapeOpensThePauseAndClosesIt()
    {
        Open("Screen/Run");
        var panel = Singleton.Get<UIManager>()!.settingsManager!.panel!;
        // The third press shows that closing leaves the key working for another opening.
        foreach (bool isOpen in new[] { true, false, true })
        {
            Keys.Feed(Keys.Escape);
            Play(.7f);
            Assert.Equal(isOpen, panel.Shown);
        }
    }

    /// <summary>The notice says which level opens the axe, and leaves the screen free again.</summary>
    [Fact]
    public void ALockedWeaponSaysWhatOpensIt()
    {
        Open("Screen/Forge");
        var weapons = Engine.Scenes.First<SwordModeManager>()!;
        // The buttons are set up and their root is shown by hand, before a touch can reach them.
        weapons.Construct();
        weapons.uiRoot!.Shown = true;
        Play(.1f);
        Tap(weapons.swordModeButtonList[1].swordModeButton);
        Play(.5f);
        var notice = Engine.Scenes.First<PopupOffer>()!;
        Assert.Equal("Opens at forge level 100.", notice.GetDescription());
        Tap(notice.directClaimButton!.myButton);
        Assert.Null(Engine.Scenes.First<PopupOffer>());
        // The touch on the locked weapon must not have chosen it.
        Assert.True(SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Sword));
    }

    /// <summary>Once each, also across scenes: the player wants to play, and not to read.</summary>
    [Fact]
    public void ThePlayerHearsThatTheDiskTakesNoSavesAndThatItDoesAgain()
    {
        Open("Screen/Run");
        var folder = Directory.CreateTempSubdirectory("ashbrand");
        // Folders stand where the files should be.
        string[] places = [$"{folder}/Journal.1", $"{folder}/Journal.2"];
        // A file can't be created where a folder of the same name stands, so writing fails without
        // any change of rights.
        Array.ForEach(places, place => Directory.CreateDirectory(place));
        Files.Open(folder.FullName);
        Files.Write("Save", "new");
        // Nothing can be settled while the places are blocked, and the save stays waiting.
        Assert.False(Files.Settle(TimeSpan.FromSeconds(.2)));
        AssertTold("Your disk takes no saves right now. Play on, we keep trying!");

        Array.ForEach(places, Directory.Delete);
        // No second Write is made, so the save that was waiting has to reach the disk by itself.
        Assert.True(Files.Settle(TimeSpan.FromSeconds(10)));
        AssertTold("Your disk takes saves again. Everything is safe!");
        Loop.Reset();
        folder.Delete(recursive: true);

        static void AssertTold(string words)
        {
            // The words must appear at once, outlast a change of scene, and be gone after eight
            // more seconds.
            PlayOn(.1f);
            Assert.Contains(words, Shown());
            Engine.Scenes.Load("Screen/Forge");
            PlayOn(1);
            Assert.Contains(words, Shown());
            PlayOn(8);
            Assert.DoesNotContain(words, Shown());
        }

        // Hidden labels may keep their old text, so only those shown in the tree count.
        static IEnumerable<string> Shown() =>
            Engine.Scenes.All<Label>().Where(it => it.Entity.ShownInTree).Select(it => it.Text);
    }

    [Fact]
    public void WhatWasBoughtIsShownAndGoesByItself()
    {
        Open("Screen/Run");
        bool IsShown(string text) =>
            Engine.Scenes.All<Label>().Any(it => it.Text == text && it.Entity.ShownInTree);
        // The purchase is made on the product itself, so the notice has to come without any shop
        // window.
        Catalog.Load<IAPProductBase>("Products/bundle_rich")!.Purchase(ignoreEvent: false);
        Play(.5f);
        Assert.True(IsShown("500,000") && IsShown("SUPER ORES"));
        // Nothing is touched in these two seconds, so the notice can only have closed by itself.
        Play(2);
        Assert.False(IsShown("500,000") || IsShown("YOURS!"));
    }
}
