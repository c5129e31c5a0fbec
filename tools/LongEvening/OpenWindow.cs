using Ashbrand.Content;
using Ashbrand.Desktop;
using Ashbrand.Desktop.Drawing;
using Ashbrand.Game.Flow;
using Ashbrand.Tools;

namespace Ashbrand.LongEvening;

/// <summary>The game in a window on a screen of its own. Few of its frames are drawn, or hours would take hours.</summary>
sealed class OpenWindow : IDisposable
{
    const int FramesBetweenPictures = 15;
    const string Elsewhere = "Between two games";

    static readonly TimeSpan longestSaving = TimeSpan.FromSeconds(20);

    readonly DirectoryInfo records = Directory.CreateTempSubdirectory("ashbrand-evening");
    readonly VirtualScreen screen = new();
    readonly GameWindow window;
    readonly GamePicture picture;
    int games;

    public int Errors { get; private set; }

    /// <summary>As in the game's own window.</summary>
    public bool DrawsAll { get; set; }

    public OpenWindow()
    {
        screen.UseHere();
        Log.Writer = Hear;
        window =
            GameWindow.Open("Evening")
            ?? throw new InvalidOperationException("There is no window.");
        picture = new GamePicture { Quality = Quality.Steps[1] };
        Interface.Size = window.Area.InterfaceSize;
        Services.Store = new LocalStore();
        Services.Ads = new LocalAds { Seconds = 0 };
        GameContent.Register();
        Scenes.Register(Elsewhere, static () => { });
        Loop.Draw = Draw;
    }

    /// <summary>Another saved game in the same process, as if nobody had closed the window.</summary>
    public void Begin(Action save, string scene)
    {
        Pointer.Feed(0, default, false);
        // The last scene writes its end into the files before the next game begins.
        Scenes.Load(Elsewhere);
        Loop.Frame(Clock.StepDelta);
        Files.Settle(longestSaving);
        Files.Open(records.CreateSubdirectory($"{++games}").FullName);
        save();
        // As at the start of the game.
        GameModeHelper.ChangeGameMode(GameModesType.Sword);
        Scenes.Load(scene);
        Loop.Frame(Clock.StepDelta);
    }

    void Hear(LogLine line)
    {
        if (line.Kind != LogKind.Error)
            return;
        Errors++;
        Console.Error.WriteLine($"{Clock.Now:0} s, {Scenes.Active}: {line.Text}");
    }

    void Draw()
    {
        if (DrawsAll || Loop.FrameCount % FramesBetweenPictures == 0)
            Draw(null);
    }

    void Draw(string? file)
    {
        window.BeginPicture();
        picture.Describe(window.Area);
        picture.DrawDescribed(window.Area);
        if (file != null)
            GameWindow.Save(file);
        window.EndPicture();
    }

    public void Photograph(string file) => Draw(file);

    public void Dispose()
    {
        Loop.Quit();
        window.Dispose();
        screen.Dispose();
        records.Delete(recursive: true);
    }
}
