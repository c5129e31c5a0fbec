namespace Ashbrand.Engine;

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

/// The tightest skin around its points.
public sealed class Hull : Shape
{
    public Vector3[] Points = [];
}

/// What can be touched. It follows its entity and may change its shape at any time.
public sealed class Collider : Component
{
    public Shape Shape = new Box();
    public Vector3 Centre;

    /// Notices what comes in and holds nothing up.
    public bool IsSensor;

    /// Tested along its whole way since the last step, for what moves fast.
    public bool Swept;

    public Body? Body => Above<Body>(hidden: true);
}

/// Two things that touch, told to one of them.
public readonly struct Contact
{
    /// The collider of the one who is told.
    public Collider Mine { get; init; }
    public Collider Other { get; init; }
    public Entity Entity => Other.Entity;
    public Body? Body { get; init; }
    public Vector3 Point { get; init; }

    /// Points from the other one to the one who is told.
    public Vector3 Normal { get; init; }
}

/// What a cast met.
public readonly record struct CastHit(
    Collider Collider,
    Vector3 Point,
    Vector3 Normal,
    float Distance
)
{
    public Entity Entity => Collider.Entity;
}

/// Who touches whom, and questions about the space.
public static class Contacts
{
    /// Keeps two layers apart; casts do not care.
    public static void Separate(int layerA, int layerB) => throw new NotImplementedException();

    public static bool Ray(
        Vector3 from,
        Vector3 direction,
        float distance,
        uint layers,
        out CastHit hit
    ) => throw new NotImplementedException();

    public static void RayAll(
        Vector3 from,
        Vector3 direction,
        float distance,
        uint layers,
        List<CastHit> hits
    ) => throw new NotImplementedException();

    public static bool BallCast(
        Vector3 from,
        float radius,
        Vector3 direction,
        float distance,
        uint layers,
        out CastHit hit
    ) => throw new NotImplementedException();

    public static void BallCastAll(
        Vector3 from,
        float radius,
        Vector3 direction,
        float distance,
        uint layers,
        List<CastHit> hits
    ) => throw new NotImplementedException();

    public static bool BoxCast(
        Vector3 from,
        Vector3 size,
        Quaternion rotation,
        Vector3 direction,
        float distance,
        uint layers,
        out CastHit hit
    ) => throw new NotImplementedException();

    public static void BoxCastAll(
        Vector3 from,
        Vector3 size,
        Quaternion rotation,
        Vector3 direction,
        float distance,
        uint layers,
        List<CastHit> hits
    ) => throw new NotImplementedException();

    /// Everything that reaches into a ball, nearest first.
    public static void Within(Vector3 centre, float radius, uint layers, List<CastHit> hits) =>
        throw new NotImplementedException();

    internal static void Step() { }
}
