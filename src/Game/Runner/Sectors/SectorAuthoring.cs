namespace Ashbrand.Game.Runner;

/// <summary>Where a level tool keeps a stretch.</summary>
public sealed partial class ChunkGroupEditorContainer
{
    public float roadLenght;
    public float minRoadLenght;
    public ChunkGroupBase? chunkGroup;
    public float position;

    public ChunkGroupEditorContainer() { }

    public ChunkGroupEditorContainer(ChunkGroupBase chunkGroup) => this.chunkGroup = chunkGroup;
}

/// <summary>What a level tool is to put in the place of a prop.</summary>
public sealed class ChunkGroupModifierEditorContainer
{
    public ChunkTarget? currentChunkTarget;
    public bool replaceChunk;
    public ChunkTarget? targetChunkTarget;

    public ChunkGroupModifierEditorContainer() { }

    public ChunkGroupModifierEditorContainer(ChunkTarget currentChunkTarget) =>
        this.currentChunkTarget = currentChunkTarget;
}
