/*
 * Plays three hours of rewarded films against a service that misbehaves by chance, and checks that
 * the results match what was watched. Each step runs one frame, may ask for a film and may end the
 * one on screen, while the test keeps its own count. The seed fixes the chances, so a failing run
 * can be repeated.
 */
using Ashbrand.Game.AdMediation;

namespace Ashbrand.Game.Tests.AdMediation;

public class LongRunTests
{
    const float Step = .25f;
    /// <summary>
    /// 14,400 steps of a quarter second are 3,600 seconds.
    /// </summary>
    const int StepsInAnHour = 14_400;

    /// <summary>
    /// Three hours in which half of the loads fail, answers come late, films break and the service repeats
    /// itself. In the second hour there is no network at all.
    /// </summary>
    [Theory]
    [InlineData(1, "{}")]
    [InlineData(3, "chain")]
    [InlineData(4, "chain")]
    public void EveryWatchedFilmPaysOnceWhateverTheServiceDoes(int seed, string config)
    {
        if (config == "chain")
            config = $$"""{"postbid_rewarded": {{AdRoom.Chain}}}""";
        using var room = new AdRoom(config);
        // Only the service's time has to pass.
        Clock.Scale = 0;
        // Time is measured with Clock.RealNow below, as the scaled clock stands still.
        Loop.LongestFrame = Step;
        var chance = new Random(seed);
        var films = room.Ads.Reward;
        bool isOnline = true;
        films.Offer = _ => isOnline && chance.Next(2) == 0 ? 5 + chance.Next(20) : null;
        films.Latency = () => chance.Next(10) == 0 ? 45 : .1f + chance.NextSingle();
        films.CanDisplay = () => chance.Next(8) > 0;
        var (asked, watched, left) = (0, 0, 0);
        float endsAt = 0;
        for (int step = 0; step < 3 * StepsInAnHour; step++)
        {
            // Whole division numbers the hours 0, 1 and 2, so steps 14,400 to 28,799 are offline.
            isOnline = step / StepsInAnHour != 1;
            Loop.Frame(Step);
            // Every 120 steps are 30 seconds, which allows 360 requests at most.
            bool canAsk = films.OnScreen == null && step % 120 == 0;
            if (canAsk && AdRoom.Wrapper.isRewardedVideoAvailable())
            {
                AdRoom.Watch();
                asked++;
                endsAt = Clock.RealNow + 5;
            }
            if (films.OnScreen is not { } ad || Clock.RealNow < endsAt)
                continue;
            bool isWatched = chance.Next(4) > 0;
            _ = isWatched ? watched++ : left++;
            films.End(isWatched);
            if (chance.Next(5) == 0)
                films.Events.Hidden.Raise(ad);
        }
        int paid = room.Results.Count(result => result == PQRewardedAdResult.Finished);
        int skipped = room.Results.Count(result => result == PQRewardedAdResult.Skipped);
        Assert.Equal((watched, left), (paid, skipped));
        // A request may also end in a broken display or still be open when the loop stops, so the
        // results are only bounded by the number asked.
        Assert.InRange(room.Results.Count, watched + left, asked);
        Assert.InRange(watched, 50, asked);
        Assert.Empty(Log.Errors);
    }
}
