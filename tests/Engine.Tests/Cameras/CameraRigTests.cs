/*
 * Checks where the camera ends up when a CameraRig blends between shots, follows a runner or cuts,
 * and when a ShotView does the work without a rig. Rig builds the camera and the shots, which
 * tests reach through rig.Shots in the order given. The first shot is seen at the start.
 */
using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Cameras;

public class CameraRigTests
{
    static CameraRig Rig(out Entity eye, params (string Name, Vector3 Place)[] shots)
    {
        eye = Entity.New("Camera");
        World.Camera = eye.Add<Camera>();
        var rig = Entity.New("Rig");
        foreach (var (name, place) in shots)
        {
            var shot = Entity.New(name, rig);
            shot.Position = place;
            shot.Add<Shot>();
        }
        // The rig is added last, when its shots are already its children.
        return rig.Add<CameraRig>();
    }

    [Fact]
    public void ABlendKeepsTheSecondsThatItBeganWith()
    {
        Loop.Reset();
        var rig = Rig(out var eye, ("A", Vector3.Zero), ("B", new Vector3(0, 8, 0)));
        rig.Shots[1].FieldOfView = 80;
        Frames(1);

        // BlendSeconds is set after Show but still counts, as the blend begins later in this
        // frame. Setting it to 0 halfway, below, no longer matters.
        InFrame(() =>
        {
            rig.Show("B");
            rig.BlendSeconds = .5f;
        });
        Assert.Equal(0, eye.Position.Y, 4);
        Frames(15);
        rig.BlendSeconds = 0;
        Assert.Equal(4, eye.Position.Y, 3);
        Assert.Equal(70, World.Camera!.FieldOfView, 2);
        Frames(14);
        // After 29 of 30 frames an even blend would be at 7.73; the range asks for one that slows
        // towards its end.
        Assert.InRange(eye.Position.Y, 7.9f, 7.999f);
        Frames(1);
        Assert.Equal(8, eye.Position.Y);
        Assert.False(rig.IsBlending);

        // Now it is 0: a cut.
        rig.Show("A");
        Frames(1);
        Assert.Equal(0, eye.Position.Y);
    }

    [Fact]
    public void ShotsFollowWithDampingAndABlendRidesAlong()
    {
        Loop.Reset();
        var runner = Entity.New("Runner");
        var rig = Rig(
            out var eye,
            ("Near", default),
            ("Far", default),
            ("Free", new Vector3(5, 5, 5))
        );
        rig.Follow = runner;
        rig.Shots[0].Offset = new Vector3(0, 2, -4);
        rig.Shots[0].Damping = new Vector3(1, 0, 0);
        rig.Shots[1].Offset = new Vector3(0, 2, -8);
        rig.Shots[2].Free = true;
        Frames(1);
        Assert.Equal(new Vector3(0, 2, -4), eye.Position);

        runner.Position = new Vector3(10, 0, 20);
        Frames(60);
        // A damping of 1 leaves a hundredth of the way after one second: 10 - .1 = 9.9. Z has no
        // damping and is at 20 - 4 at once.
        Assert.Equal(9.9f, eye.Position.X, 2);
        Assert.Equal(16, eye.Position.Z, 4);

        // Forced places are left without a jump back.
        rig.Shots[0].Force(new Vector3(0, 2, 16), Quaternion.Identity);
        Frames(60);
        Assert.Equal(9.9f, eye.Position.X, 2);

        runner.Add<Probe>(probe =>
            probe.Frame = () => runner.Position += new Vector3(0, 0, 8 / 60f)
        );
        rig.BlendSeconds = .5f;
        rig.Show("Far");
        for (int i = 0; i < 40; i++)
        {
            Frames(1);
            // Near stays 4 behind the runner and Far 8, so a blend that moves with both must lie
            // between them in every frame.
            Assert.InRange(runner.Position.Z - eye.Position.Z, 3.99f, 8.01f);
        }

        rig.BlendSeconds = 0;
        rig.Show("Free");
        Frames(1);
        // A free shot keeps its own place although the rig has something to follow.
        Assert.Equal(new Vector3(5, 5, 5), eye.Position);
    }

    [Fact]
    public void WithoutARigTheShownShotIsSeen()
    {
        Loop.Reset();
        var eye = Entity.New("Camera");
        World.Camera = eye.Add<Camera>();
        eye.Add<ShotView>();
        var near = Entity.New("Near");
        near.Position = Vector3.UnitY;
        near.Add<Shot>();
        var far = Entity.New("Far");
        far.Shown = false;
        far.Add<Shot>();
        Frames(1);
        Assert.Equal(near.Position, eye.Position);

        far.Shown = true;
        near.Shown = false;
        Frames(1);
        Assert.Equal(far.Position, eye.Position);
    }
}
