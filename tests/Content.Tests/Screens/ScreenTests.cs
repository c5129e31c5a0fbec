using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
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
        Run(1);
    }

    static void Run(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
            Loop.Frame(1 / 60f);
        Assert.Empty(Log.Errors);
    }

    static void Tap(Button? button)
    {
        var middle = button!.Get<Area>()!.Rect.Centre;
        Pointer.Feed(0, middle, true);
        Pointer.Feed(0, middle, false);
        Run(.2f);
    }

    [Fact]
    public void The_pause_button_stops_the_game_until_the_window_is_closed()
    {
        Open("Screen/Run");
        var ui = Singleton.Get<UIManager>()!;
        Assert.Equal(0, ui.Fader!.canvasGroup!.Opacity);
        Tap(ui.settingsButton);
        Assert.True(ui.settingsManager!.panel!.Shown);
        Assert.Equal(GameState.Paused, GameStateHandler.Instance!.CurrentState);
        Run(.5f);
        Tap(ui.settingsManager.exitButton2);
        Assert.False(ui.settingsManager.panel.Shown);
        Assert.Equal(GameState.Init, GameStateHandler.Instance.CurrentState);
    }

    /// <summary>The notice says which level opens the axe, and leaves the screen free again.</summary>
    [Fact]
    public void A_locked_weapon_says_what_opens_it()
    {
        Open("Screen/Forge");
        var weapons = Engine.Scenes.First<SwordModeManager>()!;
        weapons.Construct();
        weapons.uiRoot!.Shown = true;
        Run(.1f);
        Tap(weapons.swordModeButtonList[1].swordModeButton);
        Run(.5f);
        var notice = Engine.Scenes.First<PopupOffer>()!;
        Assert.Equal("Opens at forge level 100.", notice.GetDescription());
        Tap(notice.directClaimButton!.myButton);
        Assert.Null(Engine.Scenes.First<PopupOffer>());
        Assert.True(SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Sword));
    }
}
