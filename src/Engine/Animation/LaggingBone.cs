namespace Ashbrand.Engine;

/// <summary>One bone with a weight that follows it on a spring.</summary>
sealed class LaggingBone(Entity bone)
{
    /// <summary>A longer way in one frame is a jump, metres.</summary>
    const float Jump = 2;

    Quaternion meant = bone.LocalRotation;
    Quaternion written = bone.LocalRotation;
    Vector3 goal;
    Vector3 goalSpeed;

    /// <summary>How far the weight is from where it should be, and how fast that changes.</summary>
    Vector3 lag;
    Vector3 speed;
    bool hasGoal;

    public void Follow(BoneMotion motion, float seconds)
    {
        // Whoever turned the bone since then means its new rotation.
        if (bone.LocalRotation != written)
            meant = bone.LocalRotation;
        bone.LocalRotation = meant;
        var start = bone.Position;
        var next = bone.PointOutside(motion.Weight);
        var way = next - goal;
        bool jumps = !hasGoal || way.Length() > Jump;
        goal = next;
        hasGoal = true;
        if (jumps)
        {
            lag = speed = goalSpeed = Vector3.Zero;
            written = meant;
            return;
        }
        // The weight keeps its own pace when that of the bone changes.
        speed -= way / seconds - goalSpeed;
        goalSpeed = way / seconds;
        float pace = motion.Pace * motion.Speed * MathF.Tau;
        // The pull at the end of the frame counts: no spring is too stiff for that.
        float pull = pace * pace * seconds;
        speed = (speed - lag * pull) / (1 + 2 * motion.Damping * pace * seconds + pull * seconds);
        lag += speed * seconds;
        float most = MathF.Tan(motion.MostLag * MathF.PI / 180) * (next - start).Length();
        if (lag.Length() > most)
            lag = Mix.Direction(lag) * most;
        bone.Rotation = Quaternion.Normalize(
            Between(next - start, next + lag - start) * bone.Rotation
        );
        written = bone.LocalRotation;
    }

    /// <summary>Leaves the bone as others meant it.</summary>
    public void Release()
    {
        if (bone.IsAlive() && bone.LocalRotation == written)
            bone.LocalRotation = meant;
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Mix.Direction(from);
        to = Mix.Direction(to);
        return Quaternion.Normalize(
            new Quaternion(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to))
        );
    }
}
