using Ashbrand.Content.Roads;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Sectors;

/// <summary>
/// Lays a sector out along the road, one stretch after another:
///
/// new SectorBuilder("Orchard", SectorTypes.Level, text)
/// .Targets("c . c . c")
/// .Targets(...)
/// .Place("Gates/Power", 20)
/// .End("Ends/Door");
/// </summary>
public sealed class SectorBuilder
{
    const float RowLength = 2;

    readonly LevelText text;
    readonly SectorBase sector;
    float length;

    public SectorBuilder(string name, SectorTypes type, LevelText text)
    {
        this.text = text;
        sector = Entity.New(name).Add<SectorBase>(it => it.sectorType = type);
    }

    /// <summary>Things of the level text; how they are drawn is said there.</summary>
    public SectorBuilder Targets(string drawing, float rowLength = RowLength)
    {
        var group = TargetStretch.Build<ChunkGroupDefault>(sector.Entity, text, drawing, rowLength);
        Place(group, length);
        length += group.chunkZSize;
        return this;
    }

    /// <summary>
    /// A stretch with a template of its own, as gates or a wheel, so many metres from the beginning. The
    /// drawing has left room for it.
    /// </summary>
    public SectorBuilder Place(string path, float at)
    {
        Place(Load(path).Copy(sector.Entity), at);
        return this;
    }

    /// <summary>
    /// Targets in the midst of a stretch; with an area the sword moves in a way of its own there.
    /// </summary>
    public SectorBuilder Place<T>(string drawing, float rowLength, float at, Action<T>? set = null)
        where T : ChunkGroupBase, new()
    {
        var group = TargetStretch.Build<T>(sector.Entity, text, drawing, rowLength);
        set?.Invoke(group);
        Place(group, at);
        return this;
    }

    void Place(ChunkGroupBase group, float at)
    {
        group.Entity.LocalPosition = Vector3.UnitZ * at;
        sector.chunkGroupList.Add(group);
    }

    static ChunkGroupBase Load(string path) =>
        Catalog.Load<Entity>(path)?.Get<ChunkGroupBase>()
        ?? throw new ArgumentException($"There is no stretch at {path}.");

    /// <summary>The template has a `SectorLevelEndController`. Answers the whole sector.</summary>
    public Entity End(string path)
    {
        var end =
            Catalog.Load<Entity>(path)?.Copy(sector.Entity)
            ?? throw new ArgumentException($"There is no end at {path}.");
        end.LocalPosition = Vector3.UnitZ * length;
        sector.roadLenght = length;
        sector.sectorLevelEndController = end.Get<SectorLevelEndController>();
        // They are built in the order of the road.
        sector.chunkGroupList = [.. sector.chunkGroupList.OrderBy(it => it.Entity.LocalPosition.Z)];
        return sector.Entity;
    }
}
