using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Runner;

// ---- the run ----

public sealed record PlayerStunnedREvent(float StunPower, float Duration) : ReactiveGameEvent;

/// <summary>The name is one of the `SwingTypes`.</summary>
public sealed record OnSwingTypeChangedREvent(string SwingTypeName) : ReactiveGameEvent;

// ---- sectors and their doors ----

public sealed record OnSectorSpawnedREvent(SectorBase Sector) : ReactiveGameEvent;

/// <summary>The first door that was built in a scene.</summary>
public sealed record OnSectorDoorBuiltREvent(
    SectorDoor Door,
    SectorTypes SectorType,
    Material? SelectedRoadMaterial
) : ReactiveGameEvent
{
    public float DelayDuration { get; init; } = .25f;
}

public sealed record OnSectorDoorTriggeredREvent(
    SectorDoor Door,
    SectorTypes SectorType,
    Material? SelectedRoadMaterial
) : ReactiveGameEvent
{
    public float DelayDuration { get; init; } = .25f;
}

/// <summary>The sword is changed already.</summary>
public sealed record SkillDoorPassedREvent(SkillDoor Door) : ReactiveGameEvent;

// ---- stretches of the road that swing the sword in a way of their own ----

public sealed record OnPatternCutPlayerTriggerEnterREvent : ReactiveGameEvent;

public sealed record OnPatternCutTriggerEnterREvent : ReactiveGameEvent;

public sealed record OnPatternCutTriggerExitREvent : ReactiveGameEvent;

public sealed record OnSharpenerPlayerTriggerEnterREvent : ReactiveGameEvent;

public sealed record OnSharpenerTriggerEnterREvent : ReactiveGameEvent;

public sealed record OnSharpenerTriggerExitREvent : ReactiveGameEvent;

public sealed record OnVerticalRotationPlayerTriggerEnterREvent : ReactiveGameEvent;

public sealed record OnVerticalRotationTriggerEnterREvent : ReactiveGameEvent;

public sealed record OnVerticalRotationTriggerExitREvent : ReactiveGameEvent;

/// <summary>The angle is the player's place across the road; its sign tells the side.</summary>
public sealed record SlicerEnterToSharpener(float Angle) : ReactiveGameEvent;

// ---- portals ----

public sealed record TeleportPlayerREvent(
    Vector3 TeleportPos,
    Vector3 GetInsidePos,
    Vector3 OriginalScale,
    Sky? SkyBoxMat,
    EpicSlicerType EpicSlicerType
) : ReactiveGameEvent;

public sealed record OnEpicSlicerLevelEnterREvent : ReactiveGameEvent;

public sealed record OnEpicSlicerLevelEndREvent(Vector3 OriginalScale) : ReactiveGameEvent;

// ---- finales ----

public sealed record ChunkHighScoreEnterREvent(ChunkHighScore ChunkHighScore) : ReactiveGameEvent;

public sealed record HorizontalChunkHighScoreEnterREvent(HorizontalChunkHighScore ChunkHighScore)
    : ReactiveGameEvent;

/// <summary>The climb begins.</summary>
public sealed record HighScoreMoveDirectionChangerEnterREvent : ReactiveGameEvent;

/// <summary>The player keeps the sword for the rest of the run.</summary>
public sealed record HighScoreSwordAcquiredREvent(Entity EpicSwordTemplate) : ReactiveGameEvent;

/// <summary>The prize road has ended.</summary>
public sealed record OnHorizontalHighScoreBonusRoad : ReactiveGameEvent;

/// <summary>
/// The sword has stopped in a finale: how many segments it cut, and the best before, 0 when there is none.
/// </summary>
public sealed record FinaleStoppedREvent(int Segments, int OldBest, bool IsNewBest)
    : ReactiveGameEvent;

/// <summary>With a new record.</summary>
public sealed record HorizontalOnHighScoreEndedREvent : ReactiveGameEvent;

public sealed record OnNewSwordHighScoreEnterREvent : ReactiveGameEvent;

/// <summary>Counted from 1.</summary>
public sealed record OnNewSwordHighScoreClusterEnteredREvent(int ClusterIndex) : ReactiveGameEvent;

public sealed record OnNewSwordHighScorePrizeEnteredREvent(SwordBase? Sword) : ReactiveGameEvent;

public sealed record OnHighScorePrizeChestEnteredREvent : ReactiveGameEvent;
