namespace Ashbrand.Engine;

/// What a flat particle looks like.
public enum Sprite
{
    /// Soft, with another colour at its edge.
    Glow,
    Ring,

    /// Four points with a white heart.
    Star,

    /// Round, with a sharp edge and a light from above.
    Drop,

    /// A lumpy cloud.
    Smoke,
    Square,
}
