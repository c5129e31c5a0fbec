namespace Ashbrand.Engine;

/// <summary>
/// Sun, sky and what shining things mirror. Colours of light are vectors: they may be brighter than
/// white.
/// </summary>
public sealed class Sky : DataAsset
{
    public Colour Top = Colour.Of(0x146BF5);

    /// <summary>Also the colour of the fog.</summary>
    public Colour Horizon = Colour.Of(0xA8E0FF);
    public Colour Below = Colour.Of(0x80A8FA);

    /// <summary>How soon the sky turns from its horizon to its top colour.</summary>
    public float Curve = 5;

    public Vector3 SunDirection = new(.45f, 1, -.35f);
    public Vector3 Sunlight = new(.80f, .73f, .62f);
    public Vector3 Shade = new(.34f, .38f, .58f);
    public Vector3 MirrorHorizon = new(.70f, .92f, 1.05f);
    public Vector3 MirrorTop = new(.10f, .45f, .95f);

    /// <summary>
    /// Distance at which the fog begins and is full, then the same for the height (downwards).
    /// </summary>
    public Vector4 Fog = new(30, 150, -6, -34);
    public int Stars;
}
