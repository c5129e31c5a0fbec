namespace Ashbrand.Game.Runner;

/// <summary>Marks a place or a prop of a stretch.</summary>
public sealed class ChunkTarget : Component;
