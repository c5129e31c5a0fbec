using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game;

/// <summary>
/// The interface of a game scene, and the way from the end of a run to the forge. The other files hold
/// the steps of that way.
/// </summary>
public sealed partial class UIManager : BaseUIManager
{
    public Entity? rootUI;

    // Tokens that stand for a watched advertisement.
    public Label? skipRewardedText;
    public Entity? skipRewardedRoot;
    public Entity? limitlessRoot;

    readonly BusListener bus = new();

    /// <summary>A roadmap that closes after it doesn't ask for the first touch again.</summary>
    bool hasRunBegun;

    protected override void OnCreated()
    {
        bus.Hear<SkipRewardedEarnedREvent>(_ => UpdateSkipRewardedText());
        bus.Hear<SkipRewardedSpentREvent>(_ => UpdateSkipRewardedText());
        HearOfHint();
        HearOfRunEnd();
    }

    void HearOfHint()
    {
        if (GameModeHelper.CurrentGameMode is GameModesType.Melt or GameModesType.Battle)
            SetTutorialStatus(false);
        bus.Hear<RoadmapOpenedREvent>(_ => SetTutorialStatus(false));
        bus.Hear<RoadmapClosedREvent>(_ => SetTutorialStatus(!hasRunBegun));
        bus.Hear<LevelRoadmapREvent>(message => SetTutorialStatus(!message.IsOpen && !hasRunBegun));
        bus.HearLate<OnFirstTouchREvent>(1, _ => SetRunBegun(true));
        // After a fall the next run begins in the same scene.
        bus.Hear<OnShooterRunnerOpenedREvent>(_ => SetRunBegun(false));
    }

    void SetRunBegun(bool hasBegun)
    {
        hasRunBegun = hasBegun;
        SetTutorialStatus(!hasBegun);
    }

    void HearOfRunEnd()
    {
        bus.Hear<OnSectorSpawnedREvent>(_ => isBossLevelPlaying = false);
        bus.Hear<OnBossBattleStartedREvent>(_ => isBossLevelPlaying = true);
        bus.Hear<OnBossDeathREvent>(_ => isBossLevelPlaying = false);
        bus.Hear<PlayerSwordBrokenREvent>(_ => ShowSwordLevelEndOffers());
        bus.Hear<OnHighScoreEndedREvent>(_ => EndFinale());
        bus.Hear<LevelRoadmapOpenSpinOfferREvent>(_ => ShowSwordLevelEndOffers());
        bus.Hear<OnShooterBonusEndREvent>(_ => ShowShooterEndOffers());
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
        GameStateHandler.Instance?.OnGameStateChanged += GameStateChanged;
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        GameStateHandler.Instance?.OnGameStateChanged -= GameStateChanged;
    }

    /// <summary>The store has the screen for itself.</summary>
    public void GameStateChanged(GameState state) => rootUI?.Shown = state != GameState.Store;

    public void UpdateSkipRewardedText()
    {
        var upgrade = Records.Upgrade;
        if (upgrade.LimitlessSkipRewarded)
            limitlessRoot?.Shown = true;
        bool hasCount = !upgrade.LimitlessSkipRewarded && upgrade.SkipRewardedCount > 0;
        skipRewardedRoot?.Shown = hasCount;
        if (hasCount && skipRewardedText != null)
            skipRewardedText.Text = $"{upgrade.SkipRewardedCount}";
    }
}
