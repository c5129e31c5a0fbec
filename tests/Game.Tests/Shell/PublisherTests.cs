/*
 * Runs the publisher side of the game against a LocalServer or with none at all: the opening
 * request, remote values, signed events, consent popups, reports kept across runs, and links.
 * Start writes the settings and loads a first scene, which moves on to the Game scene once
 * start-up is done. WaitFor plays frames in real time until the server has been reached, while
 * PlayOn lets a given stretch of time pass. Tests that need a second run reset the loop, hand the
 * old folder back and call Start again.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Shell;

public class PublisherTests
{
    /// <summary>
    /// Goes into the settings file and also into the expected signature, so the two cannot drift
    /// apart.
    /// </summary>
    const string Secret = "a secret";

    /// <summary>
    /// The remote config is JSON kept as text inside the JSON answer, hence the two calls to
    /// Serialize. Keys and values are parallel lists: a pair ("on", "True") becomes keys ["on"] and
    /// values ["True"].
    /// </summary>
    static string Opening(params (string Key, string Value)[] values) =>
        JsonSerializer.Serialize(
            new
            {
                user_id = "u1",
                remote_config_json = JsonSerializer.Serialize(
                    new
                    {
                        tag = "group",
                        data = new
                        {
                            keys = values.Select(v => v.Key),
                            values = values.Select(v => v.Value),
                        },
                    }
                ),
            }
        );

    static void Start(FreshGame game, LocalServer? server = null)
    {
        // Without a server no file is written, and the game finds no host to talk to. With one,
        // both hosts have the same address, so tests tell the calls apart by path.
        if (server != null)
            File.WriteAllText(
                Path.Join(game.Folder, "PublisherSettings.json"),
                JsonSerializer.Serialize(
                    new Dictionary<string, string>
                    {
                        ["SDK_HOST"] = server.Address,
                        ["TELEMETRY_HOST"] = server.Address,
                        ["GAME_ID"] = "the game",
                        ["GAME_SECRET"] = Secret,
                        ["TELEMETRY_APP_ID"] = "app",
                        ["TELEMETRY_KEY"] = "key",
                    }
                )
            );
        Catalog.Add("VelmorPlatformSettings", () => new VelmorPlatformSettings());
        Scenes.Register(
            "First",
            () =>
            {
                Entity.New("Core").Add<QuendalCore>();
                Entity.New("Loader").Add<QuendalUI>();
                Entity.New("Platform").Add<VelmorPlatformManager>();
            }
        );
        // Empty on purpose: becoming active is the sign that start-up has finished.
        Scenes.Register("Game", () => { });
        Scenes.Load(0);
    }

    /// <summary>
    /// Time passes as it really does: the network has its own pace, and a connection that broke is
    /// only tried again when the game's clock has moved on.
    /// </summary>
    static void WaitFor(Func<bool> test)
    {
        var patience = Stopwatch.StartNew();
        double last = 0;
        while (!test())
        {
            double now = patience.Elapsed.TotalSeconds;
            // Fails after 20 real seconds, where the loop would otherwise never end.
            Assert.True(now < 20, "It never came.");
            // A frame gets exactly the real time since the one before, so game time keeps up with
            // the clock of the network.
            Loop.Frame((float)(now - last));
            last = now;
            Thread.Yield();
        }
    }

    [Fact]
    public void OfflineTheGameComesUpOnItsOwnDefaults()
    {
        using var game = new FreshGame();
        Start(game);
        // By default the first scene is held for a minimum time, which ends between 2.4 and 2.7
        // seconds.
        PlayOn(2.4f);
        Assert.Equal("First", Scenes.Active);
        PlayOn(.3f);
        Assert.Equal("Game", Scenes.Active);
        Assert.Equal(3, PublisherExtension.GetRemoteInt("v2_max_revive_count", 3));
        // The default of the first request is kept for the key, so asking again with 5 still gives
        // 3.
        Assert.Equal(3, PublisherExtension.GetRemoteInt("v2_max_revive_count", 5));
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void OfflineTheLastAnswerStillCountsAndIsKeptAsItWas()
    {
        using var game = new FreshGame();
        // The stored answer shortens the minimum loading time to half a second. Reaching the Game
        // scene by .7 seconds therefore proves that the file was read.
        string text = Opening(("quendal_minimum_time_to_load_gamescene", "0.5"));
        string path = Path.Join(game.Folder, "CACHED_OPEN_RESPONSE");
        File.WriteAllText(path, text);
        Start(game);
        PlayOn(.7f);
        Assert.Equal("Game", Scenes.Active);
        Assert.Equal("u1", QuendalCore.Instance!.UserId);
        // Starting offline must not overwrite or reformat the stored answer.
        Assert.Equal(text, File.ReadAllText(path));
    }

    [Fact]
    public void RequestsTravelSignedAndRemoteValuesComeBack()
    {
        using var game = new FreshGame();
        using var server = new LocalServer();
        // Values arrive as text and are read by the type asked for. "1.5" is a good float but no
        // int, so "many" falls back to its default of 9.
        server.Answer("/v3/open", 200, Opening(("speed", "1.5"), ("on", "True"), ("many", "1.5")));
        Start(game, server);
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        Assert.Equal(1.5f, PublisherExtension.GetRemoteFloat("speed", 9));
        Assert.True(PublisherExtension.GetRemoteBool("on", false));
        Assert.Equal(9, PublisherExtension.GetRemoteInt("many", 9));

        PublisherEvents.VelmorEvent("shop_opened", VelmorParams.New().Set("from", "test"));
        PublisherEvents.LevelStarted(3);
        WaitFor(() => server.Heard("/v3/event", "shop_opened"));
        // Level events use another path than VelmorEvent and are looked for after a further 1.1
        // seconds of play.
        PlayOn(1.1f);
        WaitFor(() =>
            server.Heard("/api/installations/level_event_occured", "level_started#!!##!!#")
        );

        // The signature is the HMAC-SHA256 of the body exactly as sent, in upper-case hex. A body
        // changed after signing, even in its spacing, would no longer match.
        foreach (var call in server.Calls.Where(call => call.Path.StartsWith("/v3/")))
        {
            byte[] hash = HMACSHA256.HashData(
                Encoding.UTF8.GetBytes(Secret),
                Encoding.UTF8.GetBytes(call.Body)
            );
            Assert.Equal(
                (Convert.ToHexString(hash), "the game"),
                (call.Authorization, call.GameId)
            );
        }
        var sent = server.Calls.First(call => call.Body.Contains("shop_opened"));
        // The data field is again JSON held as text, so it is parsed a second time.
        var record = JsonNode.Parse((string)JsonNode.Parse(sent.Body)!["data"]!)!;
        Assert.Equal("u1", (string?)record["user_id"]);
        // The first parameter fills the first numbered slot. Unused slots are sent as empty text:
        // a missing field would read as null here and fail the check on value_string8.
        Assert.Equal("from", (string?)record["key_string1"]);
        Assert.Equal("", (string?)record["value_string8"]);
        // Neither the secret nor who the player is may reach a log.
        var crumbs = ((LocalCrashReports)Services.CrashReports).Breadcrumbs;
        Assert.DoesNotContain(
            Log.Lines.Select(line => line.Text).Concat(crumbs),
            line => line.Contains(Secret) || line.Contains(QuendalCore.Instance!.DeviceId)
        );
    }

    /// <summary>
    /// The bodies go from nothing at all through text that is not JSON, a list in place of an
    /// object, wrong types and nulls to a config that is cut short or has uneven keys and values.
    /// The last rows answer with a status other than 200.
    /// </summary>
    [Theory]
    [InlineData(200, "")]
    [InlineData(200, "<html>")]
    [InlineData(200, "[1]")]
    [InlineData(200, """{"user_id":{}}""")]
    [InlineData(200, """{"compliance":null,"internal_config":null,"ad_config":null}""")]
    [InlineData(200, """{"remote_config_json":"{"}""")]
    [InlineData(
        200,
        """{"remote_config_json":"{\"data\":{\"keys\":[\"a\",null],\"values\":[null]}}"}"""
    )]
    [InlineData(200, """{"remote_config_json":"{\"data\":{\"keys\":[1],\"values\":7}}"}""")]
    [InlineData(204, "")]
    [InlineData(302, "")]
    [InlineData(500, "no")]
    public void WhateverTheBackendSaysTheGameComesUp(int status, string body)
    {
        using var game = new FreshGame();
        using var server = new LocalServer();
        server.Answer("/v3/open", status, body);
        Start(game, server);
        // Readiness must come even after an unusable answer, since the game waits for it.
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        PlayOn(3);
        Assert.Equal("Game", Scenes.Active);
        // One row names "a" but gives it null. That counts as no value, so the default holds there
        // too.
        Assert.Equal(4, PublisherExtension.GetRemoteInt("a", 4));
    }

    /// <summary>
    /// A row pairs the required record with the popup that asks for it and the path that hears of
    /// the answer. The ccpa answer travels as an ordinary event, the other two have paths of their
    /// own.
    /// </summary>
    [Theory]
    [InlineData("tos", SdkPopup.TermsPath, "/v3/tos/accept")]
    [InlineData("vppa", SdkPopup.VideoPrivacyPath, "/v3/vppa/accept")]
    [InlineData("ccpa", SdkPopup.AdConsentPath, "/v3/event")]
    public void WhatMustBeAnsweredHoldsTheGameUntilItIs(string record, string popup, string told)
    {
        using var game = new FreshGame();
        using var server = new LocalServer();
        server.Answer("/v3/open", 200, Requiring(record));
        Catalog.Template(
            popup,
            () =>
            {
                var entity = Entity.New("Popup");
                var accept = entity.Add<Button>();
                // Within this set-up popup means the new component, not the path from the test's
                // parameters.
                entity.Add<SdkPopup>(popup => popup.accept = accept);
                return entity;
            }
        );
        Start(game, server);
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        // Four seconds are well past the usual minimum, so only the unanswered popup can still
        // hold the first scene.
        PlayOn(4);
        Assert.Equal("First", Scenes.Active);
        Scenes.First<SdkPopup>()!.accept!.Press();
        WaitFor(() => server.Heard(told));
        PlayOn(.1f);
        Assert.Equal("Game", Scenes.Active);
    }

    static string Requiring(string record) =>
        "{\"compliance\":{\"" + record + "\":{\"required\":true,\"title\":\"T\"}}}";

    [Fact]
    public void NobodyHasAcceptedWhatWasNeverShown()
    {
        using var game = new FreshGame();
        using var server = new LocalServer();
        server.Answer("/v3/open", 200, Requiring("tos"));
        // No template for the popup is in the catalog, so it cannot appear. The game must then go
        // on and not wait for an answer that nobody can give.
        Start(game, server);
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        PlayOn(3);
        Assert.Equal("Game", Scenes.Active);
        PublisherEvents.VelmorEvent("later");
        // Waiting for a later event shows that reports do arrive, so the missing acceptance is not
        // merely late.
        WaitFor(() => server.Heard("/v3/event", "later"));
        Assert.False(server.Heard("/v3/tos/accept"));
    }

    [Fact]
    public void AValueThatIsTakenBackLeavesTheDefault()
    {
        using var game = new FreshGame();
        var config = RemoteConfig.GetInstance();
        config.Init("""{"tag":"a","data":{"keys":["x","y"],"values":["1","2"]}}""");
        // Init adds to what is there: x is taken back by null and gives the default 7, y is not
        // mentioned and stays 2, and the tag is replaced.
        config.Init("""{"tag":"b","data":{"keys":["x"],"values":[null]}}""");
        Assert.Equal((7, 2, "b"), (config.GetInt("x", 7), config.GetInt("y", 7), config.GetTag()));
    }

    /// <summary>
    /// Upper case alone is right only for the first row. Some languages travel under another code,
    /// and an unsupported or empty one becomes EN.
    /// </summary>
    [Theory]
    [InlineData("de", "DE")]
    [InlineData("be", "BY")]
    [InlineData("he", "IW")]
    [InlineData("id", "IN")]
    [InlineData("nb", "NO")]
    [InlineData("hi", "EN")]
    [InlineData("", "EN")]
    public void LanguagesTravelUnderTheNamesThatTheBackendKnows(string own, string sent) =>
        Assert.Equal(sent, LanguageCodes.Of(own));

    /// <summary>As at the end of summer time.</summary>
    sealed class SetBack : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(2024, 1, 1, 11, 0, 0, TimeSpan.Zero);
    }

    [Fact]
    public void WhatIsSaidAtTheEndLeavesAtTheNextStartOnce()
    {
        const string PlayTime = "/api/installations/player_play_time";
        using var game = new FreshGame();
        using var server = new LocalServer();
        server.Answer("/v3/open", 200, Opening(("v0_enable_com_manager", "true")));
        server.Answer(PlayTime, 200, "");
        Start(game, server);
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        // Replaces the calendar in the middle of the run. Play time taken as a plain difference of
        // dates could turn negative, which the check for a quote followed by a minus would reveal.
        Clock.Calendar = new SetBack();
        // The window is closed while another one is in front.
        Loop.SetFocus(false);
        WaitFor(() => server.Heard(PlayTime));
        Assert.False(server.Heard(PlayTime, "\"-"));
        // Forgets the report sent on losing focus, so that the next check sees only what quitting
        // does.
        server.Calls.Clear();
        Loop.SetFocus(true);
        Loop.Quit();
        PlayOn(.2f);
        // What is due at quitting is not sent in this run and has to wait for the next start.
        Assert.False(server.Heard(PlayTime));

        // Read before the reset and handed back after it, so that the second run finds the files
        // of the first.
        string folder = game.Folder;
        Loop.Reset();
        Files.Folder = folder;
        Start(game, server);
        WaitFor(() => server.Heard(PlayTime));
        // Leaves time for a second copy to show up before exactly one is demanded.
        PlayOn(.2f);
        Assert.Single(server.Calls, call => call.Path == PlayTime);
    }

    /// <summary>
    /// A null, a number in place of text and a document that is only null must all give an empty
    /// host and no exception.
    /// </summary>
    [Theory]
    [InlineData("""{"SDK_HOST":null}""")]
    [InlineData("""{"SDK_HOST":5}""")]
    [InlineData("null")]
    public void OddSettingsCountAsNone(string text)
    {
        Loop.Reset();
        Files.Write("/PublisherSettings.json", text);
        Assert.Equal("", PublisherSettings.SdkHost);
    }

    /// <summary>
    /// The report has to survive whether or not the window lost focus before the quit.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ReportsThatFailComeAgainAndOutliveTheProcess(bool isWindowLeft)
    {
        using var game = new FreshGame();
        using var server = new LocalServer();
        server.Answer("/v3/open", 200, Opening());
        // The server hears the event but refuses it, so it counts as undelivered.
        server.Answer("/v3/event", 503, "");
        Start(game, server);
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        PublisherEvents.VelmorEvent("lost");
        if (isWindowLeft)
            Loop.SetFocus(false);
        WaitFor(() => server.Heard("/v3/event", "lost"));
        // Gives the refusal time to come back before the game quits.
        PlayOn(.2f);
        Loop.Quit();

        string folder = game.Folder;
        Loop.Reset();
        Files.Folder = folder;
        // Without this the last wait would be met at once by the call from the first run.
        server.Calls.Clear();
        server.Answer("/v3/event", 200, "");
        Start(game, server);
        WaitFor(() => server.Heard("/v3/event", "lost"));
    }

    [Fact]
    public void OnlyLevelsThatBeganAreReportedAndOnce()
    {
        using var game = new FreshGame();
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameManager>(),
            FreshGame.Manager<PublisherEventManager>()
        );
        Scenes.Load(0);
        // The saved number counts from zero, so level 9 is reported as 10.
        FreshGame.Get<GameManager>().CoreSaveData.LevelNumber = 9;
        var events = FreshGame.Get<PublisherEventManager>();
        // Nothing has begun yet, so this win must not count. After it, the doubled start and the
        // doubled win count once each.
        events.LevelWinCase();
        events.LevelStarted();
        events.LevelStarted();
        events.LevelWinCase();
        events.LevelWinCase();
        var counters = MetaDataUtils.GetInstance();
        Assert.Equal(
            (1, 1, 10),
            (
                counters.Get(MetaDataUtils.LevelStartCount),
                counters.Get(MetaDataUtils.LevelCompleteCount),
                counters.GetCurrentLevel()
            )
        );
        var told = ((LocalEventLog)Services.SocialNetwork).Events;
        // Single also proves that the early and the repeated win sent no event of their own.
        Assert.Equal("FB_Level_Completed_10", Assert.Single(told).Name);
    }

    /// <summary>
    /// A web address passes, while other schemes and text that is no address are refused without
    /// reaching the opener.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/terms?a=1&b=2", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("terms; rm -rf", false)]
    public void OnlyWebAddressesAreOpened(string address, bool isOpened)
    {
        using var game = new FreshGame();
        var opened = new List<Uri>();
        Links.Opener = opened.Add;
        Assert.Equal(isOpened, Links.Open(address));
        Assert.Equal(isOpened ? 1 : 0, opened.Count);
        // The line break in the subject becomes one space, so "bcc:" cannot begin a header of its
        // own. The & in the body is escaped as %26, as it would otherwise start a new field.
        Links.Write("help@example.org", "a\r\nbcc: x", "1&2");
        // Compares the text as it was given to Uri, before any normalising could hide a difference
        // in escaping.
        Assert.Equal(
            "mailto:help@example.org?subject=a%20bcc%3A%20x&body=1%262",
            opened[^1].OriginalString
        );
    }
}
