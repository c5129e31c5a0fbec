using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>
/// Volume, middle and resistance against turning of several forms, all of one density. Each counts as
/// a box of its extent: nobody sees the difference in a flying piece.
/// </summary>
struct MassOf
{
    /// <summary>A ball turns more easily than the box around it.</summary>
    const float EaseOfBall = .6f;

    float volume;
    Vector3 moment;

    /// <summary>About the origin.</summary>
    JSymmetricMatrix inertia;

    public readonly Vector3 Middle => volume > 0 ? moment / volume : Vector3.Zero;

    public void Add(in Form form, Vector3 position, Quaternion rotation)
    {
        var size = (form.Half + new Vector3(form.Radius)) * 2;
        float part = size.X * size.Y * size.Z;
        if (!(part > 0))
            return;
        var square = size * size * (part / 12 * (form.Radius > 0 ? EaseOfBall : 1));
        var own = JSymmetricMatrix.CreateScale(
            square.Y + square.Z,
            square.X + square.Z,
            square.X + square.Y
        );
        own = JSymmetricMatrix.Transform(own, JMatrix.CreateFromQuaternion(rotation.Jitter()));
        inertia = JSymmetricMatrix.Add(inertia, JSymmetricMatrix.Add(own, OfPoint(position, part)));
        moment += position * part;
        volume += part;
    }

    static JSymmetricMatrix OfPoint(Vector3 point, float mass) =>
        JSymmetricMatrix.Multiply(
            JSymmetricMatrix.Subtract(
                JSymmetricMatrix.CreateScale(new JVector(point.LengthSquared())),
                JSymmetricMatrix.Outer(point.Jitter())
            ),
            mass
        );

    /// <summary>About the middle, for a body of this mass.</summary>
    public readonly JSymmetricMatrix InertiaFor(float mass) =>
        volume > 0
            ? JSymmetricMatrix.Multiply(
                JSymmetricMatrix.Subtract(inertia, OfPoint(Middle, volume)),
                mass / volume
            )
            : JSymmetricMatrix.Multiply(JSymmetricMatrix.Identity, mass);
}
