using Ashbrand.Content;
using Ashbrand.Content.Scenes;

namespace Ashbrand.Desktop;

static class Program
{
    /// <summary>For a disk that is slow when the game ends. One that refuses isn't waited for.</summary>
    static readonly TimeSpan longestSaving = TimeSpan.FromSeconds(20);

    const int MillisecondsBetweenTries = 100;

    /// <summary>Half a minute.</summary>
    const int MostTries = 300;

    /// <summary>With the name of a scene it begins there, for those who build one.</summary>
    static int Main(string[] arguments)
    {
        Log.Writer = Tell;
        string? scene = arguments.FirstOrDefault();
        if (scene != null && !Knows(scene, out string names))
            return EndWith($"There is no scene \"{scene}\". There are: {names}");
        using var folder = FolderLock.Take(DataFolder.Path) ?? AwaitFolder();
        if (folder == null)
            return EndWith("Ashbrand is open already: its window comes forward.");
        using (var host = GameHost.Open("Ashbrand", () => Begin(scene)))
        {
            if (host == null)
                return EndWith("Ashbrand needs a screen to open its window on.");
            host.Run();
        }
        if (Files.Refusal is { } refusal)
            return EndWith(
                $"Your saved game can't be read, so nothing of it was touched. Please try again later. {refusal}"
            );
        return Files.Settle(Files.Trouble == null ? longestSaving : TimeSpan.Zero)
            ? 0
            : EndWith($"The last steps could not be saved: {Files.Trouble}");
    }

    /// <summary>
    /// Another game has the folder. If it has a window, that comes forward; if not, it is about to end. None
    /// when it stays.
    /// </summary>
    static FolderLock? AwaitFolder()
    {
        bool isCalled = CallForward.Ask();
        for (int tries = 0; tries < MostTries; tries++)
        {
            if (isCalled && CallForward.IsHeard)
                return null;
            Thread.Sleep(MillisecondsBetweenTries);
            if (FolderLock.Take(DataFolder.Path) is not { } folder)
                continue;
            CallForward.IsAsked();
            return folder;
        }
        return null;
    }

    static void Begin(string? scene)
    {
        Files.Open(DataFolder.Path);
        GameContent.Register();
        if (scene == null)
        {
            Scenes.Load(0);
            return;
        }
        Trial.Begin(scene);
        Scenes.Load(scene);
    }

    static bool Knows(string scene, out string names)
    {
        GameContent.Register();
        names = string.Join(", ", Scenes.Names);
        bool isKnown = Scenes.Has(scene);
        Loop.Reset();
        return isKnown;
    }

    /// <summary>How the game gets on is news only to who builds it.</summary>
    static void Tell(LogLine line)
    {
        if (line.Kind != LogKind.Info || Keys.DeveloperSwitch)
            Say($"{line.Kind}: {line.Text}");
    }

    static int EndWith(string reason)
    {
        Say(reason);
        return 1;
    }

    /// <summary>The game outlives the terminal that it was started from, and nobody reads it any more then.</summary>
    static void Say(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (IOException) { }
    }
}
