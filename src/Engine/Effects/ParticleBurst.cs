namespace Ashbrand.Engine;

/// Many particles at once, so many seconds after the start.
public readonly record struct ParticleBurst(float At, int Count);
