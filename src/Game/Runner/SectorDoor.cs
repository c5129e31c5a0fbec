namespace Ashbrand.Game.Runner;

/// The door to the next sector.
public class SectorDoor : Component;
