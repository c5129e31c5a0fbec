/*
 * Walks through the forge, gun, sword and arena scenes and checks after each change that scene and
 * mode agree and no cover is left. The table of ways pairs each wish with the scene and mode it
 * must lead to, and AssertOpen judges the result. The steps build on each other: each wish is made
 * from the scene that the one before has opened. A second test begins from a save instead and goes
 * home by touch.
 */
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Scenes;

public class ModeScenesTests
{
    const int Level = 10;

    /// <summary>What takes the player from scene to scene, all the way round.</summary>
    static readonly (Action Ask, string Scene, GameModesType Mode)[] way =
    [
        (Forge, GameModeHelper.MeltSceneName, GameModesType.Melt),
        (FinishGun, GameModeHelper.ShooterSceneName, GameModesType.Shooter),
        (Forge, GameModeHelper.MeltSceneName, GameModesType.Melt),
        (FinishGun, GameModeHelper.ShooterSceneName, GameModesType.Shooter),
        (TakeSword, GameModeHelper.SwordSceneName, GameModesType.Sword),
        (GameModeHelper.OpenBattleScene, GameModeHelper.BattleSceneName, GameModesType.Battle),
        (LeaveBattle, GameModeHelper.SwordSceneName, GameModesType.Sword),
    ];

    static GameModeManager Modes => Singleton.Get<GameModeManager>()!;

    static void Forge() => ReactiveMessageHelper.Publish(new LoadMergeSceneREvent());

    static void FinishGun()
    {
        // The event itself names no goal, so weapon and target mode have to be set before it is
        // published.
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Shooter);
        GameModeHelper.ChangeTargetGameMode(GameModesType.Shooter);
        ReactiveMessageHelper.Publish(new MeltSequenceFinishedREvent());
    }

    /// <summary>
    /// The button is pressed directly here; the test that starts from a save touches it with the
    /// pointer instead.
    /// </summary>
    static void TakeSword() => Modes.previousGameModeButton!.Press();

    static void LeaveBattle() => ReactiveMessageHelper.Publish(new OnBattleAreaClosedREvent());

    static void AssertOpen(string scene, GameModesType mode)
    {
        Assert.Equal(scene, Engine.Scenes.Active);
        Assert.Equal(mode, GameModeHelper.CurrentGameMode);
        var fader = Singleton.Get<UIManager>()!.Fader!;
        Assert.Equal(0, fader.canvasGroup!.Opacity);
        // Opacity alone isn't enough: a picture that can't be seen but is still on would pass the
        // check above.
        Assert.All(fader.faderImageList, picture => Assert.False(picture.On));
        Assert.Empty(Log.Errors);
    }

    /// <summary>
    /// Somebody asks for the arena so many seconds after each first wish; that comes too late.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(.03f)]
    [InlineData(.2f)]
    [InlineData(.48f)]
    public void AllScenesAreReachedAndLeftWithoutACoverThatStays(float? second)
    {
        Loop.Reset();
        SavedGame.BeginAt(Level);
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(1);
        AssertOpen(GameModeHelper.SwordSceneName, GameModesType.Sword);
        foreach (var (ask, scene, mode) in way)
        {
            ask();
            // With null the round is walked undisturbed. Otherwise the second wish falls into the
            // change already under way, for example .03 seconds after it began.
            if (second is { } seconds)
            {
                Play(seconds);
                GameModeHelper.OpenBattleScene();
            }
            // The first wish must still win: after a late call for the arena the scene named in
            // the table is expected.
            Play(1.5f);
            AssertOpen(scene, mode);
        }
    }

    /// <summary>Whatever else the save says: with the first level the tutorial isn't over.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(Level)]
    public void WhoLastPlayedWithTheGunComesBackToItAndFindsHome(int level)
    {
        Loop.Reset();
        SavedGame.BeginAt(level, GameModesType.Shooter);
        GameContent.Register();
        // Scene 0 names no mode, so the save has to decide that the gun's scene follows.
        Engine.Scenes.Load(0);
        Play(4);
        AssertOpen(GameModeHelper.ShooterSceneName, GameModesType.Shooter);

        Tap(PlaceOf(Modes.previousGameModeButton!));
        Play(1.5f);
        AssertOpen(GameModeHelper.SwordSceneName, GameModesType.Sword);
        // The target has to change along with the scene, or the next start could lead back to the
        // gun.
        Assert.Equal(GameModesType.Sword, GameModeHelper.GetTargetGameMode());
    }

    static Vector2 PlaceOf(Button button)
    {
        var place = button.Entity.Position;
        return new Vector2(place.X, place.Y);
    }

    static void Tap(Vector2 place)
    {
        Pointer.Feed(0, place, true);
        // The finger stays down for a moment, so that frames pass between press and lift.
        Play(.1f);
        Pointer.Feed(0, place, false);
        Play(.1f);
    }
}
