namespace Ashbrand.Engine;

/// <summary>
/// A ball that flies at a box, as most shots do: worked out directly instead of searched for, which takes
/// many times as long.
/// </summary>
static class BallAndBox
{
    public static bool Fits(in Form ball, in Form box) =>
        ball.Half == Vector3.Zero && ball.Points == null && box.Radius == 0 && box.Points == null;

    /// <summary>Null when the way leads past an edge or a corner: only a search can tell there.</summary>
    public static bool? Sweep(
        float radius,
        Vector3 from,
        Vector3 way,
        Vector3 half,
        Vector3 boxPosition,
        Quaternion boxRotation,
        out Touch touch
    )
    {
        touch = default;
        var back = Quaternion.Conjugate(boxRotation);
        var start = Vector3.Transform(from - boxPosition, back);
        var local = Vector3.Transform(way, back);
        if (!Enters(start, local, half + new Vector3(radius), out float share))
            return false;
        var middle = start + local * share;
        var nearest = Vector3.Clamp(middle, -half, half);
        var off = middle - nearest;
        float distance = off.Length();
        if (distance > radius * 1.0001f)
            return null;
        var outwards = distance > 0 ? off / distance : LeaveInside(middle, half, out nearest);
        var point = (middle - outwards * radius + nearest) / 2;
        touch = new(
            boxPosition + Vector3.Transform(point, boxRotation),
            Vector3.Transform(-outwards, boxRotation),
            share
        );
        return true;
    }

    /// <summary>The share of the way at which it reaches a box around zero; 0 when it starts inside.</summary>
    static bool Enters(Vector3 start, Vector3 way, Vector3 half, out float share)
    {
        share = 0;
        float leaves = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            float place = start[axis];
            float step = way[axis];
            if (step == 0)
            {
                if (MathF.Abs(place) > half[axis])
                    return false;
                continue;
            }
            float reach = half[axis] / MathF.Abs(step);
            float middle = -place / step;
            share = MathF.Max(share, middle - reach);
            leaves = MathF.Min(leaves, middle + reach);
        }
        return share <= leaves;
    }

    /// <summary>The shortest way out for a ball whose middle is inside already.</summary>
    static Vector3 LeaveInside(Vector3 middle, Vector3 half, out Vector3 nearest)
    {
        var depth = half - Vector3.Abs(middle);
        int axis =
            depth.X <= depth.Y && depth.X <= depth.Z ? 0
            : depth.Y <= depth.Z ? 1
            : 2;
        var outwards = Vector3.Zero;
        outwards[axis] = MathF.CopySign(1, middle[axis]);
        nearest = middle;
        nearest[axis] = outwards[axis] * half[axis];
        return outwards;
    }
}
