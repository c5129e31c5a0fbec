namespace Ashbrand.Game.Runner;

/// Marks a place or a prop of a stretch.
public class ChunkTarget : Component;

/// Marks what stands for another prop.
public class ChunkTargetReplacer : Component;

/// Marks a sector whose buttons the level tools keep alike.
public class SectorButtonSyncroner : Component;
