namespace Ashbrand.Engine;

/// <summary>What a quad of the canvas shows. The host has a small program for each.</summary>
public enum CanvasShape
{
    Box,
    Shadow,
    Rim,
    Gloss,
    Diamonds,
    Arc,
    Beam,
    Glow,
    Spark,
    Triangle,
    Tail,
    Image,
    Texture,
    Letter,

    /// <summary>No shape of its own: the host changes what was drawn before.</summary>
    Backdrop,
}
