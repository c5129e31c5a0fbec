namespace Ashbrand.Game.Runner;

/// Targets and props.
public class ChunkGroupDefault : ChunkGroupBase;

/// Gates.
public class ChunkGroupDoor : ChunkGroupBase;

/// Things to pick up.
public class ChunkCollectable : ChunkGroupBase;
