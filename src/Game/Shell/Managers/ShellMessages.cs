namespace Ashbrand.Game.Shell;

public sealed record OnBattleButtonPressedREvent(Button? Button) : ReactiveGameEvent;

public sealed record OnMergeAreaButtonPressedREvent(Button? Button) : ReactiveGameEvent;

/// The touch that starts the run.
public sealed record OnFirstTouchREvent : ReactiveGameEvent;

public sealed record OnLevelStartedREvent : ReactiveGameEvent;
