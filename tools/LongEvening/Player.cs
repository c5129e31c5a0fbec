/*
 * Plays rounds until the given seconds of the game's clock are over. Each round begins three saved
 * games through the window, one after another: a road, a boss and a gun run. The time is looked at
 * only between rounds, so the last one is played to its end.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Tools;

namespace Ashbrand.LongEvening;

/// <summary>Goes from room to room: roads with the forge behind them, fights, gun runs, of levels from the first on.</summary>
sealed class Player(OpenWindow window, float seconds)
{
    const int LevelsApart = 3;
    const int Bosses = 20;
    const int GunLevels = 30;
    const float LongestGunRun = 90;

    public void Play()
    {
        float end = Clock.Now + seconds;
        for (int round = 0; Clock.Now < end; round++)
        {
            // Levels 1, 4, 7 and so on, without an upper end, while bosses and gun levels start
            // again: round 20 meets boss 1.
            int level = 1 + round * LevelsApart;
            Console.Error.WriteLine($"{(seconds - end + Clock.Now) / 60:0} min: level {level}");
            window.Begin(() => SavedGame.BeginAt(level), GameModeHelper.SwordSceneName);
            Evening.PlayRound(new RoadPlayer(RoadPlayer.Normal, round));
            window.Begin(
                () => SavedGame.BeginAtBoss(1 + round % Bosses),
                GameModeHelper.BattleSceneName
            );
            new FightPlayer(Hands.Normal, new Random(round)).Play();
            window.Begin(
                () => SavedGame.BeginGun(1 + round % GunLevels),
                GameModeHelper.ShooterSceneName
            );
            var shooter = new GunRoadPlayer(GunDriver.Normal, round);
            // Ends when the scene is left or the time is up; Frame is what moves the clock.
            for (
                float start = Clock.Now;
                Clock.Now - start < LongestGunRun
                    && Scenes.Active == GameModeHelper.ShooterSceneName;

            )
                shooter.Frame();
        }
    }
}
