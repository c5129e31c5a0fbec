using System.Diagnostics;
using System.Runtime.InteropServices;
using Ashbrand.Desktop.Audio;
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop;

/// Runs the game in its window: steps the frames, draws, plays, and hands over pointer and focus.
/// Closing the window is a normal end, at which everything is told and written.
sealed class GameHost(GameWindow window) : IDisposable
{
    readonly FrameClock clock = new();
    readonly PointerFeed pointer = new(window);
    readonly QualityKeeper quality = new();
    readonly GamePicture picture = new();

    /// `start` registers content and loads the first scene. The game ends with its window, or after a
    /// frame in which `isDone` holds.
    public void Run(Action start, Func<bool>? isDone = null)
    {
        Bodies.WarmUp();
        using var sound = new SoundDevice();
        Sound.Device = sound;
        Files.Folder = DataFolder.Path;
        Machine.Introduce();
        var uptime = Stopwatch.StartNew();
        Clock.UptimeSource = () => uptime.Elapsed.TotalSeconds;
        Clock.Calendar = TimeProvider.System;
        Loop.Draw = Draw;
        TellSize();
        start();
        // Asked to end from outside it still writes everything.
        using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        clock.Restart();
        do Frame();
        while (!window.IsClosing && isDone?.Invoke() != true);
        Loop.Quit();
    }

    public void Dispose() => pointer.Dispose();

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Close();
    }

    void Frame()
    {
        // Listening before and after the wait, so that hardly a click comes and goes unheard.
        pointer.Feed();
        float seconds = clock.Next();
        window.Listen();
        if (window.TakeFocusChange() is { } hasFocus)
            Loop.SetFocus(hasFocus);
        TellSize();
        pointer.Feed();
        Loop.Frame(seconds);
        if (window.IsHidden)
            GameWindow.Rest();
        else
            picture.Quality = quality.After(clock.LastSeconds);
    }

    void TellSize()
    {
        Interface.Size = window.Area.InterfaceSize;
        Device.WindowScale = window.Area.Width / Interface.Size.X;
    }

    void Draw()
    {
        if (window.IsHidden)
            return;
        window.BeginPicture();
        try
        {
            picture.Draw(window.Area);
        }
        finally
        {
            window.EndPicture();
        }
    }
}
