/*
 * Drives the player's unit through throws, boosts, jumps, holes and the end of a run, and compares
 * its place and speed after simulated seconds. Rolling puts a new Gunner into the InGame state,
 * where the unit rolls at 7 a second; Gunner.Run then lets time pass. Most results have a
 * tolerance because movement is summed up frame by frame.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class UnitTests
{
    static Gunner Rolling()
    {
        var gunner = new Gunner();
        gunner.State.ChangeGameState(GameState.InGame);
        return gunner;
    }

    [Fact]
    public void ThrownBackItRollsAheadAgainAfterASecond()
    {
        var gunner = Rolling();
        int returns = 0;
        gunner.Unit.Hit(() => returns++);
        // 15 * .95 - 15 * .95² / 2 is about 7.5 backwards, which the tolerance around 7.1 allows
        // for.
        Gunner.Run(.95f);
        Assert.Equal(0, returns);
        // It slowed down by 15 a second from 15.
        Assert.Equal(-7.1f, gunner.Unit.CurrentDistance, .4f);
        Gunner.Run(.1f);
        Assert.Equal(1, returns);
        Gunner.Run(1);
        Assert.Equal((1, 7), (returns, MathF.Round(gunner.Unit.CurrentSpeed)));
    }

    [Fact]
    public void AfterTheLastOfSeveralBoostsTheSpeedIsTheOldOne()
    {
        var gunner = Rolling();
        gunner.Unit.SpeedBoost(5, 1);
        Gunner.Run(.5f);
        gunner.Unit.SpeedBoost(4, 1);
        Gunner.Run(.3f);
        // After .8 seconds both boosts still run: 7 + 5 + 4 = 16. Both must be taken back for the
        // speed to return to 7.
        Assert.Equal(16, gunner.Unit.CurrentSpeed, .8f);
        Gunner.Run(3);
        Assert.Equal(7, gunner.Unit.CurrentSpeed, .3f);
    }

    [Fact]
    public void TheEndOfARunStopsItForGood()
    {
        var gunner = Rolling();
        Gunner.Run(.5f);
        gunner.State.ChangeGameState(GameState.Finished);
        float place = gunner.Unit.CurrentDistance;
        // Going back to InGame must not set the unit rolling again, so the place noted before
        // still holds.
        gunner.State.ChangeGameState(GameState.InGame);
        Gunner.Run(.5f);
        Assert.Equal(place, gunner.Player.Entity.Position.Z);
    }

    [Fact]
    public void AJumpLiftsItWhileItRollsOnAndLandsOnTheHeightOfItsGoal()
    {
        var gunner = Rolling();
        var goal = Entity.New("goal");
        goal.Position = new Vector3(0, 1, 20);
        gunner.Player.Jump(goal, null, rampOffset: 3, changeCamera: false);
        Gunner.Run(1);
        // The top is the goal's height plus the ramp offset, 1 + 3 = 4. Meanwhile the way ahead is
        // still 7 a second and isn't stretched towards the goal at 20.
        Assert.Equal(4, gunner.Player.Entity.Position.Y, .05f);
        Assert.Equal(7, gunner.Player.Entity.Position.Z, .3f);
        Gunner.Run(.6f);
        Assert.Equal(1, gunner.Player.Entity.Position.Y, .001f);
    }

    [Fact]
    public void OverAHoleItSinksAndLosesItsGunsAndItsSteering()
    {
        var gunner = Rolling();
        var hole = Entity.New("hole");
        (hole.Layer, hole.Position) = (Layers.Of("Road"), new Vector3(0, 0, 6));
        // The box is 4 long around 6, so its near edge lies at 4, where the sinking starts. At 6
        // the height would be -1.
        hole.Add<Collider>(it => it.Shape = new Box { Size = new Vector3(6, .2f, 4) });
        hole.Add<EmptyRoad>();
        Gunner.Run(1.6f);
        Assert.True(gunner.Player.IsFall);
        // Half a metre for each one beyond the edge.
        var place = gunner.Player.Entity.Position;
        Assert.Equal((4 - place.Z) / 2, place.Y, .1f);
        gunner.State.ChangeGameState(GameState.Finished);
        Assert.True(gunner.Player.swerveInputController[0].DisableInput);
        Gunner.Run(.7f);
        Assert.Equal(0, Gunner.Flying);
    }
}
