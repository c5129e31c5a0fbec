namespace Ashbrand.Game.Runner;

/// <summary>Stretches that belong together.</summary>
public sealed class ChunkDataBase : DataAsset
{
    public List<ChunkGroupBase> chunkGroupList = [];
    public float delayBetweenGroups;

    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
    public float DelayBetweenGroups => delayBetweenGroups;
}
