/*
 * Turns a drawing into a stretch under an entity: a root that carries the group and its creator,
 * and a child that is the key for the encoded targets.
 */
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Roads;

/// <summary>A stretch of road with things of the level text.</summary>
static class TargetStretch
{
    public static T Build<T>(Entity under, LevelText text, string drawing, float rowLength)
        where T : ChunkGroupBase, new()
    {
        var root = Entity.New("Targets", under);
        var things = Entity.New("Things", root);
        var group = root.Add<T>();
        // Write sets things at half rows, so five rows of length 1 make a stretch of 5 with its
        // last things at 4.5.
        group.chunkZSize = LevelText.RowsOf(drawing).Length * rowLength;
        group.sectorObjectCreator = root.Add<SectorObjectCreator>(creator =>
            creator.sliceTargetDataToParentDict[things] = new()
            {
                ValueList = text.Write(drawing, rowLength),
            }
        );
        if (group is ChunkGroupArea)
            group.boxCollider = root.Add<Collider>(box => box.IsSensor = true);
        else
            group.AddEnd();
        return group;
    }
}
