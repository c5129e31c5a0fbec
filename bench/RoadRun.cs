using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>The first level, played by somebody who steers at what is worth cutting.</summary>
static class RoadRun
{
    const float MostSeconds = 90;
    const int SteadyFrames = 600;

    /// <summary>Seconds of play in a second, from the first touch to the end.</summary>
    public static double TimesFaster()
    {
        // The first time everything is compiled.
        Play();
        return Play();
    }

    static double Play()
    {
        var player = Open();
        bool isOver = false;
        var bus = new BusListener();
        bus.Hear<OnHighScoreEndedREvent>(_ => isOver = true);
        bus.Hear<PlayerSwordBrokenREvent>(_ => isOver = true);
        float start = Clock.Now;
        long begin = Stopwatch.GetTimestamp();
        player.PlayUntil(() => isOver, MostSeconds);
        return (Clock.Now - start) / Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }

    /// <summary>On the open road, where nothing comes and nothing is cut.</summary>
    public static Frames Steady()
    {
        var player = Open();
        if (Singleton.Get<SectorManager>()?.CurrentSector is { } sector)
            sector.Entity.Remove();
        return new Frames(before: null, count: SteadyFrames);
    }

    /// <summary>A new player, whose run has begun.</summary>
    static RoadPlayer Open()
    {
        Loop.Reset();
        GameContent.Register();
        Scenes.Load(GameModeHelper.SwordSceneName);
        var player = new RoadPlayer();
        player.PlayUntil(() => Singleton.Get<Level>() is { IsLevelStarted: true }, MostSeconds);
        return player;
    }
}
