using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

public sealed record LevelRoadmapREvent(bool IsOpen) : ReactiveGameEvent;

/// <summary>A level roadmap that opened by itself at a run's end was closed.</summary>
public sealed record LevelRoadmapOpenSpinOfferREvent : ReactiveGameEvent;

// The collection roadmap.
public sealed record RoadmapOpenedREvent : ReactiveGameEvent;

public sealed record RoadmapClosedREvent : ReactiveGameEvent;

// The tutorial of the first run.
public sealed record OnTutorialCompletedREvent : ReactiveGameEvent;

public sealed record TutorialTask1StartedREvent : ReactiveGameEvent;

public sealed record OnTutorialTask5StartedREvent : ReactiveGameEvent;
