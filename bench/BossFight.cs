using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>A boss fight with all its coins, numbers and flying armour.</summary>
static class BossFight
{
    const int Boss = 30;
    const int Health = 9000;

    /// <summary>Seconds of fighting in a second, at its best: the first fights still compile.</summary>
    public static double TimesFaster() => Enumerable.Range(0, 6).Max(Fight);

    /// <summary>
    /// Bytes left behind by a busy second. In every other one the coins are saved, which is a figure of its own.
    /// Of the rest the middle one counts: in some a sound or a motion is made that stays.
    /// </summary>
    public static double Garbage()
    {
        const int Seconds = 60;
        const int FramesASecond = 60;
        var player = Open(seed: 0);
        while (Singleton.Get<BattleManager>() is not { IsFightStarted: true })
            player.Frame();
        // Nobody falls meanwhile.
        var fight = Singleton.Get<BattleManager>()!;
        fight.Player!.SetMaxHealth(Health);
        fight.Boss!.SetMaxHealth(Health);
        var left = new List<long>();
        for (int second = 0; second < Seconds; second++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < FramesASecond; i++)
                player.Frame();
            left.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
        left.Sort();
        return left[Seconds / 4];
    }

    static FightPlayer Open(int seed)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAtBoss(Boss);
        Scenes.Load(GameModeHelper.BattleSceneName);
        return new FightPlayer(Hands.Good, new Random(seed));
    }

    static double Fight(int seed)
    {
        var player = Open(seed);
        long begin = Stopwatch.GetTimestamp();
        float seconds = player.Play().Seconds;
        return seconds / Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }
}
