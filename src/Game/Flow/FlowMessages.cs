using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>The run scene is ready for the first touch.</summary>
public sealed record OnSwordRunnerOpenedREvent : ReactiveGameEvent;

public sealed record PlayerStartedREvent : ReactiveGameEvent;

public sealed record PlayerStoppedREvent : ReactiveGameEvent;

/// <summary>The run is lost unless the player is revived.</summary>
public sealed record PlayerSwordBrokenREvent : ReactiveGameEvent;

public sealed record PlayerRevivedREvent : ReactiveGameEvent;

/// <summary>The run is won. The door behind the finale says both.</summary>
public sealed record OnHighScoreEndedREvent(bool IsHorizontalHighScore, bool IsFinishedSwordDoor)
    : ReactiveGameEvent;

/// <summary>The player stands and waits for the first touch.</summary>
public sealed record OnShooterRunnerOpenedREvent : ReactiveGameEvent;

public sealed record OnShooterBonusStartedREvent : ReactiveGameEvent;

public sealed record OnShooterBonusEndREvent : ReactiveGameEvent;

/// <summary>The arena is open.</summary>
public sealed record OnBattleAreaStartedREvent : ReactiveGameEvent;

public sealed record OnBattleAreaClosedREvent : ReactiveGameEvent;

/// <summary>Somebody wants to go to the melt.</summary>
public sealed record LoadMergeSceneREvent : ReactiveGameEvent;

/// <summary>The melt board stands.</summary>
public sealed record OnMergeAreaOpenedREvent : ReactiveGameEvent;

public sealed record LevelRoadmapREvent(bool IsOpen) : ReactiveGameEvent;

/// <summary>A level roadmap that opened by itself at a run's end was closed.</summary>
public sealed record LevelRoadmapOpenSpinOfferREvent : ReactiveGameEvent;

// The collection roadmap.
public sealed record RoadmapOpenedREvent : ReactiveGameEvent;

public sealed record RoadmapClosedREvent : ReactiveGameEvent;

// The tutorial of the first run.
public sealed record OnTutorialCompletedREvent : ReactiveGameEvent;

// The road as rooms below it see it.
public sealed record SectorEnteredREvent(SectorTypes Type) : ReactiveGameEvent;

public sealed record BossMetREvent : ReactiveGameEvent;
