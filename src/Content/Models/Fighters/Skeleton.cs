using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Where each joint hangs on its parent, and how a pose becomes matrices.</summary>
public static class Skeleton
{
    public const int JointCount = 15;

    static readonly Joint[] parents =
    [
        Joint.Hips,
        Joint.Hips,
        Joint.Chest,
        Joint.Chest,
        Joint.LeftUpperArm,
        Joint.LeftLowerArm,
        Joint.Chest,
        Joint.RightUpperArm,
        Joint.RightLowerArm,
        Joint.Hips,
        Joint.LeftThigh,
        Joint.LeftShin,
        Joint.Hips,
        Joint.RightThigh,
        Joint.RightShin,
    ];

    public static Joint Parent(Joint joint) => parents[(int)joint];

    /// <summary>+1 for joints on the figure's left (+X), -1 for its right, 0 for the middle.</summary>
    public static int Side(Joint joint) =>
        joint switch
        {
            Joint.Hips or Joint.Chest or Joint.Head => 0,
            >= Joint.LeftUpperArm and <= Joint.LeftHand => 1,
            >= Joint.LeftThigh and <= Joint.LeftFoot => 1,
            _ => -1,
        };

    /// <summary>
    /// The joint's place on its parent while the figure stands straight,
    /// with hanging arms, looking along +Z.
    /// </summary>
    public static Vector3 Offset(BodyPlan plan, Joint joint)
    {
        int side = Side(joint);
        return joint switch
        {
            Joint.Hips => default,
            Joint.Chest => new(0, plan.WaistHeight, 0),
            Joint.Head => new(0, plan.NeckHeight, 0),
            Joint.LeftUpperArm or Joint.RightUpperArm => new(
                side * plan.ShoulderWidth,
                plan.ShoulderHeight,
                0
            ),
            Joint.LeftLowerArm or Joint.RightLowerArm => new(0, -plan.UpperArmLength, 0),
            Joint.LeftHand or Joint.RightHand => new(0, -plan.LowerArmLength, 0),
            Joint.LeftThigh or Joint.RightThigh => new(side * plan.HipWidth, -.02f, 0),
            Joint.LeftShin or Joint.RightShin => new(0, -plan.ThighLength, 0),
            _ => new(0, -plan.ShinLength, 0),
        };
    }

    /// <summary>Where a joint is while the figure stands straight, seen from its hips.</summary>
    public static Vector3 Straight(BodyPlan plan, Joint joint)
    {
        var place = Vector3.Zero;
        for (; joint != Joint.Hips; joint = Parent(joint))
            place += Offset(plan, joint);
        return place;
    }

    /// <summary>Where the hips stand in a pose, so that the lower foot touches the ground.</summary>
    public static Vector3 HipsPlace(BodyPlan plan, Pose pose)
    {
        var joints = new Matrix4x4[JointCount];
        for (int index = 0; index < JointCount; index++)
        {
            var joint = (Joint)index;
            var local = pose.Turn(joint) * Matrix4x4.CreateTranslation(Offset(plan, joint));
            joints[index] = index == 0 ? local : local * joints[(int)Parent(joint)];
        }
        return pose.Step + new Vector3(0, GroundHeight(plan, joints), 0);
    }

    /// <summary>
    /// Where a sword hangs on the right hand: the blade points forward from a hanging hand, its edge
    /// down. `roll` turns it in the fist, in degrees: -58 shows its flat side to a viewer in front,
    /// 0 to one at the side.
    /// </summary>
    public static Matrix4x4 SwordInHand(BodyPlan plan, float roll = -58) =>
        Matrix4x4.CreateScale(plan.SwordScale)
        * Matrix4x4.CreateRotationY(roll * MathF.PI / 180)
        * Placing.Basis(Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX, default)
        * Matrix4x4.CreateTranslation(0, -.1f * plan.HandSize, 0);

    static float GroundHeight(BodyPlan plan, Matrix4x4[] joints)
    {
        float left = SoleHeight(plan, joints[(int)Joint.LeftFoot]);
        float right = SoleHeight(plan, joints[(int)Joint.RightFoot]);
        return -MathF.Min(left, right);
    }

    static float SoleHeight(BodyPlan plan, Matrix4x4 foot)
    {
        float heel = Vector3.Transform(new(0, -plan.AnkleHeight, -.08f), foot).Y;
        float toe = Vector3.Transform(new(0, -plan.AnkleHeight, .18f), foot).Y;
        return MathF.Min(heel, toe);
    }
}
