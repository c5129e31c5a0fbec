/*
 * Ties the loading of a level to the interface, the scores and the fader. Before a load the level
 * number and the money are set and the old level is unregistered; afterwards the pitch is reset,
 * the interface is shown and the screen uncovered.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>What happens around every load of a level.</summary>
public sealed class LevelManagerEventBindings : BaseEventBindings
{
    public override void BindEvents()
    {
        // The level manager is chosen once, by the runner in the save, and the listeners stay with
        // that one.
        if (Singleton.Get<GameManager>()?.Levels is not { } levels)
            return;
        levels.OnBeforeLevelLoad.Add(ShowLevelNumber);
        levels.OnBeforeLevelLoad.Add(RestoreMoney);
        // The old level still answers; the next one registers itself.
        levels.OnBeforeLevelLoad.Add(Singleton.RemoveEngineObject<Level>);

        levels.OnAfterLevelLoad.Add(() => Singleton.Get<AudioManager>()?.ResetPitch());
        levels.OnAfterLevelLoad.Add(() => Singleton.Get<UIManager>()?.ShowInGameUI());
        levels.OnAfterLevelLoad.Add(() => Singleton.Get<GameManager>()?.LevelLoadFadeOut());
    }

    static void ShowLevelNumber()
    {
        var core = BindingsHelper.GetCoreSaveData();
        // Each runner has its own counter, which starts at zero: a saved 0 is shown as 1.
        int number =
            GameModeHelper.TargetOf(core) == GameModesType.Shooter
                ? core.LevelNumberForShooter
                : core.ActiveLevelNumber;
        Singleton.Get<UIManager>()?.SetLevelText($"{number + 1}");
    }

    static void RestoreMoney()
    {
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return;
        var core = BindingsHelper.GetCoreSaveData();
        Singleton.Get<UIManager>()?.SetGameScoreText(Numbers.Text(scores.GameScore.Value));
        // The save decides here: score that was not copied into it before the load gives way to
        // the saved amount.
        scores.SetScore(core.ActiveScore);
        scores.SetPermanentScore(core.ActivePermanentScore);
        scores.ResetLevelScore();
    }
}
