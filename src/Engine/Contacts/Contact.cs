namespace Ashbrand.Engine;

/// Two things that touch, told to one of them.
public readonly struct Contact
{
    /// The collider of the one who is told.
    public Collider Mine { get; init; }
    public Collider Other { get; init; }
    public Entity Entity => Other.Entity;

    /// The other one's body, if it has one.
    public Body? Body { get; init; }
    public Vector3 Point { get; init; }

    /// Points from the other one to the one who is told.
    public Vector3 Normal { get; init; }
}
