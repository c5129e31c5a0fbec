using System.Diagnostics;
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
        Files.Folder = Folder;
        Backend.Introduce();
        Begin();
    }

    public Backend Backend { get; } = new();
    public string Folder { get; } = Directory.CreateTempSubdirectory("ashbrand").FullName;

    /// <summary>The process begins, also after it was killed.</summary>
    public void Begin()
    {
        Loop.Reset();
        Files.Folder = Folder;
        Backend.StartSdk();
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
            if (now > 20)
                Assert.Fail(
                    "It never came. The last that happened:\n"
                        + string.Join('\n', Log.Lines.TakeLast(15).Select(line => line.Text))
                );
            Loop.Frame((float)(now - last));
            last = now;
            // The server needs the processor more than an empty frame does.
            Thread.Sleep(1);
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
