namespace Ashbrand.Engine;

/// The form of a collider, in the space of its entity.
public abstract class Shape;

/// Without a size it fits the mesh of its entity.
public sealed class Box : Shape
{
    public Vector3 Size;
}

public sealed class Ball : Shape
{
    public float Radius = .5f;
}

/// Stands upright; `Height` counts from end to end.
public sealed class Capsule : Shape
{
    public float Radius = .5f;
    public float Height = 2;
}

/// The tightest skin around its points. Other points are another array.
public sealed class Hull : Shape
{
    public Vector3[] Points = [];
}
