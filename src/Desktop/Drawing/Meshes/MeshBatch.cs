namespace Ashbrand.Desktop.Drawing;

/// <summary>How a copy is drawn, which decides about its shader.</summary>
enum MeshLook
{
    Plain,

    /// <summary>With cut stones on it, whose light takes long to find.</summary>
    Stone,
    Filled,
    Clear,
    Shadow,
}

/// <summary>Copies of one mesh, or of one of its material slots, that are drawn with one call.</summary>
sealed class MeshBatch(CardMesh mesh, int kind, int firstIndex, int indexCount)
{
    /// <summary>Each look exists twice: mirrored copies show the other side of their triangles.</summary>
    public const int Kinds = 10;

    MeshCopy[] copies = new MeshCopy[4];

    public CardMesh Mesh => mesh;
    public MeshLook Look => (MeshLook)(kind / 2);
    public bool IsMirrored => kind % 2 == 1;

    /// <summary>Of the nearest copy, squared.</summary>
    public float Distance { get; set; }
    public int FirstIndex => firstIndex;
    public int IndexCount => indexCount;
    public int Count { get; private set; }

    /// <summary>Where its copies start in the buffer that all batches share.</summary>
    public int Start { get; set; }

    public ReadOnlySpan<MeshCopy> Copies => copies.AsSpan(0, Count);

    public static int KindOf(MeshLook look, bool isMirrored) =>
        (int)look * 2 + (isMirrored ? 1 : 0);

    public ref MeshCopy Add()
    {
        if (Count == copies.Length)
            Array.Resize(ref copies, Count * 2);
        return ref copies[Count++];
    }

    public void Clear() => Count = 0;
}
