/*
 * Starts a new game in an empty temporary folder, lets a RoadPlayer play one run, and prints
 * times, hits, deaths, durability and money for somebody to read. It asserts only that the game
 * scene comes up in time; the remaining figures are not judged.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

public class FirstRunTests
{
    [Fact]
    public void Probe()
    {
        Loop.Reset();
        Files.Folder = Directory.CreateTempSubdirectory("ashbrand").FullName + "/";
        GameContent.Register();
        Engine.Scenes.Load(0);
        var player = new RoadPlayer();
        var clock = System.Diagnostics.Stopwatch.StartNew();
        Assert.True(player.PlayUntil(() => Engine.Scenes.Active == "Game_Scene", 10));
        Console.WriteLine(
            $"game scene at {Clock.Uptime:0.0} s, wall {clock.Elapsed.TotalSeconds:0.00}"
        );
        int hits = 0,
            deaths = 0;
        var bus = new BusListener();
        bool ended = false;
        // Waits for the sword first, since the run is measured from the moment there is one to
        // follow.
        player.PlayUntil(() => Singleton.Get<Player>()?.MeltedSword != null, 3);
        bus.Hear<OnSliceTargetHitREvent>(h =>
        {
            if (h.Sword != null)
                hits++;
        });
        bus.Hear<OnSliceTargetDeathREvent>(_ => deaths++);
        bus.Hear<OnHighScoreEndedREvent>(_ => ended = true);
        float broken = 0;
        // Doubles as a flag: zero means that the sword is whole, anything above is the time at
        // which it broke.
        bus.Hear<SwordDurabilityFinishedREvent>(_ => broken = Clock.Now);
        float start = Clock.Now;
        clock.Restart();
        // Ends with the finale, the broken sword or the time limit, whichever comes first.
        player.PlayUntil(() => ended || broken > 0, 80);
        var sword = Singleton.Get<Player>()!.MeltedSword;
        Console.WriteLine(
            $"{Clock.Now - start:0.0} s (wall {clock.Elapsed.TotalSeconds:0.00}), ended {ended}, broken {broken:0.0}, hits {hits}, deaths {deaths}, durability {sword?.CurrentDurability}, z {Singleton.Get<Player>()!.Entity.Position.Z}, money {Singleton.Get<ScoreManager>()!.GameScore.Value}"
        );
        foreach (var e in Log.Errors)
            Console.WriteLine(e);
    }
}
