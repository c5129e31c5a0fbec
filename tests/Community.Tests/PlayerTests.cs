/*
 * Exercises signing in, player profiles, request contents, refusals, report pages and tokens of
 * the social library against a local backend. A test opens a `SocialGame`, either with the
 * constructor, which only brings the SDK up, or with `Started`, which also signs the player in.
 * Answers come through callbacks that write to a local variable, and `WaitFor` runs frames until
 * that variable changes or 20 seconds have passed. `Backend.Next` replaces one coming answer on a
 * path, and the journal shows which calls were really made. `Social.Instance`, the log and the
 * openers of `Links` are static, so a test sets the callbacks it needs before it acts.
 */
using System.Text.Json.Nodes;
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;
using static Ashbrand.Game.Tests.Remote;

namespace Ashbrand.Community.Tests;

public class PlayerTests
{
    static readonly SocialConfig production = new(QuendalEnvironment.Production);

    /// <summary>
    /// Five starts are told in one list. In the first process they give "failed" without a network,
    /// "ready" with one, and "failed" again because the player is already signed in. In the second
    /// process there is no network, yet both starts give "ready" from the remembered player.
    /// </summary>
    [Fact]
    public void WithoutANetworkOnlyAKnownPlayerGetsIn()
    {
        using var game = new SocialGame();
        var told = new List<string>();
        Social.Instance.OnInitializeCallback = () => told.Add("ready");
        Social.Instance.OnInitializeFailedCallback = error => told.Add("failed");
        void Init()
        {
            // Taken before `Init`, so that a callback that comes during the call itself also ends
            // the wait.
            int before = told.Count;
            Social.Instance.Init(production);
            WaitFor(() => told.Count > before);
        }

        game.Backend.IsUp = false;
        Init();
        // After a failed start there is still a player object to read, with empty text instead of
        // null.
        Assert.Equal("", Social.Instance.GetPlayer().profilePicture);
        game.Backend.IsUp = true;
        Init();
        Init();
        // Written out now because the next process finds the player only in what was saved.
        Preferences.Flush();
        Assert.Equal(["failed", "ready", "failed"], told);

        // Killed and begun anew without a network: the player is remembered, and asked for again.
        game.Begin();
        Social.Instance.OnInitializeCallback = () => told.Add("ready");
        game.Backend.IsUp = false;
        Init();
        Assert.Equal("Robin", Social.Instance.GetPlayer().playerName);
        Init();
        // Skips the three outcomes of the first process. A start from the remembered player
        // doesn't shut out a further one, unlike a start that the service answered.
        Assert.Equal(["ready", "ready"], told[3..]);
    }

    /// <summary>
    /// No body, an object without a player and an error object all have to end in the failure
    /// callback, and none may leave the library half started. The prepared answer is used up by the
    /// first start, so the second one gets the backend's usual player.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{"error_code":5,"msg":"busy"}""")]
    public void AStartWithoutAPlayerCanBeTriedAgain(string answer)
    {
        using var game = new SocialGame();
        string? error = null;
        Social.Instance.OnInitializeFailedCallback = text => error = text;
        game.Backend.Next("/player", new() { Body = answer });
        Social.Instance.Init(production);
        WaitFor(() => error != null);
        game.Init();
        Assert.Equal("p1", Social.Instance.GetPlayer().socialId);
    }

    [Fact]
    public void NobodySignsInBeforeTheSdkKnowsThePlayer()
    {
        using var game = new SocialGame();
        // Repeats the steps of `SocialGame.Begin` without its wait for the SDK, since the
        // constructor has already waited once and would hide the case.
        Loop.Reset();
        Files.Folder = game.Folder;
        Backend.StartSdk();
        string error = "";
        Social.Instance.OnInitializeFailedCallback = text => error = text;
        Social.Instance.Init(production);
        // Checked without `WaitFor`: the refusal has to come before `Init` returns, and no request
        // may have gone out.
        Assert.Contains("wait until it is ready", error);
        Assert.Empty(game.Backend.CallsTo("/player"));
        WaitFor(() => Game.Shell.QuendalCore.Instance!.SdkIsReady);
        game.Init();
    }

