using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop;

/// <summary>The window, and what the desktop says about it.</summary>
sealed class GameWindow : IDisposable
{
    const int FirstWidth = 540;
    const int FirstHeight = 960;
    const int RestMilliseconds = 16;

    static readonly Color dark = new(12, 8, 26, 255);

    /// <summary>
    /// Null until the window had it for the first time: some desktops give it late or never.
    /// </summary>
    bool? hadFocus;
    volatile bool isClosing;

    /// <summary>Null when there is no screen.</summary>
    public static GameWindow? Open(string title, int width = FirstWidth, int height = FirstHeight)
    {
        using var screen = Screen.Find();
        if (screen == null)
            return null;
        DriverMemory.Keep();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Without the last one a window that is minimised hears of no end before it comes back.
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow
        );
        OpenIn(PictureFolder, () => Raylib.InitWindow(width, height, title));
        if (!Raylib.IsWindowReady())
            return null;
        // Otherwise Escape would close the game.
        Raylib.SetExitKey(KeyboardKey.Null);
        return new GameWindow();
    }

    /// <summary>As large as the monitor lets a player see it, with its buttons below.</summary>
    public static GameWindow? OpenInSight(string title)
    {
        // Shown in its last size, or the first pictures would be made for another one.
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        if (Open(title) is not { } window)
            return null;
        FitIn();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        window.Listen();
        return window;
    }

    static void FitIn()
    {
        // The rest is for panels and the title, which are larger where there are more pixels.
        const float Free = 8 / 9f;
        // The picture keeps its shape in whole steps.
        const int Steps = 60;
        float room = Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()) * Free;
        int steps = (int)(room / FirstHeight * Steps);
        if (steps is <= 0 or >= Steps)
            return;
        int width = FirstWidth * steps / Steps;
        var place = Raylib.GetWindowPosition();
        Raylib.SetWindowSize(width, FirstHeight * steps / Steps);
        Raylib.SetWindowPosition((int)place.X + (FirstWidth - width) / 2, (int)place.Y);
    }

    /// <summary>The window keeps the folder in which it opened for the pictures that F12 takes.</summary>
    static void OpenIn(string folder, Action open)
    {
        string before = Environment.CurrentDirectory;
        if (Directory.Exists(folder))
            Environment.CurrentDirectory = folder;
        open();
        Environment.CurrentDirectory = before;
    }

    static string PictureFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } pictures
            ? pictures
            : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    public bool IsClosing => isClosing || Raylib.WindowShouldClose();

    /// <summary>From any thread.</summary>
    public void Close() => isClosing = true;

    /// <summary>There is still something to say.</summary>
    public void StayOpen()
    {
        Raylib.PollInputEvents();
        isClosing = false;
    }

    public bool IsHidden => Raylib.IsWindowMinimized() || Raylib.IsWindowHidden();

    /// <summary>Another window has the focus, though this one may still be seen.</summary>
    public bool IsInBackground => hadFocus == false;

    public static void ComeForward()
    {
        Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    public static int Height => Raylib.GetScreenHeight();

    /// <summary>As it is before the desktop or the player changes it.</summary>
    public static PictureArea FirstArea => PictureArea.In(FirstWidth, FirstHeight);

    /// <summary>Where the game is seen; the rest stays dark.</summary>
    public PictureArea Area => PictureArea.In(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    /// <summary>Nobody can play now.</summary>
    public bool IsLeft => IsHidden || IsInBackground;

    /// <summary>Whether it came to the front or lost it; null when nothing changed.</summary>
    public bool? TakeFocusChange()
    {
        bool hasFocus = Raylib.IsWindowFocused() && !IsHidden;
        if (hasFocus == hadFocus || hadFocus == null && !hasFocus)
            return null;
        bool isFirst = hadFocus == null;
        hadFocus = hasFocus;
        return isFirst ? null : hasFocus;
    }

    public void BeginPicture()
    {
        Raylib.BeginDrawing();
        Rlgl.Viewport(0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        Raylib.ClearBackground(dark);
    }

    /// <summary>Also hears what the desktop has to say.</summary>
    public void EndPicture()
    {
        Rlgl.Viewport(0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        Raylib.EndDrawing();
    }

    /// <summary>What is drawn so far, as a file. To be called before the end of the picture.</summary>
    public static void Save(string file)
    {
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        if (!Raylib.ExportImage(image, file))
            Log.Error($"The picture {file} can't be written.");
        Raylib.UnloadImage(image);
    }

    /// <summary>Hears what the desktop has to say.</summary>
    public void Listen()
    {
        Raylib.PollInputEvents();
        // The next listening, at the end of the picture, forgets that the window was closed.
        if (Raylib.WindowShouldClose())
            isClosing = true;
    }

    /// <summary>Nobody sees it.</summary>
    public static void Rest() => Thread.Sleep(RestMilliseconds);

    public void Dispose() => Raylib.CloseWindow();
}
