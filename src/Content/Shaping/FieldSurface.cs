namespace Ashbrand.Content.Shaping;

/// <summary>
/// Finds the surface of a distance field. Space is cut into cells; each cell that the surface
/// crosses gets one point, and neighbouring points are joined to quads.
/// </summary>
public sealed class FieldSurface
{
    readonly Func<Vector3, float> distance;
    readonly Vector3 low;
    readonly float cell;
    readonly int width;
    readonly int height;
    readonly int depth;

    /// <summary>
    /// Distances at the corners of the cells, and the number of the point in each cell (-1 for
    /// none).
    /// </summary>
    readonly float[] corners;
    readonly int[] points;
    readonly List<Vector3> places = [];

    /// <summary>Steps from one cell to the next along y and z.</summary>
    int Row => width;
    int Layer => width * height;

    public FieldSurface(Func<Vector3, float> distance, Vector3 low, Vector3 high, int steps)
    {
        this.distance = distance;
        this.low = low;
        var size = high - low;
        cell = MathF.Max(size.X, MathF.Max(size.Y, size.Z)) / steps;
        width = (int)(size.X / cell) + 2;
        height = (int)(size.Y / cell) + 2;
        depth = (int)(size.Z / cell) + 2;
        corners = new float[width * height * depth];
        points = new int[corners.Length];
        Array.Fill(points, -1);
    }

    public void AddTo(MeshBuilder mesh, Func<Vector3, uint> colour)
    {
        MeasureCorners();
        for (int z = 0; z < depth - 1; z++)
        for (int y = 0; y < height - 1; y++)
        for (int x = 0; x < width - 1; x++)
            FindPoint(x, y, z);
        var normals = new Vector3[places.Count];
        var colours = new uint[places.Count];
        Background.Share(
            places.Count,
            i =>
            {
                // One more step towards the surface makes it smooth.
                places[i] -= NormalAt(places[i]) * distance(places[i]);
                normals[i] = NormalAt(places[i]);
                colours[i] = colour(places[i]);
            }
        );
        JoinPoints(mesh, normals, colours);
    }

    void MeasureCorners() =>
        Background.Share(
            depth,
            z =>
            {
                for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++)
                    corners[z * Layer + y * Row + x] = distance(low + new Vector3(x, y, z) * cell);
            }
        );

    /// <summary>The mean of all places where the surface crosses an edge of the cell.</summary>
    void FindPoint(int x, int y, int z)
    {
        int index = z * Layer + y * Row + x;
        Vector3 sum = default;
        int crossings = 0;
        for (int corner = 0; corner < 8; corner++)
        for (int axis = 1; axis < 8; axis <<= 1)
        {
            if ((corner & axis) != 0)
                continue;
            float from = corners[index + OffsetOf(corner)];
            float to = corners[index + OffsetOf(corner | axis)];
            if (from < 0 == to < 0)
                continue;
            var start = CornerPlace(corner);
            sum += start + (CornerPlace(corner | axis) - start) * (from / (from - to));
            crossings++;
        }
        if (crossings == 0)
            return;
        points[index] = places.Count;
        places.Add(low + (new Vector3(x, y, z) + sum / crossings) * cell);
    }

    /// <summary>The three lowest bits of a corner's number are its x, y and z in the cell.</summary>
    int OffsetOf(int corner) => (corner >> 2) * Layer + (corner >> 1 & 1) * Row + (corner & 1);

    static Vector3 CornerPlace(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);

    Vector3 NormalAt(Vector3 point)
    {
        float step = cell * .5f;
        float Slope(Vector3 side) => distance(point + side * step) - distance(point - side * step);
        return Vector3.Normalize(
            new(Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ))
        );
    }

    void JoinPoints(MeshBuilder mesh, Vector3[] normals, uint[] colours)
    {
        for (int z = 1; z < depth - 1; z++)
        for (int y = 1; y < height - 1; y++)
        for (int x = 1; x < width - 1; x++)
        {
            int index = z * Layer + y * Row + x;
            JoinAround(index, 1, Row, Layer);
            JoinAround(index, Row, Layer, 1);
            JoinAround(index, Layer, 1, Row);
        }

        // Around the edge from one corner to the next lie four cells. When the surface crosses the edge, their
        // points make a quad; it faces the corner that is outside.
        void JoinAround(int index, int next, int one, int other)
        {
            bool inside = corners[index] < 0;
            if (inside == corners[index + next] < 0)
                return;
            if (!inside)
                (one, other) = (other, one);
            int a = points[index - one - other];
            int b = points[index - other];
            int c = points[index];
            int d = points[index - one];
            if (a < 0 || b < 0 || c < 0 || d < 0)
                return;
            Join(a, b, c);
            Join(a, c, d);
        }

        void Join(int a, int b, int c) =>
            mesh.AddSmoothTriangle(
                new Triangle
                {
                    A = places[a],
                    B = places[b],
                    C = places[c],
                    NormalA = normals[a],
                    NormalB = normals[b],
                    NormalC = normals[c],
                    ColourA = colours[a],
                    ColourB = colours[b],
                    ColourC = colours[c],
                }
            );
    }
}
