namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Brings meshes to the graphics card when they are first seen, and takes those away that nobody
/// has seen for long.
/// </summary>
sealed class MeshStore
{
    const int FramesBetweenSweeps = 600;
    const int FramesKept = 3600;

    readonly Dictionary<MeshData, CardMesh> meshes = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<Mesh, MorphedMesh> morphed = [];
    readonly List<MeshData> unused = [];

    public long Frame { get; private set; }

    public CardMesh Of(MeshData data)
    {
        if (!meshes.TryGetValue(data, out var mesh))
            meshes[data] = mesh = new CardMesh(data);
        mesh.LastUse = Frame;
        return mesh;
    }

    /// <summary>With its blend shapes; null when the weights leave it as it is.</summary>
    public CardMesh? Of(Mesh mesh, ReadOnlySpan<float> weights)
    {
        if (!MorphedMesh.Changes(mesh, weights))
            return null;
        if (!morphed.TryGetValue(mesh, out var forms))
            morphed[mesh] = forms = new MorphedMesh(mesh);
        return forms.With(weights, Frame);
    }

    public void BeginFrame()
    {
        Frame++;
        if (Frame % FramesBetweenSweeps == 0)
            Sweep();
    }

    void Sweep()
    {
        foreach (var (data, mesh) in meshes)
            if (Frame - mesh.LastUse > FramesKept)
                unused.Add(data);
        foreach (var data in unused)
        {
            meshes[data].Dispose();
            meshes.Remove(data);
        }
        unused.Clear();
        foreach (var (mesh, forms) in morphed)
            if (Frame - forms.LastUse > FramesKept)
            {
                forms.Dispose();
                // Removing is allowed while a dictionary is walked.
                morphed.Remove(mesh);
            }
    }
}
