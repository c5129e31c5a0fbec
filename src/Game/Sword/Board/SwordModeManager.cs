/*
 * Handles the choice of weapon, from the press to the message that tells others of it. Click
 * either opens a lock popup or publishes SwordModeButtonPressedREvent, which Construct has
 * subscribed to Choose; that changes game mode and weapon and then publishes
 * SwordModeChangedREvent. CheckStartOffers reaches the same Choose from the popups for new
 * weapons. The locks rest on the saved unlock flags and forge level in Records.Upgrade, compared
 * with levels from SwordRemote.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// The row of buttons that choose the weapon. Axe and gun open with the forge; a popup tells once that
/// they did, and until then another one says what is missing.
/// </summary>
public sealed class SwordModeManager : ManagerBase
{
    const float ClickPause = .33f;

    public Entity? uiRoot;
    public List<SwordModeButton> swordModeButtonList = [];

    // Shown once each.
    public PopupDataOffer? shooterUnlockedOffer;
    public PopupDataOffer? axeUnlockedOffer;

    public PopupDataOffer? shooterLockOffer;
    public PopupDataOffer? axeLockOffer;

    readonly BusListener bus = new();
    /// <summary>
    /// Shared by the whole row, so a press on one button also blocks the others for a third of a
    /// second, whether it chose a weapon or opened a lock popup.
    /// </summary>
    bool isPausing;

    public override void Construct()
    {
        MakeSingleton<SwordModeManager>();
        uiRoot?.Shown = false;
        foreach (var button in swordModeButtonList)
            button.swordModeButton?.Clicked.Add(() => Click(button));
        ShowSelection();
        // The choice is made on the message and not in Click, so it also follows when other code
        // publishes it.
        bus.Hear<SwordModeButtonPressedREvent>(message =>
            Choose(message.SwordModeButton.targetGameMode, message.SwordModeButton.targetSwordMode)
        );
        bus.Hear<OnReleaseButtonClickedREvent>(_ => uiRoot?.Shown = false);
        bus.Hear<OnMergeAreaOpenedREvent>(_ => CheckButtons());
    }

    /// <summary>
    /// The button of the current weapon becomes unusable through SetSelected, so it can't be chosen
    /// twice.
    /// </summary>
    void ShowSelection()
    {
        foreach (var button in swordModeButtonList)
            button.SetSelected(SwordModeHelper.IsCurrentSwordMode(button.targetSwordMode));
    }

    void CheckButtons()
    {
        int level = SwordRemote.SwordModeButtonsShowLevel;
        uiRoot?.Shown = SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel() >= level;
        // A player who has earned it must not end where nothing is.
        foreach (var button in swordModeButtonList)
            if (button.targetGameMode == GameModesType.Shooter)
                button.Entity.Shown = IsShooterLocked || HasShooter;
    }

    /// <summary>
    /// False when the shooter's scene isn't there. CheckButtons then shows its button only while
    /// the weapon is locked, and CheckStartOffers skips its popup.
    /// </summary>
    static bool HasShooter => Scenes.Has(GameModeHelper.ShooterSceneName);

    void Click(SwordModeButton button)
    {
        if (isPausing)
            return;
        isPausing = true;
        Tween.Delay(ClickPause, () => isPausing = false);
        if (button.targetSwordMode == SwordModeTypes.Axe && IsAxeLocked)
            ShowLock(axeLockOffer, SwordRemote.AxeUnlockForgeLevel);
        else if (button.targetSwordMode == SwordModeTypes.Shooter && IsShooterLocked)
            ShowLock(shooterLockOffer, SwordRemote.ShooterUnlockForgeLevel);
        else
            ReactiveMessageHelper.Publish(new SwordModeButtonPressedREvent(button));
    }

    /// <summary>The forge level that opens the weapon, or 0 when the player may take it.</summary>
    public static int LevelOfLock(SwordModeTypes weapon) =>
        weapon switch
        {
            SwordModeTypes.Axe when IsAxeLocked => SwordRemote.AxeUnlockForgeLevel,
            SwordModeTypes.Shooter when IsShooterLocked => SwordRemote.ShooterUnlockForgeLevel,
            _ => 0,
        };

    /// <summary>
    /// Locked only while the flag is unset and the forge is too low. With an unlock level of 5,
    /// forge level 4 is locked and 5 is open, even before the popup has set the flag. Once set, the
    /// flag keeps the weapon open if the required level is raised later. The shooter follows the
    /// same rule.
    /// </summary>
    static bool IsAxeLocked =>
        Records.Upgrade is { IsAxeUnlocked: false } upgrade
        && upgrade.ForgeLevel < SwordRemote.AxeUnlockForgeLevel;

    static bool IsShooterLocked =>
        Records.Upgrade is { IsShooterUnlocked: false } upgrade
        && upgrade.ForgeLevel < SwordRemote.ShooterUnlockForgeLevel;

    static void ShowLock(PopupDataOffer? offer, int level)
    {
        // The popup's own description serves as the template; only the level mark in it is
        // replaced.
        if (offer?.OpenPopup(null) is { } popup)
            popup.SetDescription(
                popup.GetDescription().Replace(StringReplacer.LevelIdentifier, $"{level}")
            );
    }

    void Choose(GameModesType gameMode, SwordModeTypes swordMode)
    {
        // Both modes are changed before the message goes out, so its listeners find the new pair.
        ChangeTargetGameMode(gameMode);
        ChangeSwordMode(swordMode);
        UpdateButtonClick();
    }

    /// <summary>
    /// Updates the row but publishes nothing; a caller that wants others to know must call
    /// UpdateButtonClick afterwards.
    /// </summary>
    public void ChangeSwordMode(SwordModeTypes swordMode)
    {
        SwordModeHelper.ChangeSwordMode(swordMode);
        ShowSelection();
    }

    public void ChangeTargetGameMode(GameModesType gameMode) =>
        GameModeHelper.ChangeTargetGameMode(gameMode);

    public void UpdateButtonClick() => ReactiveMessageHelper.Publish(new SwordModeChangedREvent());

    /// <summary>
    /// Whether it tells of a new weapon; at most one at a time. `onClosed` follows when the player has
    /// seen it.
    /// </summary>
    public bool CheckStartOffers(Action? onClosed)
    {
        if (!Records.Core.IsTutorialComplete)
            return false;
        var upgrade = Records.Upgrade;
        // The shooter comes first. When its popup opens, the axe isn't tried, so an axe that is
        // also due waits for a later call.
        return HasShooter
                && ShowUnlock(
                    ref upgrade.IsShooterUnlocked,
                    SwordRemote.ShooterUnlockForgeLevel,
                    shooterUnlockedOffer,
                    () => Choose(GameModesType.Shooter, SwordModeTypes.Shooter),
                    onClosed
                )
            || ShowUnlock(
                ref upgrade.IsAxeUnlocked,
                SwordRemote.AxeUnlockForgeLevel,
                axeUnlockedOffer,
                () => Choose(GameModesType.Sword, SwordModeTypes.Axe),
                onClosed
            );
    }

    /// <summary>It stays unlocked whatever the player does with the popup.</summary>
    static bool ShowUnlock(
        ref bool isUnlocked,
        int level,
        PopupDataOffer? offer,
        Action choose,
        Action? onClosed
    )
    {
        if (isUnlocked || Records.Upgrade.ForgeLevel < level)
            return false;
        // Without a popup the flag stays unset and the news can come later. On false, onClosed
        // isn't attached, so the caller has to go on by itself.
        if (offer?.OpenPopup(null) is not { } popup)
            return false;
        isUnlocked = true;
        Records.Upgrade.Save();
        popup.OnDirectClaimedAction += choose;
        popup.OnPopupClosedAction += onClosed;
        return true;
    }
}
