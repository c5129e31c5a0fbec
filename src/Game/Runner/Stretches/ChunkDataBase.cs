namespace Ashbrand.Game.Runner;

/// <summary>Stretches that belong together.</summary>
public class ChunkDataBase : DataAsset
{
    public List<ChunkGroupBase> chunkGroupList = [];
    public float delayBetweenGroups;

    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
    public float DelayBetweenGroups => delayBetweenGroups;
}
