namespace Ashbrand.Engine;

/// <summary>The form of a collider, in the space of its entity.</summary>
public abstract class Shape;

/// <summary>Without a size it fits the mesh of its entity.</summary>
public sealed class Box : Shape
{
    public Vector3 Size;
}

public sealed class Ball : Shape
{
    public float Radius = .5f;
}

/// <summary>Stands upright; `Height` counts from end to end.</summary>
public sealed class Capsule : Shape
{
    public float Radius = .5f;
    public float Height = 2;
}

/// <summary>The tightest skin around its points. Other points are another array.</summary>
public sealed class Hull : Shape
{
    public Vector3[] Points = [];
}
