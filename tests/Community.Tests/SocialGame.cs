using System.Diagnostics;
using System.Text.Json;
using Ashbrand.Game.Community;
using Ashbrand.Game.Shell;

namespace Ashbrand.Community.Tests;

/// <summary>
/// A process with the publisher's SDK and the social services beside it. When it ends, no secret may have
/// reached a log or a file.
/// </summary>
sealed class SocialGame : IDisposable
{
    /// <summary>How every token begins.</summary>
    const string TokenHeader = "eyJ";

    public SocialGame()
    {
        Folder = Directory.CreateTempSubdirectory("ashbrand").FullName;
        File.WriteAllText(
            Path.Join(Folder, "PublisherSettings.json"),
            JsonSerializer.Serialize(
                new Dictionary<string, string>
                {
                    ["GAME_ID"] = Backend.GameId,
                    ["GAME_SECRET"] = Backend.Secret,
                    ["SOCIAL_API_HOST"] = Backend.Address,
                    ["SOCIAL_CHAT_HOST"] = Backend.Address.Replace("http", "ws"),
                    ["SOCIAL_REPORT_HOST"] = Backend.Address,
                }
            )
        );
        // Who the player is, as the SDK's backend said once.
        File.WriteAllText(Path.Join(Folder, "CACHED_OPEN_RESPONSE"), """{"user_id":"u1"}""");
        Begin();
    }

    public Backend Backend { get; } = new();
    public string Folder { get; }

    /// <summary>The process begins, also after it was killed.</summary>
    public void Begin()
    {
        Loop.Reset();
        Files.Folder = Folder;
        Scenes.Register("First", () => Entity.New("Core").Add<QuendalCore>());
        Scenes.Load(0);
        Loop.Frame(FrameSeconds);
        QuendalCore.Instance!.Init(isOldUser: false, gdprSupported: false);
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        Game.Tests.Remote.Set("quendal_logs_enabled", "true");
        QuendalLog.SetLevel();
    }

    /// <summary>With the library started, and the chat of the team when it is asked for.</summary>
    public static SocialGame Started()
    {
        var game = new SocialGame();
        game.Init();
        return game;
    }

    public void Init()
    {
        string? outcome = null;
        Social.Instance.OnInitializeCallback = () => outcome = "";
        Social.Instance.OnInitializeFailedCallback = error => outcome = error;
        Social.Instance.Init(new SocialConfig(QuendalEnvironment.Production));
        WaitFor(() => outcome != null);
        Assert.Equal("", outcome);
    }

    /// <summary>Ready when the server knows that we listen.</summary>
    public TeamChatManager OpenChat()
    {
        var chat = Await(TeamChatManager.GetCurrentTeamChatAsync());
        WaitFor(() => Backend.IsLinked(Backend.Me, $"team_{Backend.Me.Team?.Id}"));
        return chat!;
    }

    /// <summary>Time passes as it really does: the network has its own pace.</summary>
    public static void WaitFor(Func<bool> test)
    {
        var patience = Stopwatch.StartNew();
        double last = 0;
        while (!test())
        {
            double now = patience.Elapsed.TotalSeconds;
            Assert.True(
                now < 20,
                $"It never came.\n{string.Join('\n', Log.Lines.TakeLast(15).Select(line => line.Text))}"
            );
            Loop.Frame((float)(now - last));
            last = now;
            Thread.Yield();
        }
    }

    public static T Await<T>(Task<T> task)
    {
        WaitFor(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    public static void Await(Task task)
    {
        WaitFor(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        Preferences.Flush();
        var told = Log
            .Lines.Select(line => line.Text)
            .Concat(((LocalCrashReports)Services.CrashReports).Breadcrumbs)
            .Concat(
                Directory
                    .EnumerateFiles(Folder)
                    .Where(file => !file.EndsWith("PublisherSettings.json"))
                    .Select(File.ReadAllText)
            );
        Assert.DoesNotContain(
            told,
            text => text.Contains(Backend.Secret) || text.Contains(TokenHeader)
        );
        Backend.Dispose();
        Directory.Delete(Folder, true);
    }
}
