/*
 * Ties the buttons of the settings window to haptics, audio, input and game state. BindEvents only
 * registers handlers; they look up their managers at the click, so a missing one is skipped.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What the switches of the settings window do.</summary>
public sealed class SettingsManagerEventBindings : BaseEventBindings
{
    public override void BindEvents()
    {
        // Without settings nothing is bound, and a later instance needs another call.
        if (Singleton.Get<SettingsManager>() is not { } settings)
            return;
        settings.OnExitButtonClicked.Add(Resume);
        settings.OnHapticButtonClicked.Add(() =>
        {
            if (Singleton.Get<HapticManager>() is { } haptics)
                haptics.IsDisable = settings.HapticDisabled;
        });
        settings.OnMusicButtonClicked.Add(() =>
        {
            if (Singleton.Get<AudioManager>() is { } audio)
                audio.DisableMusic = settings.MusicDisabled;
        });
        settings.OnSoundButtonClicked.Add(() =>
        {
            if (Singleton.Get<AudioManager>() is { } audio)
                audio.DisableAudio = settings.SoundDisabled;
        });
    }

    static void Resume()
    {
        if (Singleton.Get<InputManager>() is { } input)
            input.DisableInput = false;
        // Returns to the state held in PreviousState, not a fixed one: if that is Init, the run
        // still waits for its first touch.
        if (GameStateHandler.Instance is { } state)
            state.ChangeGameState(state.PreviousState);
    }
}
