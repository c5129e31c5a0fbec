/*
 * Holds a list of stretches and the delay between them, and offers both through getters as well.
 */
namespace Ashbrand.Game.Runner;

/// Stretches that belong together.
public class ChunkDataBase : DataAsset
{
    public List<ChunkGroupBase> chunkGroupList = [];
    public float delayBetweenGroups;

    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
    public float DelayBetweenGroups => delayBetweenGroups;
}
