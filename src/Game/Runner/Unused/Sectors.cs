/*
 * Holds what level tools need to place stretches and swap props, and opens the state of sectors to
 * callers. A sector keeps a list of `ChunkGroupEditorContainer`, each with one stretch and the
 * limits for its place, and `UpdatePosition` moves that stretch. `SectorManager` gains two short
 * ways to level up, which differ in where the sector type comes from.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Runner;

/// <summary>Where a level tool keeps a stretch.</summary>
public sealed class ChunkGroupEditorContainer
{
    public float roadLenght;
    public float minRoadLenght;
    /// <summary>
    /// May stay null; `UpdatePosition` then changes nothing.
    /// </summary>
    public ChunkGroupBase? chunkGroup;
    public float position;

    public ChunkGroupEditorContainer() { }

    public ChunkGroupEditorContainer(ChunkGroupBase chunkGroup) => this.chunkGroup = chunkGroup;

    /// <summary>Puts the stretch at `position`, or takes the position from where it stands.</summary>
    public void UpdatePosition(bool useDefaultPosition)
    {
        if (chunkGroup == null)
            return;
        // The lower limit is applied last and wins if the two cross: with minRoadLenght 8 and
        // roadLenght 5 the result is 8 whatever the position. The stretch's own Z is taken without
        // limits.
        position = useDefaultPosition
            ? chunkGroup.Entity.Position.Z
            : MathF.Max(MathF.Min(position, roadLenght), minRoadLenght);
        // Also sets X and Y to zero, even when the stretch keeps its Z.
        chunkGroup.Entity.Position = new Vector3(0, 0, position);
    }
}

public sealed partial class SectorBase
{
    public List<ChunkGroupEditorContainer> chunkGroupListEditor = [];

    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
    public float DistanceToPlayer => distanceToPlayer;
    public SectorTypes SectorType => sectorType;
    public bool VerticalSlice => verticalSlice;
}

public sealed partial class SectorDoor
{
    public IReadOnlyList<Material> RoadMaterialList => roadMaterialList;
    public SectorTypes SectorType => sectorType;
}

public sealed partial class SectorManager
{
    public void LevelUpSector(bool triggerLevelStartedEvent) =>
        LevelUpSector(CurrentSectorType, triggerLevelStartedEvent);

    /// <summary>
    /// `TypeOf` sees the total level as it stands before the step up, since the argument is worked
    /// out first.
    /// </summary>
    public void LevelUpSectorByType() =>
        LevelUpSector(TypeOf(TotalSectorLevel), triggerLevelStartedEvent: true);
}

public sealed partial class SectorObjectCreator
{
    public bool CanGeneration
    {
        get => canGeneration;
        set => canGeneration = value;
    }
}

public sealed partial class SectorObjectData
{
    /// <summary>Takes place and values from something that stands on the road already.</summary>
    public SectorObjectData(string resourcePath, Entity placed)
        : this(resourcePath, TransformData.Of(placed), SpawnDataOf(placed)) { }
}

/// <summary>What a level tool is to put in the place of a prop.</summary>
public sealed class ChunkGroupModifierEditorContainer
{
    public ChunkTarget? currentChunkTarget;
    public bool replaceChunk;
    public ChunkTarget? targetChunkTarget;

    public ChunkGroupModifierEditorContainer() { }

    public ChunkGroupModifierEditorContainer(ChunkTarget currentChunkTarget) =>
        this.currentChunkTarget = currentChunkTarget;
}
