/*
 * Registers a scene for each screen worth looking at, in two families: those of the run interface
 * and those of the forge interface. AddRun and AddForge pick the builder and pass on to Add, whose
 * scene lambda lays a still road, builds the interface, sets up the managers and leaves the show
 * action to an AtStart component. That action opens a popup or writes sample values. It waits for
 * the first frame, because many of the actions ask for managers through Singleton.
 */
using Ashbrand.Content.Screens;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Scenes;

/// <summary>Screens over a road, to judge them by their pictures: "Screen/Run", "Screen/Won", ...</summary>
static class ScreenScene
{
    /// <summary>
    /// Only registers; nothing is built until a scene is entered. "Run" has an empty action and so
    /// shows the interface just as it was built.
    /// </summary>
    public static void Register()
    {
        AddRun("Run", _ => { });
        AddRun("Boss", ShowBoss);
        AddRun("Settings", ui => ui.Scene.Main.OpenSettings());
        AddRun("Won", ui => ui.Scene.Main.ShowWinCase());
        AddRun("Lost", ui => ui.Scene.Main.ShowFailCase());
        AddRun("Terms", _ => ShowTerms());
        AddRun("Ad", _ => ShowAd(Services.Ads.Rewarded));
        AddRun("Interstitial", _ => ShowAd(Services.Ads.Interstitials));
        AddRun("Revive", ui => ui.Scene.Main.ShowReviveOffer());
        AddRun("Spin", ShowEarned);
        AddRun("Prize", ui => ShowPrize(ui.Scene.Main, prizes => prizes.CurrentCosmeticData));
        AddRun("Gift", ui => ShowPrize(ui.Scene.Main, prizes => prizes.giftData));
        AddForge("Forge", ShowForge);
        AddForge("Hint", ShowHint);
        AddForge("Reminder", _ => ForgeOffers.Reminder.OpenPopup(null));
        AddForge("Lock", _ => ForgeOffers.AxeLocked.OpenPopup(null));
        AddForge("Gun", _ => ForgeOffers.GunUnlocked.OpenPopup(null));
    }

    /// <summary>
    /// The score and the two cosmetic steps must come before the offer opens, so that it has
    /// earnings and progress to show. A missing manager is skipped by the ?. and the offer still
    /// opens.
    /// </summary>
    static void ShowEarned(RunInterface ui)
    {
        Singleton.Get<ScoreManager>()?.IncreaseScore(297);
        Singleton.Get<CosmeticOfferManager>()?.IncreaseCosmeticLevel();
        Singleton.Get<CosmeticOfferManager>()?.IncreaseCosmeticLevel();
        ui.Scene.Main.ShowClaimMoreMoneyOffer();
    }

    /// <summary>
    /// Writes the boss panel's fields by hand, as no boss stands on the still road. The fill
    /// matches the text: 640 of 900 is about .71.
    /// </summary>
    static void ShowBoss(RunInterface ui)
    {
        var panel = ui.Panel;
        panel.bossNameTextField!.Text = "IRON ROBO";
        panel.bossLevelTextField!.Text = "Lv.3";
        panel.bossHealthTextField!.Text = "640/900";
        panel.bossHealthFillImage!.Fill = .71f;
        panel.bossCanvasGroup!.Entity.Shown = true;
        ui.Scene.Main.SetTutorialStatus(false);
    }

    /// <summary>
    /// The handler is added before Load, so an ad that is ready at once is not missed. It shows the
    /// very unit that was reported as loaded.
    /// </summary>
    static void ShowAd(IFullScreenAds ads)
    {
        ads.Events.Loaded.Add(ad => ads.Show(ad.Unit));
        ads.Load("ad");
    }

    /// <summary>
    /// The choose function picks the current cosmetic or the gift. Without a manager or without a
    /// prize nothing opens, and the plain run screen remains.
    /// </summary>
    static void ShowPrize(UIManager ui, Func<CosmeticOfferManager, CosmeticData?> choose)
    {
        if (Singleton.Get<CosmeticOfferManager>() is { } prizes && choose(prizes) is { } prize)
            ui.ShowSkinInfoPopup(prize, prizes);
    }

    static void ShowTerms() =>
        SdkPopup.Show(
            SdkPopup.TermsPath,
            new ComplianceRecord
            {
                terms_of_service_url = "https://example.org/terms",
                privacy_policy_url = "https://example.org/privacy",
            },
            null
        );

    /// <summary>
    /// Switches on the parts of the forge and fills in sample texts directly, without an ore being
    /// chosen.
    /// </summary>
    static void ShowForge(ForgeInterface ui)
    {
        var buttons = ui.Buttons;
        buttons.root!.Shown = true;
        buttons.orePriceTextField!.Text = "120$";
        buttons.oreLevelTextField!.Text = "Lv.3";
        buttons.oreLevelUpRoot!.Shown = true;
        // Index 2 is the third sprite, so the list must hold at least three.
        buttons.oreLevelUpButton!.Get<Picture>()!.Image = buttons.oreSpriteList[2];
        ui.Weapons.uiRoot!.Shown = true;
        ui.Weapons.ChangeSwordMode(Game.Flow.SwordModeTypes.Sword);
    }

    /// <summary>The finger points at the first thing on the left.</summary>
    static void ShowHint(ForgeInterface ui)
    {
        // Starts the second task, so the list needs two or more.
        ui.Tutorial.taskList[1].StartTask();
        // First throws if no root is called "Interface", while a missing hand below it just ends
        // the method.
        var hand = Engine.Scenes.Roots.First(root => root.Name == "Interface");
        if (hand.BelowNamed("Tutorial hand") is not { } finger)
            return;
        finger.Shown = true;
        // The barrel stands at (-2.2, 0, 3.6), so the finger ends up at (-2.2, .5, 3.6), half a
        // unit above the barrel's foot.
        finger.Position = StillRoad.First + new Vector3(0, .5f, 0);
    }

    static void AddRun(string name, Action<RunInterface> show) =>
        Add(name, RunScreen.Build, ui => ui.Scene, show);

    static void AddForge(string name, Action<ForgeInterface> show) =>
        Add(name, ForgeScreen.Build, ui => ui.Scene, show);

    /// <summary>
    /// T is the interface type; the scene function reaches the SceneInterface inside it, so one
    /// method serves both families.
    /// </summary>
    static void Add<T>(string name, Func<T> build, Func<T, SceneInterface> scene, Action<T> show) =>
        Engine.Scenes.Register(
            $"Screen/{name}",
            () =>
            {
                StillRoad.Build();
                var ui = build();
                var managers = Entity.New("Managers");
                managers.Add<ManagerConstructor>(constructor =>
                {
                    // The forge screens take the run's container too, not "Managers/Melt", so
                    // their show actions find the run's managers.
                    constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Run");
                    constructor.atSceneInitializeInitialManagerList = [.. scene(ui).Managers];
                    constructor.atSceneInitializeSecondaryManagerList = [.. scene(ui).LateManagers];
                });
                managers.Add<AtStart>(start => start.Show = () => show(ui));
            }
        );
}

/// <summary>Does something once everything stands.</summary>
public sealed class AtStart : Component
{
    public Action? Show;

    /// <summary>
    /// Runs after the scene lambda has returned, when the interface and the ManagerConstructor are
    /// in place. Without an action it does nothing.
    /// </summary>
    protected override void OnFirstFrame() => Show?.Invoke();
}
