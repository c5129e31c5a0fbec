/*
 * Tests the rules that decide whether an interstitial or a banner may come now. Ask sets the
 * player's level and returns the wrapper's verdict, while Play moves the time on. Remote values
 * given to AdRoom change the rules, and the verdict also appears in the notes.
 */
using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.AdMediation;

public class PacingTests
{
    /// <summary>
    /// The level stays set after the call, so a film shown next counts as shown at that level.
    /// </summary>
    static AdShowResult Ask(int level)
    {
        MonitoringUtils.GetInstance().SetCurrentLevel(level, "");
        return AdRoom.Wrapper.ShouldShowInterstitial();
    }

    [Fact]
    public void InterstitialsLeaveThePlayerAMinuteAndTwoLevels()
    {
        using var room = new AdRoom();
        Assert.Equal(AdShowResult.LevelNotReached, Ask(15));
        Assert.Equal(AdShowResult.Allowed, Ask(16));
        AdRoom.ShowInterstitial();
        Play(.1f);
        room.Ads.Inter.End(isWatched: true);
        Play(30);
        // Each question here breaks one rule only. After 30 seconds level 18 is far enough from
        // 16, but the minute is not over; after 61 seconds 17 is one level too near.
        Assert.Equal(AdShowResult.TimerCooldown, Ask(18));
        Play(31);
        Assert.Equal(AdShowResult.LevelFrequency, Ask(17));
        Assert.Equal(AdShowResult.Allowed, Ask(18));
        // Who watches one for a reward gets his rest anew.
        AdRoom.Watch();
        Play(.1f);
        room.Ads.Reward.End(isWatched: true);
        Play(10);
        Assert.Equal(AdShowResult.TimerCooldown, Ask(30));
    }

    [Theory]
    [InlineData("vorlane_interstitial_enabled", "false", AdShowResult.InterstitialDisabled)]
    [InlineData("ad_free_days", "1", AdShowResult.AdFreePeriod)]
    [InlineData("vorlane_ads_first_interstitial_delay", "60", AdShowResult.FirstDelayLock)]
    [InlineData("vorlane_ads_display_logic", "incremental", AdShowResult.TimerCooldown)]
    [InlineData("vorlane_ads_interstitial_first_level_to_display", "-1", AdShowResult.Allowed)]
    public void ThePublisherMaySetTheRules(string key, string value, AdShowResult expected)
    {
        using var room = new AdRoom("{}", (key, value));
        // Level 2 would normally be too low, so Allowed proves that the first level was lifted; 30
        // keeps the level rule out of the other cases.
        Assert.Equal(expected, Ask(expected == AdShowResult.Allowed ? 2 : 30));
        Assert.Contains(
            AdRoom.Notes,
            note => note.Contains("ads_interstitial_rule_check") && note.Contains($"{expected}")
        );
    }

    [Fact]
    public void TheFirstDelayEndsASecondAfterItsLastOne()
    {
        using var room = new AdRoom("{}", ("vorlane_ads_first_interstitial_delay", "5"));
        // Two and a half seconds have gone.
        Play(3.3f);
        // 2.5 + 3.3 = 5.8 seconds is past the delay of 5 but not past the extra second; .4 more
        // makes 6.2.
        Assert.Equal(AdShowResult.FirstDelayLock, Ask(30));
        Play(.4f);
        Assert.Equal(AdShowResult.Allowed, Ask(30));
    }

    [Fact]
    public void ABannerComesOnlyWhenItIsWanted()
    {
        using var room = new AdRoom();
        Assert.Equal(AdShowResult.BannerDisabled, AdRoom.Wrapper.ShouldShowBanner());
    }
}
