/*
 * Decides which buttons lead out of a game scene and carries out the change. Construct subscribes
 * to the bus and hides the merge and battle buttons; from the first frame on, CheckMetaButtons
 * shows what the tutorial, the remote settings and the level reached allow. The first touch hides
 * all four buttons, and the opening of a runner checks them again. The end of a melt or battle
 * arrives as a message and leads to LoadActiveGameScene.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game;

/// <summary>
/// Shows the ways out of a runner scene and takes the player from mode to mode. Every game scene has
/// one: the melt and the battle lead back through it.
/// </summary>
public sealed partial class GameModeManager : ManagerBase
{
    /// <summary>Holds the pause button.</summary>
    public Entity? pauseRoot;

    /// <summary>Around the buttons of the modes.</summary>
    public Entity? root;
    public Button? battleButton;
    public Label? leagueTextField;
    public Button? openMergeAreaButton;
    public Button? previousGameModeButton;
    public Button? shopButton;
    public Entity? shopWarningRoot;

    readonly BusListener bus = new();

    static bool IsTutorialComplete => Records.Core.IsTutorialComplete;

    /// <summary>
    /// The bound is inclusive: a required level of 10 is met by a total of exactly 10.
    /// </summary>
    static bool HasReached(int level) =>
        SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel() >= level;

    public override void Construct()
    {
        bus.Hear<MeltSequenceFinishedREvent>(_ => LoadActiveGameScene());
        bus.Hear<OnBattleAreaClosedREvent>(_ => LoadActiveGameScene());
        bus.Hear<LoadMergeSceneREvent>(_ => SceneChange.To(GameModeHelper.MeltSceneName));
        // Only the root is switched here, so each button keeps the state that the checks gave it.
        bus.Hear<RoadmapOpenedREvent>(_ => root?.Shown = false);
        bus.Hear<RoadmapClosedREvent>(_ => root?.Shown = true);
        bus.Hear<LevelRoadmapREvent>(message => root?.Shown = !message.IsOpen);
        bus.Hear<IAPManagerInitREvent>(_ => CheckShop());
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => CheckButtons());
        bus.Hear<OnShooterRunnerOpenedREvent>(_ => CheckButtons());
        bus.Hear<OnReleaseButtonClickedREvent>(_ => CloseShopButton());
        bus.Hear<OnFirstTouchREvent>(_ => CloseAllButtons());

        battleButton?.Clicked.Add(() =>
            ReactiveMessageHelper.Publish(new OnBattleButtonPressedREvent(battleButton))
        );
        if (FlowRemote.EnableMergeAreaButton)
            openMergeAreaButton?.Clicked.Add(GoToMelt);
        CloseMergeAreaButton();
        CloseBattleButton();
    }

    /// <summary>
    /// The change of scene goes over the bus: the listener in Construct answers the second message,
    /// whoever publishes it.
    /// </summary>
    void GoToMelt()
    {
        ReactiveMessageHelper.Publish(new OnMergeAreaButtonPressedREvent(openMergeAreaButton));
        ReactiveMessageHelper.Publish(new LoadMergeSceneREvent());
    }

    public override void EndInitialization() =>
        GameStateHandler.Instance?.OnGameStateChanged += CheckPause;

    protected override void OnFirstFrame() => CheckMetaButtons();

    /// <summary>
    /// Takes back the subscription of EndInitialization; otherwise the handler would go on calling
    /// a manager that is switched off.
    /// </summary>
    protected override void OnSwitchedOff() =>
        GameStateHandler.Instance?.OnGameStateChanged -= CheckPause;

    void CheckPause(GameState state) => pauseRoot?.Shown = state != GameState.Store;

    // ---- which buttons show ----

    void CheckButtons()
    {
        CheckMetaButtons();
        CheckBattleLeague();
    }

    public void CheckMetaButtons()
    {
        var mode = GameModeHelper.CurrentGameMode;
        // Before the tutorial is done, and in the melt and the battle, the merge and battle
        // buttons stay hidden. The shop is closed outright in a battle after the tutorial; in the
        // other cases CheckShop decides, and it hides the button until the tutorial is complete.
        if (!IsTutorialComplete || mode is GameModesType.Melt or GameModesType.Battle)
        {
            CloseBattleButton();
            CloseMergeAreaButton();
            // The way home stays open whatever the save says.
            Show(previousGameModeButton, mode == GameModesType.Shooter);
            if (IsTutorialComplete && mode == GameModesType.Battle)
                CloseShopButton();
            else
                CheckShop();
            return;
        }
        Show(previousGameModeButton, mode == GameModesType.Shooter);
        Show(
            openMergeAreaButton,
            FlowRemote.EnableMergeAreaButton && HasReached(FlowRemote.OpenMergeButtonShowStartLevel)
        );
        CheckShop();
        // The battle can be entered from the sword runner alone, so the shooter does not show this
        // button even at a sufficient level.
        bool hasBattle =
            FlowRemote.EnableBattleButton
            && HasReached(FlowRemote.BattleButtonShowStartLevel)
            && mode == GameModesType.Sword;
        if (hasBattle)
            CheckBattleLeague();
        Show(battleButton, hasBattle);
    }

    /// <summary>
    /// The league counts from zero in the save, so level 0 reads as LEAGUE 1. CheckButtons calls
    /// this whether or not the battle button shows, and each call that passes the check also saves
    /// the battle record.
    /// </summary>
    public void CheckBattleLeague()
    {
        if (
            !FlowRemote.EnableBattleButton || !GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
        )
            return;
        leagueTextField?.Text = $"LEAGUE {Records.Battle.LeagueLevel + 1}";
        Records.Battle.Save();
    }

    public void CheckShop()
    {
        // A store that is not ready yet hides the button; IAPManagerInitREvent runs this check
        // again.
        bool hasShop =
            IsTutorialComplete
            && FlowRemote.EnableShopButton
            && HasReached(FlowRemote.ShowButtonShowLevel)
            && Services.Store is { IsReady: true };
        Show(shopButton, hasShop);
        if (hasShop)
            shopWarningRoot?.Shown = SessionStatic.IsShopWarningActive;
    }

    void CloseAllButtons()
    {
        CloseBattleButton();
        CloseMergeAreaButton();
        ClosePreviousGameModeButton();
        CloseShopButton();
    }

    public void CloseMergeAreaButton() => Show(openMergeAreaButton, false);

    public void CloseBattleButton() => Show(battleButton, false);

    public void CloseShopButton() => Show(shopButton, false);

    public void ClosePreviousGameModeButton() => Show(previousGameModeButton, false);

    /// <summary>Shows or hides a button, unless content left it out.</summary>
    static void Show(Button? button, bool isShown) => button?.Entity.Shown = isShown;

    // ---- changing the scene ----

    /// <summary>Back to the runner that the save knows.</summary>
    public void LoadActiveGameScene()
    {
        // The mode must change before ChangeScene reads it: coming from the melt with a shooter
        // save, the mode would still be Melt and the sword scene would load.
        GameModeHelper.ChangeGameMode(GameModeHelper.GetTargetGameMode());
        ChangeScene();
    }

    /// <summary>
    /// Every mode but the shooter leads to the sword scene.
    /// </summary>
    public void ChangeScene() =>
        SceneChange.To(
            GameModeHelper.IsCurrentGameMode(GameModesType.Shooter)
                ? GameModeHelper.ShooterSceneName
                : GameModeHelper.SwordSceneName
        );
}
