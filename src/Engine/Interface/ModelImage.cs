namespace Ashbrand.Engine;

/// <summary>
/// A model as a flat picture, drawn once and kept. It is seen from the front, turned to the side and
/// from above by the given angles in radians; `HalfHeight` is half of the height that shows, `Centre`
/// the point in the middle.
/// </summary>
public sealed class ModelImage(
    Func<Mesh> shape,
    float halfHeight,
    Vector3 centre,
    float yaw,
    float pitch
)
{
    public Func<Mesh> Shape { get; } = shape;
    public float HalfHeight { get; } = halfHeight;
    public Vector3 Centre { get; } = centre;

    /// <summary>From the model to the eye.</summary>
    public Vector3 Direction { get; } =
        new(
            MathF.Sin(yaw) * MathF.Cos(pitch),
            MathF.Sin(pitch),
            -MathF.Cos(yaw) * MathF.Cos(pitch)
        );

    /// <summary>How many times larger than an icon it is kept.</summary>
    public int Detail { get; init; } = 1;
}
