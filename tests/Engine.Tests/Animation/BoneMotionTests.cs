/*
 * Moves a runner with one bone at a changing pace and checks that BoneMotion tilts the bone on a
 * change, lets it settle at a steady pace and restores its rotation when switched off.
 */
namespace Ashbrand.Engine.Tests.Animation;

public class BoneMotionTests
{
    [Fact]
    public void OnlyAChangeOfPaceMakesABoneLag()
    {
        Loop.Reset();
        var runner = Entity.New("Runner");
        var bone = Entity.New("Bone", runner);
        float pace = 0;
        // The lambda reads pace anew in each frame, so assignments below take effect from the next
        // one.
        runner.Add<Probe>(probe =>
            probe.Frame = () => runner.Position += new Vector3(pace / 60, 0, 0)
        );
        var motion = runner.Add<BoneMotion>(motion => motion.Bones = [bone]);
        Frames(30);
        Assert.Equal(Vector3.UnitY, bone.Up);

        pace = 3;
        Frames(3);
        Assert.True(bone.Up.X < -.1f, $"The tip should stay behind, but is at {bone.Up}.");
        Frames(180);
        Assert.True(
            MathF.Abs(bone.Up.X) < .001f,
            $"A steady pace should leave no lag, but {bone.Up}."
        );

        // With so high a Speed even a turn from 3 to -3 leaves no lag after three frames.
        motion.Speed = 999;
        pace = -3;
        Frames(3);
        Assert.True(MathF.Abs(bone.Up.X) < .001f, $"It should follow at once, but {bone.Up}.");

        motion.Speed = 1;
        pace = 3;
        Frames(3);
        motion.On = false;
        Assert.Equal(Quaternion.Identity, bone.LocalRotation);
    }
}
