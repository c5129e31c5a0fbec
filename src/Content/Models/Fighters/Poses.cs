/*
 * Holds the postures as shared Pose objects, in degrees, in the order forward, outward, twist.
 * Joints that a pose leaves out keep a bend of zero. Pose.Turn mirrors outward and twist for the
 * right side, so equal numbers left and right give a symmetrical stance, and a negative forward
 * bend on a shin folds the knee backwards. Pose.Between mixes two poses number by number, so a
 * joint passes through the angles between its two values.
 */
namespace Ashbrand.Content.Models;

/// <summary>The key poses; an animation goes from one to the next.</summary>
public static class Poses
{
    /// <summary>
    /// Head twist answers hips and chest: -22 - 6 + 26 leaves -2, so he stands turned but looks
    /// ahead. Thigh, shin and foot add up to zero in both legs, 30 - 38 + 8 and -6 - 22 + 28, which
    /// keeps the soles level. Breath keeps both sums, so a blend between the two does not rock the
    /// feet.
    /// </summary>
    public static readonly Pose Idle = new()
    {
        [Joint.Hips] = new(0, 0, -22),
        [Joint.Chest] = new(6, 0, -6),
        [Joint.Head] = new(-4, 0, 26),
        [Joint.RightUpperArm] = new(14, 34),
        [Joint.RightLowerArm] = new(72, 10),
        [Joint.RightHand] = new(-12, 0, 30),
        [Joint.LeftUpperArm] = new(38, 22),
        [Joint.LeftLowerArm] = new(70, -24),
        [Joint.LeftThigh] = new(30, 10),
        [Joint.LeftShin] = new(-38),
        [Joint.LeftFoot] = new(8),
        [Joint.RightThigh] = new(-6, 16),
        [Joint.RightShin] = new(-22),
        [Joint.RightFoot] = new(28),
    };

    /// <summary>The same with a full chest.</summary>
    public static readonly Pose Breath = new()
    {
        [Joint.Hips] = new(0, 0, -22),
        [Joint.Chest] = new(3, 0, -6),
        [Joint.Head] = new(-2, 0, 26),
        [Joint.RightUpperArm] = new(17, 38),
        [Joint.RightLowerArm] = new(70, 10),
        [Joint.RightHand] = new(-12, 0, 30),
        [Joint.LeftUpperArm] = new(41, 26),
        [Joint.LeftLowerArm] = new(67, -24),
        [Joint.LeftThigh] = new(27, 10),
        [Joint.LeftShin] = new(-33),
        [Joint.LeftFoot] = new(6),
        [Joint.RightThigh] = new(-5, 16),
        [Joint.RightShin] = new(-18),
        [Joint.RightFoot] = new(23),
    };

    /// <summary>Before a leap.</summary>
    public static readonly Pose Crouch = new()
    {
        [Joint.Hips] = new(14, 0, -10),
        [Joint.Chest] = new(16, 0, -8),
        [Joint.Head] = new(-18, 0, 16),
        [Joint.RightUpperArm] = new(-34, 24),
        [Joint.RightLowerArm] = new(40),
        [Joint.RightHand] = new(-40),
        [Joint.LeftUpperArm] = new(-30, 24),
        [Joint.LeftLowerArm] = new(40),
        [Joint.LeftThigh] = new(72, 14),
        [Joint.LeftShin] = new(-104),
        [Joint.LeftFoot] = new(34),
        [Joint.RightThigh] = new(52, 14),
        [Joint.RightShin] = new(-100),
        [Joint.RightFoot] = new(48),
    };

    /// <summary>For albums: nothing in the right hand.</summary>
    public static readonly Pose Proud = new()
    {
        [Joint.Chest] = new(-4, 0, -6),
        [Joint.Head] = new(-4, 0, 6),
        [Joint.RightUpperArm] = new(-14, 46),
        [Joint.RightLowerArm] = new(62, -88),
        [Joint.LeftUpperArm] = new(30, 22),
        [Joint.LeftLowerArm] = new(72, -24),
        [Joint.LeftThigh] = new(4, 13),
        [Joint.RightThigh] = new(4, 13),
    };

