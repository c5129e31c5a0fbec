namespace Ashbrand.Game.Store;

/// <summary>Dresses the hand.</summary>
public class HandCostumeController : Component;
