/*
 * Builds a fighter as a tree of joint entities in the idle pose and lets it breathe. Build makes
 * the root, then one entity for each joint under its parent, and hands chest and upper arms to
 * Breathes. That component remembers their rotations when it is created and leans them from there
 * in each frame.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Battle;

/// <summary>
/// One who stands in the arena, ready to fight. The joints hang on each other and bear their names.
/// </summary>
static class Fighter
{
    /// <summary>`turn` in degrees; 0 looks at the viewer.</summary>
    public static Entity Build(FighterLook look, Vector3 place, float turn)
    {
        var root = Entity.New(look.Name);
        root.Position = place;
        root.LocalAngles = new Vector3(0, turn, 0);
        root.LocalScale = new Vector3(look.Plan.Size);
        // Indexed by the joint's number. GetValues yields the joints in rising order, so a parent
        // must have a lower number than its children, or its place here is still empty when they
        // look for it.
        var joints = new Entity[Skeleton.JointCount];
        foreach (var joint in Enum.GetValues<Joint>())
            joints[(int)joint] = AddJoint(look, joint, root, joints);
        // The joints are set in this callback because OnCreated reads them; with a list filled
        // later, nothing would move.
        root.Add<Breathes>(it =>
            it.Joints = [
                joints[(int)Joint.Chest],
                joints[(int)Joint.RightUpperArm],
                joints[(int)Joint.LeftUpperArm],
            ]
        );
        return root;
    }

    static Entity AddJoint(FighterLook look, Joint joint, Entity root, Entity[] joints)
    {
        bool isFirst = joint == Joint.Hips;
        var entity = Entity.New($"{joint}", isFirst ? root : joints[(int)Skeleton.Parent(joint)]);
        // Hips stand where plan and pose put them; other joints sit at an offset from their
        // parent.
        var place = isFirst
            ? Skeleton.HipsPlace(look.Plan, Poses.Idle)
            : Skeleton.Offset(look.Plan, joint);
        entity.LocalPosition = place.InGame();
        entity.LocalRotation = Poses.Idle.RotationOf(joint);
        entity.Add<Renderer>(it => it.Mesh = look.MeshOf(joint));
        return entity;
    }
}

/// <summary>Chest and arms rise and sink; the feet stay where they are.</summary>
public sealed class Breathes : Component
{
    const float Seconds = 2.4f;
    const float Degrees = 2.5f;

    public List<Entity> Joints = [];

    /// <summary>
    /// Rotations at rest, at the same index as Joints.
    /// </summary>
    readonly List<Quaternion> rests = [];

    protected override void OnCreated()
    {
        foreach (var joint in Joints)
            rests.Add(joint.LocalRotation);
    }

    protected override void OnFrame()
    {
        // A sine over 2.4 seconds, turned from degrees to radians: after .6 seconds it reaches its
        // peak of 2.5 degrees, about .044.
        float lean = Degrees * MathF.Sin(Clock.Now * MathF.Tau / Seconds) * MathF.PI / 180;
        var breath = Quaternion.CreateFromAxisAngle(Vector3.UnitX, lean);
        // Each frame starts from the rest rotation, so the lean never adds up. With the breath on
        // the left, the lean goes around the parent's X axis and not the joint's own.
        for (int i = 0; i < rests.Count; i++)
            Joints[i].LocalRotation = breath * rests[i];
    }
}
