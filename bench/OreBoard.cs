/*
 * Builds the board by writing a save and loading the forge from it, then hands back the step that
 * moves the finger. The caller runs that step before each frame, as Frames does.
 */
using Ashbrand.Content;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Bench;

/// <summary>The forge with 40 ores on its board, one of them carried in circles by the finger.</summary>
static class OreBoard
{
    const int Ores = 40;
    const int HighestOre = 12;

    /// <summary>Until all of them lie still.</summary>
    const int RestFrames = 300;

    /// <summary>What has to happen before each frame.</summary>
    public static Action Build()
    {
        Loop.Reset();
        GameContent.Register();
        Scenes.Load(GameModeHelper.MeltSceneName);
        Loop.Frame(1 / 60f);
        var game = Singleton.Get<GameManager>()!;
        game.CoreSaveData.IsTutorialComplete = true;
        game.SaveCore();
        // Levels run from 1 to 12 three times, then from 1 to 4.
        game.OreSaveData.TotalEarnedOreSlotsByLevelList =
        [
            .. Enumerable.Range(0, Ores).Select(ore => 1 + ore % HighestOre),
        ];
        game.SaveOre();
        // The first load was only there to get a GameManager to save with; this one starts from
        // the saved ores.
        Scenes.Load(GameModeHelper.MeltSceneName);
        for (int i = 0; i < RestFrames; i++)
            Loop.Frame(1 / 60f);

        var ore = Singleton.Get<OreController>()!.SpawnedOreList[0];
        var point = World.Camera!.ScreenPoint(ore.Entity.Position + new Vector3(0, .4f, 0));
        var start = new Vector2(point.X, point.Y);
        int frame = 0;
        return () =>
        {
            var (sine, cosine) = MathF.SinCos(frame++ * .05f);
            var circle =
                Interface.Size * (new Vector2(.5f, .4f) + .12f * new Vector2(sine, cosine));
            // The counter has already risen here, so two calls press on the ore and the third
            // starts the circle, which takes about 126 frames.
            Pointer.Feed(0, frame < 3 ? start : circle, true);
        };
    }
}
