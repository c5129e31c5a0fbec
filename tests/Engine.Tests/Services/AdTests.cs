/*
 * Plays through the life of rewarded advertisements and banners: load, show, watch or close, and
 * the events each step brings. Listen turns the events into lines of told, which a test compares
 * after running frames, as most answers come with a later frame and not within the call. The test
 * framework makes a new object for each case, so told starts empty; the static services are reset
 * by Loop.Reset, which has to come before Listen.
 */
namespace Ashbrand.Engine.Tests.Services;

using Services = Ashbrand.Engine.Services;

public class AdTests
{
    readonly List<string> told = [];

    /// <summary>Rewarded advertisements that tell what happens to them.</summary>
    IFullScreenAds Listen()
    {
        var ads = Services.Ads.Rewarded;
        ads.Events.Loaded.Add(ad => told.Add($"loaded {ad.Unit}"));
        ads.Events.LoadFailed.Add((unit, error) => told.Add($"{error.Name} {unit}"));
        ads.Events.Displayed.Add(_ => told.Add("displayed"));
        ads.Events.DisplayFailed.Add((unit, _) => told.Add($"not displayed {unit}"));
        ads.Events.RevenuePaid.Add(ad => told.Add($"paid {ad.Revenue}"));
        ads.Events.RewardEarned.Add(_ => told.Add("reward"));
        ads.Events.Hidden.Add(_ => told.Add("hidden"));
        return ads;
    }

    [Fact]
    public void AWatchedAdStopsTheGameAndBringsItsRewardAfterwards()
    {
        Loop.Reset();
        var ads = Listen();
        int gameFrames = 0;
        Entity.New("Game").Add<Probe>(probe => probe.Frame = () => gameFrames++);

        // Loading the same unit twice before a frame gives one "loaded A", and not before that
        // frame has run.
        ads.Load("A");
        ads.Load("A");
        Assert.Empty(told);
        Frames(1);
        ads.Show("A");
        Assert.True(ads.IsReady("A"));
        Frames(1);
        Assert.False(ads.IsReady("A"));
        Assert.Equal(["loaded A", "displayed", "paid 0.012"], told);
        told.Clear();

        var (now, utc) = (Clock.Now, Clock.Utc);
        Frames(330);
        Assert.True(Sound.IsPaused);
        // The game ran in the frame after Load and in the one that displayed the advertisement,
        // then stood still for 330. Its clock stood too, while Utc went on by 5.5 seconds.
        Assert.Equal((2, now), (gameFrames, Clock.Now));
        Assert.Equal(330 / 60.0, (Clock.Utc - utc).TotalSeconds, 3);
        Assert.Empty(told);

        Tap(button);
        Frames(1);
        Assert.Equal(["reward", "hidden"], told);
        Assert.False(Sound.IsPaused);
        Assert.Equal(3, gameFrames);
    }

    /// <summary>Stops it early, and later takes the reward.</summary>
    static readonly Vector2 button = new(540, 960 - 560);

    /// <summary>
    /// Press and release get a frame each, so a tap takes two frames, which matters wherever frames
    /// are counted.
    /// </summary>
    static void Tap(Vector2 point)
    {
        Pointer.Feed(0, point, true);
        Frames(1);
        Pointer.Feed(0, point, false);
        Frames(1);
    }

    /// <summary>
    /// At 60 frames a second 301 frames are just over five seconds and 299 just under, which
    /// decides about the reward. Quit has to bring the events itself, as no frame follows.
    /// </summary>
    [Theory]
    [InlineData(301, "reward, hidden")]
    [InlineData(299, "hidden")]
    public void WhoLeavesTheGameKeepsWhatHeHasWatched(int frames, string expected)
    {
        Loop.Reset();
        var ads = Listen();
        ads.Load("A");
        Frames(1);
        ads.Show("A");
        Frames(1);
        told.Clear();
        Frames(frames);
        Loop.Quit();
        Assert.Equal(expected, string.Join(", ", told));
    }

    [Fact]
    public void AnAdClosedEarlyBringsNoRewardAndItsTouchesNeverReachTheGame()
    {
        Loop.Reset();
        var ads = Listen();
        int clicks = 0;
        var below = Entity.New("Game");
        below.Add<Area>();
        below.Add<Button>().Clicked.Add(() => clicks++);
        Pointer.Tracking = true;
        int began = 0;
        int ended = 0;
        Pointer.FingerBegan.Add(_ => began++);
        Pointer.FingerEnded.Add(_ => ended++);
        Pointer.Feed(0, new Vector2(1, 1), true);
        ads.Load("A");
        Frames(1);
        ads.Show("A");
        Frames(2);
        told.Clear();
        // The finger that steered when it came.
        Assert.Equal((1, 1), (began, ended));
        // The real release comes later and must not count again: ended is still 1 at the end.
        Pointer.Feed(0, new Vector2(1, 1), false);

        Tap(new Vector2(100, 100));
        // The second click on what asked for it, and a key that looks for a way out.
        Tap(button);
        Keys.Feed(Keys.Escape);
        Frames(60);
        Assert.Empty(told);
        Tap(button);
        Assert.False(Keys.WentDown(Keys.Escape));
        Frames(1);

        Assert.Equal(["hidden"], told);
        Assert.False(Keys.WentDown(Keys.Escape));
        Assert.Equal((0, 1, 1), (clicks, began, ended));
        Assert.DoesNotContain(Scenes.Roots, root => root.Name == "Card");
    }

    [Fact]
    public void AFloorCountsForTheNextLoadOnly()
    {
        Loop.Reset();
        var ads = Listen();

        // The floor is used up by the first load, which finds nothing. The second load goes
        // without it and succeeds, and B was never loaded, so it can't be displayed.
        ads.SetExtra("A", "floor", "15.00");
        ads.Load("A");
        Frames(1);
        ads.Load("A");
        Frames(1);
        ads.Show("B");
        Frames(1);

        Assert.Equal(["NO_FILL A", "loaded A", "not displayed B"], told);
    }

    [Fact]
    public void ABannerLoadsByItselfAndIsPaidWhenItIsSeen()
    {
        Loop.Reset();
        var banners = Services.Ads.Banners;
        banners.Events.Loaded.Add(ad => told.Add($"loaded at {ad.Placement}"));
        banners.Events.RevenuePaid.Add(_ => told.Add("paid"));
        Scenes.Register("Next", () => { });

        banners.Create("A", "home");
        Frames(1);
        // Shown twice before a frame runs, the banner is still paid once. It also has to outlive
        // the change of scene that follows.
        banners.Show("A");
        banners.Hide("A");
        banners.Show("A");
        Scenes.Load("Next");
        Frames(2);
        Assert.True(Scenes.Named("Banner")!.Shown);
        banners.Destroy("A");
        Frames(1);

        Assert.Equal(["loaded at home", "paid"], told);
        Assert.Null(Scenes.Named("Banner"));
    }
}
