/*
 * Checks how the camera moves between shots and which sky belongs to a level. Cameras builds a rig
 * whose shots stand at heights 0, 10 and 20, so the height of the eye tells which shot it shows.
 * The tests then ask the manager for changes and read the eye's position after some frames.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Presentation;

public class CameraTests
{
    /// <summary>
    /// The shots are named after the first three states and must hang below the rig before the
    /// manager is constructed. Start is at height 10 and Game at 20; Battle gets no shot, so asking
    /// for it gives null.
    /// </summary>
    static StateDrivenCameraManager Cameras(out Entity eye)
    {
        eye = Entity.New("Camera");
        World.Camera = eye.Add<Camera>();
        var rig = Entity.New("Rig");
        for (int i = 0; i < 3; i++)
        {
            var shot = Entity.New($"{(VelmorCameraState)i}", rig);
            shot.Position = new Vector3(0, i * 10, 0);
            shot.Add<Shot>();
        }
        rig.Add<CameraRig>();
        var cameras = rig.Add<StateDrivenCameraManager>();
        cameras.Construct();
        Frames(1);
        return cameras;
    }

    [Fact]
    public void AWarpCutsAndTheNextChangeBlendsAgain()
    {
        Loop.Reset();
        var cameras = Cameras(out var eye);
        var player = Entity.New("Player");
        var view = cameras.GetCameraByState()!;
        view.Offset = new Vector3(0, 2, -4);
        // Damping would let the view trail behind its target, so arriving 500 metres away within
        // one frame proves that the forced change skips it: 500 - 4 = 496.
        view.Damping = Vector3.One;
        cameras.ChangeCameraFollow(VelmorCameraState.Preparing, player);
        cameras.ChangeEaseInOutTime(.5f);
        Frames(1);

        player.Position = new Vector3(0, 0, 500);
        cameras.ChangeForcedCameraState(VelmorCameraState.Preparing, player, true);
        Frames(1);
        Assert.Equal(new Vector3(0, 2, 496), eye.Position);

        cameras.ChangeEaseInOutTime(0);
        cameras.ChangeCameraState(VelmorCameraState.Game);
        Play(.25f);
        // Halfway through, the eye is between the two shots, so the cut was for the warp alone.
        // After .55 seconds it has arrived.
        Assert.InRange(eye.Position.Z, 1, 495);
        Play(.3f);
        Assert.Equal(new Vector3(0, 20, 0), eye.Position);
        Assert.Null(cameras.GetCameraByState(VelmorCameraState.Battle));
    }

    [Fact]
    public void AVisitLeadsThereAndBack()
    {
        Loop.Reset();
        var cameras = Cameras(out var eye);
        var told = new List<string>();
        cameras.OnCameraAtNewState += (_, _) => told.Add("there");
        cameras.OnCameraAtOldState += (_, _) => told.Add("back");

        cameras.ChangeCameraAimForAWhile(
            VelmorCameraState.Game,
            Entity.New("Prize"),
            1,
            .5f,
            VelmorCameraState.Start
        );
        // The way there takes .5 seconds, the stay 1 and the way back .5. At .6 the eye is at the
        // prize, and at 2.2 it is back, with each event told once.
        Play(.6f);
        Assert.Equal(20, eye.Position.Y);
        Assert.Equal(["there"], told);
        Play(1.6f);
        Assert.Equal(10, eye.Position.Y);
        Assert.Equal(["there", "back"], told);
        Assert.Equal(0, cameras.StateDriven!.BlendSeconds);
    }

    [Theory]
    [InlineData("", 5, 0)]
    [InlineData("", 6, 1)]
    [InlineData("", 24, 0)]
    [InlineData("1", 5, 1)]
    [InlineData("0", 23, 0)]
    [InlineData("-2", 23, 0)]
    public void EverySixLevelsHaveAnotherSky(string remoteCount, int level, int sky)
    {
        Loop.Reset();
        if (remoteCount != "")
            Remote.Set("v11_skybox_change_level_count", remoteCount);
        var skies = Manager<SkyboxChangeManager>(manager =>
            manager.materialList = [new(), new(), new(), new()]
        );
        skies.ChangeLevel(level);
        // The sky is level / count, wrapped around the four materials: 24 / 6 = 4 gives sky 0
        // again, and with a count of 1 level 5 gives sky 1. A count of zero or less keeps the
        // first sky, where 23 / 6 would give 3. Without a remote value the count is 6.
        Assert.Same(skies.materialList[sky], World.Sky);
    }
}
