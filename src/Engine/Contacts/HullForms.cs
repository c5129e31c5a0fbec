namespace Ashbrand.Engine;

/// <summary>The forms of a hull, measured again only when its points or its size change.</summary>
sealed class HullForms
{
    const float SameSize = .0001f;

    /// <summary>All ways to corners, edges and sides of a cube.</summary>
    static readonly Vector3[] directions = MakeDirections();

    Vector3[]? measured;
    Vector3 measuredSize;
    Vector3[] farthest = [];
    Vector3[] exactPoints = [];
    Vector3[] roughPoints = [];

    /// <summary>
    /// The mean of its farthest points. It always lies inside and is close to the centre of mass,
    /// however unevenly the points are spread. In the space of the entity.
    /// </summary>
    public Vector3 Middle { get; private set; }

    public Form Exact { get; private set; }

    /// <summary>
    /// Only the farthest points, since loose pieces ask for them hundreds of times in a step.
    /// </summary>
    public Form Rough { get; private set; }

    static Vector3[] MakeDirections()
    {
        var list = new List<Vector3>();
        for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
        for (int z = -1; z <= 1; z++)
            if ((x, y, z) != (0, 0, 0))
                list.Add(Vector3.Normalize(new(x, y, z)));
        return [.. list];
    }

    public void Measure(Vector3[] points, Vector3 size)
    {
        // A size in the world is never quite the same after a turn.
        bool isSameSize = Vector3.DistanceSquared(size, measuredSize) < SameSize * SameSize;
        if (points == measured && isSameSize)
            return;
        if (points != measured)
            FindFarthest(points);
        measured = points;
        measuredSize = size;
        Exact = Scale(points, exactPoints, size);
        Rough = Scale(farthest, roughPoints, size);
    }

    /// <summary>Other points get other arrays, so that whoever keeps a form sees the difference.</summary>
    void FindFarthest(Vector3[] points)
    {
        var found = new List<Vector3>(directions.Length);
        Middle = Vector3.Zero;
        foreach (var direction in directions)
        {
            var point = Form.FarthestOf(points, direction);
            Middle += point / directions.Length;
            if (!found.Contains(point))
                found.Add(point);
        }
        farthest = [.. found];
        exactPoints = new Vector3[points.Length];
        roughPoints = new Vector3[farthest.Length];
    }

    Form Scale(Vector3[] points, Vector3[] scaled, Vector3 size)
    {
        var reach = Vector3.Zero;
        for (int i = 0; i < points.Length; i++)
        {
            scaled[i] = (points[i] - Middle) * size;
            reach = Vector3.Max(reach, Vector3.Abs(scaled[i]));
        }
        return new(reach, 0, scaled);
    }
}
