using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>
/// The whole game in a data folder of its own, played with the finger alone: runs, and a melt after each.
/// </summary>
sealed class Playthrough : IDisposable
{
    const float LongestRun = 150;
    const float LongestChange = 20;

    readonly string folder = Directory.CreateTempSubdirectory("ashbrand").FullName;
    readonly string folderBefore = Files.Folder;
    RoadPlayer player = new();

    public static GameManager Game => Singleton.Get<GameManager>()!;
    public static float Money => Singleton.Get<ScoreManager>()!.GameScore.Value;
    public static int Level => Game.CoreSaveData.ActiveLevelNumber;

    /// <summary>A new process, which finds the files of the last one.</summary>
    public void Restart()
    {
        Loop.Reset();
        Files.Folder = folder + Path.DirectorySeparatorChar;
        // Advertisements count as watched at once: a card would hold up the game's time.
        Services.Ads = new LocalAds { Seconds = 0 };
        GameContent.Register();
    }

    public void Open()
    {
        Engine.Scenes.Load(0);
        AwaitRun();
    }

    public void AwaitRun()
    {
        player = new RoadPlayer();
        Assert.True(player.PlayUntil(IsReady, LongestChange), "No run begins.");
    }

    /// <summary>Who is far enough may stand on the gun's road.</summary>
    public static bool IsReady() =>
        Engine.Scenes.Active == GameModeHelper.SwordSceneName
            ? Singleton.Get<Player>() is { MeltedSword: not null }
            : Engine.Scenes.Active == GameModeHelper.ShooterSceneName
                && Singleton.Get<PlayerManager>() != null;

    /// <summary>Whether it was won. Then the forge is open.</summary>
    public bool PlayRun()
    {
        bool? isWon = null;
        var bus = new BusListener();
        bus.Hear<OnHighScoreEndedREvent>(_ => isWon = true);
        bus.Hear<PlayerSwordBrokenREvent>(_ => isWon ??= false);
        int level = Level;
        Assert.True(
            player.PlayUntil(() => isWon != null, LongestRun),
            $"Level {level + 1} has no end."
        );
        Assert.True(ForgeVisit.Reach(), $"Level {level + 1} doesn't lead to the forge.");
        return isWon == true;
    }

    public void Melt() =>
        Assert.True(ForgeVisit.Melt(), $"The melt before level {Level + 1} has no end.");

    /// <summary>
    /// Something happens between two scenes, when nobody holds the records. The run follows.
    /// </summary>
    public void Between(Action happens)
    {
        LeaveFor(happens);
        AwaitRun();
    }

    /// <summary>The same without waiting for the run.</summary>
    public static void LeaveFor(Action happens)
    {
        string nowhere = $"Nowhere {Engine.Scenes.Count}";
        Engine.Scenes.Register(
            nowhere,
            () =>
            {
                happens();
                Engine.Scenes.Load(GameModeHelper.SwordSceneName);
            }
        );
        Engine.Scenes.Load(nowhere);
    }

    /// <summary>Makes something of every file.</summary>
    public void Rewrite(Func<string, string> change)
    {
        foreach (string file in Directory.GetFiles(folder, "*File.velmor"))
            File.WriteAllText(file, change(File.ReadAllText(file)));
    }

    public void Dispose()
    {
        Files.Folder = folderBefore;
        Directory.Delete(folder, recursive: true);
    }
}
