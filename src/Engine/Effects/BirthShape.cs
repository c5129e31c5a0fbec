namespace Ashbrand.Engine;

/// Where particles are born, as wide as `Particles.Extent`.
public enum BirthShape
{
    Point,
    Ball,
    Box,

    /// A flat circle across the entity's up axis, and its rim alone.
    Disc,
    Ring,
}
