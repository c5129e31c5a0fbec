namespace Ashbrand.Engine;

/// <summary>What a flat particle looks like.</summary>
public enum Sprite
{
    /// <summary>Soft, with another colour at its edge.</summary>
    Glow,
    Ring,

    /// <summary>Four points with a white heart.</summary>
    Star,

    /// <summary>Round, with a sharp edge and a light from above.</summary>
    Drop,

    /// <summary>A lumpy cloud.</summary>
    Smoke,
    Square,
}
