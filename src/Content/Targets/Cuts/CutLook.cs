namespace Ashbrand.Content.Targets.Cuts;

/// How one kind of target looks while it is cut.
public sealed class CutLook : DataAsset
{
    public Spray Spray;

    /// Light, dark, skin.
    public List<Colour> Colours = [];

    /// Beside a melon.
    public float Size = 1;

    /// The middle, above the ground.
    public Vector3 Middle;

    /// How wildly its parts fly: 1 for what is light.
    public float Lightness = 1;
    public Colour Spark = Colour.Of(0xFFE9A0);
}
