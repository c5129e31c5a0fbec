using System.Runtime.InteropServices;

namespace Ashbrand.Content.Shaping;

/// <summary>
/// Collects the faces of a model. One sets paint and place, then adds solids:
/// `new MeshBuilder().Paint(0xFF4D5E, gloss: .5f).At(0, 1).Sphere(.4f)`.
/// Lengths are metres, +Y is up, props stand on the origin and face +Z.
/// This file holds what all solids need; the others hold the solids and what can be done with them.
/// </summary>
public sealed partial class MeshBuilder
{
    const int MostNewFaces = 8192;

    /// <summary>How fine the solids are that this thread builds: 1 is normal, less is coarser.</summary>
    [ThreadStatic]
    static float detail;
    public static float Detail
    {
        get => detail == 0 ? 1 : detail;
        set => detail = value;
    }

    [OnReset]
    static void ForgetDetail() => detail = 0;

    int group;

    public List<Triangle> Triangles { get; } = [];

    /// <summary>Where the next solids stand.</summary>
    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;
    public uint Colour { get; set; } = uint.MaxValue;
    public uint Finish { get; set; } = Surface.Pack(.35f);

    /// <summary>
    /// Gives each face of the next solids its colour from its middle, its normal and the colour in
    /// use.
    /// </summary>
    public Func<Vector3, Vector3, uint, uint>? Recolour { get; set; }

    /// <summary>Colour and surface of the next solids; see `Surface.Pack`.</summary>
    public MeshBuilder Paint(int colour, float gloss = .35f, float metal = 0, float glow = 0)
    {
        Colour = Tint.Of(colour);
        Finish = Surface.Pack(gloss, metal, glow);
        return this;
    }

    /// <summary>Sets where the next solids stand; without numbers at the origin.</summary>
    public MeshBuilder At(float x = 0, float y = 0, float z = 0) =>
        At(Matrix4x4.CreateTranslation(x, y, z));

    public MeshBuilder At(Matrix4x4 place)
    {
        Place = place;
        return this;
    }

    /// <summary>A hard edge separates what comes now from what came before.</summary>
    public void NewGroup() => group++;

    static int Steps(int count, int least) => Math.Max(least, (int)MathF.Round(count * Detail));

    /// <summary>
    /// The list itself would always double: the largest models then take an array of more than 4 MB, for which
    /// the game stops until all memory is searched.
    /// </summary>
    void MakeRoom(int faces)
    {
        int needed = Triangles.Count + faces;
        int room = Triangles.Capacity;
        if (needed > room)
            Triangles.Capacity = Math.Max(needed, room + Math.Clamp(room, 4, MostNewFaces));
    }

    public void AddTriangle(
        Vector3 a,
        Vector3 b,
        Vector3 c,
        uint colourA,
        uint colourB,
        uint colourC
    )
    {
        MakeRoom(1);
        a = Vector3.Transform(a, Place);
        b = Vector3.Transform(b, Place);
        c = Vector3.Transform(c, Place);
        Triangles.Add(
            new Triangle
            {
                A = a,
                B = b,
                C = c,
                ColourA = colourA,
                ColourB = colourB,
                ColourC = colourC,
                Finish = Finish,
                Group = group,
            }
        );
    }

    public void AddTriangle(Vector3 a, Vector3 b, Vector3 c, uint colour) =>
        AddTriangle(a, b, c, colour, colour, colour);

