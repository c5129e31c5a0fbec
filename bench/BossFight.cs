using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>A boss fight with all its coins, numbers and flying armour.</summary>
static class BossFight
{
    const int Boss = 30;

    /// <summary>Seconds of fighting in a second, at its best: the first fights still compile.</summary>
    public static double TimesFaster() => Enumerable.Range(0, 6).Max(Fight);

    static double Fight(int seed)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAtBoss(Boss);
        Scenes.Load(GameModeHelper.BattleSceneName);
        var player = new FightPlayer(Hands.Good, new Random(seed));
        long begin = Stopwatch.GetTimestamp();
        float seconds = player.Play().Seconds;
        return seconds / Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }
}
