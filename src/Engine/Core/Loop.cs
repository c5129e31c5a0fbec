using System.Collections.Concurrent;

namespace Ashbrand.Engine;

/// <summary>
/// The heart of the process: one call of `Frame` is one whole frame, with a window or without.
/// </summary>
public static class Loop
{
    const float UsualRate = 60;
    const float UsualLongestFrame = .1f;

    static readonly ConcurrentQueue<Action> posted = new();

    /// <summary>Null until the host has said so.</summary>
    static bool? hasFocus;

    static Loop() => Streams.LogFailures();

    public static float TargetRate { get; set; } = UsualRate;

    /// <summary>
    /// A longer frame counts as this long. Otherwise the frame after a scene load would swallow a
    /// whole fade.
    /// </summary>
    public static float LongestFrame { get; set; } = UsualLongestFrame;

    /// <summary>
    /// Nothing happens until a finger comes. The host may draw less often as long as none does.
    /// </summary>
    public static bool IsWaiting { get; set; }

    /// <summary>How many frames have begun.</summary>
    public static long FrameCount { get; private set; }

    public static bool IsQuitting { get; private set; }

    /// <summary>The host's turn to draw what the engine describes.</summary>
    public static Action? Draw { get; set; }

    /// <summary>What the player would see now, also when nothing is drawn.</summary>
    public static IReadOnlyList<Renderer> Drawn => Stage.Seen();

    /// <summary>Hands work over from any thread to the beginning of the next frame.</summary>
    public static void Post(Action work) => posted.Enqueue(work);

    public static void Frame(float seconds)
    {
        MainThread.Install();
        if (Card.IsOpen)
        {
            StandStill(seconds);
            return;
        }
        Clock.Advance(seconds, LongestFrame);
        FrameCount++;

        RunPosted();
        Pointer.BeginFrame();
        Lifecycle.RunFirstFrames();
        Space.BeginWays();
        while (Clock.TakeStep())
            Step();

        Lifecycle.RunFirstFrames();
        Lifecycle.RunFrame();
        Tweens.Run(TweenPhase.Frame);
        Calls.Run();
        Waiting.RunFrame();
        Streams.Run();
        Clock.RunAwaited();
        Motions.Run();
        Effects.Run();

        Lifecycle.RunFirstFrames();
        Lifecycle.RunLateFrame();
        Tweens.Run(TweenPhase.Late);
        Rigs.Run();
        Effects.Follow();
        Sound.Run();

        Lifecycle.RunFirstFrames();
        ShowPicture();
        World.DebugLines.Clear();

        Waiting.RunFrameEnd();
        Lifecycle.RunRemovals();
        Scenes.LoadWanted();
        Files.Commit();
    }

    /// <summary>
    /// A frame in which the game's own time doesn't go on: under an open card, or when the player is away. What
    /// he has earned is written, and what he sees is drawn.
    /// </summary>
    public static void StandStill(float seconds)
    {
        Clock.AdvanceStill(seconds);
        if (Card.IsOpen)
        {
            Pointer.BeginStillFrame();
            Card.RunOpen(seconds);
        }
        ShowPicture();
        Files.Commit();
    }

    static void ShowPicture()
    {
        Interface.LayOut();
        if (Draw != null)
            Guard(Draw, "Drawing");
    }

    static void Step()
    {
        Lifecycle.RunFirstFrames();
        Space.BeginWays();
        Lifecycle.RunStep();
        Tweens.Run(TweenPhase.Step);
        Waiting.RunStep();
        LooseWorld.Step();
        Lifecycle.RunFirstFrames();
        Touching.Step();
    }

    static void RunPosted()
    {
        // What this work posts in turn waits for the next frame.
        for (int count = posted.Count; count > 0 && posted.TryDequeue(out var work); count--)
            Guard(work, "Work from outside");
    }

    /// <summary>A failure is logged and the game goes on.</summary>
    public static void Guard(Action work, string where)
    {
        try
        {
            work();
        }
        catch (Exception failure)
        {
            Log.Error(failure, where);
        }
    }

    /// <summary>The window came to the front or lost it. Hearing it twice changes nothing.</summary>
    public static void SetFocus(bool hasFocus)
    {
        if (Loop.hasFocus == hasFocus)
            return;
        Loop.hasFocus = hasFocus;
        Lifecycle.TellFocus(hasFocus);
    }

    /// <summary>The normal end of the process: everything is told, switched off and written.</summary>
    public static void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        // An answer that is on its way still arrives.
        Card.LeaveOpen();
        RunPosted();
        SetFocus(false);
        Lifecycle.TellQuit();
        Scenes.UnloadAll();
        Catalog.Unload();
        Preferences.Flush();
        Files.Commit();
        Clock.CancelAwaited();
        MainThread.Renew();
    }

    /// <summary>Returns the process to its first moment, without calling any component.</summary>
    public static void Reset()
    {
        MainThread.Install();
        Clock.CancelAwaited();
        Catalog.Unload();
        foreach (var reset in MarkedMethods.With<OnResetAttribute>())
            reset();
        MainThread.Renew();
    }

    [OnReset]
    static void Clear()
    {
        posted.Clear();
        TargetRate = UsualRate;
        LongestFrame = UsualLongestFrame;
        FrameCount = 0;
        IsQuitting = false;
        IsWaiting = false;
        hasFocus = null;
        Draw = null;
    }
}
