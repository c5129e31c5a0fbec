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
    const int MillisecondsBetweenSigns = 100;

    /// <summary>The longest frames that the game takes as they are.</summary>
    const float BackgroundRate = 10;

    /// <summary>A healthy disk needs a small part of it.</summary>
    static readonly TimeSpan longestSaving = TimeSpan.FromSeconds(1);

    readonly FrameClock clock = new();
    readonly QualityKeeper quality;
    readonly DrawingPace pace = new();
    readonly GameWindow window;
    readonly SoundDevice sound;
    readonly PointerFeed pointer;
    readonly GamePicture picture;
    int stillFrames;
    int entries;
    int frames;
    bool isLeft;
    bool isRehearsed;

    /// <summary>By the system, which won't wait for an answer.</summary>
    volatile bool isEnded;

    public Quality Quality => picture.Quality;

    /// <summary>When the last frame began, as `Stopwatch` counts.</summary>
    public long FrameBegan => clock.Began;

    /// <summary>
    /// Null when there is no screen. `start` registers content and loads the first scene, on another thread:
    /// the desktop takes as long to open the window.
    /// </summary>
    public static GameHost? Open(string title, Action start)
    {
        var sound = new SoundDevice();
        var beginning = new Thread(() => Begin(sound, start));
        beginning.Start();
        var font = Task.Run(SdfFont.Read);
        var window = GameWindow.OpenInSight(title);
        var host = window == null ? null : new GameHost(window, sound, font.Result);
        host?.picture.Rehearse(window!.Area);
        // A disk may have to be asked for seconds: meanwhile the desktop must not take the game for dead.
        while (!beginning.Join(MillisecondsBetweenSigns))
            window?.Listen();
        if (host == null)
            sound.Dispose();
        return host;
    }

    /// <summary>All that comes before the first frame and needs no window.</summary>
    static void Begin(SoundDevice sound, Action start)
    {
        Bodies.WarmUp();
        Sound.Device = sound;
        Machine.Introduce();
        KeyFeed.Open();
        var uptime = Stopwatch.StartNew();
        Clock.UptimeSource = () => uptime.Elapsed.TotalSeconds;
        Clock.Calendar = TimeProvider.System;
        Tell(GameWindow.FirstArea);
        start();
        if (Stage.MainCamera is { } camera)
            Stage.MakeMeshes(camera);
    }

    GameHost(GameWindow window, SoundDevice sound, SdfFont font)
    {
        this.window = window;
        this.sound = sound;
        pointer = new PointerFeed(window);
        quality = new QualityKeeper(hasCard: !OpenGl.IsWithoutCard);
        picture = new GamePicture(font) { Quality = quality.Now };
    }

    /// <summary>
    /// The game ends with its window, after a frame in which `isDone` holds, or when the disk won't say what
    /// was saved.
    /// </summary>
    public void Run(Func<bool>? isDone = null)
    {
        Restart();
        // Asked to end from outside it still writes everything.
        using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        // So does closing the terminal that it was started from.
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        do Frame();
        while (!window.IsClosing && Files.Refusal == null && isDone?.Invoke() != true);
        Loop.Quit();
        if (isEnded)
            return;
        if (Files.Refusal != null)
            Tell(new UnreadableCard());
        else if (!Files.Settle(longestSaving))
            Tell(new UnsavedCard());
    }

    /// <summary>Closing the window once more leaves nevertheless.</summary>
    void Tell(Card card)
    {
        window.StayOpen();
        GameWindow.ComeForward();
        Card.Open(card);
        do Frame();
        while (Card.IsOpen && !window.IsClosing);
    }

    void Restart()
    {
        Loop.Draw = Draw;
        entries = Scenes.Entries;
        clock.Restart();
    }

    /// <summary>
    /// For players who step the game themselves, as those of `tools`: every frame is shown when its turn comes.
    /// </summary>
    public void Follow()
    {
        Restart();
        Loop.Draw = DrawInTurn;
    }

    void DrawInTurn()
    {
        clock.Next(Loop.TargetRate);
        window.Listen();
        Tell(window.Area);
        Draw();
        KeepQuality();
    }

    public void Dispose()
    {
        sound.Dispose();
        pointer.Dispose();
        window.Dispose();
    }

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = isEnded = true;
        window.Close();
    }

    void Frame()
    {
        // Listening before and after the wait, so that hardly a click comes and goes unheard, and no key that
        // was heard at the end of the last picture is forgotten.
        pointer.Feed();
        KeyFeed.Feed();
        float seconds = clock.Next(window.IsInBackground ? BackgroundRate : Loop.TargetRate);
        window.Listen();
        if (window.TakeFocusChange() is { } hasFocus)
            Loop.SetFocus(hasFocus);
        Tell(window.Area);
        pointer.Feed();
        KeyFeed.Feed();
        if (window.IsLeft)
            StandStill(seconds);
        else
            GoOn(seconds);
        bool mayBeCalled = isLeft || ++frames % FramesBetweenCalls == 0;
        // Who closes the window and starts the game again wants the next one.
        if (mayBeCalled && !window.IsClosing && CallForward.IsAsked())
            GameWindow.ComeForward();
        if (window.IsHidden)
            GameWindow.Rest();
        else
            KeepQuality();
    }

    void KeepQuality()
    {
        if (!pace.IsResting && !window.IsInBackground)
            picture.Quality = quality.After(clock.LastSeconds);
    }

    /// <summary>A sword that nobody steers would break.</summary>
    void StandStill(float seconds)
    {
        isLeft = Sound.IsPaused = true;
        Loop.StandStill(seconds);
    }

    void GoOn(float seconds)
    {
        if (isLeft)
            Sound.IsPaused = Card.IsOpen;
        isLeft = false;
        Loop.Frame(seconds);
    }

    static void Tell(PictureArea area)
    {
        Interface.Size = area.InterfaceSize;
        Device.WindowScale = area.Width / Interface.Size.X;
    }

    /// <summary>
    /// Before the first picture of a scene, when the last one stands still anyway: what making the scene left
    /// behind would stop the game in the middle of a run. So would the driver, the first time.
    /// </summary>
    void CleanUp()
    {
        entries = Scenes.Entries;
        if (!isRehearsed)
            picture.RehearseAll(window.Area, quality.Choices);
        isRehearsed = true;
        GC.Collect();
    }

    void Draw()
    {
        if (entries != Scenes.Entries)
            CleanUp();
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
