namespace Ashbrand.Engine;

/// <summary>
/// Who touches whom, and questions about the space. A layer mask says what a question is about;
/// sensors count too. What overlaps the start has the distance 0.
/// </summary>
public static class Contacts
{
    /// <summary>Keeps two layers apart; casts do not care.</summary>
    public static void Separate(int layerA, int layerB) => Touching.Separate(layerA, layerB);

    public static bool Ray(
        Vector3 from,
        Vector3 direction,
        float distance,
        uint layers,
        out CastHit hit
    ) => BallCast(from, 0, direction, distance, layers, out hit);

    public static bool BallCast(
        Vector3 from,
        float radius,
        Vector3 direction,
        float distance,
        uint layers,
        out CastHit hit
    ) => Casts.First(Form.Ball(radius), from, direction, distance, layers, out hit);

    /// <summary>Fills the list, nearest first.</summary>
    public static void BallCastAll(
        Vector3 from,
        float radius,
        Vector3 direction,
        float distance,
        uint layers,
        List<CastHit> hits
    ) => Casts.All(Form.Ball(radius), Quaternion.Identity, from, direction, distance, layers, hits);

    public static void BoxCastAll(
        Vector3 from,
        Vector3 size,
        Quaternion rotation,
        Vector3 direction,
        float distance,
        uint layers,
        List<CastHit> hits
    ) => Casts.All(Form.Box(size), rotation, from, direction, distance, layers, hits);

    /// <summary>Everything that reaches into a ball, nearest first.</summary>
    public static void Within(Vector3 centre, float radius, uint layers, List<CastHit> hits) =>
        Casts.Within(centre, radius, layers, hits);
}
