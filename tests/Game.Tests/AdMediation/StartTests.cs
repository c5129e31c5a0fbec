/*
 * Tests the start of the advertisement layer: what the service is told about the player, that only
 * one manager lives, that work from other threads waits for a frame, and how players are put into
 * groups. The first three tests take the ready AdRoom. The last one repeats its steps by hand,
 * because it needs a cached response with groups in it.
 */
using System.Text.Json;
using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.AdMediation;

public class StartTests
{
    [Fact]
    public void TheServiceKnowsNobodyBeforeHeAgrees()
    {
        using var room = new AdRoom();
        // KnownAtStart was copied when the service started, so later changes to the settings
        // cannot hide what it was told then.
        Assert.Equal((true, false, ""), room.Ads.KnownAtStart);
        Assert.Equal(1, room.Starts);
        Assert.Equal(["local_interstitial"], room.Ads.Inter.Loads);
        Assert.Equal(["local_rewarded"], room.Ads.Reward.Loads);

        var compliance = QuendalComplianceManager.GetInstance(QuendalCore.Instance!.OpenResponse);
        compliance.RecordGdpr(true);
        // Consent needs a moment to reach the settings, while its withdrawal below works without
        // another frame. The id begins with the user_id of the room's response.
        Play(.1f);
        Assert.StartsWith("u1|", room.Ads.Settings.UserId);
        compliance.RecordGdpr(false);
        Assert.Equal("", room.Ads.Settings.UserId);
    }

    [Fact]
    public void ASecondInstanceLeavesWithoutAWord()
    {
        using var room = new AdRoom();
        var second = Entity.New("second").Add<PQAdvertisementManager>();
        Play(3);
        Assert.False(second.IsAlive());
        Assert.NotSame(second, AdRoom.Wrapper);
        Assert.Equal(1, room.Starts);
        Assert.Single(room.Ads.Inter.Loads);
    }

    [Fact]
    public void WorkFromOtherThreadsComesWithTheNextFrame()
    {
        using var room = new AdRoom();
        int thread = 0;
        Task.Run(() =>
                PQAdvertisementManager.ExecuteOnMainThread(() =>
                    thread = Environment.CurrentManagedThreadId
                )
            )
            .Wait();
        // Wait blocks this thread, so no frame can have run yet. A thread number other than 0
        // would mean that the work was done on the spot.
        Assert.Equal(0, thread);
        Play(.02f);
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Theory]
    [InlineData("totalRewardedCount == 0 && level < 5", true)]
    [InlineData("level >= 5 || isBuyer", false)]
    [InlineData("System.IO.File.Delete(\"x\")", false)]
    public void GroupsOfPlayersComeByConditions(string condition, bool isIn)
    {
        using var game = new FreshGame();
        object[] categories =
        [
            new
            {
                name = "yes",
                categoryId = 3,
                condition,
            },
            new
            {
                name = "broken",
                categoryId = 4,
                condition = "(((",
            },
        ];
        var group = new
        {
            name = "new",
            segmentId = 7,
            categories,
        };
        File.WriteAllText(
            Path.Join(game.Folder, "CACHED_OPEN_RESPONSE"),
            JsonSerializer.Serialize(new { segment_config = new { segments = new[] { group } } })
        );
        Entity.New("Core").Add<QuendalCore>();
        Quendal.Init(false, false);
        Play(.1f);
        AdRoom.Wrapper.Init(null);
        Play(.1f);
        var segments = Services.Ads.Settings.Segments;
        if (isIn)
            Assert.Equal([3], segments[7]);
        else
            Assert.Empty(segments);
    }
}
