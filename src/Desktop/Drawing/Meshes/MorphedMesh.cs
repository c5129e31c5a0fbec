/*
 * Mixes blend shapes into vertices on the processor and keeps one card mesh for each set of
 * rounded weights. `With` turns the weights into a key and returns the form stored under it, or
 * has `Mixed` compute the vertices and loads them into a spare or new card mesh. `Measure` works
 * out a shape's differences when it first has weight. All mixing writes into the one array
 * `vertices`, so a result has to be uploaded before the next is made. Forms unused for a while
 * move from `forms` to `spare`, and `Dispose` frees both.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The forms of one mesh with blend shapes. Renderers with nearly the same weights share a form:
/// a finale shows 1,600 segments in a few stages of opening.
/// </summary>
sealed class MorphedMesh(Mesh mesh) : IDisposable
{
    /// <summary>
    /// Weights are rounded to halves: 30.2 becomes 60 steps, which is 30, and 30.3 becomes 61,
    /// which is 30.5.
    /// </summary>
    const float StepsInWeight = 2;
    const int FramesKept = 30;

    /// <summary>Differences to the mesh for a weight of 100.</summary>
    sealed record Shape(Vector3[] Moves, Vector3[] NormalTurns);

    /// <summary>
    /// Stays null for a shape until it first has a weight that doesn't round to 0.
    /// </summary>
    readonly Shape?[] shapes = new Shape?[mesh.BlendShapes.Count];
    readonly Dictionary<long, CardMesh> forms = [];
    readonly Stack<CardMesh> spare = new();
    readonly Vertex[] vertices = new Vertex[mesh.VertexCount];
    /// <summary>
    /// Made once from the mesh at rest, so that both sets of normals in `Measure` are summed over
    /// the same groups.
    /// </summary>
    int[]? normalGroups;

    /// <summary>
    /// `MeshStore` reads this to drop the whole object; each form also has its own `LastUse`, which
    /// `ReleaseOld` reads.
    /// </summary>
    public long LastUse { get; private set; }

    /// <summary>
    /// Static, so that the store can ask before it builds anything. Weights beyond the mesh's
    /// shapes don't count, nor does a small one: .25 gives half a step, which rounds to the even 0.
    /// </summary>
    public static bool Changes(Mesh mesh, ReadOnlySpan<float> weights)
    {
        int count = Math.Min(weights.Length, mesh.BlendShapes.Count);
        for (int i = 0; i < count; i++)
            if (Steps(weights[i]) != 0)
                return true;
        return false;
    }

    static int Steps(float weight) => (int)MathF.Round(weight * StepsInWeight);

    public CardMesh With(ReadOnlySpan<float> weights, long frame)
    {
        LastUse = frame;
        // Surplus weights are cut off before the key is made, or they would split equal forms and
        // reach past `shapes`.
        weights = weights[..Math.Min(weights.Length, shapes.Length)];
        // Each step count is added after a multiplication, so the order matters: weights of 30 and
        // 0 give another key than 0 and 30.
        long key = 17;
        foreach (float weight in weights)
            key = key * 1000003 + Steps(weight);
        if (!forms.TryGetValue(key, out var form))
        {
            // Comes before the look into `spare`, so that a form released now can be used again at
            // once.
            ReleaseOld(frame);
            // Only vertices differ between forms, so a spare one keeps its indices and just gets
            // new corners. It is made changeable for that.
            if (!spare.TryPop(out form))
                form = new CardMesh(mesh.Finest, changes: true);
            form.Change(Mixed(weights));
            forms[key] = form;
        }
        form.LastUse = frame;
        return form;
    }

    /// <summary>
    /// Runs only when a new form is needed. A form last used in frame 100 stays through 130 and may
    /// go from 131 on, so one that the current frame already draws is never overwritten.
    /// </summary>
    void ReleaseOld(long frame)
    {
        foreach (var (key, form) in forms)
            if (frame - form.LastUse > FramesKept)
            {
                spare.Push(form);
                forms.Remove(key);
            }
    }

    /// <summary>
    /// Starts from a full copy, as only position and normal change and the other values of a corner
    /// must survive.
    /// </summary>
    ReadOnlySpan<Vertex> Mixed(ReadOnlySpan<float> weights)
    {
        var own = mesh.Finest.Vertices;
        own.CopyTo(vertices, 0);
        for (int i = 0; i < vertices.Length; i++)
        {
            var position = own[i].Position;
            var normal = NormalOf(own[i]);
            for (int shape = 0; shape < weights.Length; shape++)
            {
                // Uses the rounded weight, so a form doesn't depend on which renderer asked first.
                // A weight of 50 is 100 steps and a share of .5.
                float share = Steps(weights[shape]) / StepsInWeight / 100;
                if (share == 0)
                    continue;
                var (moves, turns) = shapes[shape] ??= Measure(mesh.BlendShapes[shape].Positions);
                position += moves[i] * share;
                normal += turns[i] * share;
            }
            vertices[i].Position = position;
            SetNormal(ref vertices[i], Mix.Direction(normal));
        }
        return vertices;
    }

    /// <summary>
    /// `positions` holds whole positions, not differences, one for each corner of the finest mesh
    /// and in the same order.
    /// </summary>
    Shape Measure(Vector3[] positions)
    {
        var own = mesh.Finest.Vertices;
        var rest = new Vector3[own.Length];
        for (int i = 0; i < own.Length; i++)
            rest[i] = own[i].Position;
        // The normals at rest are computed too instead of taken from the mesh. The difference then
        // holds only the turn made by the shape, and is added to the mesh's own normals.
        var before = Normals(rest);
        var after = Normals(positions);
        var moves = new Vector3[own.Length];
        for (int i = 0; i < own.Length; i++)
        {
            moves[i] = positions[i] - rest[i];
            after[i] -= before[i];
        }
        return new Shape(moves, after);
    }

    /// <summary>Corners that lie on each other and share their light stay together.</summary>
    Vector3[] Normals(Vector3[] positions)
    {
        normalGroups ??= GroupCorners(mesh.Finest.Vertices);
        var sums = new Vector3[positions.Length];
        var indices = mesh.Finest.Indices;
        // The cross product is not brought to length 1: it grows with the triangle's area, so
        // large triangles weigh more in the sum.
        for (int i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (indices[i], indices[i + 1], indices[i + 2]);
            // Clockwise in a left-handed space: the cross product still points outwards.
            var normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            sums[normalGroups[a]] += normal;
            sums[normalGroups[b]] += normal;
            sums[normalGroups[c]] += normal;
        }
        var normals = new Vector3[positions.Length];
        for (int i = 0; i < normals.Length; i++)
            normals[i] = Mix.Direction(sums[normalGroups[i]]);
        return normals;
    }

    /// <summary>
    /// Gives each corner the index of the first one like it: if corner 2 matches corner 0, three
    /// corners give 0, 1, 0.
    /// </summary>
    static int[] GroupCorners(Vertex[] corners)
    {
        var first = new Dictionary<(Vector3, int, int, int), int>();
        var groups = new int[corners.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            ref var corner = ref corners[i];
            const int Coarse = 2048;
            // Positions match when they round to the same 1/2000 of a unit. The division keeps
            // only the rough direction of the normal, 32767 becoming 15, so corners on a hard edge
            // stay apart although they touch.
            var key = (
                Vector3.Round(corner.Position * 2000),
                corner.NormalX / Coarse,
                corner.NormalY / Coarse,
                corner.NormalZ / Coarse
            );
            // A failed look-up writes 0 into `groups[i]`, which the next line replaces with the
            // corner's own index.
            if (!first.TryGetValue(key, out groups[i]))
                first[key] = groups[i] = i;
        }
        return groups;
    }

    static Vector3 NormalOf(in Vertex vertex) =>
        new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ) / short.MaxValue;

    /// <summary>
    /// Each part has to lie between -1 and 1 to fit a short, which is why `Mixed` passes a
    /// direction and not the raw sum.
    /// </summary>
    static void SetNormal(ref Vertex vertex, Vector3 normal)
    {
        vertex.NormalX = (short)(normal.X * short.MaxValue);
        vertex.NormalY = (short)(normal.Y * short.MaxValue);
        vertex.NormalZ = (short)(normal.Z * short.MaxValue);
    }

    /// <summary>
    /// A form is in `forms` or in `spare`, never in both, so each is freed once.
    /// </summary>
    public void Dispose()
    {
        foreach (var form in forms.Values)
            form.Dispose();
        foreach (var form in spare)
            form.Dispose();
    }
}
