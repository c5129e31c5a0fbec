namespace Ashbrand.Content.Shaping;

/// <summary>
/// What things of the forge are made of. The colour goes in, the surface comes with the name.
/// </summary>
public static class Materials
{
    public const int GoldColour = 0xFFC233;

    public static MeshBuilder Gold(this MeshBuilder mesh) => mesh.Paint(GoldColour, .8f, .9f);

    public static MeshBuilder Metal(this MeshBuilder mesh, int colour) =>
        mesh.Paint(colour, .8f, .85f);

    public static MeshBuilder Lacquer(this MeshBuilder mesh, int colour) =>
        mesh.Paint(colour, .6f, .15f);

    public static MeshBuilder Matte(this MeshBuilder mesh, int colour) => mesh.Paint(colour, .22f);

    /// <summary>
    /// A gloss of 1 tells the renderer that this is a cut stone; the glow feeds the bloom only.
    /// </summary>
    public static MeshBuilder Gem(this MeshBuilder mesh, int colour, float glow = .3f) =>
        mesh.Paint(colour, 1, glow: glow);

    public static MeshBuilder Light(this MeshBuilder mesh, int colour) =>
        mesh.Paint(colour, .4f, glow: 1);
}
