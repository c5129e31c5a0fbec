namespace Ashbrand.Content.Shaping;

/// <summary>
/// Turns loose faces into a mesh: works out missing normals, shares equal corners and goes over to
/// the game's left-handed world. `forms` holds the same faces in the same order, moved for each
/// blend shape.
/// </summary>
sealed class MeshWelder(
    List<Triangle> triangles,
    float crease,
    IReadOnlyList<List<Triangle>>? forms = null
)
{
    /// <summary>Corners closer than a quarter of a millimetre are the same.</summary>
    const float CornersInMetre = 4000;
    const float SmallestFace = 1e-7f;

    readonly record struct Corner(int X, int Y, int Z, int Group)
    {
        public static Corner Of(Vector3 place, int group) =>
            new(Round(place.X), Round(place.Y), Round(place.Z), group);

        static int Round(float value) => (int)MathF.Round(value * CornersInMetre);
    }

    readonly float smallestCosine = MathF.Cos(crease * MathF.PI / 180);
    readonly IReadOnlyList<List<Triangle>> forms = forms ?? [];

    /// <summary>
    /// Each normal is as long as its face is large, so that large faces count more.
    /// </summary>
    readonly Vector3[] faceNormals = new Vector3[triangles.Count];

    /// <summary>Three for each face; the same number where faces meet.</summary>
    readonly int[] corners = new int[triangles.Count * 3];

    /// <summary>All faces, corner by corner, and where those of each corner begin.</summary>
    readonly int[] meeting = new int[triangles.Count * 3];
    int[] meetingFrom = [];
    readonly Dictionary<Vertex, ushort> known = new(triangles.Count, new SameVertex());
    readonly List<Vertex> vertices = [];
    readonly List<Vector3[]> moved = [];

    /// <summary>Where the triangles of each material slot begin.</summary>
    public List<int> SlotStarts { get; } = [];

    public MeshData Weld()
    {
        FindFaces();
        var indices = new List<ushort>(triangles.Count * 3);
        for (int face = 0; face < triangles.Count; face++)
        {
            while (SlotStarts.Count <= triangles[face].Slot)
                SlotStarts.Add(indices.Count);
            if (IsSliver(face) && forms.Count == 0)
                continue;
            indices.Add(Add(face, 0));
            indices.Add(Add(face, 2));
            indices.Add(Add(face, 1));
        }
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        // A mesh without triangles is nowhere, not everywhere.
        if (vertices.Count == 0)
            min = max = Vector3.Zero;
        return new MeshData(vertices.ToArray(), indices.ToArray(), min, max);
    }

    /// <summary>The positions of all vertices in one of the forms.</summary>
    public Vector3[] PositionsOf(int form) => [.. moved.Select(places => places[form])];

    /// <summary>Writes the normals that belong to the crease into the faces themselves.</summary>
    public void Settle()
    {
        FindFaces();
        for (int face = 0; face < triangles.Count; face++)
        {
            var one = triangles[face];
            if (one.NormalA != default || IsSliver(face))
                continue;
            one.NormalA = SmoothNormal(face, 0);
            one.NormalB = SmoothNormal(face, 1);
            one.NormalC = SmoothNormal(face, 2);
            triangles[face] = one;
        }
    }

    bool IsSliver(int face) => faceNormals[face].LengthSquared() < SmallestFace * SmallestFace;

    void FindFaces()
    {
        var numbers = new Dictionary<Corner, int>(triangles.Count);
        for (int face = 0; face < triangles.Count; face++)
        {
            var one = triangles[face];
            faceNormals[face] = Vector3.Cross(one.B - one.A, one.C - one.A);
            for (int corner = 0; corner < 3; corner++)
            {
                var place = Corner.Of(one.PlaceOf(corner), one.Group);
                if (!numbers.TryGetValue(place, out int number))
                    numbers[place] = number = numbers.Count;
                corners[face * 3 + corner] = number;
            }
        }
        CollectMeeting(numbers.Count);
    }

    void CollectMeeting(int count)
    {
        meetingFrom = new int[count + 1];
        foreach (int corner in corners)
            meetingFrom[corner + 1]++;
        for (int i = 0; i < count; i++)
            meetingFrom[i + 1] += meetingFrom[i];
        int[] next = [.. meetingFrom];
        for (int i = 0; i < corners.Length; i++)
            meeting[next[corners[i]]++] = i / 3;
    }

    ushort Add(int face, int corner)
    {
        var one = triangles[face];
        var place = one.PlaceOf(corner);
        var normal = one.NormalOf(corner);
        if (normal == default)
            normal = SmoothNormal(face, corner);
        var vertex = new Vertex
        {
            Position = place.InGame(),
            NormalX = (short)(normal.X * short.MaxValue),
            NormalY = (short)(normal.Y * short.MaxValue),
            NormalZ = (short)(-normal.Z * short.MaxValue),
            Colour = one.ColourOf(corner),
            Finish = one.Finish,
        };
        if (known.TryGetValue(vertex, out ushort index) && MovesAlike(index, face, corner))
            return index;
        if (vertices.Count > ushort.MaxValue)
            throw new InvalidOperationException("A mesh may have 65,536 corners.");
        index = (ushort)vertices.Count;
        vertices.Add(vertex);
        known[vertex] = index;
        if (forms.Count > 0)
            moved.Add([.. forms.Select(form => form[face].PlaceOf(corner).InGame())]);
        return index;
    }

    /// <summary>Corners that lie on each other may part in another form.</summary>
    bool MovesAlike(ushort index, int face, int corner)
    {
        for (int form = 0; form < forms.Count; form++)
        {
            var place = forms[form][face].PlaceOf(corner).InGame();
            if (Vector3.DistanceSquared(moved[index][form], place) > 1e-8f)
                return false;
        }
        return true;
    }

    /// <summary>
    /// The mean of all faces at the corner that bend away from this one by less than the crease.
    /// </summary>
    Vector3 SmoothNormal(int face, int corner)
    {
        var own = IsSliver(face) ? default : Vector3.Normalize(faceNormals[face]);
        Vector3 sum = default;
        int number = corners[face * 3 + corner];
        foreach (int other in meeting.AsSpan(meetingFrom[number]..meetingFrom[number + 1]))
        {
            float size = faceNormals[other].Length();
            if (size <= SmallestFace)
                continue;
            if (own == default || Vector3.Dot(faceNormals[other] / size, own) >= smallestCosine)
                sum += faceNormals[other];
        }
        if (sum.LengthSquared() > 1e-16f)
            return Vector3.Normalize(sum);
        return own == default ? Vector3.UnitY : own;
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
