namespace Ashbrand.Engine;

/// <summary>Many particles at once, so many seconds after the start.</summary>
public readonly record struct ParticleBurst(float At, int Count);
