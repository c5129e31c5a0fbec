using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// All copies of meshes that one picture shows. `Clear`, `Add` everything, `Send`, then `Draw` look
/// by look.
/// </summary>
sealed unsafe class MeshList
{
    const uint FirstCopyAttribute = 4;
    const int FloatAttributes = 3;

    /// <summary>
    /// Without a graphics card the drawing begins when it is asked for: the other cores would wait, and
    /// what they are to do would fill megabytes that the system has to give in every frame.
    /// </summary>
    const int TrianglesAtOnce = 20_000;

    /// <summary>What is hidden behind them then costs no light.</summary>
    static readonly Comparison<MeshBatch> nearestFirst = static (a, b) =>
        a.Distance.CompareTo(b.Distance);

    readonly List<MeshBatch> batches = [];
    MeshCopy[] all = new MeshCopy[1024];
    uint buffer;
    int room;
    int total;

    public Vector3 Eye { get; set; }

    public void Clear()
    {
        foreach (var batch in batches)
            batch.Clear();
        batches.Clear();
        total = 0;
    }

    /// <summary>`part` 0 is the whole mesh, 1 its first material slot and so on.</summary>
    public ref MeshCopy Add(
        CardMesh mesh,
        MeshLook look,
        in Matrix4x4 place,
        int part,
        IReadOnlyList<int> slotStarts
    )
    {
        if (look == MeshLook.Plain && mesh.HasStones)
            look = MeshLook.Stone;
        bool isMirrored = place.GetDeterminant() < 0;
        var batch = mesh.BatchOf(part, MeshBatch.KindOf(look, isMirrored), slotStarts);
        float distance = Vector3.DistanceSquared(place.Translation, Eye);
        if (batch.Count == 0)
        {
            batches.Add(batch);
            batch.Distance = distance;
        }
        batch.Distance = MathF.Min(batch.Distance, distance);
        total++;
        return ref batch.Add();
    }

    /// <summary>One buffer holds the copies of all meshes.</summary>
    public void Send()
    {
        if (total > all.Length)
            Array.Resize(ref all, total * 2);
        batches.Sort(nearestFirst);
        int start = 0;
        foreach (var batch in batches)
        {
            batch.Start = start;
            batch.Copies.CopyTo(all.AsSpan(start));
            start += batch.Count;
        }
        MakeRoom(total);
        fixed (MeshCopy* first = all)
            Rlgl.UpdateVertexBuffer(buffer, first, total * sizeof(MeshCopy), 0);
    }

    void MakeRoom(int count)
    {
        if (count <= room)
            return;
        if (buffer != 0)
            Rlgl.UnloadVertexBuffer(buffer);
        room = Math.Max(1024, count * 2);
        buffer = Rlgl.LoadVertexBuffer(null, room * sizeof(MeshCopy), true);
    }

    public bool Has(MeshLook look)
    {
        foreach (var batch in batches)
            if (batch.Look == look)
                return true;
        return false;
    }

    /// <summary>With the shader that is in use.</summary>
    public void Draw(MeshLook look)
    {
        bool isMirrored = false;
        // The sun's view is right-handed.
        bool isSun = look == MeshLook.Shadow;
        int triangles = 0;
        OpenGl.ShowClockwise(!isSun);
        foreach (var batch in batches)
        {
            if (batch.Look != look || batch.IndexCount == 0)
                continue;
            if (batch.IsMirrored != isMirrored)
                OpenGl.ShowClockwise(isMirrored != isSun);
            isMirrored = batch.IsMirrored;
            Rlgl.EnableVertexArray(batch.Mesh.VertexArray);
            Rlgl.EnableVertexBuffer(buffer);
            DescribeCopies(batch.Start * sizeof(MeshCopy));
            Rlgl.DrawVertexArrayElementsInstanced(
                batch.FirstIndex,
                batch.IndexCount,
                null,
                batch.Count
            );
            triangles += batch.IndexCount / 3 * batch.Count;
            if (triangles <= TrianglesAtOnce)
                continue;
            OpenGl.Flush();
            triangles = 0;
        }
        OpenGl.ShowClockwise(false);
        Rlgl.DisableVertexArray();
    }

    static void DescribeCopies(int start)
    {
        for (uint i = 0; i < FloatAttributes; i++)
            Describe(FirstCopyAttribute + i, OpenGl.Float, start + (int)i * 16);
        Describe(7, OpenGl.UnsignedByte, start + 48);
        Describe(8, OpenGl.UnsignedByte, start + 52);
        Describe(9, OpenGl.Float, start + 56);
        Describe(10, OpenGl.Float, start + 72);
        Describe(11, OpenGl.UnsignedByte, start + 88);
    }

    /// <summary>The attribute moves on once a copy, not once a vertex.</summary>
    static void Describe(uint attribute, int type, int offset)
    {
        bool isShare = type == OpenGl.UnsignedByte;
        Rlgl.SetVertexAttribute(attribute, 4, type, isShare, sizeof(MeshCopy), offset);
        Rlgl.SetVertexAttributeDivisor(attribute, 1);
    }
}
