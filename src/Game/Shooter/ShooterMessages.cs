/*
 * Declares immutable event records that carry one value each to listeners.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

public sealed record OnBulletDamageChangedREvent(float BulletDamage) : ReactiveGameEvent;

public sealed record OnPlayerEnteredDoorREvent(int CurrentPlayerPowerLevel) : ReactiveGameEvent;
