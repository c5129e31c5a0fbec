using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Sectors;

/// Lays a sector out along the road, one stretch after another:
///
///     new SectorBuilder("Orchard", SectorTypes.Level, text)
///         .Targets("c . c . c")
///         .Group("Gates/Power")
///         .Targets(...)
///         .End("Ends/Door");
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

    /// Things of the level text; how they are drawn is said there.
    public SectorBuilder Targets(string drawing, float rowLength = RowLength)
    {
        var root = Entity.New("Targets", sector.Entity);
        var things = Entity.New("Things", root);
        var group = root.Add<ChunkGroupDefault>();
        group.chunkZSize = LevelText.RowsOf(drawing).Length * rowLength;
        group.sectorObjectCreator = root.Add<SectorObjectCreator>(creator =>
            creator.sliceTargetDataToParentDict[things] = new()
            {
                ValueList = text.Write(drawing, rowLength),
            }
        );
        AddEnd(group);
        return Append(group);
    }

    /// A stretch with a template of its own: gates, a wheel, a portal.
    public SectorBuilder Group(string path) => Append(Load(path).Copy(sector.Entity));

    static ChunkGroupBase Load(string path) =>
        Catalog.Load<Entity>(path)?.Get<ChunkGroupBase>()
        ?? throw new ArgumentException($"There is no stretch at {path}.");

    /// Empty road.
    public SectorBuilder Gap(float metres)
    {
        length += metres;
        return this;
    }

    SectorBuilder Append(ChunkGroupBase group)
    {
        group.Entity.LocalPosition = Vector3.UnitZ * length;
        length += group.chunkZSize;
        sector.chunkGroupList.Add(group);
        return this;
    }

    /// What lies behind the player is found by its far end.
    static void AddEnd(ChunkGroupBase group) =>
        group.boxCollider = group.Entity.Add<Collider>(end =>
        {
            end.IsSensor = true;
            end.Shape = new Box { Size = new Vector3(Models.RoadModel.HalfWidth * 2, 1, .1f) };
            end.Centre = Vector3.UnitZ * group.chunkZSize;
        });

    /// The template has a `SectorLevelEndController`. Answers the whole sector.
    public Entity End(string path)
    {
        var end =
            Catalog.Load<Entity>(path)?.Copy(sector.Entity)
            ?? throw new ArgumentException($"There is no end at {path}.");
        end.LocalPosition = Vector3.UnitZ * length;
        sector.roadLenght = length;
        sector.sectorLevelEndController = end.Get<SectorLevelEndController>();
        return sector.Entity;
    }
}