    /// <summary>
    /// The chest hangs 34 degrees forward and the head bends further instead of rising against it.
    /// Both knees are bent, and both legs add up to 8, as in 44 - 56 + 20.
    /// </summary>
    public static readonly Pose Exhausted = new()
    {
        [Joint.Hips] = new(12, 0, -10),
        [Joint.Chest] = new(34, 0, 0),
        [Joint.Head] = new(8, 8, 10),
        [Joint.RightUpperArm] = new(36, 14),
        [Joint.RightLowerArm] = new(20),
        [Joint.RightHand] = new(-24),
        [Joint.LeftUpperArm] = new(46, 16),
        [Joint.LeftLowerArm] = new(34, -10),
        [Joint.LeftThigh] = new(44, 12),
        [Joint.LeftShin] = new(-56),
        [Joint.LeftFoot] = new(20),
        [Joint.RightThigh] = new(30, 14),
        [Joint.RightShin] = new(-52),
        [Joint.RightFoot] = new(30),
    };

    /// <summary>
    /// Hips and chest wind up to -60 degrees together while the head turns back by 52. The arm is
    /// drawn behind the body with the elbow folded to 110, ready to be stretched in LightHit.
    /// </summary>
    public static readonly Pose LightReady = new()
    {
        [Joint.Hips] = new(0, 0, -40),
        [Joint.Chest] = new(0, 0, -20),
        [Joint.Head] = new(0, 0, 52),
        [Joint.RightUpperArm] = new(-30, 40),
        [Joint.RightLowerArm] = new(110),
        [Joint.RightHand] = new(-70),
        [Joint.LeftUpperArm] = new(70, 10),
        [Joint.LeftLowerArm] = new(40),
        [Joint.LeftThigh] = new(34, 8),
        [Joint.LeftShin] = new(-30),
        [Joint.RightThigh] = new(-10, 12),
        [Joint.RightShin] = new(-30),
        [Joint.RightFoot] = new(36),
    };

    /// <summary>
    /// The twist is now +46, so a blend from LightReady turns the trunk by 106 degrees. The hand's
    /// -84 nearly undoes the arm's 82 + 6, so what the fist holds along Z points forwards and not
    /// up. The step carries the whole body .16 ahead.
    /// </summary>
    public static readonly Pose LightHit = new()
    {
        [Joint.Hips] = new(8, 0, 24),
        [Joint.Chest] = new(10, 0, 22),
        [Joint.Head] = new(-8, 0, -38),
        [Joint.RightUpperArm] = new(82, 6),
        [Joint.RightLowerArm] = new(6),
        [Joint.RightHand] = new(-84),
        [Joint.LeftUpperArm] = new(-34, 30),
        [Joint.LeftLowerArm] = new(60),
        [Joint.RightThigh] = new(58, 6),
        [Joint.RightShin] = new(-54),
        [Joint.RightFoot] = new(0),
        [Joint.LeftThigh] = new(-34, 10),
        [Joint.LeftShin] = new(-14),
        [Joint.LeftFoot] = new(44),
        Step = new(0, 0, .16f),
    };

    /// <summary>
    /// The arm is lifted to 150 and the elbow bent by 58 more, which brings the fist behind the
    /// head. The hand's zero is the same as leaving the joint out.
    /// </summary>
    public static readonly Pose FirstReady = new()
    {
        [Joint.Hips] = new(0, 0, -34),
        [Joint.Chest] = new(-8, 0, -24),
        [Joint.Head] = new(4, 0, 46),
        [Joint.RightUpperArm] = new(150, 34),
        [Joint.RightLowerArm] = new(58),
        [Joint.RightHand] = new(0),
        [Joint.LeftUpperArm] = new(64, 14),
        [Joint.LeftLowerArm] = new(40),
        [Joint.LeftThigh] = new(30, 10),
        [Joint.LeftShin] = new(-30),
        [Joint.RightThigh] = new(-14, 14),
        [Joint.RightShin] = new(-20),
        [Joint.RightFoot] = new(34),
    };

