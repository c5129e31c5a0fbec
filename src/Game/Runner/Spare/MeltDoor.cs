namespace Ashbrand.Game.Runner;

/// <summary>The way to the melt. Nobody calls it.</summary>
public class MeltDoor : DoorBase;
