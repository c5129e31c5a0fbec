namespace Ashbrand.Content.Targets.Cuts;

/// <summary>How one kind of target looks while it is cut.</summary>
public sealed class CutLook : DataAsset
{
    public Spray Spray;

    /// <summary>Light, dark, skin.</summary>
    public List<Colour> Colours = [];

    /// <summary>Beside a melon.</summary>
    public float Size = 1;

    /// <summary>The middle, above the ground.</summary>
    public Vector3 Middle;

    /// <summary>How wildly its parts fly: 1 for what is light.</summary>
    public float Lightness = 1;
    public Colour Spark = Colour.Of(0xFFE9A0);
}
