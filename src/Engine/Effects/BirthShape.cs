namespace Ashbrand.Engine;

/// <summary>Where particles are born, as wide as `Particles.Extent`.</summary>
public enum BirthShape
{
    Point,
    Ball,
    Box,

    /// <summary>A flat circle across the entity's up axis, and its rim alone.</summary>
    Disc,
    Ring,
}
