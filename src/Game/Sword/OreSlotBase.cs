namespace Ashbrand.Game.Sword;

/// A place that holds an ore.
public class OreSlotBase : Component;
