using System.Diagnostics;
using Ashbrand.Community.Tests;
using Ashbrand.Game.Community;
using Ashbrand.Game.Shell;

namespace Ashbrand.Bench;

/// <summary>
/// A long chat in which everybody talks at once, over a real socket. The service has a process of its own, as it
/// has in life: to clean up its memory, a process stops all its threads, and a frame would wait for the service's.
/// </summary>
sealed class ChatLoad
{
    public const string Word = "--chat-load";
    const int Kept = 10_000;
    const int ASecond = 1000;
    const int Seconds = 5;
    const int FrameRate = 60;
    const int Talks = 3;

    readonly List<double> milliseconds = [];
    int heard;

    /// <summary>The best of a few: others use the machine. What the chat itself stops for comes in each.</summary>
    public static Figure[] Of(GivenProgram program)
    {
        var (average, worst) = Enumerable
            .Range(0, Talks)
            .Select(_ => Once(program))
            .MinBy(talk => talk.Worst);
        return
        [
            Figure.Below("frame of a chat with 10,000 messages", 1, average, "ms"),
            Figure.Below("worst frame at 1,000 messages a second", 5, worst, "ms"),
        ];
    }

    static (double Average, double Worst) Once(GivenProgram program)
    {
        var folder = Directory.CreateTempSubdirectory("ashbrand-bench");
        using var backend = new Backend();
        Files.Folder = folder.FullName;
        backend.Introduce();
        Files.Folder = "";
        Task.Run(() => Talk(backend));
        string[] answer = program.Answer(Word, folder.FullName).Split();
        folder.Delete(true);
        return (double.Parse(answer[0]), double.Parse(answer[1]));
    }

    // ---- the others ----

    /// <summary>A long talk after the player's first word, and the measured one after his second.</summary>
    static void Talk(Backend backend)
    {
        int written = 0;
        SpinWait.SpinUntil(() => WordsOfPlayer(backend) == 1);
        Write(Kept);
        SpinWait.SpinUntil(() => WordsOfPlayer(backend) == 2);
        var pace = Stopwatch.StartNew();
        while (written < Kept + ASecond * Seconds)
        {
            Thread.Sleep(1);
            Write(Kept + (int)(ASecond * Math.Min(pace.Elapsed.TotalSeconds, Seconds)));
        }

        void Write(int total)
        {
            while (written < total)
                backend.PushText(
                    $$$"""
                    {"type":"message_created","channel":"team_t1","payload":{"id":"{{{++written:d20}}}","sender":"p2","sender_name":"Ann","payload_type":"text","payload":{"text_message":"Who has an ore to spare?"},"created_at":1}}
                    """
                );
        }
    }

    static int WordsOfPlayer(Backend backend)
    {
        int words = 0;
        backend.Act(world =>
            words = world.Frames.Count(frame => (string?)frame["type"] == "new_message")
        );
        return words;
    }

    // ---- the player ----

    /// <summary>The part that runs in a process of its own.</summary>
    public static void Measure(string folder)
    {
        Files.Open(folder);
        var load = new ChatLoad();
        load.Listen();
        Console.WriteLine($"{load.milliseconds.Average()} {load.milliseconds.Max()}");
    }

    void Listen()
    {
        Backend.StartSdk();
        WaitFor(() => QuendalCore.Instance!.SdkIsReady);
        bool isReady = false;
        Social.Instance.OnInitializeCallback = () => isReady = true;
        Social.Instance.Init(new SocialConfig(QuendalEnvironment.Production));
        WaitFor(() => isReady);
        var opening = TeamChatManager.GetCurrentTeamChatAsync();
        WaitFor(() => opening.IsCompleted);
        var chat = opening.Result!;
        chat.OnNewMessage += _ => heard++;
        _ = chat.SendTextMessageAsync("Hello");
        WaitFor(() => heard >= Kept);
        GC.Collect();

        _ = chat.SendTextMessageAsync("Go on");
        var pace = Stopwatch.StartNew();
        for (int frame = 1; heard < Kept + ASecond * Seconds; frame++)
        {
            while (pace.Elapsed.TotalSeconds * FrameRate < frame)
                Thread.Sleep(1);
            Measure();
        }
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
