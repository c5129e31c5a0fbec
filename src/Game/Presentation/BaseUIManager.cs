/*
 * Button clicks and score changes come in here and leave as raised lists, switched panels and
 * label texts. Construct subscribes to the buttons and both scores, EndInitialization picks the
 * money image, OnManagerStart opens the scene through the fader, and OnSwitchedOff undoes the
 * score subscriptions and empties the lists. A click runs an action method that raises a list, and
 * the listeners decide what follows. A score change is turned into text and handed to a virtual
 * setter, which a subclass can replace.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// The texts, panels and buttons that every game scene has. What the buttons lead to is wired to the
/// lists.
/// </summary>
public abstract class BaseUIManager : ManagerBase
{
    public string prefixLevelText = "";
    public Label? levelNumberText;
    public Label? gameScoreText;
    public Label? levelScoreText;
    public Picture? moneyImage;

    /// <summary>Shown instead while the axe's track is played.</summary>
    public object? axeMoneySprite;

    public Entity? InGameUI;
    public Entity? winPanel;
    public Entity? gameOverPanel;

    /// <summary>Asks for the first touch.</summary>
    public Entity? tutorialObj;
    public SettingsManager? settingsManager;
    public Fader? fader;
    public Button? nextLevelButton;
    public Button? restartButton;
    public Button? settingsButton;
    public Button? hapticButton;
    public FloatVariable? gameScore;
    public FloatVariable? levelScore;

    public Listeners OnNextButtonClicked { get; } = new();
    public Listeners OnRestartButtonClicked { get; } = new();
    public Listeners OnWinCase { get; } = new();
    public Listeners OnFailCase { get; } = new();
    public Listeners OnSettingOpen { get; } = new();
    public Listeners OnHapticButtonClicked { get; } = new();

    public Fader? Fader => fader;
    public Picture? MoneyImage => moneyImage;

    public override void Construct()
    {
        // A fader set beforehand wins over the one looked up. With neither, the error is logged
        // and the scene goes on without a fade, because OnManagerStart skips null.
        fader ??= Get<Fader>();
        if (fader == null)
            Log.Error("Fader not found! From UIManager!");
        nextLevelButton?.Clicked.Add(NextLevelButtonAction);
        restartButton?.Clicked.Add(RestartButtonAction);
        settingsButton?.Clicked.Add(OpenSettings);
        hapticButton?.Clicked.Add(SwitchHaptic);
        gameScore?.OnValueChanged += GameScoreOnValueChanged;
        levelScore?.OnValueChanged += LevelScoreOnValueChanged;
    }

    public override void EndInitialization()
    {
        if (SessionStatic.IsAxeProgressActive && moneyImage != null)
            moneyImage.Image = axeMoneySprite;
    }

    public override void OnManagerStart() => fader?.OpenScene();

    protected override void OnSwitchedOff()
    {
        // The score variables hold on to these handlers; left subscribed, they would go on writing
        // texts for a UI that is switched off.
        gameScore?.OnValueChanged -= GameScoreOnValueChanged;
        levelScore?.OnValueChanged -= LevelScoreOnValueChanged;
        OnNextButtonClicked.Clear();
        OnRestartButtonClicked.Clear();
        OnWinCase.Clear();
        OnFailCase.Clear();
        OnSettingOpen.Clear();
        OnHapticButtonClicked.Clear();
    }

    // ---- panels ----

    public virtual void ShowInGameUI()
    {
        InGameUI?.Shown = true;
        winPanel?.Shown = false;
        gameOverPanel?.Shown = false;
    }

    public void HideInGameUI() => InGameUI?.Shown = false;

    public void ShowWinCase()
    {
        // Raised before any panel changes, so listeners still find the panels as they were during
        // play.
        OnWinCase.Raise();
        HideInGameUI();
        winPanel?.Shown = true;
        gameOverPanel?.Shown = false;
    }

    public void ShowFailCase()
    {
        // Unlike a win, a failure leaves the in-game UI as it is, below or beside the panel.
        OnFailCase.Raise();
        gameOverPanel?.Shown = true;
        winPanel?.Shown = false;
    }

    public void SetTutorialStatus(bool status) => tutorialObj?.Shown = status;

    // ---- buttons ----

    public void OpenSettings()
    {
        if (settingsManager == null)
        {
            Log.Error("Settings doesn't in the ui and inspector");
            return;
        }
        // Listeners hear of the opening before the window opens; without a settings manager they
        // hear nothing.
        FireOnSettingOpen();
        settingsManager.OpenWindow();
    }

    public void FireOnSettingOpen() => OnSettingOpen.Raise();

    public void NextLevelButtonAction() => OnNextButtonClicked.Raise();

    public void RestartButtonAction() => OnRestartButtonClicked.Raise();

    public void SwitchHaptic()
    {
        // The colour is read from HapticDisabled after the listeners have run, so a switch they
        // make shows at once. In the other order the button would show the old state.
        OnHapticButtonClicked.Raise();
        SwitchHapticColor();
    }

    /// <summary>Grey while haptics are off.</summary>
    public void SwitchHapticColor()
    {
        if (settingsManager != null && hapticButton?.Get<Picture>() is { } picture)
            picture.Colour = settingsManager.HapticDisabled
                ? new Colour(.5f, .5f, .5f)
                : Colour.White;
    }

    // ---- texts ----

    public void SetLevelText(string text) => Write(levelNumberText, prefixLevelText + text);

    public virtual void SetGameScoreText(string score) => Write(gameScoreText, score);

    public virtual void SetLevelScoreText(string score) => Write(levelScoreText, score);

    static void Write(Label? label, string text) => label?.Text = text;

    /// <summary>
    /// Runs only as a handler that Construct added to a gameScore that was set, hence the `!`.
    /// Emptying the field while still subscribed would make the next change fail.
    /// </summary>
    void GameScoreOnValueChanged() => SetGameScoreText(Numbers.Text(gameScore!.Value));

    void LevelScoreOnValueChanged() => SetLevelScoreText(Numbers.Text(levelScore!.Value));
}
