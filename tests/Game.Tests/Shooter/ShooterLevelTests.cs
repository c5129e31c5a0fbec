/*
 * Checks how levels of the gun run are written, read and started. A target is one line of text,
 * with its path, its place and its values set apart by & and *, and encoding a line that was read
 * must give the same line again. ShooterLevelOptimizer turns such lines into entities over several
 * frames, and LevelManagerForShooter puts the saved level on stage and returns the state to Init.
 * Line builds the text through the real encoder, so the tests share its format.
 */
using System.Globalization;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class ShooterLevelTests
{
    /// <summary>
    /// Only the path, the kind and the health differ between calls; the place at height .5 and the
    /// reward of 30 are what the tests look for later.
    /// </summary>
    static string Line(string path, bool isTarget, float health = 2.5f) =>
        new ShooterSliceTargetLevelData(
            path,
            new(new(0, .5f, 12), new(0, 90, 0), Vector3.One),
            new()
            {
                IsSliceTarget = isTarget,
                Health = health,
                RewardValue = 30,
            }
        ).Encode();

    /// <summary>A machine that writes 2,5 reads the same levels.</summary>
    [Fact]
    public void ALineSaysTheSameInEveryCountry()
    {
        var before = CultureInfo.CurrentCulture;
        // A clone can be changed, whereas the current culture may be read-only. With a comma as
        // decimal sign, a number written by the machine's rules could not be told from two
        // coordinates.
        var comma = (CultureInfo)before.Clone();
        comma.NumberFormat.NumberDecimalSeparator = ",";
        CultureInfo.CurrentCulture = comma;
        try
        {
            string line = Line("crate", isTarget: true);
            Assert.Equal(
                "crate&(0.00000,0.50000,12.00000)*(0.00000,90.00000,0.00000)"
                    + "*(1.00000,1.00000,1.00000)&1*2.5*0*30*1*1*0*0*0*0*",
                line
            );
            Assert.True(ShooterSliceTargetLevelData.TryGetValues(line, out var read));
            Assert.Equal(line, read.Encode());
            // Whole numbers and a list that ends after its first value are readable too.
            const string Gate = "gate&(0,0,0)*(0,0,0)*(1,1,1)&0*";
            Assert.True(ShooterSliceTargetLevelData.TryGetValues(Gate, out _));
        }
        finally
        {
            // The culture belongs to the thread and would otherwise reach tests that run on it
            // later.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void ALevelAppearsTargetByTargetAndLeavesOutWhatItCannotRead()
    {
        _ = new Gunner();
        Catalog.Template("crate", () => Entity.New("crate").Add<SliceTargetBase>().Entity);
        Catalog.Template("gate", () => Entity.New("gate"));
        var things = Entity.New("things");
        Entity
            .New("level")
            .Add<ShooterLevelOptimizer>(it =>
                it.sliceTargetDataToParentDict[things] = new()
                {
                    ValueList =
                    [
                        Line("gate", isTarget: false),
                        "",
                        "nonsense",
                        "gate&(0,0)*(0,0,0)*(1,1,1)&0*2*0*0*1*1*0*0*0*0*",
                        Line("../../etc/passwd", isTarget: false),
                        Line("crate", isTarget: true),
                        Line("crate", isTarget: true),
                        Line("gate", isTarget: false),
                    ],
                }
            );
        // Nothing is made when the component is added; the first frame begins the work.
        Assert.Empty(things.Children);
        Gunner.Run(1 / 60f);
        // The first frame gives the gate and one crate, and the next two bring the other crate and
        // the last gate. Spreading them keeps a long level from being built in one frame.
        Assert.Equal(2, things.Children.Count);
        Gunner.Run(2 / 60f);
        // Four of the eight lines are left out: the empty one, the one without a format, the one
        // whose place has two numbers and the one whose path has no template.
        Assert.Equal(4, things.Children.Count);
        Assert.Equal(new Vector3(0, .5f, 12), things.Children[1].LocalPosition);
        // The template says how tough it is, the level what it pays.
        var crate = things.Children[1].Get<SliceTargetBase>()!;
        // The line says 2.5 for health, but the crate keeps the 9 of its template; the 30 does
        // come from the line.
        Assert.Equal((9, 30), (crate.Health, crate.rewardValue));
        // Four lines are dropped and three warnings written, so one of them goes without a word.
        Assert.Equal(3, Log.Lines.Count(line => line.Kind == LogKind.Warning));
    }

    /// <summary>A lost level left the state at its end; a save that names no level begins with the first.</summary>
    [Fact]
    public void EveryLevelWaitsForItsFirstTouch()
    {
        using var game = new FreshGame();
        var names = new[] { "A", "B" };
        var levels = Entity
            .New("levels")
            .Add<LevelManagerForShooter>(it =>
                it.levelList = [.. names.Select(FreshGame.LevelNamed)]
            );
        var state = Entity.New("state").Add<GameStateHandler>();
        var manager = Entity.New("game").Add<GameManager>();
        Singleton.AddEngineObject<GameManager>(manager);
        levels.Construct();
        // Has to be set before the levels start, because -1 names no level and must lead to the
        // first.
        manager.CoreSaveData.LevelIndexForShooter = -1;
        levels.StartInitialization();
        // Puts the state where a lost level leaves it, so that Init below can only come from
        // loading.
        state.ChangeGameState(GameState.Finished);
        levels.LoadSavedLevel(manager.CoreSaveData);
        Assert.Equal(GameState.Init, state.CurrentState);
        // Only the start of the name is compared, since a copy carries an ending after it.
        Assert.StartsWith("A", FreshGame.Get<Level>().Entity.Name);
    }
}
