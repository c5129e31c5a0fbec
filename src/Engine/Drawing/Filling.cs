namespace Ashbrand.Engine;

/// <summary>What a material's "_Filler" does to the model that it runs along.</summary>
public sealed class Filling
{
    /// <summary>The values at which nothing and everything is reached; they may fall.</summary>
    public float Empty = .2f;
    public float Full = -1;

    /// <summary>The same for "_FillerReverse", which comes from the other end.</summary>
    public float ReverseEmpty;
    public float ReverseFull = 1;

    /// <summary>Where it runs, in the model's own space; from end to end of the mesh.</summary>
    public Vector3 Axis = Vector3.UnitY;

    /// <summary>The reached part takes this colour, as far as it is opaque, and this much glow.</summary>
    public Colour Colour = Colour.Of(0xFF8A2B);
    public float Glow = .35f;

    /// <summary>The reached part is not drawn any more.</summary>
    public bool Vanishes;

    /// <summary>The share of the way over which it begins.</summary>
    public float Softness = .12f;

    public float ShareOf(float filler) => Share(filler, Empty, Full);

    public float ReverseShareOf(float filler) => Share(filler, ReverseEmpty, ReverseFull);

    static float Share(float value, float empty, float full) =>
        full == empty ? 0 : Math.Clamp((value - empty) / (full - empty), 0, 1);
}