    /// <summary>
    /// The record in the service's answer replaces the player held here, not the object that was
    /// passed in. The name with quotes survives the journey, while the country "nowhere" comes back
    /// as "TR".
    /// </summary>
    [Fact]
    public void TheServiceDecidesWhatASavedProfileIs()
    {
        using var game = Started();
        var changed = Social.Instance.GetPlayer();
        changed.playerName = "Robin \"the\" Red";
        changed.country = "nowhere";
        string outcome = "";
        // The two error callbacks get different words so that a test can tell a refusal by the
        // service from a request that went wrong.
        void Save() =>
            Social.Instance.UpdatePlayer(
                changed,
                () => outcome = "saved",
                error => outcome = $"refused: {error}",
                error => outcome = $"broken: {error}"
            );

        Save();
        WaitFor(() => outcome == "saved");
        var player = Social.Instance.GetPlayer();
        Assert.Equal(
            ("Robin \"the\" Red", "TR", "p1"),
            (player.playerName, player.country, player.socialId)
        );

        // A 201 brings no record: the player held so far stays.
        outcome = "";
        game.Backend.Next("/player/save", new() { Status = 201 });
        Save();
        WaitFor(() => outcome == "saved");
        Assert.Equal("p1", Social.Instance.GetPlayer().socialId);

        // The outcome isn't cleared this time, because the wait is for another text than the
        // "saved" left from before.
        game.Backend.Next(
            "/player/save",
            new() { Status = 400, Body = """{"error_code":5,"msg":"Bad name"}""" }
        );
        Save();
        WaitFor(() => outcome == "refused: Bad name");
    }

    [Fact]
    public void OthersAreAskedForOnce()
    {
        using var game = Started();
        string? name = null;
        void Get(string id, bool forceRefresh = false)
        {
            // Cleared first, as a kept player may be handed over before `GetPlayer` returns.
            name = null;
            Social.Instance.GetPlayer(
                id,
                player => name = player?.playerName ?? "nobody",
                error => name = $"refused: {error}",
                error => name = $"broken: {error}",
                forceRefresh
            );
            WaitFor(() => name != null);
        }

        // An empty answer is passed on and not kept.
        game.Backend.Next("/player/p2/detail", new() { Body = "" });
        Get("p2");
        Assert.Equal("nobody", name);
        Get("p2");
        Get("p2");
        Assert.Equal("Ann", name);
        Get("p2", forceRefresh: true);
        // The empty answer, the first full answer and the forced refresh make three calls. The
        // third plain `Get` is served from what was kept.
        Assert.Equal(3, game.Backend.CallsTo("/player/p2/detail").Count());
        Get("a/b?");
        Assert.Equal("refused: There is no such player", name);
        // These would lead to another address.
        int calls = game.Backend.Journal.Count;
        foreach (string id in (string[])["", ".", ".."])
        {
            Get(id);
            Assert.StartsWith("broken", name);
        }
        // The odd ids end in the last callback without a single request, so the journal hasn't
        // grown.
        Assert.Equal(calls, game.Backend.Journal.Count);
    }

    [Fact]
    public void EveryRequestSaysWhoAsksAndFromWhere()
    {
        using var game = Started();
        HonorWall.Instance.GetHonors(_ => { }, null);
        WaitFor(() => game.Backend.CallsTo("/honorwall").Any());
        var first = game.Backend.CallsTo("/player").Last();
        var second = game.Backend.CallsTo("/honorwall").Single();
        Assert.Equal("gzip", first.Headers.ContentEncoding);
        Assert.Equal("application/json", first.Headers.ContentType);
        JsonObject Body(Backend.Call call) => JsonNode.Parse(call.Body)!.AsObject();
        // Both lists are sorted before they are compared, so the order in the body is free, but a
        // missing or an additional member fails the test.
        string[] expected =
        [
            .. (
                "platform idfa idfv bundle lang app_version build_number device_cpu_arch os_version "
                + "sdk_version vorlane_version device_model user_tag create_date session_id real_session_id "
                + "real_time_since_start_up first_install_time install_time timezone_offset user_id quendal_id "
                + "consent_status order mirror_data adid network_name campaign_name adgroup_name creative_name "
                + "ua_cost locale request_id"
            )
                .Split(' ')
                .Order(),
        ];
        Assert.Equal(expected, Body(first).Select(member => member.Key).Order());
        Assert.Equal("u1", (string?)Body(first)["quendal_id"]);
        // The counter is shared by requests to different paths: the honor wall call has to carry
        // exactly one more than the sign-in before it.
        Assert.Equal((int)Body(first)["order"]! + 1, (int)Body(second)["order"]!);
    }

    /// <summary>
    /// An empty body and a JSON null give code 0 with a fixed text, and a body that isn't JSON
    /// gives -1. The code 10,000,000,000 is beyond the range of an int, so it has to stay a long
    /// all the way. The last text is only a beginning, because the parser's own message follows.
    /// </summary>
    [Theory]
    [InlineData("", 0, "Error code is null")]
    [InlineData("null", 0, "Error code is null")]
    [InlineData("""{"error_code":10000000000,"msg":"x"}""", 10_000_000_000, "x")]
    [InlineData("<html>", -1, "Error parsing response, error: ")]
    public void ARefusalAlwaysSaysSomething(string body, long code, string text)
    {
        using var game = Started();
        game.Backend.Next("/team/create", new() { Status = 500, Body = body });
        var create = TeamManager.CreateTeam("a", 1, "", TeamType.OPEN, 1, 1);
        var refusal = Assert.Throws<TeamOperationException>(() => Await(create));
        Assert.Equal((code, 500, body), (refusal.ErrorCode, refusal.HttpStatus, refusal.Body));
        Assert.StartsWith(text, refusal.Message);
    }