    public void AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, uint colour)
    {
        if (Recolour != null)
        {
            var normal = Vector3.Normalize(Vector3.Cross(c - a, d - b));
            colour = Recolour((a + b + c + d) / 4, normal, colour);
        }
        AddTriangle(a, b, c, colour);
        AddTriangle(a, c, d, colour);
    }

    public (Vector3 Low, Vector3 High) Bounds()
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var face in Triangles)
        {
            low = Vector3.Min(low, Vector3.Min(face.A, Vector3.Min(face.B, face.C)));
            high = Vector3.Max(high, Vector3.Max(face.A, Vector3.Max(face.B, face.C)));
        }
        return (low, high);
    }

    /// <summary>Moves every corner built so far.</summary>
    public MeshBuilder Warp(Func<Vector3, Vector3> move)
    {
        foreach (ref var triangle in CollectionsMarshal.AsSpan(Triangles))
        {
            triangle.A = move(triangle.A);
            triangle.B = move(triangle.B);
            triangle.C = move(triangle.C);
        }
        return this;
    }

    /// <summary>Gives everything built so far another surface, with colours by place.</summary>
    public MeshBuilder Dye(uint finish, Func<Vector3, uint> colour)
    {
        foreach (ref var triangle in CollectionsMarshal.AsSpan(Triangles))
        {
            triangle.Finish = finish;
            triangle.ColourA = colour(triangle.A);
            triangle.ColourB = colour(triangle.B);
            triangle.ColourC = colour(triangle.C);
        }
        return this;
    }

    /// <summary>Adds a copy of another model.</summary>
    public MeshBuilder Append(MeshBuilder other, Matrix4x4 place)
    {
        int firstGroup = group + 1;
        MakeRoom(other.Triangles.Count);
        foreach (var triangle in other.Triangles)
        {
            var copy = triangle;
            copy.A = Vector3.Transform(copy.A, place);
            copy.B = Vector3.Transform(copy.B, place);
            copy.C = Vector3.Transform(copy.C, place);
            copy.NormalA = TurnNormal(copy.NormalA, place);
            copy.NormalB = TurnNormal(copy.NormalB, place);
            copy.NormalC = TurnNormal(copy.NormalC, place);
            copy.Group += firstGroup;
            Triangles.Add(copy);
            group = Math.Max(group, copy.Group);
        }
        return this;
    }

    static Vector3 TurnNormal(Vector3 normal, in Matrix4x4 place) =>
        normal == default ? default : Vector3.Normalize(Vector3.TransformNormal(normal, place));

    /// <summary>
    /// Faces that meet at less than `crease` degrees share their light. Models are shaped in a
    /// right-handed workshop, the game's world is left-handed: here z changes its sign. What faces
    /// +Z while it is shaped looks at the player who comes along the road. `Placing.InGame` does the
    /// same for single points.
    /// </summary>
    public MeshData Build(float crease = 48) => new MeshWelder(Triangles, crease).Weld();

    /// <summary>The parts so far keep this crease, whatever the model is built with.</summary>
    public MeshBuilder Creased(float crease)
    {
        new MeshWelder(Triangles, crease).Settle();
        return this;
    }

    /// <summary>The same faces, each corner moved: a blend shape for `ToMesh`.</summary>
    public MeshBuilder Moved(Func<Vector3, Vector3> move) =>
        new MeshBuilder().Append(this, Matrix4x4.Identity).Warp(move);

    /// <summary>
    /// One level of detail. Its material slots follow each other; its blend shapes have the faces of
    /// this model in the same order.
    /// </summary>
    public Mesh ToMesh(
        string name,
        float crease = 48,
        params ReadOnlySpan<(string Name, MeshBuilder Shape)> blends
    )
    {
        var forms = new List<List<Triangle>>();
        foreach (var (blend, shape) in blends)
        {
            if (shape.Triangles.Count != Triangles.Count)
                throw new ArgumentException($"\"{blend}\" has other faces than {name}.");
            forms.Add(BySlot(shape.Triangles));
        }
        var welder = new MeshWelder(BySlot(Triangles), crease, forms);
        var level = new MeshLevel(welder.Weld(), 0);
        var blendShapes = new BlendShape[blends.Length];
        for (int i = 0; i < blends.Length; i++)
            blendShapes[i] = new BlendShape(blends[i].Name, welder.PositionsOf(i));
        return new Mesh(name, level) { SlotStarts = welder.SlotStarts, BlendShapes = blendShapes };
    }

    /// <summary>A further level of detail, to be added by `Mesh.With`.</summary>
    public MeshLevel ToLevel(float drawnFrom, float crease = 48)
    {
        var welder = new MeshWelder(BySlot(Triangles), crease);
        return new MeshLevel(welder.Weld(), drawnFrom) { SlotStarts = welder.SlotStarts };
    }

    static List<Triangle> BySlot(List<Triangle> faces) =>
        faces.Exists(face => face.Slot > 0) ? [.. faces.OrderBy(face => face.Slot)] : faces;
}
