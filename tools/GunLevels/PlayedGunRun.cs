/*
 * Plays one gun run from a fresh start to its end and sums it up. Of resets the loop, sets plan,
 * dice and saved game before it loads the scene, and then lets a GunRoadPlayer drive frame by
 * frame. Events of the bus tell when the finale starts and when the run is won. The game lives
 * behind static classes, so one run has to end before the next begins.
 */
using Ashbrand.Content;
using Ashbrand.Content.GunRun;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Tools;

/// <summary>What came of one gun run, played through the whole game.</summary>
readonly record struct PlayedGunRun(
    bool IsWon,
    float Seconds,
    float Money,
    int Walls,
    bool HasSecondGun,
    bool HasHelper,
    int RedGates,
    int TurnedGates
)
{
    const float LongestRun = 150;

    static float Score => Singleton.Get<ScoreManager>()!.GameScore.Value;
    static bool HasBegun => Singleton.Get<Level>() is { IsLevelStarted: true };

    /// <summary>Of all ores the same level; `podiums` were reached before.</summary>
    public static PlayedGunRun Of(
        GunDriver driver,
        GunLevelPlan plan,
        int seed,
        int ore,
        int podiums
    )
    {
        Loop.Reset();
        GameContent.Register();
        GunLevels.Use(plan);
        Dice.Seed(seed);
        SavedGame.BeginGun(plan.Number, ore, podiums);
        Scenes.Load(GameModeHelper.ShooterSceneName);
        var driven = new GunRoadPlayer(driver, seed);
        while (!HasBegun && Clock.Now < LongestRun)
            driven.Frame();
        // Taken only once the level has begun, so that waiting and earlier money don't count.
        float money = Score;
        float start = Clock.Now;
        float finale = 0;
        bool isWon = false;
        var bus = new BusListener();
        bus.Hear<OnShooterBonusStartedREvent>(_ => finale = Clock.Now);
        bus.Hear<OnShooterBonusEndREvent>(_ => isWon = true);
        while (!isWon && Clock.Now - start < LongestRun && !HasFallen())
            driven.Frame();
        // Once the finale has begun, a finished game is no fall any more; zero means that it
        // hasn't begun.
        bool HasFallen() =>
            finale == 0 && GameStateHandler.Instance is { CurrentState: GameState.Finished };
        var player = PlayerManager.Instance!;
        float end = player.CurrentDistance;
        var red = Scenes.All<UpgradeDoorNew>().Where(gate => gate.startLevel < 0).ToList();
        // A win is timed up to the finale: begun at 4, finale at 52, won at 60 makes 48 s. Other
        // runs count up to where they stopped. A red gate is turned when its label no longer
        // starts with a minus.
        return new(
            isWon,
            (isWon ? finale : Clock.Now) - start,
            Score - money,
            Scenes.All<LevelEndWallBase>().Count(wall => wall.Entity.Position.Z < end),
            player.IsEnableDualHand,
            player.HelperGunController != null,
            red.Count,
            red.Count(gate => gate.upgradeLevelText is { Text: not ['-', ..] })
        );
    }
}
