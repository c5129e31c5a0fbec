using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>One level of the run: stretches of road in a row, and an end.</summary>
public sealed partial class SectorBase : Component
{
    /// <summary>Groups are built one by one, so that a long sector never stops a frame.</summary>
    const float SecondsBetweenGroups = .2f;

    /// <summary>The stretches, in the order of the road.</summary>
    public List<ChunkGroupBase> chunkGroupList = [];

    /// <summary>Length of the road in metres.</summary>
    public float roadLenght;

    public SectorLevelEndController? sectorLevelEndController;

    /// <summary>How far ahead of the player it begins.</summary>
    public float distanceToPlayer = 10;
    public SectorTypes sectorType;

    /// <summary>The sword cuts downwards all the way.</summary>
    public bool verticalSlice;

    Sequence? building;
    bool isCovered;

    protected override void OnSwitchedOff() => building.Stop();

    /// <summary>
    /// The first one of a scene: what is in sight stands there before the picture lights up.
    /// </summary>
    public void BuildBehindCover()
    {
        isCovered = true;
        BuildSector();
        isCovered = false;
    }

    public void BuildSector()
    {
        PlacePlayer();
        SpawnGroups();
    }

    /// <summary>Builds the end: a finale, or the door to a sector of that type.</summary>
    public void SetSectorDoor(SectorTypes targetSectorType) =>
        sectorLevelEndController?.Build(targetSectorType);

    public void SpawnGroups()
    {
        building.Stop();
        building = Sequence.New();
        foreach (var group in chunkGroupList)
            if (isCovered && group.IsInSight)
                BuildAtOnce(group);
            else
                building.Then(Tween.Delay(SecondsBetweenGroups, () => Build(group)));
    }

    static void BuildAtOnce(ChunkGroupBase group)
    {
        group.IsBehindCover = true;
        group.Build();
    }

    static void Build(ChunkGroupBase group)
    {
        if (group.IsAlive())
            group.Build();
    }

    /// <summary>Puts the sector in front of the player, who stays where he is.</summary>
    public void PlacePlayer()
    {
        if (Singleton.Get<Player>() is { } player)
            Entity.SetZ(player.Entity.Position.Z + distanceToPlayer);
    }
}
