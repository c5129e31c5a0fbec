namespace Ashbrand.Content.Shaping;

/// <summary>
/// Stones with flat faces. A thin pale line runs along every edge, as if it caught the light.
/// </summary>
public static class GemCuts
{
    const float EdgeWidth = .010f;

    /// <summary>Below this quality nobody sees the lines.</summary>
    const float QualityWithEdges = .7f;

    /// <summary>One ring of corners around the upright axis.</summary>
    public readonly record struct Belt(float Radius, float Height);

    /// <summary>
    /// Each belt is turned by half a corner against the one below it, which makes triangular faces.
    /// </summary>
    public static MeshBuilder Turned(this MeshBuilder mesh, int corners, params Belt[] belts)
    {
        mesh.NewGroup();
        for (int belt = 0; belt + 1 < belts.Length; belt++)
        for (int corner = 0; corner < corners; corner++)
            AddFaces(mesh, corners, belts[belt], belts[belt + 1], corner + belt * .5f);
        return mesh;
    }

    static void AddFaces(MeshBuilder mesh, int corners, Belt low, Belt high, float corner)
    {
        Vector3 Corner(Belt belt, float number)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * number / corners);
            return new(belt.Radius * sin, belt.Height, belt.Radius * cos);
        }

        mesh.Face(Corner(low, corner), Corner(low, corner + 1), Corner(high, corner + .5f));
        mesh.Face(Corner(low, corner + 1), Corner(high, corner + 1.5f), Corner(high, corner + .5f));
    }

    /// <summary>
    /// A crystal that stands on the origin: a shaft with straight faces and a pointed roof.
    /// </summary>
    public static MeshBuilder Crystal(
        this MeshBuilder mesh,
        float radius,
        float height,
        int corners = 6
    )
    {
        mesh.NewGroup();
        float shoulder = height * .68f;
        Vector3 Corner(float share, float y, int number)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * number / corners + .3f);
            return new(radius * share * sin, y, radius * share * cos);
        }

        for (int corner = 0; corner < corners; corner++)
        {
            var left = Corner(1, shoulder, corner);
            var right = Corner(1, shoulder, corner + 1);
            mesh.Face(Corner(.7f, 0, corner), Corner(.7f, 0, corner + 1), right, left);
            mesh.Face(left, right, new(0, height, 0));
        }

        return mesh;
    }

    /// <summary>
    /// A plate with the given outline (counter-clockwise, seen from +Z) whose faces rise to a
    /// smaller table on both sides. The outline must see the point `middle` from everywhere.
    /// </summary>
    public static MeshBuilder Plate(
        this MeshBuilder mesh,
        IList<Vector2> outline,
        float thickness,
        Vector2 middle = default,
        float table = .55f
    )
    {
        mesh.NewGroup();
        for (int corner = 0; corner < outline.Count; corner++)
        {
            var here = outline[corner];
            var next = outline[(corner + 1) % outline.Count];
            AddPlateFaces(mesh, here, next, middle, thickness / 2, table);
            AddPlateFaces(mesh, next, here, middle, -thickness / 2, table);
        }

        return mesh;
    }

    static void AddPlateFaces(
        MeshBuilder mesh,
        Vector2 from,
        Vector2 to,
        Vector2 middle,
        float height,
        float table
    )
    {
        const float Edge = .05f;
        Vector3 At(Vector2 point, float share, float z) =>
            new(middle + (point - middle) * share, z);

        var slopeFrom = At(from, table + Edge, height * .94f);
        var slopeTo = At(to, table + Edge, height * .94f);
        var tableFrom = At(from, table, height);
        var tableTo = At(to, table, height);
        uint bright = Bright(mesh.Colour);
        mesh.AddQuad(At(from, 1, 0), At(to, 1, 0), slopeTo, slopeFrom, mesh.Colour);
        mesh.AddQuad(slopeFrom, slopeTo, tableTo, tableFrom, bright);
        mesh.AddTriangle(
            tableFrom,
            tableTo,
            At(middle, 1, height),
            mesh.Colour,
            mesh.Colour,
            mesh.Colour
        );
    }

    /// <summary>
    /// A bent blade between two lines of points, with a ridge along its middle on both sides.
    /// Seen from +Z, `right` lies to the right of `left` when one walks along them.
    /// </summary>
    public static MeshBuilder Band(
        this MeshBuilder mesh,
        IReadOnlyList<Vector2> left,
        IReadOnlyList<Vector2> right,
        float thickness
    )
    {
        mesh.NewGroup();
        for (int index = 0; index + 1 < left.Count; index++)
            foreach (int side in new[] { 1, -1 })
            {
                Vector3 Ridge(int at, float share) =>
                    new(Vector2.Lerp(left[at], right[at], share), side * thickness / 2);

                int here = side > 0 ? index : index + 1;
                int next = side > 0 ? index + 1 : index;
                mesh.AddQuad(
                    new(right[here], 0),
                    new(right[next], 0),
                    Ridge(next, .56f),
                    Ridge(here, .56f),
                    mesh.Colour
                );
                mesh.AddQuad(
                    Ridge(here, .56f),
                    Ridge(next, .56f),
                    Ridge(next, .44f),
                    Ridge(here, .44f),
                    Bright(mesh.Colour)
                );
                mesh.AddQuad(
                    Ridge(here, .44f),
                    Ridge(next, .44f),
                    new(left[next], 0),
                    new(left[here], 0),
                    mesh.Colour
                );
            }

        return mesh;
    }

    static uint Bright(uint colour) =>
        colour == 0xFFFFFFFF ? RisingColours.Edge : Tint.MixPacked(colour, 0xFFFFFFFF, .5f);

    /// <summary>A flat face with a pale line along its edges.</summary>
    static void Face(this MeshBuilder mesh, params ReadOnlySpan<Vector3> corners)
    {
        if (MeshBuilder.Detail < QualityWithEdges)
        {
            for (int index = 2; index < corners.Length; index++)
                mesh.AddTriangle(corners[0], corners[index - 1], corners[index], mesh.Colour);
            return;
        }

        var middle = Vector3.Zero;
        foreach (var corner in corners)
            middle += corner / corners.Length;
        uint bright = FaintlyBright(mesh.Colour);
        for (int index = 0; index < corners.Length; index++)
        {
            var here = corners[index];
            var next = corners[(index + 1) % corners.Length];
            var innerHere = InsideEdge(here, middle);
            var innerNext = InsideEdge(next, middle);
            mesh.AddQuad(here, next, innerNext, innerHere, bright);
            mesh.AddTriangle(innerHere, innerNext, middle, mesh.Colour);
        }
    }

    static Vector3 InsideEdge(Vector3 corner, Vector3 middle)
    {
        float reach = MathF.Max(Vector3.Distance(corner, middle), .001f);
        return Vector3.Lerp(corner, middle, MathF.Min(.4f, EdgeWidth / reach));
    }

    static uint FaintlyBright(uint colour) =>
        colour == uint.MaxValue
            ? RisingColours.FaintEdge
            : Tint.MixPacked(colour, uint.MaxValue, .22f);
}
