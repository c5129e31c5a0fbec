namespace Ashbrand.Engine;

/// <summary>
/// Softens and tints everything that lies behind its canvas. Multiplying keeps the world colourful;
/// a dark cover would make it grey.
/// </summary>
public sealed class Backdrop : Component
{
    /// <summary>What the picture is multiplied with, above and below.</summary>
    public Colour Top = Colour.White;
    public Colour Bottom = Colour.White;
    public bool Softens = true;

    /// <summary>0 shows the world as it is.</summary>
    public float Share = 1;
}
