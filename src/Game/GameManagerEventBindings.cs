/*
 * Ties the events of the game manager to the saves, windows and reports that answer them. The
 * start restores settings and money before it loads the saved level. Without a GameManager nothing
 * is bound, so it has to be registered before BindEvents runs.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>What happens when the game begins and when a level ends.</summary>
public sealed class GameManagerEventBindings : BaseEventBindings
{
    public override void BindEvents()
    {
        if (Singleton.Get<GameManager>() is not { } game)
            return;
        game.OnGameInitialized.Add(RestoreSettings);
        game.OnGameInitialized.Add(ShowMoney);
        // The other managers are looked up when the event is raised, not now, so one that
        // registers later is still found and a missing one is passed over.
        game.OnGameInitialized.Add(() => Singleton.Get<UIManager>()?.SwitchHapticColor());
        game.OnGameInitialized.Add(() => game.Levels?.LoadSavedLevel(Records.Core));

        // A win is reported before its level number rises, a loss after it is saved.
        game.OnLevelWinStarted.Add(() => Singleton.Get<PublisherEventManager>()?.LevelWinCase());
        game.OnLevelWinStarted.Add(game.ExecuteWinCaseSaveActions);
        game.OnLevelWinEnded.Add(() => Singleton.Get<UIManager>()?.ShowWinCase());
        game.OnLevelFailStarted.Add(game.ExecuteFailCaseSaveActions);
        game.OnLevelFailStarted.Add(() => Singleton.Get<PublisherEventManager>()?.LevelFailCase());
        game.OnLevelFailEnded.Add(() => Singleton.Get<UIManager>()?.ShowFailCase());
    }

    static void RestoreSettings()
    {
        if (Singleton.Get<SettingsManager>() is not { } settings)
            return;
        if (
            Singleton.Get<AudioManager>() is { } audio
            && Singleton.Get<HapticManager>() is { } haptic
        )
            settings.SetButtonStatusOnInitialize(audio, haptic);
        // Closes the window even if audio or haptic is missing; only the button states need both.
        settings.CloseWindow();
    }

    static void ShowMoney() =>
        Singleton
            .Get<UIManager>()
            ?.SetGameScoreText(Numbers.Text(BindingsHelper.GetCoreSaveData().ActiveScore));
}
