/*
 * Checks how the forge gains levels, where players with older progress start, and how weapon modes
 * are chosen by button. Forge builds a ForgeManager with known curves and runs its start-up steps;
 * it needs a game that already holds the saved values. ModeButton makes the buttons for the mode
 * test, which sets the forge level directly in the save data.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class ForgeTests
{
    static ForgeManager Forge(GameManager game)
    {
        var forge = Entity
            .New("forge")
            .Add<ForgeManager>(it =>
            {
                // A flat curve: a level costs 100 wherever the forge stands, which keeps the sums
                // in the tests simple.
                it.expCurve = Curve.Of((0, 100), (10, 100));
                it.oldUserForgeLevel = Curve.Of((1, 0), (25, 12));
            });
        forge.Construct();
        forge.EndInitialization();
        Assert.Same(forge, Singleton.Get<ForgeManager>());
        return forge;
    }

    [Fact]
    public void GainsALevelAtATimeAndKeepsTheRest()
    {
        var forge = Forge(Smithy.NewGame());
        // 90 is not enough for a level. 90 + 250 = 340 pays for one, and 240 stays although it
        // would pay for two more. The call with 0 takes the next step, to level 2 with 140 left:
        // one call gives one level at most.
        forge.IncreaseForgeExp(90);
        forge.IncreaseForgeExp(250);
        Assert.Equal((1, 240), (forge.GetForgeLevel(), forge.GetForgeExp()));
        forge.IncreaseForgeExp(0);
        Assert.Equal((2, 140), (forge.GetForgeLevel(), forge.GetForgeExp()));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(24, 0, 12)]
    [InlineData(24, 3, 3)]
    public void PlayersFromBeforeTheForgeStartHigher(int level, int saved, int forgeLevel)
    {
        var game = Smithy.NewGame();
        game.CoreSaveData.LevelNumber = level;
        // Saved values must be set before Forge runs, since the start-up derives the level from
        // them. A forge level already saved, such as 3, wins over the 12 that the curve gives for
        // level 24.
        game.UpgradeSaveData.ForgeLevel = saved;
        Assert.Equal(forgeLevel, Forge(game).GetForgeLevel());
    }

    [Fact]
    public void OpensWeaponsOneByOne()
    {
        var game = Smithy.NewGame();
        game.UpgradeSaveData.ForgeLevel = 120;
        var axe = ModeButton(SwordModeTypes.Axe, GameModesType.Sword);
        var gun = ModeButton(SwordModeTypes.Shooter, GameModesType.Shooter);
        Entity
            .New("modes")
            .Add<SwordModeManager>(it => it.swordModeButtonList = [axe, gun])
            .Construct();
        // The gun's press leaves the mode at Sword but still starts the pause between presses, so
        // the axe's first press is ignored. After .4 seconds the axe can be chosen, and its button
        // is then no longer usable.
        gun.swordModeButton!.Press();
        Assert.Equal(SwordModeTypes.Sword, SwordModeHelper.CurrentSwordMode);
        // Too soon after the last press.
        axe.swordModeButton!.Press();
        Assert.Equal(SwordModeTypes.Sword, SwordModeHelper.CurrentSwordMode);
        Play(.4f);
        axe.swordModeButton.Press();
        Assert.Equal(SwordModeTypes.Axe, SwordModeHelper.CurrentSwordMode);
        Assert.Equal((int)SwordModeTypes.Axe, game.OreSaveData.LastPlayedSwordModeIndex);
        Assert.False(axe.swordModeButton.Usable);
    }

    static SwordModeButton ModeButton(SwordModeTypes weapon, GameModesType runner)
    {
        var button = Entity.New($"{weapon}").Add<Button>();
        return button.Entity.Add<SwordModeButton>(it =>
            (it.swordModeButton, it.targetSwordMode, it.targetGameMode) = (button, weapon, runner)
        );
    }
}
