using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// Volume, middle and resistance against turning of forms, all of one density.
struct MassOf
{
    /// How finely the skin of a form is measured. Only proportions count, and finer costs a cut dearly.
    const int Fineness = 1;

    public float Volume;
    Vector3 moment;

    /// About the origin.
    JSymmetricMatrix inertia;

    public readonly Vector3 Middle => Volume > 0 ? moment / Volume : Vector3.Zero;

    public void Add(in Form form, Vector3 position, Quaternion rotation)
    {
        Measure(form, out var own, out var middle, out float volume);
        if (!(volume > 0))
            return;
        // First about its own middle, then turned and moved to its place.
        own = JSymmetricMatrix.Subtract(own, OfPoint(middle, volume));
        own = JSymmetricMatrix.Transform(own, JMatrix.CreateFromQuaternion(rotation.Jitter()));
        var place = position + Vector3.Transform(middle, rotation);
        inertia = JSymmetricMatrix.Add(inertia, own);
        inertia = JSymmetricMatrix.Add(inertia, OfPoint(place, volume));
        moment += place * volume;
        Volume += volume;
    }

    static void Measure(
        in Form form,
        out JSymmetricMatrix inertia,
        out Vector3 middle,
        out float volume
    )
    {
        if (form.Points == null && form.Radius == 0)
        {
            var size = form.Half * 2;
            var square = size * size;
            volume = size.X * size.Y * size.Z;
            middle = Vector3.Zero;
            inertia = JSymmetricMatrix.CreateScale(
                volume / 12 * (square.Y + square.Z),
                volume / 12 * (square.X + square.Z),
                volume / 12 * (square.X + square.Y)
            );
            return;
        }
        ShapeHelper.CalculateMassInertia(form, out inertia, out var centre, out volume, Fineness);
        middle = centre.Plain();
    }

    static JSymmetricMatrix OfPoint(Vector3 point, float mass) =>
        JSymmetricMatrix.Multiply(
            JSymmetricMatrix.Subtract(
                JSymmetricMatrix.CreateScale(new JVector(point.LengthSquared())),
                JSymmetricMatrix.Outer(point.Jitter())
            ),
            mass
        );

    /// About the middle, for a body of this mass.
    public readonly JSymmetricMatrix InertiaFor(float mass) =>
        Volume > 0
            ? JSymmetricMatrix.Multiply(
                JSymmetricMatrix.Subtract(inertia, OfPoint(Middle, Volume)),
                mass / Volume
            )
            : JSymmetricMatrix.Multiply(JSymmetricMatrix.Identity, mass);
}
