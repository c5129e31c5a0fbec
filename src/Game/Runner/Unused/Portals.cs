/*
 * Lets callers read where a slicer chunk starts, its stretches and the inside position of a slicer
 * door, and shut the `LazerSword` by growing it to 0.
 */
namespace Ashbrand.Game.Runner;

public sealed partial class EpicSlicerChunk
{
    /// <summary>For the level tools; the game doesn't read it.</summary>
    public List<ChunkGroupEditorContainer> chunkGroupListEditor = [];

    public Entity? StartPos => startPos;
    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
}

public sealed partial class EpicSlicerDoor
{
    public Entity? GetInsidePos => getInsidePos;
}

public sealed partial class LazerSword
{
    public void Close() => Grow(0);
}