    /// <summary>
    /// Halfway from FirstReady the upper arm stands at (150 + 62) / 2 = 106 forward and (34 - 26) /
    /// 2 = 4 outward, so the blow comes down and across the body. The right leg is in front here,
    /// the left one in FirstReady.
    /// </summary>
    public static readonly Pose FirstHit = new()
    {
        [Joint.Hips] = new(10, 0, 26),
        [Joint.Chest] = new(18, 0, 26),
        [Joint.Head] = new(-16, 0, -40),
        [Joint.RightUpperArm] = new(62, -26),
        [Joint.RightLowerArm] = new(14),
        [Joint.RightHand] = new(-66),
        [Joint.LeftUpperArm] = new(-30, 34),
        [Joint.LeftLowerArm] = new(50),
        [Joint.RightThigh] = new(50, 10),
        [Joint.RightShin] = new(-52),
        [Joint.RightFoot] = new(4),
        [Joint.LeftThigh] = new(-26, 12),
        [Joint.LeftShin] = new(-24),
        [Joint.LeftFoot] = new(46),
    };

    /// <summary>
    /// Trunk twist is -64 against +52 in FirstHit, so a blend from there swings back through 116
    /// degrees. The upper arm goes from -26 to 66 outward along with it, which makes a level sweep.
    /// </summary>
    public static readonly Pose SecondHit = new()
    {
        [Joint.Hips] = new(4, 0, -30),
        [Joint.Chest] = new(6, 0, -34),
        [Joint.Head] = new(-4, 0, 50),
        [Joint.RightUpperArm] = new(74, 66),
        [Joint.RightLowerArm] = new(8),
        [Joint.RightHand] = new(-78),
        [Joint.LeftUpperArm] = new(50, 30),
        [Joint.LeftLowerArm] = new(60),
        [Joint.LeftThigh] = new(46, 10),
        [Joint.LeftShin] = new(-50),
        [Joint.LeftFoot] = new(4),
        [Joint.RightThigh] = new(-26, 14),
        [Joint.RightShin] = new(-20),
        [Joint.RightFoot] = new(42),
    };

    /// <summary>
    /// Both arms are above the head and the trunk leans back. Step lifts the body by .5, so the
    /// legs need not stand: the knees are folded and the feet, at -20, point down.
    /// </summary>
    public static readonly Pose ThirdReady = new()
    {
        [Joint.Hips] = new(-8, 0, -8),
        [Joint.Chest] = new(-16, 0, -6),
        [Joint.Head] = new(14, 0, 8),
        [Joint.RightUpperArm] = new(168, 8),
        [Joint.RightLowerArm] = new(50, -20),
        [Joint.RightHand] = new(-10),
        [Joint.LeftUpperArm] = new(160, 0),
        [Joint.LeftLowerArm] = new(50, -30),
        [Joint.LeftThigh] = new(50, 14),
        [Joint.LeftShin] = new(-80),
        [Joint.LeftFoot] = new(-20),
        [Joint.RightThigh] = new(20, 14),
        [Joint.RightShin] = new(-80),
        [Joint.RightFoot] = new(-20),
        Step = new(0, .5f, 0),
    };

    /// <summary>
    /// Without a Step he is on the ground again, so a blend from ThirdReady also brings him down by
    /// .5. Trunk and hips bend 54 degrees forward, the head takes 34 back to keep the face up, and
    /// both arms reach inwards at -16.
    /// </summary>
    public static readonly Pose ThirdHit = new()
    {
        [Joint.Hips] = new(20, 0, 0),
        [Joint.Chest] = new(34, 0, 0),
        [Joint.Head] = new(-34, 0, 0),
        [Joint.RightUpperArm] = new(64, -16),
        [Joint.RightLowerArm] = new(10),
        [Joint.RightHand] = new(-31),
        [Joint.LeftUpperArm] = new(60, -16),
        [Joint.LeftLowerArm] = new(20, -14),
        [Joint.LeftThigh] = new(80, 20),
        [Joint.LeftShin] = new(-92),
        [Joint.LeftFoot] = new(10),
        [Joint.RightThigh] = new(10, 22),
        [Joint.RightShin] = new(-70),
        [Joint.RightFoot] = new(50),
    };

