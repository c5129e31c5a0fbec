/*
 * Defines messages for the reactive bus: Level listens for the merge button and publishes the
 * level start and first touch.
 */
namespace Ashbrand.Game.Shell;

public sealed record OnBattleButtonPressedREvent(Button? Button) : ReactiveGameEvent;

public sealed record OnMergeAreaButtonPressedREvent(Button? Button) : ReactiveGameEvent;

/// <summary>The touch that starts the run.</summary>
public sealed record OnFirstTouchREvent : ReactiveGameEvent;

public sealed record OnLevelStartedREvent : ReactiveGameEvent;
