using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// A mesh on the graphics card, and the lists of its copies that frames use again and again.
/// </summary>
sealed unsafe class CardMesh : IDisposable
{
    const int Attributes = 12;

    /// <summary>The shader sees a stone above .99.</summary>
    const int StoneGloss = 252;

    readonly uint vertexBuffer;
    readonly uint indexBuffer;
    MeshBatch?[] batches = new MeshBatch?[MeshBatch.Kinds];

    /// <summary>Some of its corners belong to cut stones; see `Surface.Pack`.</summary>
    public bool HasStones { get; }

    public uint VertexArray { get; }
    public int IndexCount { get; }

    /// <summary>The frame in which it was drawn last.</summary>
    public long LastUse { get; set; }

    public CardMesh(MeshData data, bool changes = false)
    {
        IndexCount = data.Indices.Length;
        HasStones = Array.Exists(data.Vertices, static corner => (byte)corner.Finish > StoneGloss);
        VertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(VertexArray);
        fixed (Vertex* vertices = data.Vertices)
            vertexBuffer = Rlgl.LoadVertexBuffer(
                vertices,
                data.Vertices.Length * sizeof(Vertex),
                changes
            );
        Rlgl.SetVertexAttribute(0, 3, OpenGl.Float, false, sizeof(Vertex), 0);
        Rlgl.SetVertexAttribute(1, 4, OpenGl.Short, true, sizeof(Vertex), 12);
        Rlgl.SetVertexAttribute(2, 4, OpenGl.UnsignedByte, true, sizeof(Vertex), 20);
        Rlgl.SetVertexAttribute(3, 4, OpenGl.UnsignedByte, true, sizeof(Vertex), 24);
        fixed (ushort* indices = data.Indices)
            indexBuffer = Rlgl.LoadVertexBufferElement(
                indices,
                data.Indices.Length * sizeof(ushort),
                false
            );
        for (uint i = 0; i < Attributes; i++)
            Rlgl.EnableVertexAttribute(i);
        Rlgl.DisableVertexArray();
    }

    public void Change(ReadOnlySpan<Vertex> vertices)
    {
        fixed (Vertex* first = vertices)
            Rlgl.UpdateVertexBuffer(vertexBuffer, first, vertices.Length * sizeof(Vertex), 0);
    }

    /// <summary>`part` 0 is the whole mesh, 1 its first material slot and so on.</summary>
    public MeshBatch BatchOf(int part, int kind, IReadOnlyList<int> slotStarts)
    {
        int index = part * MeshBatch.Kinds + kind;
        if (index >= batches.Length)
            Array.Resize(ref batches, index + MeshBatch.Kinds);
        return batches[index] ??= NewBatch(part, kind, slotStarts);
    }

    MeshBatch NewBatch(int part, int kind, IReadOnlyList<int> slotStarts)
    {
        if (part == 0)
            return new MeshBatch(this, kind, 0, IndexCount);
        int start = slotStarts[part - 1];
        int end = part < slotStarts.Count ? slotStarts[part] : IndexCount;
        return new MeshBatch(this, kind, start, end - start);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(VertexArray);
        Rlgl.UnloadVertexBuffer(vertexBuffer);
        Rlgl.UnloadVertexBuffer(indexBuffer);
    }
}
