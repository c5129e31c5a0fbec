/*
 * Gives fixed poses as angles for single joints; a joint that a pose leaves out gets no entry from
 * it. All six set the right hand, and none sets the left. Where Twist is named, the optional
 * angles before it keep their defaults. The poses are shared static objects, so a change to one
 * would reach everyone who uses it.
 */
namespace Ashbrand.Content.Models;

/// <summary>How each boss stands on its card; in a fight they share the poses of the hero.</summary>
public static class BossStances
{
    /// <summary>
    /// Both thighs get the same angles, so the stance is even, while the two arms are bent
    /// differently.
    /// </summary>
    public static readonly Pose Shouldered = new()
    {
        [Joint.Hips] = new(-4),
        [Joint.Head] = new(2, 5, -6),
        [Joint.RightUpperArm] = new(24, 40),
        [Joint.RightLowerArm] = new(96, 8),
        [Joint.RightHand] = new(-18, Twist: 38),
        [Joint.LeftUpperArm] = new(-12, 44),
        [Joint.LeftLowerArm] = new(64, -84),
        [Joint.LeftThigh] = new(2, 16),
        [Joint.RightThigh] = new(2, 16),
    };

    /// <summary>
    /// The hips twist by -16 and the legs differ: the left thigh swings by 14 and the right by -6,
    /// with both shins bent back.
    /// </summary>
    public static readonly Pose Salute = new()
    {
        [Joint.Hips] = new(0, Twist: -16),
        [Joint.Head] = new(-6, 4, 14),
        [Joint.RightUpperArm] = new(44, 40),
        [Joint.RightLowerArm] = new(58, 14),
        [Joint.RightHand] = new(-16, Twist: 18),
        [Joint.LeftUpperArm] = new(-26, 34),
        [Joint.LeftLowerArm] = new(58, -70),
        [Joint.LeftThigh] = new(14, 8),
        [Joint.LeftShin] = new(-10),
        [Joint.RightThigh] = new(-6, 10),
        [Joint.RightShin] = new(-6),
        [Joint.RightFoot] = new(10),
    };

    /// <summary>
    /// The hips twist one way by 8 while the head turns its last two angles the other way, -7 and
    /// -10.
    /// </summary>
    public static readonly Pose Parasol = new()
    {
        [Joint.Hips] = new(0, Twist: 8),
        [Joint.Chest] = new(-4, 3),
        [Joint.Head] = new(-4, -7, -10),
        [Joint.RightUpperArm] = new(14, 56),
        [Joint.RightLowerArm] = new(76, 8),
        [Joint.RightHand] = new(-8, Twist: 64),
        [Joint.LeftUpperArm] = new(-10, 50),
        [Joint.LeftLowerArm] = new(70, -96),
        [Joint.LeftThigh] = new(8, 6),
        [Joint.RightThigh] = new(-4, 6),
        [Joint.RightFoot] = new(4),
    };

    /// <summary>
    /// The upper arms spread by 78 and 92, close to a right angle. The right leg alone is bent,
    /// with 34 at the thigh and -52 at the shin.
    /// </summary>
    public static readonly Pose Scarecrow = new()
    {
        [Joint.Head] = new(4, 12, -4),
        [Joint.RightUpperArm] = new(10, 78),
        [Joint.RightLowerArm] = new(34, 20),
        [Joint.RightHand] = new(-30, Twist: 30),
        [Joint.LeftUpperArm] = new(4, 92),
        [Joint.LeftLowerArm] = new(8, -66),
        [Joint.LeftThigh] = new(-4, 10),
        [Joint.RightThigh] = new(34, 8),
        [Joint.RightShin] = new(-52),
        [Joint.RightFoot] = new(-20),
    };

    /// <summary>
    /// Hips and chest lean 12 and 10 the same way, and the head goes -30 against them. Both legs
    /// share one bend, 20 at the thigh and -34 at the shin, so keep them equal when changing the
    /// crouch.
    /// </summary>
    public static readonly Pose Roar = new()
    {
        [Joint.Hips] = new(12),
        [Joint.Chest] = new(10),
        [Joint.Head] = new(-30, Twist: -4),
        [Joint.RightUpperArm] = new(30, 46),
        [Joint.RightLowerArm] = new(62, 26),
        [Joint.RightHand] = new(-6, Twist: 34),
        [Joint.LeftUpperArm] = new(50, 30),
        [Joint.LeftLowerArm] = new(70, -6),
        [Joint.LeftThigh] = new(20, 22),
        [Joint.LeftShin] = new(-34),
        [Joint.RightThigh] = new(20, 22),
        [Joint.RightShin] = new(-34),
    };

    /// <summary>
    /// The calmest legs and trunk: equal thighs, no shin angles, and only small turns of hips and
    /// head.
    /// </summary>
    public static readonly Pose Throne = new()
    {
        [Joint.Hips] = new(0, Twist: -4),
        [Joint.Head] = new(6, Twist: 2),
        [Joint.RightUpperArm] = new(6, 46),
        [Joint.RightLowerArm] = new(62, 12),
        [Joint.RightHand] = new(-8, Twist: 26),
        [Joint.LeftUpperArm] = new(8, 42),
        [Joint.LeftLowerArm] = new(58, -40),
        [Joint.LeftThigh] = new(4, 18),
        [Joint.RightThigh] = new(4, 18),
    };
}
