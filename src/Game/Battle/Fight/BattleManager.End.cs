/*
 * Ends the fight on the first death and leads the player out of the arena. Both death handlers
 * stop the winner through EndFight and wait a second before a window opens. A victory is saved at
 * once, before its popups; a defeat leads to the revive offer, then to the leaderboard or straight
 * out. Revival clears isFightEnded, so that deaths count again. CloseBattleArea is where the ways
 * out meet.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

/// <summary>What a death means, and the way out of the arena.</summary>
public sealed partial class BattleManager
{
    const float SecondsToSee = 1;
    const float IdleFade = .1f;

    /// <summary>A fighter has fallen; another death changes nothing.</summary>
    bool isFightEnded;

    /// <summary>Of the player, in this battle. There is one offer.</summary>
    int reviveCount;

    // ---- deaths ----

    public void SetBossDeathValues(BattleCharacter bossCharacter)
    {
        if (isFightEnded)
            return;
        EndFight(player);
        WriteVictory();
        Tween.Delay(SecondsToSee, OpenWinUIWindow);
    }

    void EndFight(BattleCharacter? winner)
    {
        isFightEnded = true;
        ShowBars(false);
        // Without a winner the fight is still marked as ended and the bars are hidden.
        if (winner == null)
            return;
        winner.HasWon = true;
        winner.StopCharacter();
        winner.PlayIdleAnimation(IdleFade);
        winner.debuffEffectHandler?.ClearDebuffs();
    }

    void WriteVictory()
    {
        var saved = Records.Battle;
        int last = (bossStatsCatalog?.battleStatsDataList.Count ?? 1) - 1;
        bossIndex++;
        // Once set here it stays set, even though bossIndex is pulled back below. With 10 bosses,
        // beating index 3 saves 4; beating index 9 gives 10, which is past the last, so 9 is saved
        // and the next random name is due.
        saved.IsRandomBoss |= bossIndex > last;
        ForgetLostBoss(saved);
        if (saved.IsRandomBoss)
        {
            bossIndex = last;
            saved.RandomBossNameIndex++;
        }
        saved.BossIndex = bossIndex;
        // Must come before BossLevelIndex grows, as the reported number is made from it: a first
        // win at 0 is reported as 2001.
        SendLevelCompletedEvent();
        saved.BossLevelIndex++;
        // Changes the league and diamond in the same record, so it has to run before the save.
        CheckLeague();
        Records.Battle.Save();
        // Nobody has to close all popups to keep the coins of the fight.
        Records.Core.Save();
    }

    public void SetPlayerDeathValues(BattleCharacter playerCharacter)
    {
        if (isFightEnded)
            return;
        EndFight(boss);
        Tween.Delay(
            SecondsToSee,
            () =>
            {
                // Asked again after the delay, since a revival and a win may have come in between.
                if (player is not { HasWon: true })
                    OpenLoseUIWindow();
            }
        );
    }

    // ---- a second chance ----

    public void OpenLoseUIWindow()
    {
        // Comes from a delayed call, and the arena may be closed by then.
        if (!inBattleArea)
            return;
        // The one revival is spent: no offer, only another second before leaving.
        if (reviveCount > 0)
        {
            Tween.Delay(SecondsToSee, LeaveAsLoser);
            return;
        }
        if (battleReviveOfferData?.OpenPopup(null) is not { } popup)
        {
            LeaveAsLoser();
            return;
        }
        NameReason(popup);
        OfferStatic.SetCommonOfferExtrasRoot(popup, 0);
        popup.OnRewardedClaimedAction += RevivePlayer;
        popup.AddCloseButtonAction(LeaveAsLoser);
    }

    /// <summary>Of the defeat.</summary>
    void NameReason(PopupOffer popup)
    {
        if (player is BattlePlayerCharacter { Review: var review })
            popup.SetDescription(review.Advice);
    }

    public void RevivePlayer()
    {
        reviveCount++;
        Revive(player, boss);
        // A boss who fell after the player was ignored, because the fight had already ended. His
        // death counts now, and only after Revive has cleared isFightEnded, or the handler would
        // return at once.
        if (boss is { CurrentHealth: <= 0 })
            SetBossDeathValues(boss);
    }

    void Revive(BattleCharacter? fallen, BattleCharacter? winner)
    {
        isFightEnded = false;
        winner?.HasWon = false;
        ShowBars(true);
        fallen?.Revive();
        winner?.MoveCharacter();
    }

    // ---- the way out ----

    void LeaveAsLoser()
    {
        if (BattleRemote.EnableLeaderboard)
            CheckLeaderboard();
        else
            CloseBattleArea();
    }

    public void CheckLeaderboard()
    {
        if (player is not { HasWon: true })
            SendLevelFailedEvent();
        if (leaderboardPopupData?.OpenPopup(null) is not { } popup)
        {
            CloseBattleArea();
            return;
        }
        NameReason(popup);
        popup.Below<LeaderboardController>(hidden: true)?.SetLeaders(downgrade: true);
        popup.OnPopupClosedAction += CloseBattleArea;
    }

    public void SendLevelCompletedEvent() => PublisherEvents.LevelCompleted(LevelInReports);

    public void SendLevelFailedEvent() => PublisherEvents.LevelFailed(LevelInReports);

    /// <summary>Back to the road.</summary>
    public void CloseBattleArea()
    {
        // Keeps a second call from showing another ad or publishing the event again.
        if (!inBattleArea)
            return;
        // StartBattleArea refuses to run while battleAreaStarted is set, so this opens the way for
        // the next fight.
        battleAreaStarted = inBattleArea = false;
        Show(bossNameField, false);
        Show(bossLevelField, false);
        battleCanvasRoot?.Shown = false;
        if (BattleRemote.EnableBattleReturnInterAd)
            AdsManager.Instance?.PlayInterAd(InterAdSourceTypes.LevelComplete);
        ReactiveMessageHelper.Publish(new OnBattleAreaClosedREvent());
    }
}
