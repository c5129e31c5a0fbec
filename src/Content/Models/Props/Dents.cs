using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// What blows leave on a prop before it falls apart. All pieces of a prop share the same dents, so
/// that they still fit together.
/// </summary>
public sealed class Dents
{
    /// <summary>Where they lie, seen from the middle; most of them face the player.</summary>
    static readonly Vector3[] directions =
    [
        Vector3.Normalize(new(.5f, .5f, .8f)),
        Vector3.Normalize(new(-.7f, .1f, .7f)),
        Vector3.Normalize(new(.25f, -.45f, 1)),
        Vector3.Normalize(new(-.3f, .9f, .3f)),
        Vector3.Normalize(new(.9f, 0, -.2f)),
        Vector3.Normalize(new(-.2f, .3f, -1)),
    ];

    const float Reach = .55f;
    const float Depth = .2f;

    readonly Vector3 middle;
    readonly Vector3 size;
    readonly float depth;

    public Dents(MeshBuilder whole, float softness = 1)
    {
        depth = Depth * softness;
        var (low, high) = whole.Bounds();
        middle = (low + high) / 2;
        size = (high - low) / 2;
    }

    public MeshBuilder In(MeshBuilder piece) => piece.Moved(Push);

    Vector3 Push(Vector3 point)
    {
        var away = (point - middle) / size;
        if (away.LengthSquared() < .0001f)
            return point;
        var direction = Vector3.Normalize(away);
        float pushed = 0;
        foreach (var dent in directions)
        {
            float near = MathF.Max(0, 1 - Vector3.Distance(direction, dent) / Reach);
            pushed += near * near * (3 - 2 * near);
        }
        return middle + (point - middle) * (1 - depth * pushed);
    }
}
