/*
 * Ties the buttons of the settings window to the game state, the haptics and the audio.
 * `BindEvents` adds the handlers once a settings manager is found, and each switch copies its
 * present setting to the manager concerned.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>What the switches of the settings window do.</summary>
public sealed class SettingsManagerEventBindings : BaseEventBindings
{
    public override void BindEvents()
    {
        if (Singleton.Get<SettingsManager>() is not { } settings)
            return;
        settings.OnExitButtonClicked.Add(Resume);
        settings.OnHapticButtonClicked.Add(() =>
        {
            // The manager is looked up at the click, so one that appears after binding is reached
            // too.
            Singleton.Get<HapticManager>()?.IsDisable = settings.HapticDisabled;
        });
        settings.OnMusicButtonClicked.Add(() =>
        {
            Singleton.Get<AudioManager>()?.DisableMusic = settings.MusicDisabled;
        });
        settings.OnSoundButtonClicked.Add(() =>
        {
            Singleton.Get<AudioManager>()?.DisableAudio = settings.SoundDisabled;
        });
    }

    static void Resume()
    {
        if (GameStateHandler.Instance is { } state)
            state.ChangeGameState(state.PreviousState);
    }
}
