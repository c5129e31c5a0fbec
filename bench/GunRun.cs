using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>A late level of the gun run, played with far more bullets than any gun fires.</summary>
static class GunRun
{
    const int Level = 25;
    const int Bullets = 200;
    const float MostSeconds = 90;
    const float FrameSeconds = 1 / 60f;
    const int SteadyFrames = 300;

    /// <summary>
    /// Seconds of play in a second, from the first touch to the finale, at its best: the first levels
    /// still compile.
    /// </summary>
    public static double TimesFaster() => Enumerable.Range(0, 6).Max(static _ => Play());

    static double Play()
    {
        var player = Open();
        bool isOver = false;
        new BusListener().Hear<OnShooterBonusStartedREvent>(_ => isOver = true);
        var more = new Hail();
        float start = Clock.Now;
        long begin = Stopwatch.GetTimestamp();
        while (!isOver && Clock.Now - start < MostSeconds)
        {
            more.Keep(Bullets);
            player.Frame();
        }
        return (Clock.Now - start) / Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }

    /// <summary>On the road, with nothing to shoot at but the air.</summary>
    public static Frames Steady()
    {
        Open();
        foreach (var lines in Engine.Scenes.All<ShooterLevelOptimizer>())
        foreach (var things in lines.sliceTargetDataToParentDict.Keys)
            things.Remove();
        return new Frames(before: null, count: SteadyFrames);
    }

    /// <summary>The run has begun, and the gun fires.</summary>
    public static GunRoadPlayer Open()
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginGun(Level);
        Scenes.Load(GameModeHelper.ShooterSceneName);
        var player = new GunRoadPlayer(GunDriver.Good, seed: 1);
        for (
            float time = 0;
            time < MostSeconds && Singleton.Get<Level>() is not { IsLevelStarted: true };
            time += FrameSeconds
        )
            player.Frame();
        return player;
    }

    /// <summary>Bullets from all over the road.</summary>
    sealed class Hail
    {
        readonly ObjectPool<Bullet> pool = new(Catalog.Load<Entity>("GunRun/Bullet")!);
        readonly List<Bullet> flying = [];

        public void Keep(int count)
        {
            flying.RemoveAll(static bullet => !bullet.Entity.Shown);
            var player = PlayerManager.Instance!;
            while (flying.Count < count)
            {
                var bullet = pool.Pull();
                float x = Dice.Float(-2.5f, 2.5f);
                bullet.Entity.SetPlace(
                    new Vector3(x, 1, player.CurrentDistance + 1),
                    Quaternion.Identity
                );
                bullet.Construct(1, Dice.Float(10, 40), 25, isPlayer: true, x, muzzle: null);
                flying.Add(bullet);
            }
        }
    }
}
