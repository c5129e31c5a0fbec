/*
 * Starts the whole advertisement layer for a test, with SeededAds in place of a real network. The
 * constructor writes the backend's answer into a fresh game folder, starts the core and then the
 * wrapper, and lets 2.5 seconds pass, so that the first loads are over when a test gets the room.
 * Tests steer the service through Ads, act through the static methods and read Results, Starts and
 * Notes. Wrapper and Services are static, so a room must be disposed before the next one is made.
 */
using System.Text.Json;
using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.AdMediation;

/// <summary>The publisher's layer over a seeded service, two and a half seconds after its start.</summary>
sealed class AdRoom : IDisposable
{
    /// <summary>Three units of which each wants a fifth more than the one before.</summary>
    public const string Chain = """
        {"enabled": true,
         "adunit_a": {"enabled": true, "order": 1, "multiplier": 1, "max_retry": 1},
         "adunit_b": {"enabled": true, "order": 2, "multiplier": 1.2, "max_retry": 1},
         "adunit_c": {"enabled": true, "order": 3, "multiplier": 1.2, "max_retry": 1}}
        """;

    readonly FreshGame game = new();

    /// <summary>`adConfig` and the remote values are what the publisher's backend has said.</summary>
    public AdRoom(string adConfig = "{}", params (string Key, string Value)[] remote)
    {
        // The service goes in before the core and the wrapper start, because the wrapper reaches
        // it through Services.
        Services.Ads = Ads;
        (string Key, string Value)[] all = [("ad_free_days", "0"), .. remote];
        // Keys and values are two lists matched by position. The pairs of a test follow the
        // default, so its own ad_free_days overrides the 0.
        var values = new
        {
            tag = "test",
            data = new { keys = all.Select(v => v.Key), values = all.Select(v => v.Value) },
        };
        // The remote values travel as a string that itself holds JSON, hence the second Serialize;
        // ad_config goes in as a plain object.
        var response = new
        {
            user_id = "u1",
            ad_config = JsonDocument.Parse(adConfig).RootElement,
            remote_config_json = JsonSerializer.Serialize(values),
        };
        File.WriteAllText(
            Path.Join(game.Folder, "CACHED_OPEN_RESPONSE"),
            JsonSerializer.Serialize(response)
        );
        Entity.New("Core").Add<QuendalCore>();
        Quendal.Init(false, false);
        Play(.1f);
        // Subscribed before Init, so that the start which Init sets off is counted.
        PQAdvertisementManager.OnTamselAdsSdkInitializedEvent += () => Starts++;
        Wrapper.Init(null);
        Wrapper.rewardedAdResultCallback = Results.Add;
        Play(2.5f);
    }

    public SeededAds Ads { get; } = new();
    public List<PQRewardedAdResult> Results { get; } = [];
    public int Starts { get; private set; }

    public static PQAdvertisementManager Wrapper => PQAdvertisementManager.Instance;

    /// <summary>What was logged and reported lately.</summary>
    public static IEnumerable<string> Notes =>
        ((LocalCrashReports)Services.CrashReports).Breadcrumbs;

    public static void Watch() =>
        Wrapper.showRewardedVideo(
            TamselRewardedAd.RewardedAdCategory.Income,
            TamselRewardedAd.RewardedAdSource.NormalLevel,
            "RW_Test"
        );

    public static void ShowInterstitial() =>
        Wrapper.showInterstitial(TamselInterstitialAd.InterstitialAdSource.LevelComplete);

    public void Dispose() => game.Dispose();
}
