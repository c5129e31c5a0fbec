/*
 * Ties the interface's buttons to what they do: settings pause the game, next and restart go to
 * the game manager, and the haptics button goes through the settings. Handlers look up their
 * singletons when clicked, so a manager that is missing then makes the click do nothing.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>What the buttons of the interface lead to.</summary>
public sealed class UIManagerEventBindings : BaseEventBindings
{
    public override void BindEvents()
    {
        if (Singleton.Get<UIManager>() is not { } ui)
            return;
        ui.OnSettingOpen.Add(Pause);
        ui.OnHapticButtonClicked.Add(SwitchHaptics);
        ui.OnNextButtonClicked.Add(() => Singleton.Get<GameManager>()?.NextLevelButtonClicked());
        ui.OnRestartButtonClicked.Add(() => Singleton.Get<GameManager>()?.RestartLevelClicked());
    }

    static void Pause() => GameStateHandler.Instance?.ChangeGameState(GameState.Paused);

    static void SwitchHaptics()
    {
        if (Singleton.Get<SettingsManager>() is not { } settings)
            return;
        settings.UIHapticButtonClicked();
        // Read after the click has been handled, so the manager gets the new setting.
        Singleton.Get<HapticManager>()?.IsDisable = settings.HapticDisabled;
    }
}
