/*
 * Opens inner state and steps of the runner's classes to callers: stretches, sectors, finales, the
 * player's hand and the sword's bullets. Many members only hand out a field or forward to another
 * method, so a change there shows here at once. Those with logic of their own turn road positions
 * into cells and back, keep a stretch within its limits, or choose which score segments show their
 * numbers. Optional parts such as text fields and the animator are reached with `?.`, so a missing
 * one is passed over in silence.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;
using R3;

namespace Ashbrand.Game.Runner;

// What the classes of this room can do and nobody asks of them.

public abstract partial class ChunkGroupBase
{
    public float ChunkZSize => chunkZSize;

    public Collider? BoxCollider => boxCollider;
}

public sealed partial class BoneData
{
    public bool HaveTransform() => target.IsAlive();
}

public sealed partial class ChunkDataBase
{
    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
}

public sealed partial class ChunkGroupEditorContainer
{
    /// <summary>Puts the stretch at `position`, or takes the position from where it stands.</summary>
    public void UpdatePosition(bool useDefaultPosition)
    {
        // Without a stretch `position` keeps its old value too.
        if (chunkGroup == null)
            return;
        // The upper limit is applied first and the lower one last, so the lower one wins if they
        // cross. With minRoadLenght 10 and roadLenght 100, a position of 130 becomes 100 and one
        // of 4 becomes 10. A position taken from the stretch itself isn't limited.
        position = useDefaultPosition
            ? chunkGroup.Entity.Position.Z
            : MathF.Max(MathF.Min(position, roadLenght), minRoadLenght);
        // X and Y become zero in both cases, so a stretch that stood to the side moves to the
        // middle even when it keeps its Z.
        chunkGroup.Entity.Position = new Vector3(0, 0, position);
    }
}

public sealed partial class DownAreaPattern
{
    /// <summary>
    /// Falls back to the pattern's own entity without a start point. It is read anew on each call,
    /// so the cells follow when the point moves.
    /// </summary>
    Vector3 Start => (startPoint ?? Entity).Position;

    /// <summary>The near left corner of a cell.</summary>
    public Vector3 GetWorldPosition(int x, int y) => Start + new Vector3(x, 0, y) * size;

    /// <summary>The middle of a cell.</summary>
    public Vector3 GetInstantiatePosition(int x, int y) =>
        Start + new Vector3(x + .5f, 0, y + .5f) * size;

    /// <summary>
    /// Undoes `GetWorldPosition`. With Start at (2, 0, 10) and a size of 2, the point (5, 0, 9)
    /// lies 1.5 cells across and -0.5 along, which gives x = 1 and y = -1. Points outside the
    /// pattern get indices too, so a caller has to check the range; height plays no part.
    /// </summary>
    public void GetGridCellPosition(Vector3 world, out int x, out int y)
    {
        // Needs a `size` other than zero, or the division leaves no usable number.
        var way = (world - Start) / size;
        // A bare cast would round towards zero and put -0.5 into cell 0 instead of cell -1.
        x = (int)MathF.Floor(way.X);
        y = (int)MathF.Floor(way.Z);
    }
}

public sealed partial class EpicSlicerChunk
{
    public Entity? StartPos => startPos;

    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
}

public sealed partial class EpicSlicerDoor
{
    public Entity? GetInsidePos => getInsidePos;
}

public sealed partial class FollowList<T>
{
    /// <summary>The list without the changes that are still waiting.</summary>
    public List<T> PureCurrentList => current;

    /// <summary>
    /// An empty list gives the default of T, null for a class, instead of drawing from nothing.
    /// </summary>
    public T? GetRandomItem() => CurrentList.Count == 0 ? default : current.VlRandomItem();
}

public sealed partial class HeatManager
{
    public void SetHeat(int count) => currentHeat = count;

    /// <summary>
    /// Raises only `increasedHeat`; `currentHeat`, which `SetHeat` overwrites, isn't touched here.
    /// </summary>
    public void AddHeat(int count) => increasedHeat += count;
}

public sealed partial class HighScoreSegment
{
    public void ResetTextRotation() => Tilt(0);

    /// <summary>
    /// Takes the name and the score out of sight, while `ShowNumbers` brings back the score alone.
    /// </summary>
    public void RemoveNumbers()
    {
        nameField?.Entity.Shown = false;
        scoreField?.Entity.Shown = false;
    }

    public void ShowNumbers() => scoreField?.Entity.Shown = true;
}

public sealed partial class HorizontalChunkHighScore
{
    /// <summary>Shows the numbers of all segments; the names can be seen already.</summary>
    public void ShowNumbers()
    {
        // `IsTenth` goes by the index, so the order of the list decides which segments are left
        // out.
        for (int i = 0; i < firstScoreSegments.Count; i++)
            if (!IsTenth(i))
                firstScoreSegments[i].ShowNumbers();
    }
}

public sealed partial class HorizontalSwerveInputController
{
    public float XBound
    {
        get => xBound;
        set => xBound = value;
    }
}

public sealed partial class InfiniteMainTarget
{
    public void CalculateForHorizontalHighScoreSegmentMovement() => finales.RideCorridor();
}

public sealed partial class LazerSword
{
    /// <summary>
    /// Closing is growing to 0, so it takes the same path as other calls of `Grow`.
    /// </summary>
    public void Close() => Grow(0);
}

public sealed partial class NewSwordHighScore
{
    /// <summary>
    /// Without a parent root the component's own entity is hidden, with all that hangs on it.
    /// </summary>
    public void HideClusters() => (parentRoot ?? Entity).Shown = false;

    public void ShowClusters() => (parentRoot ?? Entity).Shown = true;
}

public sealed partial class Player
{
    /// <summary>
    /// Takes out every entry of this type, duplicates included; a type that isn't there changes
    /// nothing.
    /// </summary>
    public void RemoveSwordPart(SwordPartsType type) =>
        partLevels.RemoveAll(part => part.Type == type);
}

public sealed partial class PlayerHand
{
    /// <summary>
    /// The pose flags live in `poses`; the hand keeps no copy that could fall behind.
    /// </summary>
    public bool PatternCutActive => poses.PatternCutActive;

    public bool VerticalRotationActive => poses.VerticalRotationActive;

    public bool SharpenerActive => poses.SharpenerActive;

    public Entity? SwordSpawnRoot => swordSpawnRoot;

    public Animator? HandAnimator => handAnimator;

    public void PlayIdle()
    {
        // With `useSwerveSlice` the animator gets no trigger from here.
        if (!useSwerveSlice)
            handAnimator?.Trigger("Idle");
    }

    public void StopSwingLoop() => SetSwinging(false);

    public void OpenPatternCut() => poses.OpenPatternCut();

    public void OpenPatternCutForBonus() => poses.OpenPatternCutForBonus();

    public void ClosePattenCut() => poses.ClosePattenCut();

    public void OpenSharpener() => poses.OpenSharpener();

    public void CloseSharpener() => poses.CloseSharpener();
}

public sealed partial class RoadBase
{
    public Renderer? SideRenderer => sideRenderer;

    public Entity? RoadTransform => roadTransform;
}

public sealed partial class SectorBase
{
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
    /// <summary>
    /// Stays with the present sector type, whereas `LevelUpSectorByType` works the type out from
    /// the total level.
    /// </summary>
    public void LevelUpSector(bool triggerLevelStartedEvent) =>
        LevelUpSector(CurrentSectorType, triggerLevelStartedEvent);

    /// <summary>
    /// The type is worked out before the call, thus from the total level as it stands before the
    /// step up.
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

public sealed partial class SwordBullet
{
    public int Damage => damage;
}

public sealed partial class SwordBulletCreator
{
    public void Initialize(Entity newMuzzle)
    {
        // Has to come before `Initialize`, which would otherwise run with the old muzzle.
        muzzle = newMuzzle;
        Initialize();
    }
}
