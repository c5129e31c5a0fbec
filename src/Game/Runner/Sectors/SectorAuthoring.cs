namespace Ashbrand.Game.Runner;

/// <summary>Where a level tool keeps a stretch.</summary>
public sealed class ChunkGroupEditorContainer
{
    public float roadLenght;
    public float minRoadLenght;
    public ChunkGroupBase? chunkGroup;
    public float position;

    public ChunkGroupEditorContainer() { }

    public ChunkGroupEditorContainer(ChunkGroupBase chunkGroup) => this.chunkGroup = chunkGroup;

    /// <summary>Puts the stretch at `position`, or takes the position from where it stands.</summary>
    public void UpdatePosition(bool useDefaultPosition)
    {
        if (chunkGroup == null)
            return;
        position = useDefaultPosition
            ? chunkGroup.Entity.Position.Z
            : MathF.Max(MathF.Min(position, roadLenght), minRoadLenght);
        chunkGroup.Entity.Position = new Vector3(0, 0, position);
    }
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
