/*
 * Keeps the interface of a game scene in step with the game by hearing bus messages and changes of
 * the game state, and by showing or hiding parts in answer. OnCreated joins the bus, Construct
 * registers the singleton and fills the skip counter, and EndInitialization hooks the state
 * handler, which OnSwitchedOff lets go again.
 */
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Presentation;

/// The interface of a game scene.
public sealed class UIManager : BaseUIManager
{
    public Entity? rootUI;

    // Tokens that stand for a watched advertisement.
    public Label? skipRewardedText;
    public Entity? skipRewardedRoot;
    public Entity? limitlessRoot;

    readonly BusListener bus = new();

    protected override void OnCreated()
    {
        bus.Hear<SkipRewardedEarnedREvent>(_ => UpdateSkipRewardedText());
        bus.Hear<SkipRewardedSpentREvent>(_ => UpdateSkipRewardedText());
        // In these two modes the tutorial starts hidden, though the roadmap messages heard below
        // can show it again.
        if (GameModeHelper.CurrentGameMode is GameModesType.Melt or GameModesType.Battle)
            SetTutorialStatus(false);
        bus.Hear<RoadmapOpenedREvent>(_ => SetTutorialStatus(false));
        bus.Hear<RoadmapClosedREvent>(_ => SetTutorialStatus(true));
        bus.Hear<LevelRoadmapREvent>(message => SetTutorialStatus(!message.IsOpen));
        bus.HearLate<OnFirstTouchREvent>(1, _ => SetTutorialStatus(false));
    }

    public override void Construct()
    {
        base.Construct();
        MakeSingleton<UIManager>();
        UpdateSkipRewardedText();
    }

    public override void EndInitialization()
    {
        base.EndInitialization();
        if (GameStateHandler.Instance is { } state)
            state.OnGameStateChanged += GameStateChanged;
    }

    /// <summary>
    /// Mirrors EndInitialization, so that the state handler no longer calls an interface that is
    /// switched off.
    /// </summary>
    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        if (GameStateHandler.Instance is { } state)
            state.OnGameStateChanged -= GameStateChanged;
    }

    /// The store has the screen for itself.
    public void GameStateChanged(GameState state) => Show(rootUI, state != GameState.Store);

    /// <summary>
    /// Limitless skips show their own root and hide the counter. Otherwise a count of 3 shows the
    /// counter with "3", and 0 hides it and leaves the old text. Without a GameManager or its save
    /// data nothing changes.
    /// </summary>
    public void UpdateSkipRewardedText()
    {
        if (Singleton.Get<GameManager>()?.UpgradeSaveData is not { } upgrade)
            return;
        if (upgrade.LimitlessSkipRewarded)
            Show(limitlessRoot, true);
        bool hasCount = !upgrade.LimitlessSkipRewarded && upgrade.SkipRewardedCount > 0;
        Show(skipRewardedRoot, hasCount);
        if (hasCount && skipRewardedText != null)
            skipRewardedText.Text = $"{upgrade.SkipRewardedCount}";
    }

    public void LoadMergeScene() => ReactiveMessageHelper.Publish(new LoadMergeSceneREvent());
}
