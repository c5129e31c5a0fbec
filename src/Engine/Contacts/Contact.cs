namespace Ashbrand.Engine;

/// <summary>Two things that touch, told to one of them.</summary>
public readonly struct Contact
{
    /// <summary>The collider of the one who is told.</summary>
    public Collider Mine { get; init; }
    public Collider Other { get; init; }
    public Entity Entity => Other.Entity;

    /// <summary>The other one's body, if it has one.</summary>
    public Body? Body { get; init; }
    public Vector3 Point { get; init; }

    /// <summary>Points from the other one to the one who is told.</summary>
    public Vector3 Normal { get; init; }
}
