/*
 * Tests what happens to films once they are asked for: reloading after failures, the one result
 * for each view, an interstitial in place of a reward, and the reporting of revenue. Most tests
 * run an AdRoom and change the seeded service's offers after its start, when a first film is
 * already loaded at 10. The last two need only a FreshGame and a file with the time of the first
 * opening, which decides whether revenue is passed on.
 */
using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.AdMediation;

public class ShowTests
{
    [Fact]
    public void AFailedLoadIsTriedAgainEverLaterUntilOneComes()
    {
        using var room = new AdRoom();
        var films = room.Ads.Reward;
        // The film loaded at the start is still ready, so it has to be watched before the refill
        // can fail.
        films.Offer = _ => null;
        AdRoom.Watch();
        Play(.1f);
        films.End(isWatched: true);
        films.Loads.Clear();
        var waits = new List<int>();
        // Counts the time between loads in tenths of a second. Rounding takes away the .05 seconds
        // that each answer needs as well as the coarse steps. The waits double from 2 to 16 and
        // then begin again at 2.
        for (float waited = 0; waits.Count < 5; waited += .1f)
        {
            int before = films.Loads.Count;
            Play(.1f);
            if (films.Loads.Count == before)
                continue;
            waits.Add((int)MathF.Round(waited));
            waited = 0;
        }
        Assert.Equal([2, 4, 8, 16, 2], waits);
        films.Offer = _ => 10;
        // If the fifth try has failed already, the next one comes after 4 seconds, so 5 are enough
        // either way.
        Play(5);
        Assert.True(AdRoom.Wrapper.isRewardedVideoAvailable());
    }

    [Theory]
    [InlineData(true, false, PQRewardedAdResult.Finished)]
    [InlineData(false, false, PQRewardedAdResult.Skipped)]
    [InlineData(false, true, PQRewardedAdResult.Finished)]
    public void EachFilmEndsOnce(bool isWatched, bool isKind, PQRewardedAdResult expected)
    {
        using var room = new AdRoom(
            "{}",
            ("vorlane_rewarded_grant_on_dismiss_enabled", $"{isKind}")
        );
        AdRoom.Watch();
        Play(.1f);
        // Taken before End, which clears OnScreen; the same film is needed to raise Hidden a
        // second time.
        var ad = room.Ads.Reward.OnScreen!;
        room.Ads.Reward.End(isWatched);
        // The service says it again.
        room.Ads.Reward.Events.Hidden.Raise(ad);
        Play(1);
        Assert.Equal([expected], room.Results);
        var placement = Assert.Single(AdRoom.Notes, note => note.Contains("ad_tapped, Level"));
        Assert.Contains("ad_placement_category: income", placement);
        Assert.Contains("ad_placement_item: RW_Test", placement);
    }

    /// <summary>An interstitial at 12 takes the place of a reward at 10 if that times 1.1 is less.</summary>
    [Theory]
    [InlineData(12, true)]
    [InlineData(11, false)]
    public void AnInterstitialThatPaysMoreMayStandForAReward(double price, bool isReplaced)
    {
        using var room = new AdRoom(
            "{}",
            ("vorlane_rewarded_replacement_enabled", "true"),
            ("vorlane_rewarded_replacement_ecpm_multiplier", "1.1")
        );
        // The interstitial that is ready was sold at 10. It has to be shown and ended so that the
        // next one loads at the new price.
        room.Ads.Inter.Offer = _ => price;
        AdRoom.ShowInterstitial();
        Play(.1f);
        room.Ads.Inter.End(isWatched: true);
        Play(.2f);
        int interstitials = 0;
        // Counting starts after the first interstitial, so 0 means that one standing in for a
        // reward is not announced as an interstitial, though it still gives the reward's result.
        PQAdvertisementManager.OnTamselAdsInterstitialShownEvent += () => interstitials++;
        AdRoom.Watch();
        Play(.1f);
        Assert.Equal(isReplaced, room.Ads.Inter.OnScreen != null);
        var shown = isReplaced ? room.Ads.Inter : room.Ads.Reward;
        shown.End(isWatched: true);
        Assert.Equal([PQRewardedAdResult.Finished], room.Results);
        Assert.Equal(0, interstitials);
    }

    [Fact]
    public void WhatAViewEarnedIsToldOnceWithItsPlace()
    {
        using var room = new AdRoom();
        Entity.New("CrashReports").Add<CrashReportController>();
        AdRoom.Watch();
        Play(.1f);
        // The film is still on screen: revenue is reported when it is displayed, not when it ends.
        // An offer of 10 for a thousand views makes .01 for one.
        var paid = Assert.Single(((LocalAttribution)Services.Attribution).Paid);
        Assert.Equal(.01, paid.Revenue, 6);
        Assert.Equal(.01f, LtvManager.GetInstance().LifeTimeRevenue, 6);
        var events = ((LocalAnalytics)Services.Analytics).Events.Select(e => e.Name);
        Assert.Equal(["ad_impression", "custom_ad_impression"], events);
    }

    /// <summary>Ten dollars, and then a tenth of that.</summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(25, 0)]
    public void RevenueIsPassedOnOnlyToWhoEarnsMuchOnTheFirstDay(int hours, double sent)
    {
        using var game = new FreshGame();
        // Timestamps are in milliseconds, 3,600,000 to the hour; 25 hours put the first opening
        // beyond the first day.
        long first = Utils.Timestamp() - hours * 3_600_000L;
        File.WriteAllText(Path.Join(game.Folder, QuendalCore.FirstOpenFile), $"{first}");
        var forwarding = RevenueForwardingUtils.GetInstance(10, 10);
        var ad = new AdInfo("a", "b") { Revenue = 5 };
        forwarding.UpdateRevenue(ad);
        var network = (LocalSocialNetwork)Services.SocialNetwork;
        Assert.Equal(0, network.Purchases);
        // The first 5 are held back. With the second 5 the whole sum of 10 goes out, and after
        // that each amount follows at once: 1 more makes 11, or 10 * 1.1. In the late case 0 stays
        // 0.
        forwarding.UpdateRevenue(ad);
        Assert.Equal(sent, network.Purchases, 4);
        forwarding.UpdateRevenue(ad with { Revenue = 1 });
        Assert.Equal(sent * 1.1, network.Purchases, 4);
    }

    [Fact]
    public void AnEditedFirstDayCountsAsOver()
    {
        using var game = new FreshGame();
        // Text that is no number cannot prove a first day, so nothing is passed on.
        File.WriteAllText(Path.Join(game.Folder, QuendalCore.FirstOpenFile), "yesterday");
        RevenueForwardingUtils
            .GetInstance(1, 10)
            .UpdateRevenue(new AdInfo("a", "b") { Revenue = 5 });
        Assert.Equal(0, ((LocalSocialNetwork)Services.SocialNetwork).Purchases);
    }
}
