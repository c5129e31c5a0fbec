using Ashbrand.Content;
using Ashbrand.Content.Scenes;

namespace Ashbrand.Desktop;

static class Program
{
    /// <summary>For a disk that is full when the game ends.</summary>
    static readonly TimeSpan longestSaving = TimeSpan.FromSeconds(20);

    /// <summary>With the name of a scene it begins there, for those who build one.</summary>
    static int Main(string[] arguments)
    {
        Log.Writer = static line => Say($"{line.Kind}: {line.Text}");
        string? scene = arguments.FirstOrDefault();
        if (scene != null && !Knows(scene, out string names))
            return EndWith($"There is no scene \"{scene}\". There are: {names}");
        using var folder = FolderLock.Take(DataFolder.Path);
        if (folder == null)
        {
            CallForward.Ask();
            return EndWith("Ashbrand is open already: its window comes forward.");
        }
        using (var host = GameHost.Open("Ashbrand", () => Begin(scene)))
        {
            if (host == null)
                return EndWith("Ashbrand needs a screen to open its window on.");
            host.Run();
        }
        // The window is gone already.
        return Files.Settle(longestSaving)
            ? 0
            : EndWith($"The last steps could not be saved: {Files.Trouble}");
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
