/*
 * Measures what a running game allocates and prints it, without asserting anything. First it sorts
 * 900 played frames by the bytes each one made; then it clears the targets and chunk groups from
 * the current sector and runs 20000 frames while Ticks counts allocated types. The two parts share
 * one game, so the second goes on where the first stopped.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

public class GarbageProbe
{
    [Fact]
    public void Leak()
    {
        Loop.Reset();
        Files.Folder = Directory.CreateTempSubdirectory("ashbrand").FullName + "/";
        GameContent.Register();
        Engine.Scenes.Load("Game_Scene");
        var player = new RoadPlayer();
        // These frames warm the game up, so that the cost of starting doesn't enter the counts.
        for (int i = 0; i < 200; i++)
            player.Frame();
        var counts = new Dictionary<long, int>();
        for (int i = 0; i < 900; i++)
        {
            // The finger swings between 340 and 740 across, so the frames measured include
            // steering.
            Pointer.Feed(0, new Vector2(540 + 200 * MathF.Sin(i * .05f), 500), true);
            // Counts this thread alone; what other threads allocate is not seen.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Loop.Frame(1 / 60f);
            long made = GC.GetAllocatedBytesForCurrentThread() - before;
            // Whole division sorts into steps of 50 bytes: 1234 counts as 1200.
            counts[made / 50 * 50] = counts.GetValueOrDefault(made / 50 * 50) + 1;
        }
        foreach (var (bytes, n) in counts.OrderByDescending(p => p.Value).Take(14))
            Console.WriteLine($"{n} x {bytes}");
        using var ticks = new Ticks();
        foreach (
            var t in Engine
                .Scenes.First<SectorManager>()!
                .CurrentSector!.Entity.AllBelow<Game.Targets.SliceTargetBase>()
        )
            t.Entity.Remove();
        foreach (var sector in Engine.Scenes.First<SectorManager>()!.CurrentSector!.chunkGroupList)
            if (sector.IsAlive())
                sector.Entity.Remove();
        for (int i = 0; i < 60; i++)
            Loop.Frame(1 / 60f);
        // The listener has existed since before the clearing, but what was allocated until here is
        // not counted.
        ticks.On = true;
        for (int i = 0; i < 20000; i++)
        {
            Loop.Frame(1 / 60f);
        }
        foreach (var (type, n) in ticks.Types.OrderByDescending(p => p.Value).Take(10))
            Console.WriteLine($"{n} {type}");
        Console.WriteLine($"z {Singleton.Get<Player>()!.Entity.Position.Z}");
    }
}

/// <summary>
/// Listens to the runtime's allocation ticks and counts them by type while On is set. The runtime
/// raises a tick after a certain amount of allocation, not for each object, so the counts are
/// samples.
/// </summary>
sealed class Ticks : System.Diagnostics.Tracing.EventListener
{
    public readonly Dictionary<string, int> Types = [];
    public bool On;

    protected override void OnEventSourceCreated(System.Diagnostics.Tracing.EventSource s)
    {
        if (s.Name == "Microsoft-Windows-DotNETRuntime")
            EnableEvents(
                s,
                System.Diagnostics.Tracing.EventLevel.Verbose,
                (System.Diagnostics.Tracing.EventKeywords)0x1
            );
    }

    protected override void OnEventWritten(System.Diagnostics.Tracing.EventWrittenEventArgs e)
    {
        // Compares the beginning only, because the runtime appends a version to the event's name.
        if (On && e.EventName?.StartsWith("GCAllocationTick") == true)
        {
            var t = (string)e.Payload![5]!;
            // Events may arrive on whichever thread allocates.
            lock (Types)
                Types[t] = Types.GetValueOrDefault(t) + 1;
        }
    }
}
