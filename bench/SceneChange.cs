using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Bench;

/// <summary>
/// What the player waits for behind the cover: a new scene with all its managers up to the end of its
/// first frame, and all records written to the disk. The figures are the worst of many.
/// </summary>
sealed class SceneChange : IDisposable
{
    const int Rounds = 20;

    static readonly string[] scenes =
    [
        GameModeHelper.SwordSceneName,
        GameModeHelper.MeltSceneName,
        GameModeHelper.BattleSceneName,
    ];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ashbrand-bench");
    int next;

    public SceneChange()
    {
        Loop.Reset();
        Files.Open(folder.FullName);
        GameContent.Register();
        foreach (string _ in scenes)
            EnterNext();
    }

    void EnterNext()
    {
        Scenes.Load(scenes[next++ % scenes.Length]);
        // At the end of the first one the scene changes.
        Loop.Frame(Clock.StepDelta);
        Loop.Frame(Clock.StepDelta);
    }

    public double Change() => Worst(EnterNext);

    /// <summary>What a frame pays for it: the disk has a thread of its own.</summary>
    public double Save() =>
        Worst(() =>
        {
            Singleton.Get<GameManager>()!.SaveAllData();
            Files.Commit();
        });

    static double Worst(Action work)
    {
        work();
        double worst = 0;
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            worst = Math.Max(worst, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return worst;
    }

    public void Dispose()
    {
        Files.Settle(TimeSpan.FromSeconds(10));
        Loop.Reset();
        folder.Delete(true);
    }
}
