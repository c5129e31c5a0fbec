namespace Ashbrand.Game.Targets;

/// A boss on the road.
public class BossTarget : Component;
