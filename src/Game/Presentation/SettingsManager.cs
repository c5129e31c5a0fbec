/*
 * Runs the settings window and keeps the current state of its sound, music and haptic switches.
 * Construct wires the buttons, and SetButtonStatusOnInitialize then loads the stored choices,
 * draws them and hands them to the managers. A later click flips the state, redraws the switch,
 * saves the choice and raises the matching listeners. The click itself doesn't touch the audio or
 * haptic manager, so whoever listens has to pass the new state on.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>The settings window with its three switches.</summary>
public sealed class SettingsManager : ManagerBase
{
    const string Open = "OPEN";
    const string Closed = "CLOSED";

    public Entity? panel;

    /// <summary>How a switch looks.</summary>
    public object? openImg;
    public object? closeImg;

    public Button? soundButton;
    public Button? musicButton;
    public Button? hapticButton;
    public Button? exitButton;
    public Button? exitButton2;
    public Label? soundButtonText;
    public Label? musicButtonText;
    public Label? hapticButtonText;
    public Label? versionTextField;

    readonly PreferenceData preferences = new();

    public Listeners OnSoundButtonClicked { get; } = new();
    public Listeners OnMusicButtonClicked { get; } = new();
    public Listeners OnHapticButtonClicked { get; } = new();
    public Listeners OnExitButtonClicked { get; } = new();

    /// <summary>
    /// These three are working copies: false until SetButtonStatusOnInitialize has read the stored
    /// values, and written back only by the Fire methods.
    /// </summary>
    public bool SoundDisabled { get; private set; }
    public bool MusicDisabled { get; private set; }
    public bool HapticDisabled { get; private set; }

    public override void Construct()
    {
        MakeSingleton<SettingsManager>();
        soundButton?.Clicked.Add(SoundButtonClicked);
        musicButton?.Clicked.Add(MusicButtonClicked);
        hapticButton?.Clicked.Add(HapticButtonClicked);
        exitButton?.Clicked.Add(ExitButtonClicked);
        // Both exit buttons share one handler, so either one raises the exit listeners and hides
        // the panel.
        exitButton2?.Clicked.Add(ExitButtonClicked);
        versionTextField?.Text = $"Version: KTW_{Device.Version}";
    }

    /// <summary>Brings back what the player chose the last time.</summary>
    public void SetButtonStatusOnInitialize(
        AudioManager? audioManager,
        HapticManager? hapticManager
    )
    {
        // Read before the Show calls below, which draw from these properties.
        HapticDisabled = preferences.HapticDisabled;
        SoundDisabled = preferences.SoundDisabled;
        MusicDisabled = preferences.MusicDisabled;
        ShowHaptic();
        ShowSound();
        ShowMusic();
        hapticManager?.IsDisable = HapticDisabled;
        // The haptic manager has been served by now, so a missing audio manager only skips the two
        // lines for sound.
        if (audioManager == null)
            return;
        // These setters act at once: a true value stops what is playing, and a false DisableMusic
        // starts the soundtrack.
        audioManager.DisableAudio = SoundDisabled;
        audioManager.DisableMusic = MusicDisabled;
    }

    public void OpenWindow() => ShowPanel(true);

    public void CloseWindow() => ShowPanel(false);

    void ShowPanel(bool isShown) => panel?.Shown = isShown;

    public void ExitButtonClicked()
    {
        // Listeners are told while the panel is still shown; CloseWindow alone hides it without
        // telling them.
        FireOnExitButtonClicked();
        CloseWindow();
    }

    public void FireOnExitButtonClicked() => OnExitButtonClicked.Raise();

    // ---- the switches ----

    public void SoundButtonClicked()
    {
        // The flip has to come first, because the Fire method saves and announces whatever the
        // property holds then.
        SwitchSoundButton();
        FireOnSoundButtonClicked();
    }

    public void MusicButtonClicked()
    {
        SwitchMusicButton();
        FireOnMusicButtonClicked();
    }

    public void HapticButtonClicked()
    {
        SwitchHapticButton();
        FireOnHapticButtonClicked();
    }

    /// <summary>For the button outside the window.</summary>
    public void UIHapticButtonClicked() => HapticButtonClicked();

    /// <summary>
    /// Changes only the state and the look; without the Fire method the choice isn't saved and no
    /// listener hears of it.
    /// </summary>
    public void SwitchSoundButton()
    {
        SoundDisabled = !SoundDisabled;
        ShowSound();
    }

    public void SwitchMusicButton()
    {
        MusicDisabled = !MusicDisabled;
        ShowMusic();
    }

    public void SwitchHapticButton()
    {
        HapticDisabled = !HapticDisabled;
        ShowHaptic();
    }

    void ShowSound() => ShowSwitch(soundButton, soundButtonText, SoundDisabled);

    void ShowMusic() => ShowSwitch(musicButton, musicButtonText, MusicDisabled);

    void ShowHaptic() => ShowSwitch(hapticButton, hapticButtonText, HapticDisabled);

    /// <summary>
    /// Draws one switch from its state: isOff true gives closeImg and "CLOSED", false gives openImg
    /// and "OPEN". A missing button, picture or label is passed over, and the rest is still drawn.
    /// </summary>
    void ShowSwitch(Button? button, Label? word, bool isOff)
    {
        button?.Get<Picture>()?.Image = isOff ? closeImg : openImg;
        word?.Text = isOff ? Closed : Open;
    }

    public void FireOnSoundButtonClicked()
    {
        // Saved before the listeners run, so one that reads the preferences finds the new value.
        preferences.SoundDisabled = SoundDisabled;
        OnSoundButtonClicked.Raise();
    }

    public void FireOnMusicButtonClicked()
    {
        preferences.MusicDisabled = MusicDisabled;
        OnMusicButtonClicked.Raise();
    }

    public void FireOnHapticButtonClicked()
    {
        preferences.HapticDisabled = HapticDisabled;
        OnHapticButtonClicked.Raise();
    }
}
