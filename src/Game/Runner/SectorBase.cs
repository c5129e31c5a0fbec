using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// One level of the run: stretches of road in a row, and an end.
public class SectorBase : Component
{
    /// So that the building of a long sector never stops a frame.
    const float SecondsBetweenGroups = .2f;

    /// In the order of the road.
    public List<ChunkGroupBase> chunkGroupList = [];

    /// For authoring.
    public float roadLenght;
    public List<ChunkGroupEditorContainer> chunkGroupListEditor = [];

    public SectorLevelEndController? sectorLevelEndController;

    /// How far ahead of the player it begins.
    public float distanceToPlayer = 10;
    public SectorTypes sectorType;

    /// The sword cuts downwards all the way.
    public bool verticalSlice;

    Sequence? building;

    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
    public float DistanceToPlayer => distanceToPlayer;
    public SectorTypes SectorType => sectorType;
    public bool VerticalSlice => verticalSlice;

    protected override void OnSwitchedOff() => building.Stop();

    public virtual void BuildSector()
    {
        PlacePlayer();
        SpawnGroups();
    }

    /// The end depends on what comes next.
    public virtual void SetSectorDoor(SectorTypes targetSectorType) =>
        sectorLevelEndController?.Build(targetSectorType);

    public virtual void SpawnGroups()
    {
        building.Stop();
        building = Sequence.New();
        foreach (var group in chunkGroupList)
            building.Then(Tween.Delay(SecondsBetweenGroups, () => Build(group)));
    }

    static void Build(ChunkGroupBase group)
    {
        if (group.IsAlive())
            group.Build();
    }

    /// The road comes to the player.
    public virtual void PlacePlayer()
    {
        if (Singleton.Get<Player>() is { } player)
            Entity.SetZ(player.Entity.Position.Z + distanceToPlayer);
    }
}
