namespace Ashbrand.Game.Runner;

/// <summary>Marks a place or a prop of a stretch.</summary>
public class ChunkTarget : Component;

/// <summary>Marks what stands for another prop.</summary>
public class ChunkTargetReplacer : Component;

/// <summary>Marks a sector whose buttons the level tools keep alike.</summary>
public class SectorButtonSyncroner : Component;
