using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game;

/// <summary>
/// From the end of a run to the forge: revive, more money, the next costume. A step whose offer has no
/// template is left out, so every way that doesn't revive the player ends at the forge.
/// </summary>
public sealed partial class UIManager
{
    const float EndDelay = 1;

    /// <summary>The player sees his money arrive.</summary>
    const float PayoutTime = 1.2f;
    const string PowerGap = "<power>";
    const string HealthGap = "<health>";

    /// <summary>More revives than any level offers.</summary>
    const int NoRevives = 99;

    public PopupDataOffer? reviveOfferData;
    public PopupDataOffer? bossReviveOfferData;
    public PopupDataOffer? spinOfferData;

    bool isBossLevelPlaying;

    /// <summary>At this end of the run; then the next offer brings no advertisement of its own.</summary>
    bool isReviveShown;

    /// <summary>Ends of a run in this scene.</summary>
    public int ReviveCount { get; set; }

    public void LoadMergeScene() => ReactiveMessageHelper.Publish(new LoadMergeSceneREvent());

    public void PlayOfferInterAd() => PublisherEvents.CheckOfferInterAd();

    // ---- a run ends ----

    /// <summary>Level and money are safe, and the victory has been read, before an advertisement comes.</summary>
    void EndFinale()
    {
        Records.Core.Save();
        // By then the won level counts, so that this is its number.
        if (RunEndRemote.PlayInterAdOnHighscoreFinished)
            Tween.Delay(
                EndDelay,
                () => PublisherEvents.CheckLevelCompletedInterAd(Records.Core.ActiveLevelNumber)
            );
        FinishRunner(includeRevive: false, levelUp: true);
    }

    public void FinishRunner(bool includeRevive, bool levelUp)
    {
        if (!includeRevive)
            ReviveCount = NoRevives;
        if (levelUp)
            Singleton.Get<SectorManager>()?.WinLevel();
        // The roadmap opens by itself, and whoever closes it goes on here.
        if (Singleton.Get<RoadmapController3D>()?.CheckShowLevelRoadMap() != true)
            ShowSwordLevelEndOffers();
    }

    /// <summary>The player sees first what happened, however slow the game runs.</summary>
    public void ShowSwordLevelEndOffers() => Tween.Delay(EndDelay, OfferAfterSword);

    void OfferAfterSword()
    {
        if (Records.Core.ActiveLevelNumber < RunEndRemote.ReviveShowStartLevel)
        {
            LoadMergeScene();
            return;
        }
        isReviveShown = false;
        ReviveCount++;
        if (ReviveCount > RunEndRemote.MaxReviveCount)
            ShowClaimMoreMoneyOffer();
        else
            ShowReviveOffer();
        if (RunEndRemote.PlayInterAdOnSwordBroken)
            PlayOfferInterAd();
    }

    public void ShowShooterEndOffers() => Tween.Delay(EndDelay, OfferAfterShooter);

    void OfferAfterShooter()
    {
        if (!Records.Core.IsTutorialComplete)
        {
            LoadMergeScene();
            return;
        }
        ShowClaimMoreMoneyOffer();
        if (RunEndRemote.PlayInterAdOnShooterBonusEnd)
            PlayOfferInterAd();
    }

    // ---- first offer: a new sword ----

    public void ShowReviveOffer()
    {
        var offer = isBossLevelPlaying ? bossReviveOfferData : reviveOfferData;
        if (offer?.OpenPopup(null) is not { } popup)
        {
            ShowClaimMoreMoneyOffer();
            return;
        }
        isReviveShown = true;
        int power =
            RunEndRemote.ReviveStartPowerPercent
            + RunEndRemote.ReviveIncreasePowerPercentPerRevive * (ReviveCount - 1);
        var view = new ReviveView(popup);
        FillGap(view.Power, PowerGap, power);
        FillGap(view.Health, HealthGap, RunEndRemote.ReviveHealthPercent);
        popup.OnRewardedClaimedAction += () => Revive(power);
        popup.AddCloseButtonAction(() =>
        {
            if (RunEndRemote.PlayInterAfterReviveOffer)
                PlayOfferInterAd();
            ShowClaimMoreMoneyOffer();
        });
    }

    static void FillGap(Label? words, string gap, int number)
    {
        words?.Text = words.Text.Replace(gap, $"{number}");
    }

    static void Revive(int powerPercent)
    {
        if (Singleton.Get<Player>() is not { } player)
            return;
        player.RevivePlayer(RunEndRemote.ReviveHealthPercent);
        player.MeltedSword?.IncreaseSwordPartValue(SwordPartsType.Power, powerPercent / 100f);
    }

    // ---- second offer: more money, and how near the next costume is ----

    public void ShowClaimMoreMoneyOffer()
    {
        if (spinOfferData?.OpenPopup(null) is not { } popup)
        {
            LoadMergeScene();
            return;
        }
        var view = new SpinView(popup);
        var prizes = Singleton.Get<CosmeticOfferManager>();
        var prize = prizes?.CurrentCosmeticData;
        if (prize != null)
        {
            view.Prize?.Image = prize.cosmeticSprite;
            view.Outline?.Image = prize.outlineSprite;
            popup.SetDescription(prize.storeName);
        }
        // Who leaves before the picture is full doesn't get to see the prize yet.
        bool isFull = false;
        ShowProgress(view, prizes, () => isFull = true);
        popup.OnRewardedClaimedAction += () =>
        {
            popup.ActivateRewarded(false);
            popup.HideCloseButton();
            Tween.Delay(PayoutTime, () => CheckSpinOfferClose(isFull, prize, prizes));
            popup.ClosePopup();
        };
        popup.AddCloseButtonAction(() => CheckSpinOfferClose(isFull, prize, prizes));
        if (RunEndRemote.PlayInterAdOnSpinOpened)
            PlayInterUnlessRevived();
    }

    static void ShowProgress(SpinView view, CosmeticOfferManager? prizes, Action whenFull)
    {
        const float full = 100;
        float from = prizes?.OldPercent ?? 0;
        float to = prizes?.CurrentPercent ?? 0;
        view.Complete?.Entity.Shown = false;
        view.Prize?.Fill = Math.Clamp(from / full, 0, 1);
        view.Percent?.Text = Numbers.Text(from, "0");
        Tween
            .Value(
                from,
                to,
                1,
                percent =>
                {
                    view.Prize?.Fill = Math.Clamp(percent / full, 0, 1);
                    view.Percent?.Text = $"{Numbers.Text(percent, "0")}%";
                }
            )
            .With(Ease.InQuad)
            .WhenDone(() =>
            {
                if (to < full)
                    return;
                view.Complete?.Entity.Shown = true;
                view.Percent?.Entity.Shown = false;
                whenFull();
            });
    }

    void PlayInterUnlessRevived()
    {
        if (!RunEndRemote.PlayInterAfterReviveOffer || !isReviveShown)
            PlayOfferInterAd();
    }

    /// <summary>Goes on to the prize if the player has seen that it is his.</summary>
    public void CheckSpinOfferClose(
        bool ignoreSkinInfo,
        CosmeticData? currentData,
        CosmeticOfferManager? cosmeticOfferManager
    )
    {
        if (RunEndRemote.PlayInterAdOnSpinClosed)
            PlayInterUnlessRevived();
        if (ignoreSkinInfo && currentData != null && cosmeticOfferManager != null)
            ShowSkinInfoPopup(currentData, cosmeticOfferManager);
        else
            LoadMergeScene();
    }
}
