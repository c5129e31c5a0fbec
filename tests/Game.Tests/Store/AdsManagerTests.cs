/*
 * Tests rewarded films, skip tokens, interstitials and the reward needle against SeededAds, a
 * service whose films the test ends by hand. Start hands that service to a new AdsManager and
 * gives it time to load. A Prize then writes into `told` whether it was granted or refused. The
 * game has to be reset before Start, through Loop.Reset or Smithy.NewGame.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Tests.AdMediation;
using Ashbrand.Game.Tests.Sword;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Store;

public class AdsManagerTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so service and list start out
    /// fresh.
    /// </summary>
    readonly SeededAds service = new();
    readonly List<string> told = [];

    sealed class Prize(List<string> told)
        : AdReward("RW_Prize", "won", RewardedAdCategoryTypes.Other, RewardedAdSourceTypes.Shop)
    {
        protected override void Grant() => told.Add("granted");

        protected override void Refuse() => told.Add("refused");
    }

    /// <summary>The service has loaded what it can.</summary>
    AdsManager Start()
    {
        // The service must be in place before the manager is added and begins to load.
        Services.Ads = service;
        var ads = Entity.New("ads").Add<AdsManager>();
        Play(4);
        return ads;
    }

    [Theory]
    [InlineData(true, "granted")]
    [InlineData(false, "refused")]
    public void OnlyAWatchedFilmPays(bool isWatched, string expected)
    {
        Loop.Reset();
        var ads = Start();
        Assert.True(ads.IsRewardedAdsReady);
        ads.PlayRewardedAd(new Prize(told));
        Play(.1f);
        // Having the film on screen settles nothing; the answer comes with its end.
        Assert.Empty(told);
        service.Reward.End(isWatched);
        Assert.Equal([expected], told);
        // The count rises for a refused film too, as both cases expect 1.
        Assert.Equal(1, AdsStatic.GetWatchedRewardedCount());
    }

    /// <summary>He taps twice before the film covers the screen, or on two buttons.</summary>
    [Fact]
    public void ASecondWishTakesNothingFromTheFirst()
    {
        Loop.Reset();
        var ads = Start();
        ads.PlayRewardedAd(new Prize(told));
        // This prize writes into a list of its own. If it took the place of the first, `told`
        // would stay empty.
        ads.PlayRewardedAd(new Prize([]));
        Play(.1f);
        service.Reward.End(isWatched: true);
        Assert.Equal(["granted"], told);
        Play(1);
        ads.PlayRewardedAd(new Prize(told));
        Play(.1f);
        service.Reward.End(isWatched: true);
        Assert.Equal(["granted", "granted"], told);
    }

    [Fact]
    public void WithoutAFilmNothingIsGranted()
    {
        Loop.Reset();
        // Set before Start, so that the very first attempt to load already comes back empty.
        service.Reward.Offer = _ => null;
        var ads = Start();
        var checker = Entity.New("button").Add<AdChecker>();
        Assert.Equal(AdChecker.AdStatus.Wait, checker.CurrentAdStatus);
        ads.PlayRewardedAd(new Prize(told));
        Play(1);
        Assert.Empty(told);
        service.Reward.Offer = _ => 10;
        Play(5);
        Assert.Equal(AdChecker.AdStatus.Ready, checker.CurrentAdStatus);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    public void ATokenStandsForAFilm(bool isLimitless, int left)
    {
        var game = Smithy.NewGame();
        game.UpgradeSaveData.SkipRewardedCount = 3;
        game.UpgradeSaveData.LimitlessSkipRewarded = isLimitless;
        int quests = 0;
        new BusListener().Hear<QuestEvent>(quest =>
            quests += quest.QuestType == QuestType.RewardedWatch ? 1 : 0
        );
        // The prize is granted within the call, with no time played and no film on screen. It
        // still counts as a watched film for quests, and costs one of the 3 tokens unless they are
        // limitless.
        Start().PlayRewardedAd(new Prize(told));
        Assert.Equal(["granted"], told);
        Assert.Null(service.Reward.OnScreen);
        Assert.Equal(
            (left, 1, 1),
            (game.UpgradeSaveData.SkipRewardedCount, quests, AdsStatic.GetUsedSkipItCount())
        );
    }

    [Fact]
    public void AdvertisementsCostASteadyFrameNothing()
    {
        Loop.Reset();
        Start();
        // Loading and other first-time work is over after 40 seconds, so the 120 frames measured
        // are steady ones.
        Play(40);
        Assert.Equal(0, Garbage.Of(() => Frames(120)));
    }

    [Fact]
    public void InterstitialsWaitHalfAMinuteAndNeverComeToWhoHasPaid()
    {
        Loop.Reset();
        Remote.Set("vorlane_ads_interstitial_first_level_to_display", "-1");
        Remote.Set("vorlane_ads_interstitial_level_frequency", "-1");
        // Even with an interval of 0 the half minute holds: nothing after 4 seconds, an
        // advertisement after 34.
        Remote.Set("vorlane_ads_interstitial_display_interval", "0");
        var ads = Start();
        Assert.False(IsShown());
        Play(30);
        Assert.True(IsShown());
        service.Inter.End(isWatched: true);
        Play(20);
        Assert.False(IsShown());
        // About 31 seconds have passed since the last one, so another would be due if DisableAds
        // did not prevent it.
        Play(11);
        ads.DisableAds();
        Assert.False(IsShown());

        // Asking is not free: each call requests an advertisement and lets .1 seconds pass.
        bool IsShown()
        {
            ads.PlayInterAd(InterAdSourceTypes.LevelComplete);
            Play(.1f);
            return service.Inter.OnScreen != null;
        }
    }

    /// <summary>Seconds from the middle of the needle's way: it swings over and back in two.</summary>
    [Theory]
    [InlineData(101, .05f, 303)]
    [InlineData(101, .2f, 202)]
    [InlineData(101, .4f, 152)]
    [InlineData(3, .4f, 4)]
    [InlineData(101, 1.4f, 152)]
    public void TheNeedleMultipliesWhatTheRunBrought(int earned, float stopsAt, int paid)
    {
        Smithy.NewGame();
        var scores = Manager<ScoreManager>();
        scores.IncreaseScore(earned);
        var spin = Entity.New("spin").Add<SpinController>();
        // The factor falls from 3 in the middle over 2 to 1.5 near the ends; 1.4 seconds is as far
        // out on the other side as .4. Halves go to the even number: 151.5 gives 152, but 4.5
        // gives 4.
        Play(stopsAt);
        spin.Close();
        Play(1);
        spin.OnReward();
        // The second call must add nothing, or the total would exceed earned + paid.
        spin.OnReward();
        Assert.Equal(earned + paid, scores.GameScore.Value);
    }
}
