namespace Ashbrand.Game.Store;

/// Dresses the hand.
public class HandCostumeController : Component;
