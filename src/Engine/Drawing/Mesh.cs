using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// One corner as the graphics card wants it; the normal counts from -32767 to 32767.
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Position;
    public short NormalX;
    public short NormalY;
    public short NormalZ;
    public short Unused;

    /// From `Tint.Of`.
    public uint Colour;

    /// From `Surface.Pack`.
    public uint Finish;
}

/// The corners and triangles of one level of detail. Triangles run clockwise seen from outside,
/// since the space is left-handed.
public sealed record MeshData(Vertex[] Vertices, ushort[] Indices, Vector3 Min, Vector3 Max);

/// One level of detail, drawn from this distance on.
public readonly record struct MeshLevel(MeshData Data, float DrawnFrom)
{
    /// Where each material slot begins in its indices.
    public IReadOnlyList<int> SlotStarts { get; init; } = [0];
}

/// A second position for every corner of the finest level: a blend shape at 100.
public sealed record BlendShape(string Name, Vector3[] Positions);

/// A shape that renderers share. It is made in code and never changes.
public sealed class Mesh
{
    readonly Lazy<Mesh>? later;
    readonly MeshLevel[] levels = [];
    readonly IReadOnlyList<BlendShape> blendShapes = [];
    readonly IReadOnlyList<int> slotStarts = [0];

    public Mesh(string name, params MeshLevel[] levels)
    {
        Name = name;
        this.levels = levels;
    }

    /// Made when somebody first looks at it, on any thread: of a catalogue with hundreds of models
    /// most are never seen.
    public Mesh(string name, Func<Mesh> make)
    {
        Name = name;
        later = new Lazy<Mesh>(make);
    }

    public string Name { get; }

    /// Finest first; the last one casts the shadow.
    public MeshLevel[] Levels => later?.Value.Levels ?? levels;

    public MeshData Finest => Levels[0].Data;

    public IReadOnlyList<BlendShape> BlendShapes
    {
        get => later?.Value.BlendShapes ?? blendShapes;
        init => blendShapes = value;
    }

    /// How many material slots its triangles use; see `SlotStarts`.
    public int SlotCount => SlotStarts.Count;

    /// Where each material slot begins in the indices of the finest level.
    public IReadOnlyList<int> SlotStarts
    {
        get => later?.Value.SlotStarts ?? slotStarts;
        init => slotStarts = value;
    }

    /// The same mesh, with simpler ones for the distance.
    public Mesh With(params ReadOnlySpan<MeshLevel> farther) =>
        new(Name, [.. Levels, .. farther]) { BlendShapes = BlendShapes, SlotStarts = SlotStarts };

    public Vector3 Min => Finest.Min;
    public Vector3 Max => Finest.Max;
    public int VertexCount => Finest.Vertices.Length;
    public int TriangleCount => Finest.Indices.Length / 3;
}
