namespace Ashbrand.Engine;

/// Values by name. Unknown names are kept and change nothing.
/// "_BaseColor" is the main colour, "_Filler" how far the reached part runs along the model.
public sealed class Material : DataAsset
{
    public static int Id(string name) => throw new NotImplementedException();

    public Colour Colour
    {
        get => GetColour("_BaseColor");
        set => Set("_BaseColor", value);
    }

    public void Set(string name, Colour value) => throw new NotImplementedException();

    public void Set(string name, float value) => throw new NotImplementedException();

    public void Set(int id, float value) => throw new NotImplementedException();

    public void Set(int id, Colour value) => throw new NotImplementedException();

    public Colour GetColour(string name) => throw new NotImplementedException();

    public float GetNumber(string name) => throw new NotImplementedException();
}

/// Shows a mesh at its entity's place.
public sealed class Renderer : Component
{
    public Mesh? Mesh;
    public bool CastsShadow = true;

    /// The assets, seen by every user of them; after the first use of `Own` these are its own.
    public List<Material> Shared = [];

    /// Blend-shape weights, 0 to 100.
    public float[] Weights = [];

    /// A white flash, 0 to 1.
    public float Flash;

    public List<Material> Own => throw new NotImplementedException();
    public int BlendCount => Mesh?.BlendShapes.Count ?? 0;

    public float GetWeight(int index) => throw new NotImplementedException();

    /// An index past the count is skipped.
    public void SetWeight(int index, float weight) => throw new NotImplementedException();
}
