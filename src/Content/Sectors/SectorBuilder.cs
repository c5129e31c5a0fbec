using Ashbrand.Content.Roads;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Sectors;

/// <summary>
/// Lays a sector out along the road, one stretch after another:
///
/// new SectorBuilder("Orchard", SectorTypes.Level, text)
/// .Targets("c . c . c")
/// .Group("Gates/Power")
/// .Targets(...)
/// .End("Ends/Door");
///
/// What stands in the midst of a stretch that left room for it is put there with `Place`.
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
    public SectorBuilder Targets(string drawing, float rowLength = RowLength) =>
        Append(TargetStretch.Build<ChunkGroupDefault>(sector.Entity, text, drawing, rowLength));

    /// <summary>A stretch with a template of its own: gates, a wheel, a portal.</summary>
    public SectorBuilder Group(string path) => Append(Load(path).Copy(sector.Entity));

    /// <summary>Empty road.</summary>
    public SectorBuilder Gap(float metres)
    {
        length += metres;
        return this;
    }

    SectorBuilder Append(ChunkGroupBase group)
    {
        Place(group, length);
        length += group.chunkZSize;
        return this;
    }

    /// <summary>So many metres from the beginning of the sector.</summary>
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
