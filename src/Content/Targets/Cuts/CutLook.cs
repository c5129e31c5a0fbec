namespace Ashbrand.Content.Targets.Cuts;

/// <summary>How one kind of target looks while it is cut.</summary>
public sealed class CutLook : DataAsset
{
    public Spray Spray;

    /// <summary>The colours of the spray: light, dark, skin.</summary>
    public List<Colour> Colours = [];

    /// <summary>Size of the spray; 1 suits a melon.</summary>
    public float Size = 1;

    /// <summary>The middle of the target, above the ground.</summary>
    public Vector3 Middle;

    /// <summary>How wildly its parts fly: 1 for what is light.</summary>
    public float Lightness = 1;
    public Colour Spark = Colour.Of(0xFFE9A0);
}
