/*
 * Answers the physics library's questions about a collider's form by turning them from the body's
 * space into the form's own and the answers back. Set must run before the shape joins a rigid
 * body, and again when the form or its place changes.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>A solid collider as the physics library sees it, at its place in a rigid body.</summary>
sealed class LooseShape(Proxy proxy) : RigidBodyShape
{
    Form form;
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;

    public Proxy Proxy { get; } = proxy;

    public void Set(Vector3 position, Quaternion rotation)
    {
        form = Proxy.RoughForm;
        this.position = position;
        this.rotation = rotation;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        var inside = Vector3.Transform(direction.Plain(), Quaternion.Conjugate(rotation));
        result = (position + Vector3.Transform(form.Farthest(inside), rotation)).Jitter();
    }

    public override void GetCenter(out JVector point) => point = position.Jitter();

    public override void CalculateBoundingBox(
        in JQuaternion orientation,
        in JVector position,
        out JBoundingBox box
    )
    {
        var turn = orientation.Plain();
        // The shape's own place comes first, then the body's: a shape at x 1 in a body at x 5,
        // half turned about Y, has its middle at x 4.
        var middle = position.Plain() + Vector3.Transform(this.position, turn);
        var extent = form.Extent(turn * rotation);
        box = new((middle - extent).Jitter(), (middle + extent).Jitter());
    }
}
