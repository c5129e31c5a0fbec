using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// How far a part is turned on its joint, in degrees.
/// Outward and Twist are mirrored for the right side.
/// </summary>
public readonly record struct Bend(float Forward, float Outward = 0, float Twist = 0)
{
    public static Bend Between(Bend first, Bend second, float share) =>
        new(
            Blend(first.Forward, second.Forward, share),
            Blend(first.Outward, second.Outward, share),
            Blend(first.Twist, second.Twist, share)
        );

    static float Blend(float first, float second, float share) => first + (second - first) * share;
}

/// <summary>One posture of a fighter: a bend for each joint and a shift of the whole body.</summary>
public sealed class Pose
{
    readonly Bend[] bends = new Bend[Skeleton.JointCount];

    /// <summary>Sideways, up, forward; the height is added after the feet were put on the ground.</summary>
    public Vector3 Step { get; init; }

    public Bend this[Joint joint]
    {
        get => bends[(int)joint];
        init => bends[(int)joint] = value;
    }

    public Matrix4x4 Turn(Joint joint)
    {
        const float Radian = MathF.PI / 180;
        var bend = this[joint];
        int side = Skeleton.Side(joint);
        float mirror = side == 0 ? 1 : side;
        float forward = PointsUp(joint) ? bend.Forward : -bend.Forward;
        return Matrix4x4.CreateRotationY(bend.Twist * mirror * Radian)
            * Matrix4x4.CreateRotationZ(bend.Outward * mirror * Radian)
            * Matrix4x4.CreateRotationX(forward * Radian);
    }

    /// <summary>The same turn for a joint that is an entity of the game.</summary>
    public Quaternion RotationOf(Joint joint) =>
        Quaternion.CreateFromRotationMatrix(Turn(joint).InGame());

    /// <summary>The same bends with another shift.</summary>
    public Pose With(Vector3 step)
    {
        var pose = new Pose { Step = step };
        bends.CopyTo(pose.bends, 0);
        return pose;
    }

    public static Pose Between(Pose first, Pose second, float share)
    {
        var pose = new Pose { Step = Vector3.Lerp(first.Step, second.Step, share) };
        for (int index = 0; index < Skeleton.JointCount; index++)
            pose.bends[index] = Bend.Between(first.bends[index], second.bends[index], share);
        return pose;
    }

    static bool PointsUp(Joint joint) => joint is Joint.Hips or Joint.Chest or Joint.Head;
}
