using System.Diagnostics;
using Ashbrand.Community.Tests;
using Ashbrand.Game.Community;
using Ashbrand.Game.Shell;

namespace Ashbrand.Bench;

/// <summary>A long chat in which everybody talks at once, over a real socket.</summary>
sealed class ChatLoad
{
    const int Kept = 10_000;
    const int ASecond = 1000;
    const int Seconds = 5;
    const int FrameRate = 60;

    readonly List<double> milliseconds = [];
    int written;
    int heard;

    public double Average => milliseconds.Average();
    public double Worst => milliseconds.Max();

    public ChatLoad()
    {
        Loop.Reset();
        using var backend = new Backend();
        backend.Introduce();
        Backend.StartSdk();
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        bool isReady = false;
        Social.Instance.OnInitializeCallback = () => isReady = true;
        Social.Instance.Init(new SocialConfig(QuendalEnvironment.Production));
        WaitFor(() => isReady);
        var opening = TeamChatManager.GetCurrentTeamChatAsync();
        WaitFor(() => opening.IsCompleted && backend.IsLinked(backend.Me, "team_t1"));
        opening.Result!.OnNewMessage += _ => heard++;

        Write(backend, Kept);
        WaitFor(() => heard == Kept);
        GC.Collect();
        var pace = Stopwatch.StartNew();
        for (int frame = 1; frame <= Seconds * FrameRate; frame++)
        {
            Write(backend, ASecond * frame / FrameRate - ASecond * (frame - 1) / FrameRate);
            while (pace.Elapsed.TotalSeconds * FrameRate < frame)
                Thread.Sleep(1);
            Measure();
        }
        WaitFor(() => heard == Kept + ASecond * Seconds);
    }

    /// <summary>The server keeps nothing: its memory would be cleaned at the cost of our frames.</summary>
    void Write(Backend backend, int count)
    {
        for (int i = 0; i < count; i++)
            backend.PushText(
                $$$"""
                {"type":"message_created","channel":"team_t1","payload":{"id":"{{{++written:d20}}}","sender":"p2","sender_name":"Ann","payload_type":"text","payload":{"text_message":"Who has an ore to spare?"},"created_at":1}}
                """
            );
    }

    void Measure()
    {
        long start = Stopwatch.GetTimestamp();
        Loop.Frame(1f / FrameRate);
        milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    /// <summary>Game time must not run ahead of the network: connecting has a limit.</summary>
    static void WaitFor(Func<bool> test)
    {
        while (!test())
        {
            Loop.Frame(1f / FrameRate);
            Thread.Sleep(1000 / FrameRate);
        }
    }
}