    /// <summary>
    /// Hips and chest tip backwards and the left leg is stretched ahead, 48 - 24 + 14 = 38, so its
    /// toes are off the ground. The arms fly apart, the right one up and the left one behind.
    /// </summary>
    public static readonly Pose Hurt = new()
    {
        [Joint.Hips] = new(-10, 0, -14),
        [Joint.Chest] = new(-14, 6, -10),
        [Joint.Head] = new(2, 8, 40),
        [Joint.RightUpperArm] = new(150, 24),
        [Joint.RightLowerArm] = new(26),
        [Joint.RightHand] = new(-62, 0, 0),
        [Joint.LeftUpperArm] = new(-34, 52),
        [Joint.LeftLowerArm] = new(58),
        [Joint.LeftThigh] = new(48, 12),
        [Joint.LeftShin] = new(-24),
        [Joint.LeftFoot] = new(14),
        [Joint.RightThigh] = new(-4, 14),
        [Joint.RightShin] = new(-40),
        [Joint.RightFoot] = new(30),
    };

    /// <summary>
    /// Hips, chest and head lean sideways by 6, -8 and 16, so the body sways in a crooked line.
    /// These three joints have no mirrored side, so the signs count as written.
    /// </summary>
    public static readonly Pose Stunned = new()
    {
        [Joint.Hips] = new(6, 6, -16),
        [Joint.Chest] = new(12, -8, -6),
        [Joint.Head] = new(10, 16, 16),
        [Joint.RightUpperArm] = new(8, 20),
        [Joint.RightLowerArm] = new(16),
        [Joint.RightHand] = new(-27),
        [Joint.LeftUpperArm] = new(18, 24),
        [Joint.LeftLowerArm] = new(22),
        [Joint.LeftThigh] = new(26, 6),
        [Joint.LeftShin] = new(-34),
        [Joint.LeftFoot] = new(10),
        [Joint.RightThigh] = new(8, 12),
        [Joint.RightShin] = new(-30),
        [Joint.RightFoot] = new(16),
    };

    /// <summary>
    /// The right arm is stretched up, and 152 + 12 - 62 = 102 turns what the hand holds nearly
    /// upright. The left forearm is bent by 92 and brought inwards by -70. Both legs add up to
    /// zero, so the soles stay level.
    /// </summary>
    public static readonly Pose Win = new()
    {
        [Joint.Hips] = new(0, 0, 6),
        [Joint.Chest] = new(-8, 0, 4),
        [Joint.Head] = new(-8, 0, -6),
        [Joint.RightUpperArm] = new(152, 40),
        [Joint.RightLowerArm] = new(12),
        [Joint.RightHand] = new(-62, 0, 14),
        [Joint.LeftUpperArm] = new(-14, 46),
        [Joint.LeftLowerArm] = new(92, -70),
        [Joint.LeftThigh] = new(8, 16),
        [Joint.LeftShin] = new(-12),
        [Joint.LeftFoot] = new(4),
        [Joint.RightThigh] = new(2, 14),
        [Joint.RightShin] = new(-4),
        [Joint.RightFoot] = new(2),
    };

    /// <summary>
    /// Must stay below Win: static fields are set in the order they are written, and Raised would
    /// otherwise get null. It copies the bends and replaces the height instead of adding to it, so
    /// Win itself stays on the ground.
    /// </summary>
    public static readonly Pose WinJump = Raised(Win, .28f);

    /// <summary>The same posture so far above the ground.</summary>
    public static Pose Raised(Pose pose, float height) => pose.With(pose.Step with { Y = height });
}
