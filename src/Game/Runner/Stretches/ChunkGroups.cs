namespace Ashbrand.Game.Runner;

/// <summary>Targets and props.</summary>
public sealed class ChunkGroupDefault : ChunkGroupBase;

/// <summary>Gates.</summary>
public class ChunkGroupDoor : ChunkGroupBase;

/// <summary>Things to pick up.</summary>
public sealed class ChunkCollectable : ChunkGroupBase;
