/*
 * Tests how a chain of units with price floors loads, sells and falls back. The first three tests
 * run a whole AdRoom with an interstitial chain and read the floors from the loads that the seeded
 * service wrote down. The others build a rewarded chain alone through Moving and watch the
 * multiplier of its second unit. They need a FreshGame first, since that multiplier is kept in a
 * file in the game's folder.
 */
using Ashbrand.Game.AdMediation;

namespace Ashbrand.Game.Tests.AdMediation;

public class ChainTests
{
    const string A = "local_interstitial_a";
    const string B = "local_interstitial_b";
    const string C = "local_interstitial_c";
    /// <summary>
    /// With two dollar signs only double braces insert something; the single ones stay part of the
    /// JSON.
    /// </summary>
    static readonly string config = $$"""{"postbid_interstitial": {{AdRoom.Chain}}}""";

    [Fact]
    public void AChainClimbsAndShowsTheDearestOne()
    {
        using var room = new AdRoom(config);
        // The seeded service pays 10 whatever the floor is. So b and c both ask for 10 * 1.2 =
        // 12.00, and c does not climb to 14.40.
        var films = room.Ads.Inter;
        // Ten for a thousand views, and a fifth more each time.
        Assert.Equal([A, $"{B} 12.00", $"{C} 12.00"], films.Loads);
        Assert.True(AdRoom.Wrapper.isInterstitialReady());
        AdRoom.ShowInterstitial();
        Play(.1f);
        Assert.Equal(C, films.OnScreen!.Unit);
        // Cleared before End, because the end of the film sets off the next load. The units a and
        // b are still ready, so c alone is loaded again, with its floor taken from b's 10.
        films.Loads.Clear();
        films.End(isWatched: true);
        Play(.2f);
        // The next climb begins where this one was sold.
        Assert.Equal([$"{C} 12.00"], films.Loads);
    }

    [Fact]
    public void WhoFindsNoBuyerIsTriedOnceMoreAndThenLeft()
    {
        using var room = new AdRoom(config);
        var films = room.Ads.Inter;
        // The room has already filled all three units, so c can be shown once and only its refill
        // finds no buyer. A max_retry of 1 means one load and one more try: two entries, and no
        // third within 30 seconds.
        films.Offer = unit => unit == C ? null : 10;
        AdRoom.ShowInterstitial();
        Play(.1f);
        films.Loads.Clear();
        films.End(isWatched: true);
        Play(30);
        Assert.Equal([$"{C} 12.00", $"{C} 12.00"], films.Loads);
        Assert.Contains(AdRoom.Notes, note => note.Contains("already ready; no request"));
    }

    [Fact]
    public void AFilmThatBreaksGivesWayToACheaperOne()
    {
        using var room = new AdRoom(config);
        int failures = 0;
        PQAdvertisementManager.OnTamselAdsInterstitialAdShowFailedEvent += () => failures++;
        var films = room.Ads.Inter;
        int tries = 0;
        // Only the first display breaks: tries is 1 for c and 2 for b. The wrapper moves on to b
        // by itself, and the failure event is not raised for c.
        films.CanDisplay = () => ++tries > 1;
        AdRoom.ShowInterstitial();
        Play(.1f);
        Assert.Equal((B, 0), (films.OnScreen!.Unit, failures));
    }

    /// <summary>The multiplier goes between 1 and 2, up by .15 and down by .1.</summary>
    [Theory]
    // At once with a lower floor.
    [InlineData(false, false, 1.95, true, 1.85)]
    // Its turn ends; the lower floor is for the next one.
    [InlineData(true, false, 1.95, false, 1.85)]
    [InlineData(true, true, 1.95, true, 1.95)]
    [InlineData(false, false, 1.05, true, 1)]
    // At the lower end it has only its retries.
    [InlineData(false, false, 1, true, 1)]
    public void AFloorThatNobodyPaysComesDown(
        bool nextCycle,
        bool retriesFirst,
        double from,
        bool again,
        double to
    )
    {
        using var game = new FreshGame();
        var chain = Moving(from, nextCycle, retriesFirst);
        // This is more than a question: it also moves the floor, so it has to come before the
        // multiplier is read. From 1.95 a step of .1 gives 1.85; from 1.05 it would give .95,
        // which MinMultiplier lifts to 1.
        Assert.Equal(again, chain.HasRetryAttemptsLeft(chain.Units[1]));
        Assert.Equal(to, chain.Units[1].FloorMultiplier, 4);
    }

    /// <summary>
    /// Builds a chain of two units in which only b has a multiplier with limits and steps.
    /// PersistDynamicMultiplier makes it read and write the file of b, so a FreshGame must exist
    /// before the call.
    /// </summary>
    static PostBidAdUnitManager Moving(
        double multiplier,
        bool nextCycle = false,
        bool retriesFirst = false
    ) =>
        PostBidAdUnitManager.CreatePostBidManager(
            new PostbidResolvedChain
            {
                Enabled = true,
                FailApplyNextCycle = nextCycle,
                MidMultRetries = retriesFirst,
                PersistDynamicMultiplier = true,
                Units =
                [
                    new() { AdUnitId = "a", Order = 1 },
                    new()
                    {
                        AdUnitId = "b",
                        Order = 2,
                        Multiplier = multiplier,
                        PostbidAdUnitName = "postbid_rewarded_adunit_b",
                        MinMultiplier = 1,
                        MaxMultiplier = 2,
                        StepUp = .15,
                        StepDown = .1,
                    },
                ],
            }
        )!;

    [Theory]
    [InlineData("1.35", 1.35)]
    [InlineData("2.5", 1.2)]
    [InlineData("much", 1.2)]
    public void AMultiplierIsKeptIfItCanBe(string kept, double expected)
    {
        using var game = new FreshGame();
        string file = Path.Join(game.Folder, "postbid_dynamic_multiplier_rewarded_b");
        // Written before the chain is made, since the kept value is read then. 1.35 lies between 1
        // and 2 and is taken; 2.5 is out of range and "much" is no number, so both give way to the
        // configured 1.2 and are not left in the file.
        File.WriteAllText(file, kept);
        var chain = Moving(1.2);
        Assert.Equal(expected, chain.Units[1].FloorMultiplier);
        Assert.Equal(expected == 1.2 ? "" : kept, File.ReadAllText(file));
        // A sale adds StepUp and stores the result at once: 1.35 becomes 1.5, and 1.2 becomes
        // 1.35.
        chain.UpdateLastEcpm(chain.Units[1], 5);
        Assert.Equal(Numbers.Text(expected + .15), File.ReadAllText(file));
    }
}
