namespace Ashbrand.Game.Shell;

/// What rooms tell each other over the bus. A message is made, filled and published once; who hears
/// it only reads it.
public abstract record ReactiveGameEvent;
