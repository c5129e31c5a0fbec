namespace Ashbrand.Game.Shell;

/// <summary>
/// What rooms tell each other over the bus. A message is made, filled and published once; who hears
/// it only reads it.
/// </summary>
public abstract record ReactiveGameEvent;
