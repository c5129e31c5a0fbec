namespace Ashbrand.Engine;

/// Softens and tints everything that lies behind its canvas. Multiplying keeps the world colourful;
/// a dark cover would make it grey.
public sealed class Backdrop : Component
{
    /// What the picture is multiplied with, above and below.
    public Colour Top = Colour.White;
    public Colour Bottom = Colour.White;
    public bool Softens = true;

    /// 0 shows the world as it is.
    public float Share = 1;
}
