namespace Ashbrand.Game.Sword;

/// The slot of one part of the sword.
public class SwordPartOreSlot : OreSlotBase;
