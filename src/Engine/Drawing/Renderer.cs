namespace Ashbrand.Engine;

/// <summary>Shows a mesh at its entity's place.</summary>
public sealed class Renderer : Component
{
    public Mesh? Mesh;
    public bool CastsShadow = true;

    /// <summary>
    /// One for each material slot of the mesh, or a single one for all: the assets, seen by every user of
    /// them. After the first use of `Own` these are its own.
    /// </summary>
    public List<Material> Shared = [];

    /// <summary>Blend-shape weights, 0 to 100.</summary>
    public float[] Weights = [];

    /// <summary>A white flash, 0 to 1.</summary>
    public float Flash;

    /// <summary>Radius of the soft shade on the ground below it, in metres; 0 for none.</summary>
    public float GroundShade;

    /// <summary>
    /// Its own materials, which may be changed without touching those of others. Either list can be
    /// replaced whole.
    /// </summary>
    public List<Material> Own
    {
        get
        {
            int slots = Math.Max(1, Mesh?.SlotCount ?? 1);
            while (Shared.Count < slots)
                Shared.Add(Shared.Count == 1 ? Shared[0] : new Material());
            TakeMaterials(withAssets: true);
            return Shared;
        }
        set => Shared = value;
    }

    public int BlendCount => Mesh?.BlendShapes.Count ?? 0;

    public float GetWeight(int index) =>
        index >= 0 && index < Weights.Length && index < BlendCount ? Weights[index] : 0;

    /// <summary>An index past the count is skipped.</summary>
    public void SetWeight(int index, float weight)
    {
        // Nothing to change, and no reason to make a mesh that nobody has seen yet.
        if (weight == 0 && Weights.Length == 0)
            return;
        if (index < 0 || index >= BlendCount)
            return;
        if (Weights.Length < BlendCount)
            Array.Resize(ref Weights, BlendCount);
        Weights[index] = weight;
    }

    /// <summary>The copy of a living renderer must not change the materials of its model.</summary>
    protected internal override void OnCreated() => TakeMaterials(withAssets: false);

    void TakeMaterials(bool withAssets)
    {
        for (int i = 0; i < Shared.Count; i++)
        {
            var material = Shared[i];
            if (material.Owner != this && (withAssets || material.Owner != null))
                Shared[i] = material.CopyFor(this);
        }
    }

    protected internal override void OnSwitchedOn() => Stage.Renderers.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Renderers.Remove(this);
}
