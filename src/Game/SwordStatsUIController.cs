/*
 * Keeps the panel of the run in step with the game. OnCreated sets the starting look first and
 * then subscribes, so later changes arrive through bus messages, the game state event or the
 * helper's purchase event. Sword messages all end in CheckFill, which repaints the bar from the
 * sword's current values; sector and finale messages reset the score and choose what is visible.
 * The helper button is the one path that writes back: it flips a saved flag and tells the helper
 * manager.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game;

/// <summary>
/// The panel of the run: how much of the sword is left, the level, what a bonus sector brought, and
/// the switch of the cannon. It only listens. The other file holds the boss.
/// </summary>
public sealed partial class SwordStatsUIController : Component
{
    const string LevelGap = "<lv>";

    /// <summary>Of a bar that two swords share.</summary>
    const float HalfBar = .5f;
    const int BurstPieces = 8;

    /// <summary>The fill of the bar for the share that is left of one sword.</summary>
    public Curve fillDecreaseCurve = Curve.Of((0, 0), (1, 1));
    public Entity? root;
    public Entity? healthRoot;
    public Entity? pauseRoot;
    public Entity? sectorLevelTextFieldRoot;

    // The second half belongs to the second sword.
    public Picture? durabilityFillImage;
    public Picture? durabilityCloneFillImage;
    public Label? durabilityTextField;

    /// <summary>Says that two swords share the bar.</summary>
    public Label? doubleTextField;

    /// <summary>"&lt;lv&gt;" in it becomes the level number.</summary>
    public Label? sectorLevelTextField;

    /// <summary>Flies up where durability was picked up.</summary>
    public Burst? healthParticle;
    public Label? bonusHighScoreTextField;

    /// <summary>For the sword that the finale gives away.</summary>
    public CameraParticlePlay? cameraParticlePlay;

    public Button? helperSwitchButton;
    public object? helperSwitchOn;
    public object? helperSwitchOff;

    readonly BusListener bus = new();
    /// <summary>
    /// Targets destroyed since the last sector, boss battle or finale began; each of these sets it
    /// to 0.
    /// </summary>
    int highScoreCount;

    static SwordHelperManager? Helper => Singleton.Get<SwordHelperManager>();
    /// <summary>
    /// False without a player, so the bar then counts as belonging to one sword.
    /// </summary>
    static bool HasTwoSwords => Singleton.Get<Player>()?.ClonePlayerHand.IsAlive() == true;

    protected override void OnCreated()
    {
        durabilityCloneFillImage?.Fill = 0;
        Show(bonusHighScoreTextField, false);
        HideBoss();
        ShowLevel();
        HearSword();
        HearRun();
        HearBoss();
        // Paired with OnRemoved, since the handler would otherwise go on calling a removed panel.
        GameStateHandler.Instance?.OnGameStateChanged += GameStateChanged;
    }

    protected override void OnRemoved() =>
        GameStateHandler.Instance?.OnGameStateChanged -= GameStateChanged;

    void HearSword()
    {
        // Each of these four messages leads to a full repaint, so their order doesn't matter and
        // none has to carry a difference.
        bus.Hear<SwordBuiltREvent>(message => CheckFill(message.Sword));
        bus.Hear<OnSwordRefreshedREvent>(message => CheckFill(message.Sword));
        bus.Hear<SwordDurabilityReducedREvent>(message => CheckFill(message.Sword));
        bus.Hear<SwordDurabilityIncreasedREvent>(message => CheckFill(message.Sword));
        bus.Hear<PlayerSwordMeltedREvent>(_ => root?.Shown = true);
    }

    void HearRun()
    {
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => healthRoot?.Shown = true);
        bus.Hear<OnFirstTouchREvent>(_ => Show(helperSwitchButton, false));
        bus.Hear<OnSectorSpawnedREvent>(message => EnterSector(message.Sector.sectorType));
        bus.Hear<ChunkHighScoreEnterREvent>(_ => EnterFinale());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => EnterFinale());
        // There the durability decides.
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ => Show(bonusHighScoreTextField, false));
        bus.Hear<OnCollectableCollected>(message => Collect(message.Collectable));
        // Counts in every kind of sector, even while the label is hidden; EnterSector clears the
        // count before a bonus sector shows it.
        bus.Hear<OnSliceTargetDeathREvent>(_ =>
        {
            highScoreCount++;
            SetHighScoreText();
        });
        bus.Hear<HighScoreSwordAcquiredREvent>(_ => cameraParticlePlay?.PlayParticle());
        bus.Hear<RoadmapOpenedREvent>(_ => root?.Shown = false);
        bus.Hear<RoadmapClosedREvent>(_ => root?.Shown = true);
        bus.Hear<LevelRoadmapREvent>(message => root?.Shown = !message.IsOpen);
    }

    /// <summary>
    /// Switches the component's whole entity, not just the component; null is skipped, so content
    /// may leave labels out.
    /// </summary>
    static void Show(Component? component, bool isShown) => component?.Entity.Shown = isShown;

    /// <summary>The store has the screen for itself.</summary>
    public void GameStateChanged(GameState state) => pauseRoot?.Shown = state != GameState.Store;

    void ShowLevel()
    {
        bool isShown = RunnerRemote.EnableSwordLevelBased;
        sectorLevelTextFieldRoot?.Shown = isShown;
        // Counted from 0 in the records, so 0 is shown as 1.
        int level = Records.Core.ActiveTotalSectorLevel + 1;
        // The replacement uses up the placeholder, so this works once per label text; a second
        // call would find nothing to replace.
        if (isShown && sectorLevelTextField is { } label)
            label.Text = label.Text.Replace(LevelGap, $"{level}");
    }

    // ---- durability ----

    public void CheckFill(SwordBase sword)
    {
        float full = sword.Durability;
        float left = sword.CurrentDurability;
        // Asked anew at each repaint, so the bar changes its layout with the next sword message
        // after a clone comes or goes.
        bool areTwo = HasTwoSwords;
        // With two swords each half of the durability drives half of the bar. For 75 of 100 the
        // first fill is .5 * Share(75, 50) = .5, and the second is .5 + .5 * Share(25, 50) = .75.
        // At 30 the first is .3 and the second rests at .5. The curve applies to a single sword
        // only; there the second fill is 0.
        float first = areTwo
            ? HalfBar * Share(left, full / 2)
            : fillDecreaseCurve.At(Share(left, full));
        float second = areTwo ? HalfBar + HalfBar * Share(left - full / 2, full / 2) : 0;
        durabilityFillImage?.Fill = first;
        durabilityCloneFillImage?.Fill = second;
        Show(doubleTextField, areTwo);
        durabilityTextField?.Text = $"{Numbers.Round(left)}/{Numbers.Round(full)}";
    }

    /// <summary>
    /// A whole of 0 gives 0 instead of a division by zero, and the clamp lets CheckFill pass shares
    /// below 0 or above 1.
    /// </summary>
    static float Share(float part, float whole) => whole == 0 ? 0 : Math.Clamp(part / whole, 0, 1);

    void Collect(CollectableBase collectable)
    {
        if (
            collectable.collectableType != CollectableTypes.Durability
            || World.Camera is not { } eye
        )
            return;
        // The burst is placed on the screen, so the world position is projected through the
        // camera; without a camera there is no burst.
        var place = eye.ScreenPoint(collectable.Entity.Position);
        healthParticle?.Play(new Vector2(place.X, place.Y), BurstPieces);
    }

    // ---- sectors ----

    void EnterSector(SectorTypes type)
    {
        // Cleared before the text is written, so a bonus sector opens with "Score: 0".
        highScoreCount = 0;
        healthRoot?.Shown = true;
        SetHighScoreText();
        Show(bonusHighScoreTextField, type == SectorTypes.Bonus);
        HideBoss();
    }

    void EnterFinale()
    {
        highScoreCount = 0;
        // The bar stays hidden until the next sector spawns or the runner opens again.
        healthRoot?.Shown = false;
        Show(bonusHighScoreTextField, false);
        HideBoss();
    }

    public void SetHighScoreText() => bonusHighScoreTextField?.Text = $"Score: {highScoreCount}";

    // ---- the switch of the cannon ----

    protected override void OnFirstFrame()
    {
        // No helper manager counts as not owned.
        bool isOwned = Helper?.CheckHaveHelper() == true;
        Show(helperSwitchButton, isOwned);
        // The button is wired at once for an owner; otherwise that waits for the purchase.
        if (isOwned)
            OpenHelperSwitch();
        else
            Helper?.OnHelperPurchased.Add(HelperPurchased);
        // The saved flag may say off, so the helper is switched off here to match it.
        if (isOwned && !Records.Upgrade.SwordHelperActivate)
            Helper?.DeActivateHelperForSave();
    }

    public void HelperPurchased()
    {
        // Unsubscribed first, so that a further purchase message can't add the click handler
        // twice; two handlers would flip the flag and flip it back.
        Helper?.OnHelperPurchased.Remove(HelperPurchased);
        Show(helperSwitchButton, true);
        OpenHelperSwitch();
    }

    void OpenHelperSwitch()
    {
        helperSwitchButton?.Clicked.Add(ChangeHelperState);
        ShowHelperState();
    }

    public void ChangeHelperState()
    {
        // Flips the record and keeps the new value, so the branch below acts on the state after
        // the click.
        bool isOn = Records.Upgrade.SwordHelperActivate = !Records.Upgrade.SwordHelperActivate;
        Records.Upgrade.Save();
        if (isOn)
            Helper?.ActivateHelperForSave();
        else
            Helper?.DeActivateHelperForSave();
        // Comes after the flip, since the picture is chosen from the saved flag.
        ShowHelperState();
    }

    void ShowHelperState() =>
        helperSwitchButton
            ?.Get<Picture>()
            ?.Image = Records.Upgrade.SwordHelperActivate ? helperSwitchOn : helperSwitchOff;
}
