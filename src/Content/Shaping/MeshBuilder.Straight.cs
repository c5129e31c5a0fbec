namespace Ashbrand.Content.Shaping;

/// <summary>Boxes, and solids that follow an outline.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>A box around the place in use. Its edges are rounded over `edge`, in `steps`.</summary>
    public MeshBuilder Box(float width, float height, float depth, float edge = .05f, int steps = 1)
    {
        NewGroup();
        var half = new Vector3(width, height, depth) / 2;
        if (Detail < .4f || edge < .012f)
        {
            AddFaces([-half, half], point => point);
            return this;
        }
        if (Detail < .7f)
            steps = 1;
        edge = MathF.Min(edge, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * .98f);
        var inner = half - new Vector3(edge);
        // A ball that runs along the inner box leaves the rounded one.
        Vector3 OnRoundBox(Vector3 point)
        {
            var nearest = Vector3.Clamp(point, -inner, inner);
            var away = point - nearest;
            float distance = away.Length();
            return distance < 1e-7f ? point : nearest + away * (edge / distance);
        }

        AddFaces(GridLines(inner, edge, steps), OnRoundBox);
        return this;
    }

    /// <summary>Where the lines of the grid lie on each axis: `steps` narrow ones at both ends.</summary>
    static Vector3[] GridLines(Vector3 inner, float edge, int steps)
    {
        var lines = new Vector3[2 * steps + 2];
        for (int i = 0; i <= steps; i++)
        {
            float rest = 1 - i / (float)steps;
            var line = inner + new Vector3(edge * MathF.Tan(MathF.PI / 4 * rest));
            lines[i] = -line;
            lines[^(i + 1)] = line;
        }
        return lines;
    }

    /// <summary>The six sides of a box between the outermost lines, each corner moved by `shape`.</summary>
    void AddFaces(Vector3[] lines, Func<Vector3, Vector3> shape)
    {
        for (int axis = 0; axis < 3; axis++)
        {
            int next = (axis + 1) % 3;
            int third = (axis + 2) % 3;
            foreach (int side in new[] { 0, 1 })
            {
                Vector3 Corner(int i, int j)
                {
                    Vector3 corner = default;
                    corner[axis] = lines[side == 0 ? 0 : ^1][axis];
                    corner[next] = lines[i][next];
                    corner[third] = lines[j][third];
                    return shape(corner);
                }

                for (int i = 0; i < lines.Length - 1; i++)
                for (int j = 0; j < lines.Length - 1; j++)
                {
                    var (b, d) = (Corner(i + 1, j), Corner(i, j + 1));
                    if (side == 0)
                        (b, d) = (d, b);
                    AddQuad(Corner(i, j), b, Corner(i + 1, j + 1), d, Colour);
                }
            }
        }
    }

    /// <summary>
    /// Gives an outline (counter-clockwise, seen from +Z) a thickness along Z, with rounded edges.
    /// </summary>
    public MeshBuilder Extrude(
        IList<Vector2> outline,
        float thickness,
        float edge = .04f,
        int steps = 1
    )
    {
        NewGroup();
        if (Detail < .7f)
            steps = 1;
        var inwards = Outlines.Inwards(outline);
        Vector3 Corner(int index, (float Inwards, float Z) ring)
        {
            int corner = index % outline.Count;
            return new(outline[corner] + inwards[corner] * ring.Inwards, ring.Z);
        }

        var rings = EdgeRings(thickness / 2, edge, steps);
        for (int ring = 0; ring < rings.Count - 1; ring++)
        for (int i = 0; i < outline.Count; i++)
            AddQuad(
                Corner(i, rings[ring]),
                Corner(i + 1, rings[ring]),
                Corner(i + 1, rings[ring + 1]),
                Corner(i, rings[ring + 1]),
                Colour
            );
        foreach (var (a, b, c) in Triangulation.Of(outline))
        {
            var (front, back) = (rings[^1], rings[0]);
            AddTriangle(Corner(a, front), Corner(b, front), Corner(c, front), Colour);
            AddTriangle(Corner(a, back), Corner(c, back), Corner(b, back), Colour);
        }
        return this;
    }

    /// <summary>From the back to the front: how far the outline is drawn in at which depth.</summary>
    static List<(float Inwards, float Z)> EdgeRings(float half, float edge, int steps)
    {
        var rings = new List<(float Inwards, float Z)>();
        for (int i = 0; i <= steps; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI / 2 * i / steps);
            rings.Add((edge * (1 - sine), edge * (1 - cosine) - half));
        }
        for (int i = steps; i >= 0; i--)
            rings.Add((rings[i].Inwards, -rings[i].Z));
        return rings;
    }

    /// <summary>
    /// Joins rings of the same number of corners, each counter-clockwise seen from the last ring.
    /// `colour` may paint each side by the numbers of its ring and its corner.
    /// </summary>
    public MeshBuilder Loft(IList<Vector3[]> rings, Func<int, int, uint>? colour = null)
    {
        NewGroup();
        int corners = rings[0].Length;
        for (int ring = 0; ring < rings.Count - 1; ring++)
        for (int i = 0; i < corners; i++)
        {
            int next = (i + 1) % corners;
            AddQuad(
                rings[ring][i],
                rings[ring][next],
                rings[ring + 1][next],
                rings[ring + 1][i],
                colour?.Invoke(ring, i) ?? Colour
            );
        }
        AddCap([.. Enumerable.Reverse(rings[0])]);
        AddCap(rings[^1]);
        return this;
    }

    void AddCap(Vector3[] ring)
    {
        var centre = ring.Aggregate(Vector3.Zero, (sum, corner) => sum + corner) / ring.Length;
        for (int i = 0; i < ring.Length; i++)
            AddTriangle(centre, ring[i], ring[(i + 1) % ring.Length], Colour);
    }
}
