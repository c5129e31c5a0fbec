namespace Ashbrand.Game.Runner;

/// <summary>The way to the melt. Nobody calls it.</summary>
public sealed class MeltDoor : DoorBase;
