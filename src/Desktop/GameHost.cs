using System.Diagnostics;
using System.Runtime.InteropServices;
using Ashbrand.Desktop.Audio;
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop;

/// <summary>
/// Runs the game in its window: steps the frames, draws, plays, and hands over pointer and focus.
/// Closing the window is a normal end, at which everything is told and written.
/// </summary>
sealed class GameHost : IDisposable
{
    const int FramesBetweenStills = 30;
    const int FramesBetweenCalls = 30;

    /// <summary>The longest frames that the game takes as they are.</summary>
    const float BackgroundRate = 10;

    readonly FrameClock clock = new();
    readonly QualityKeeper quality = new();
    readonly DrawingPace pace = new();
    readonly GameWindow window;
    readonly PointerFeed pointer;
    readonly GamePicture picture;
    int stillFrames;

    /// <summary>
    /// Null when there is no screen. What needs none is done while the desktop opens the window.
    /// </summary>
    public static GameHost? Open(string title)
    {
        var warmUp = new Thread(Bodies.WarmUp);
        warmUp.Start();
        var font = Task.Run(SdfFont.Read);
        var window = GameWindow.Open(title);
        var host = window == null ? null : new GameHost(window, font.Result);
        warmUp.Join();
        return host;
    }

    GameHost(GameWindow window, SdfFont font)
    {
        this.window = window;
        pointer = new PointerFeed(window);
        picture = new GamePicture(font);
    }

    /// <summary>
    /// `start` registers content and loads the first scene. The game ends with its window, or after a
    /// frame in which `isDone` holds.
    /// </summary>
    public void Run(Action start, Func<bool>? isDone = null)
    {
        using var sound = new SoundDevice();
        Sound.Device = sound;
        Machine.Introduce();
        KeyFeed.Open();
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

    public void Dispose()
    {
        pointer.Dispose();
        window.Dispose();
    }

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Close();
    }

    void Frame()
    {
        // Listening before and after the wait, so that hardly a click comes and goes unheard.
        pointer.Feed();
        float seconds = clock.Next(window.IsInBackground ? BackgroundRate : Loop.TargetRate);
        window.Listen();
        if (window.TakeFocusChange() is { } hasFocus)
            Loop.SetFocus(hasFocus);
        TellSize();
        pointer.Feed();
        KeyFeed.Feed();
        Loop.Frame(seconds);
        if (Loop.FrameCount % FramesBetweenCalls == 0 && CallForward.IsAsked())
            GameWindow.ComeForward();
        if (window.IsHidden)
            GameWindow.Rest();
        else if (!pace.IsResting && !window.IsInBackground)
            picture.Quality = quality.After(clock.LastSeconds);
    }

    void TellSize()
    {
        Interface.Size = window.Area.InterfaceSize;
        Device.WindowScale = window.Area.Width / Interface.Size.X;
    }

    void Draw()
    {
        pace.Pass(clock.LastSeconds);
        if (window.IsHidden || !pace.IsPictureDue(window.IsInBackground))
            return;
        // Now and then it is drawn nevertheless: another window may have left a hole.
        if (!picture.Describe(window.Area) && ++stillFrames % FramesBetweenStills != 0)
            return;
        window.BeginPicture();
        try
        {
            picture.DrawDescribed(window.Area, keepsWorld: !pace.IsWorldDue());
        }
        finally
        {
            window.EndPicture();
        }
    }
}
