/*
 * Keeps a list of stretches and a delay between them as asset data.
 */
namespace Ashbrand.Game.Runner;

/// <summary>Stretches that belong together.</summary>
public sealed partial class ChunkDataBase : DataAsset
{
    public List<ChunkGroupBase> chunkGroupList = [];
    public float delayBetweenGroups;
}
