namespace Ashbrand.Game.Runner;

/// <summary>Marks a sector whose buttons the level tools keep alike. Nobody calls it.</summary>
public sealed class SectorButtonSyncroner : Component;