    /// <summary>
    /// The success callback throws after the request has succeeded. The exception has to end in the
    /// log, and neither error callback may be called for it.
    /// </summary>
    [Fact]
    public void AListenerThatFailsIsNoFailureOfTheRequest()
    {
        using var game = Started();
        int errors = 0;
        Social.Instance.UpdatePlayer(
            Social.Instance.GetPlayer(),
            () => throw new InvalidOperationException("the host's own fault"),
            _ => errors++,
            _ => errors++
        );
        WaitFor(() => Log.Errors.Any(error => error.Contains("the host's own fault")));
        Assert.Equal(0, errors);
    }

    /// <summary>
    /// A start in this environment ends in the failure callback without any request in the
    /// backend's journal.
    /// </summary>
    [Fact]
    public void DevelopersTalkToServicesOfTheirOwn()
    {
        using var game = new SocialGame();
        string? error = null;
        Social.Instance.OnInitializeFailedCallback = text => error = text;
        Social.Instance.Init(new SocialConfig(QuendalEnvironment.Development));
        WaitFor(() => error != null);
        Assert.Empty(game.Backend.Journal);
        var table = Endpoints.SocialConst;
        Assert.Equal(
            $"{game.Backend.Address}/proxy/api/v1/tournament/result/claim",
            table.TournamentClaimEp
        );
    }

    // ---- reports ----

    [Fact]
    public void AReportOpensItsPageForThePlayer()
    {
        using var game = Started();
        var opened = new List<Uri>();
        Links.Opener = opened.Add;
        ReportManager.ReportPlayer("p2");
        ReportManager.ReportTeam("t<1>");
        ReportManager.ReportMessage("0001", null);
        ReportManager.ReportPlayer("");
        // Four reports but three pages: an empty player id opens nothing.
        Assert.Equal(3, opened.Count);
        using var browser = new HttpClient();
        string[] pages =
        [
            .. opened.Select(page => Await(Task.Run(() => browser.GetStringAsync(page)))),
        ];
        Assert.Contains("Report player p2", pages[0]);
        Assert.Contains("From p1", pages[0]);
        // The pages show ids as text, so the angle brackets arrive escaped. A missing second id
        // becomes empty quotes.
        Assert.Contains("Report team t&lt;1&gt;", pages[1]);
        Assert.Contains("Report message 0001 in &quot;&quot;", pages[2]);

        Set("quendal_report_webview_enabled", "true");
        // With the setting on, the page goes to the viewer instead of the opener. The viewer
        // empties the list, so a page sent to the opener alone would leave four entries.
        Links.Viewer = page => opened.Clear();
        ReportManager.ReportPlayer("p2");
        Assert.Empty(opened);
    }

    /// <summary>
    /// Plain http passes for the loopback address only; other schemes, and text that is no absolute
    /// address, open nothing.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://127.0.0.1/a", true)]
    [InlineData("http://example.org/", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("report --help", false)]
    public void OnlyPagesThatNobodyCanReadAlongAreOpened(string url, bool isOpened)
    {
        using var game = new SocialGame();
        var opened = new List<Uri>();
        Links.Opener = opened.Add;
        ReportManager.OpenReportUrl(url);
        Assert.Equal(isOpened, opened.Count == 1);
    }

    [Fact]
    public void NoIdAddsClaimsToAToken()
    {
        using var game = new SocialGame();
        // Pasted unescaped into the claims, this id would close its own text and add an "admin"
        // member. The exact list of five keys below shows that it stays a value.
        string token = JwtHelper.GenerateJwtToken("me\",\"admin\":\"yes", "g", "key", "ü+/?");
        string[] parts = token.Split('.');
        Assert.DoesNotContain(token, letter => letter is '=' or '+' or '/');
        byte[] claimsText = System.Buffers.Text.Base64Url.DecodeFromChars(parts[1]);
        var claims = JsonNode.Parse(claimsText)!.AsObject();
        Assert.Equal(["sub", "iss", "iat", "exp", "social_id"], claims.Select(claim => claim.Key));
        // 360 days of 86,400 seconds.
        Assert.Equal(31_104_000, (long)claims["exp"]! - (long)claims["iat"]!);
        Assert.Equal("ü+/?", (string?)claims["social_id"]);
        // The signature covers the first two parts with the dot between them, exactly as they
        // stand in the token.
        Assert.Equal(JwtHelper.CreateSignature($"{parts[0]}.{parts[1]}", "key"), parts[2]);
    }
}
