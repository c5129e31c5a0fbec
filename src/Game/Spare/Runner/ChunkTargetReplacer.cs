namespace Ashbrand.Game.Runner;

/// <summary>Marks what stands for another prop. Nobody calls it.</summary>
public sealed class ChunkTargetReplacer : Component;
