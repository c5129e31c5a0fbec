namespace Ashbrand.Engine;

/// <summary>Where an eye, or a finger, meets what is drawn: the mesh itself instead of its collider.</summary>
public static class Sight
{
    /// <summary>Lengths of the direction from its start to the first triangle; null when it passes by.</summary>
    public static float? DistanceTo(Renderer model, Vector3 from, Vector3 direction)
    {
        if (model.Mesh is not { } mesh)
            return null;
        var start = model.Entity.PointInside(from);
        var way = model.Entity.PointInside(from + direction) - start;
        if (!PassesBox(start, way, mesh.Min, mesh.Max))
            return null;
        float nearest = float.PositiveInfinity;
        var (corners, indices) = (mesh.Finest.Vertices, mesh.Finest.Indices);
        for (int i = 0; i < indices.Length; i += 3)
        {
            float distance = DistanceToTriangle(
                start,
                way,
                corners[indices[i]].Position,
                corners[indices[i + 1]].Position,
                corners[indices[i + 2]].Position
            );
            nearest = MathF.Min(nearest, distance);
        }
        return float.IsFinite(nearest) ? nearest : null;
    }

    static bool PassesBox(Vector3 start, Vector3 way, Vector3 min, Vector3 max)
    {
        var (a, b) = ((min - start) / way, (max - start) / way);
        var (enter, leave) = (Vector3.Min(a, b), Vector3.Max(a, b));
        return MathF.Max(MathF.Max(enter.X, enter.Y), MathF.Max(enter.Z, 0))
            <= MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z));
    }

    /// <summary>From either side; infinite when it is missed.</summary>
    static float DistanceToTriangle(Vector3 start, Vector3 way, Vector3 a, Vector3 b, Vector3 c)
    {
        var (ab, ac) = (b - a, c - a);
        var across = Vector3.Cross(way, ac);
        float size = Vector3.Dot(ab, across);
        var aside = start - a;
        float u = Vector3.Dot(aside, across) / size;
        var other = Vector3.Cross(aside, ab);
        float v = Vector3.Dot(way, other) / size;
        float distance = Vector3.Dot(ac, other) / size;
        bool isMet = u >= 0 && v >= 0 && u + v <= 1 && distance >= 0;
        return isMet ? distance : float.PositiveInfinity;
    }
}
