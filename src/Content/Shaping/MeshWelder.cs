namespace Ashbrand.Content.Shaping;

/// Turns loose faces into a mesh: works out missing normals, shares equal corners and goes over to
/// the game's left-handed world.
sealed class MeshWelder(List<Triangle> triangles, float crease)
{
    /// Corners closer than a quarter of a millimetre are the same.
    const float CornersInMetre = 4000;

    readonly record struct Corner(int X, int Y, int Z, int Group)
    {
        public static Corner Of(Vector3 place, int group) =>
            new(Round(place.X), Round(place.Y), Round(place.Z), group);

        static int Round(float value) => (int)MathF.Round(value * CornersInMetre);
    }

    readonly float smallestCosine = MathF.Cos(crease * MathF.PI / 180);

    /// As long as the face is large, so that large faces count more.
    readonly Vector3[] faceNormals = new Vector3[triangles.Count];
    readonly Dictionary<Corner, List<int>> facesAtCorner = [];
    readonly Dictionary<Vertex, ushort> known = new(new SameVertex());
    readonly List<Vertex> vertices = [];

    public MeshData Weld()
    {
        FindFaces();
        var indices = new ushort[triangles.Count * 3];
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        for (int face = 0; face < triangles.Count; face++)
        {
            var one = triangles[face];
            indices[face * 3] = Add(face, one.A, one.NormalA, one.ColourA);
            indices[face * 3 + 1] = Add(face, one.C, one.NormalC, one.ColourC);
            indices[face * 3 + 2] = Add(face, one.B, one.NormalB, one.ColourB);
        }
        foreach (var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new MeshData(vertices.ToArray(), indices, min, max);
    }

    /// The way from the workshop into the game.
    public static Vector3 ToWorld(Vector3 place) => place with { Z = -place.Z };

    void FindFaces()
    {
        for (int face = 0; face < triangles.Count; face++)
        {
            var one = triangles[face];
            faceNormals[face] = Vector3.Cross(one.B - one.A, one.C - one.A);
            foreach (var place in new[] { one.A, one.B, one.C })
            {
                var corner = Corner.Of(place, one.Group);
                if (!facesAtCorner.TryGetValue(corner, out var faces))
                    facesAtCorner[corner] = faces = new List<int>(6);
                faces.Add(face);
            }
        }
    }

    ushort Add(int face, Vector3 place, Vector3 normal, uint colour)
    {
        if (normal == default)
            normal = SmoothNormal(face, place);
        var vertex = new Vertex
        {
            Position = ToWorld(place),
            NormalX = (short)(normal.X * short.MaxValue),
            NormalY = (short)(normal.Y * short.MaxValue),
            NormalZ = (short)(-normal.Z * short.MaxValue),
            Colour = colour,
            Finish = triangles[face].Finish,
        };
        if (known.TryGetValue(vertex, out ushort index))
            return index;
        if (vertices.Count > ushort.MaxValue)
            throw new InvalidOperationException("A mesh may have 65,536 corners.");
        index = (ushort)vertices.Count;
        vertices.Add(vertex);
        known[vertex] = index;
        return index;
    }

    /// The mean of all faces at the corner that bend away from this one by less than the crease.
    Vector3 SmoothNormal(int face, Vector3 place)
    {
        var own = Vector3.Normalize(faceNormals[face]);
        Vector3 sum = default;
        foreach (int other in facesAtCorner[Corner.Of(place, triangles[face].Group)])
        {
            float size = faceNormals[other].Length();
            if (size > 0 && Vector3.Dot(faceNormals[other] / size, own) >= smallestCosine)
                sum += faceNormals[other];
        }
        return sum.LengthSquared() > 1e-16f ? Vector3.Normalize(sum) : own;
    }

    sealed class SameVertex : IEqualityComparer<Vertex>
    {
        const int NormalTolerance = 600;

        public bool Equals(Vertex one, Vertex other) =>
            Vector3.DistanceSquared(one.Position, other.Position) < 1e-9f
            && Math.Abs(one.NormalX - other.NormalX) < NormalTolerance
            && Math.Abs(one.NormalY - other.NormalY) < NormalTolerance
            && Math.Abs(one.NormalZ - other.NormalZ) < NormalTolerance
            && one.Colour == other.Colour
            && one.Finish == other.Finish;

        public int GetHashCode(Vertex vertex)
        {
            var place = Vector3.Round(vertex.Position * 2000);
            return HashCode.Combine(place, vertex.Colour, vertex.Finish);
        }
    }
}
