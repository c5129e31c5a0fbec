using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>The player stands and waits for the first touch.</summary>
public sealed record OnShooterRunnerOpenedREvent : ReactiveGameEvent;

public sealed record OnShooterBonusStartedREvent : ReactiveGameEvent;

public sealed record OnShooterBonusEndREvent : ReactiveGameEvent;

public sealed record OnBulletDamageChangedREvent(float BulletDamage) : ReactiveGameEvent;

public sealed record OnPlayerEnteredDoorREvent(int CurrentPlayerPowerLevel) : ReactiveGameEvent;
