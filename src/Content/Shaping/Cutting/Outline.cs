namespace Ashbrand.Content.Shaping;

/// <summary>A straight piece of an outline; outlines run counter-clockwise.</summary>
readonly record struct Edge(Vector2 From, Vector2 To)
{
    public float Low => MathF.Min(From.Y, To.Y);
    public float High => MathF.Max(From.Y, To.Y);
    public int Winding => To.Y > From.Y ? 1 : -1;

    public float XAt(float y)
    {
        float share = (y - From.Y) / (To.Y - From.Y);
        return From.X + (To.X - From.X) * share;
    }

    /// <summary>Points out of the shell: outlines run counter-clockwise.</summary>
    public Vector2 Outwards()
    {
        var along = Vector2.Normalize(To - From);
        return new Vector2(along.Y, -along.X);
    }

    /// <summary>`share` says how far along this one.</summary>
    public bool Meets(in Edge other, out float share)
    {
        share = 0;
        if (Low > other.High || other.Low > High)
            return false;
        var along = To - From;
        var alongOther = other.To - other.From;
        float slant = Cross(along, alongOther);
        if (MathF.Abs(slant) < 1e-9f)
            return false;
        share = Cross(other.From - From, alongOther) / slant;
        float otherShare = Cross(other.From - From, along) / slant;
        const float End = 1e-4f;
        return share > End && share < 1 - End && otherShare > End && otherShare < 1 - End;
    }

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}

/// <summary>Where one shell of a prop meets the cutting plane.</summary>
sealed class Outline
{
    public required Inside Inside { get; init; }
    public required List<Edge> Edges { get; init; }
    public required float Area { get; init; }

    /// <summary>
    /// Painted marks and leaves are open; too small to fill, they only belong to the surface.
    /// </summary>
    public required bool IsOpen { get; init; }

    /// <summary>Clear of rounding at the outline itself.</summary>
    public const float Probe = 6e-4f;

    /// <summary>0 outside.</summary>
    public int Winding(Vector2 point)
    {
        int winding = 0;
        foreach (var edge in Edges)
            if (edge.Low <= point.Y && edge.High > point.Y && edge.XAt(point.Y) > point.X)
                winding += edge.Winding;
        return winding;
    }

    public Dictionary<Vector2, Vector2> InwardDirections()
    {
        var directions = new Dictionary<Vector2, Vector2>();
        foreach (var edge in Edges)
        {
            var inwards = -edge.Outwards();
            directions[edge.From] = directions.GetValueOrDefault(edge.From) + inwards;
            directions[edge.To] = directions.GetValueOrDefault(edge.To) + inwards;
        }
        return directions;
    }

    /// <summary>How far a band may reach before it meets the other side.</summary>
    public float Room(Vector2 from, Vector2 direction)
    {
        float nearest = 10;
        var ray = new Edge(from + direction * Probe, from + direction * 10);
        foreach (var edge in Edges)
            if (ray.Meets(edge, out float share))
                nearest = MathF.Min(nearest, share * 10);
        return nearest * .46f;
    }

    /// <summary>
    /// Open shells leave loose ends; each is joined to the nearest beginning. Answers whether there
    /// were any.
    /// </summary>
    public static bool CloseLoops(List<Edge> edges)
    {
        var balance = new Dictionary<(int, int), (Vector2 Point, int Count)>();
        foreach (var edge in edges)
        {
            Count(balance, edge.From, -1);
            Count(balance, edge.To, +1);
        }
        var ends = balance.Values.Where(entry => entry.Count > 0).Select(entry => entry.Point);
        var starts = balance
            .Values.Where(entry => entry.Count < 0)
            .Select(entry => entry.Point)
            .ToList();
        bool isOpen = starts.Count > 0;
        foreach (var end in ends.ToList())
        {
            if (starts.Count == 0)
                break;
            var nearest = starts.MinBy(start => Vector2.DistanceSquared(start, end));
            starts.Remove(nearest);
            edges.Add(new Edge(end, nearest));
        }
        return isOpen;
    }

    static void Count(
        Dictionary<(int, int), (Vector2 Point, int Count)> balance,
        Vector2 point,
        int change
    )
    {
        const float Fineness = 5000;
        var key = ((int)MathF.Round(point.X * Fineness), (int)MathF.Round(point.Y * Fineness));
        balance.TryGetValue(key, out var entry);
        balance[key] = (point, entry.Count + change);
    }
}
