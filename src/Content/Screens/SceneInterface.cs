using Ashbrand.Content.Interface;
using Ashbrand.Content.Scenes;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What every scene of the game shows around its own things: settings, money, the ways to other
/// places, and the cover that hides the change of scenes. The managers go into the scene's manager
/// constructor; further parts are hung below `Canvas`.
/// </summary>
public sealed class SceneInterface
{
    const int CoverOrder = 1000;

    /// <summary>Hidden while the store is open.</summary>
    public Entity Canvas { get; } = Kit.Screen("Screen");

    public SettingsManager Settings { get; }
    public UIManager Main { get; }
    public GameModeManager Modes { get; }
    public OfferManager Offers { get; }

    /// <summary>Holds what must go on while the canvas is hidden.</summary>
    public Entity Holder { get; } = Entity.New("Interface");

    /// <summary>Pass them on in this order, after the cameras.</summary>
    public IEnumerable<ManagerBase> Managers => [Settings, Main, Modes];

    /// <summary>Managers for the second pass.</summary>
    public IEnumerable<ManagerBase> LateManagers => [Offers];

    /// <summary>
    /// The sign stands on the button that opens the settings. Tickets lie below the money, unless a screen has
    /// something else there.
    /// </summary>
    internal SceneInterface(Painter menuSign, Spot? tokens = null)
    {
        var menu = Kit.IconButton(
                Canvas,
                "Menu",
                menuSign,
                ButtonColour.White,
                Spot.TopLeft(92, 104, 120, 120)
            )
            .Clicks();
        menu.Entity.Add<AnswersEscape>();
        Holder.Add<HearsEscape>();
        var money = Kit.MoneyPill(Canvas, "0");
        Settings = Add<SettingsManager>(settings =>
        {
            SettingsScreen.Build(settings);
            foreach (var button in settings.panel!.AllBelow<Button>(hidden: true))
                button.Clicks();
        });
        Main = Add<UIManager>(ui =>
        {
            ui.rootUI = Canvas;
            ui.settingsManager = Settings;
            ui.settingsButton = menu;
            ui.fader = BuildCover();
            ui.gameScoreText = money;
            ui.moneyImage = money.Entity.Parent!.BelowNamed("Picture")!.Get<Picture>();
            ui.axeMoneySprite = Icons.Of("axe coin");
            ui.gameScore = SharedValues.Money;
            ui.levelScore = SharedValues.LevelMoney;
            AddTokens(ui, tokens ?? Spot.TopRight(148, 190, 232, 64));
        });
        // The first one stays for all scenes.
        Entity.New("Advertisements").Add<AdsManager>();
        SaveNotice.Build(Holder);
        PurchaseNotice.Build(Holder);
        Modes = Add<GameModeManager>(modes => modes.pauseRoot = menu.Entity);
        Offers = Add<OfferManager>(offers =>
            offers.cooldownOfferSpawnRoot = Kit.Part(
                Canvas,
                "Last chances",
                Spot.TopLeft(92, 418, 120, 120)
            )
        );
    }

    T Add<T>(Action<T> set)
        where T : ManagerBase, new() => Entity.New(typeof(T).Name, Holder).Add(set);

    /// <summary>The screen starts covered, and the interface uncovers it.</summary>
    static Fader BuildCover()
    {
        var cover = Kit.Screen("Cover", CoverOrder);
        var picture = Kit.Picture(cover, "Darkness", null, Spot.Inside(-4));
        picture.Colour = Palette.Shade;
        picture.TakesHits = true;
        var group = cover.Add<Group>();
        return cover.Add<Fader>(fader =>
        {
            fader.canvasGroup = group;
            fader.faderImageList = [picture];
        });
    }

    /// <summary>Shown to who has any.</summary>
    void AddTokens(UIManager ui, Spot spot)
    {
        ui.skipRewardedText = Kit.Pill(Canvas, "Tokens", Icons.Of("ticket"), "", spot);
        ui.skipRewardedRoot = ui.skipRewardedText.Entity.Parent;
        ui.limitlessRoot = Kit.Icon(Canvas, "ticket", Spot.TopRight(76, 192, 76, 76)).Entity;
        ui.skipRewardedRoot!.Shown = ui.limitlessRoot.Shown = false;
    }
}
