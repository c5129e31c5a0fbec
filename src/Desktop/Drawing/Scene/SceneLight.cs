namespace Ashbrand.Desktop.Drawing;

/// <summary>Skies for pictures that are not the world.</summary>
static class SceneLight
{
    /// <summary>
    /// For models in panels: brighter than the world, with warm reflections, so that white stays
    /// white and gold does not turn green. No fog.
    /// </summary>
    public static readonly Sky Studio = new()
    {
        SunDirection = new(.4f, 1, -.85f),
        Sunlight = new(.86f, .80f, .70f),
        Shade = new(.52f, .50f, .70f),
        MirrorHorizon = new(1.15f, 1, .92f),
        MirrorTop = new(.72f, .62f, .74f),
        Fog = new(900, 1000, -900, -1000),
    };

    public static Vector3 ToVector(this Colour colour) => new(colour.R, colour.G, colour.B);
}
