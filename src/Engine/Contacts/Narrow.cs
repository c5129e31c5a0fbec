/*
 * Tests two convex forms in the world: whether they overlap, how far apart they are, where they
 * touch and when one hits the other on its way. The Sweep of two proxies splits a turning flight
 * into poses and hands each piece to the Sweep of a form, which tries BallAndBox first and the
 * physics library after it. If the library reports a hit at the very start, At measures the touch.
 * Share tells how much of the way was covered before the touch, from 0 to 1.
 */
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>Where two forms touch. The normal points from the first to the second.</summary>
readonly record struct Touch(Vector3 Point, Vector3 Normal, float Share = 0);

/// <summary>Exact tests of two forms in the world.</summary>
static class Narrow
{
    /// <summary>In how many poses a turn is tested.</summary>
    const int Poses = 6;

    /// <summary>Below this a turn is none: about half a degree.</summary>
    const float SmallestTurn = .99999f;

    public static bool Overlap(Proxy a, Proxy b) =>
        NarrowPhase.Overlap(
            a.Form,
            b.Form,
            a.Rotation.Jitter(),
            b.Rotation.Jitter(),
            a.Position.Jitter(),
            b.Position.Jitter()
        );

    /// <summary>0 when they overlap.</summary>
    public static float Distance(Proxy a, Proxy b) =>
        NarrowPhase.Distance(
            a.Form,
            b.Form,
            a.Rotation.Jitter(),
            b.Rotation.Jitter(),
            a.Position.Jitter(),
            b.Position.Jitter(),
            out _,
            out _,
            out _,
            out float distance
        )
            ? distance
            : 0;

    /// <summary>The nearest point of a collider; false when the point lies inside.</summary>
    public static bool Nearest(Vector3 from, Proxy to, out Vector3 nearest, out float distance)
    {
        // A ball of radius 0 is a point. When it lies inside there is no gap to measure, so the
        // point itself and the distance 0 are given back.
        bool isOutside = NarrowPhase.Distance(
            Form.Ball(0),
            to.Form,
            JQuaternion.Identity,
            to.Rotation.Jitter(),
            from.Jitter(),
            to.Position.Jitter(),
            out _,
            out var point,
            out _,
            out distance
        );
        nearest = isOutside ? point.Plain() : from;
        if (!isOutside)
            distance = 0;
        return isOutside;
    }

    public static Touch At(Proxy a, Proxy b) => At(a.Form, a.Position, a.Rotation, b, b.Position);

    static Touch At(in Form form, Vector3 position, Quaternion rotation, Proxy b, Vector3 bPosition)
    {
        NarrowPhase.Collision(
            form,
            b.Form,
            rotation.Jitter(),
            b.Rotation.Jitter(),
            position.Jitter(),
            bPosition.Jitter(),
            out var pointA,
            out var pointB,
            out var normal,
            out float penetration
        );
        var way = normal.Plain();
        // Written this way round, the test also catches NaN. Without a usable normal the direction
        // between the middles stands in, and if that is zero, straight down, so that the touch
        // still has a direction.
        if (!(way.LengthSquared() > .5f))
            way = Mix.Direction(bPosition - position);
        if (way == Vector3.Zero)
            way = -Vector3.UnitY;
        return new((pointA.Plain() + pointB.Plain()) / 2, way);
    }

    /// <summary>
    /// Along the straight way, and through the poses of the turn between its start and its end.
    /// </summary>
    public static bool Sweep(Proxy a, Proxy b, bool bothMove, out Touch touch)
    {
        bool turns = MathF.Abs(Quaternion.Dot(a.LastRotation, a.Rotation)) < SmallestTurn;
        int poses = turns ? Poses : 1;
        var aWay = a.Way / poses;
        // If only a moves, b stands at its present place and its own way is ignored.
        var bWay = bothMove ? b.Way / poses : default;
        var aPlace = a.LastPosition;
        var bPlace = bothMove ? b.LastPosition : b.Position;
        for (int i = 0; i < poses; i++)
        {
            // Each piece is flown with the turn reached at its end, so the last one has the
            // present rotation.
            var rotation = turns
                ? Quaternion.Slerp(a.LastRotation, a.Rotation, (i + 1f) / poses)
                : a.Rotation;
            // b is held still and a flies the difference of both ways.
            if (Sweep(a.Form, aPlace, rotation, aWay - bWay, b, bPlace, out touch))
            {
                // With 6 poses, a hit halfway through the third gives (2 + .5) / 6, about .42 of
                // the whole way. The point was found with b standing still, so b's own way up to
                // then is added.
                float share = (i + touch.Share) / poses;
                touch = touch with { Share = share, Point = touch.Point + bWay * touch.Share };
                return true;
            }
            aPlace += aWay;
            bPlace += bWay;
        }
        touch = default;
        return false;
    }

    /// <summary>A form that flies a straight way.</summary>
    public static bool Sweep(
        in Form form,
        Vector3 position,
        Quaternion rotation,
        Vector3 way,
        Proxy b,
        Vector3 bPosition,
        out Touch touch
    )
    {
        // A null from BallAndBox is no answer, and the pair goes on to the library.
        if (
            BallAndBox.Fits(form, b.Form)
            && BallAndBox.Sweep(
                form.Radius,
                position,
                way,
                b.Form.Half,
                bPosition,
                b.Rotation,
                out touch
            )
                is { } answer
        )
            return answer;
        touch = default;
        bool isHit = NarrowPhase.Sweep(
            form,
            b.Form,
            rotation.Jitter(),
            b.Rotation.Jitter(),
            position.Jitter(),
            bPosition.Jitter(),
            way.Jitter(),
            default(JVector),
            out _,
            out var point,
            out var normal,
            out float share
        );
        // The share counts in lengths of the way, so above 1 the touch lies beyond its end.
        if (!isHit || share > 1)
            return false;
        touch =
            share > 0
                ? new(point.Plain(), normal.Plain(), share)
                : At(form, position, rotation, b, bPosition);
        return true;
    }
}
