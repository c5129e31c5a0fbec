using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// <summary>One corner as the graphics card wants it; the normal counts from -32767 to 32767.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Position;
    public short NormalX;
    public short NormalY;
    public short NormalZ;
    public short Unused;

    /// <summary>From `Tint.Of`.</summary>
    public uint Colour;

    /// <summary>From `Surface.Pack`.</summary>
    public uint Finish;
}

/// <summary>
/// The corners and triangles of one level of detail. Triangles run clockwise seen from outside,
/// since the space is left-handed.
/// </summary>
public sealed record MeshData(Vertex[] Vertices, ushort[] Indices, Vector3 Min, Vector3 Max);

/// <summary>One level of detail, drawn from this distance on.</summary>
public readonly record struct MeshLevel(MeshData Data, float DrawnFrom)
{
    /// <summary>Where each material slot begins in its indices.</summary>
    public IReadOnlyList<int> SlotStarts { get; init; } = [0];
}

/// <summary>A second position for every corner of the finest level: a blend shape at 100.</summary>
public sealed record BlendShape(string Name, Vector3[] Positions);

/// <summary>A shape that renderers share. It is made in code and never changes.</summary>
public sealed class Mesh
{
    readonly Lazy<Mesh>? later;
    Task? making;
    readonly MeshLevel[] levels = [];
    readonly IReadOnlyList<BlendShape> blendShapes = [];
    readonly IReadOnlyList<int> slotStarts = [0];

    public Mesh(string name, params MeshLevel[] levels)
    {
        Name = name;
        this.levels = levels;
    }

    /// <summary>
    /// Made when somebody first looks at it, on any thread: of a catalogue with hundreds of models
    /// most are never seen.
    /// </summary>
    public Mesh(string name, Func<Mesh> make)
    {
        Name = name;
        later = new Lazy<Mesh>(make);
    }

    public string Name { get; }

    /// <summary>Otherwise the first look at it takes a while.</summary>
    public bool IsMade => later?.IsValueCreated ?? true;

    /// <summary>Ends when it is made, which another thread begins now. One that fails is never made.</summary>
    public Task Make() =>
        IsMade
            ? Task.CompletedTask
            : making ??= Task.Run(() => Loop.Guard(() => _ = later!.Value, $"Model {Name}"));

    /// <summary>Finest first; the last one casts the shadow.</summary>
    public MeshLevel[] Levels => later?.Value.Levels ?? levels;

    public MeshData Finest => Levels[0].Data;

    public IReadOnlyList<BlendShape> BlendShapes
    {
        get => later?.Value.BlendShapes ?? blendShapes;
        init => blendShapes = value;
    }

    /// <summary>How many material slots its triangles use; see `SlotStarts`.</summary>
    public int SlotCount => SlotStarts.Count;

    /// <summary>Where each material slot begins in the indices of the finest level.</summary>
    public IReadOnlyList<int> SlotStarts
    {
        get => later?.Value.SlotStarts ?? slotStarts;
        init => slotStarts = value;
    }

    /// <summary>The same mesh, with simpler ones for the distance.</summary>
    public Mesh With(params ReadOnlySpan<MeshLevel> farther) =>
        new(Name, [.. Levels, .. farther]) { BlendShapes = BlendShapes, SlotStarts = SlotStarts };

    public Vector3 Min => Finest.Min;
    public Vector3 Max => Finest.Max;
    public int VertexCount => Finest.Vertices.Length;
}
