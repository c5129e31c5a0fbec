namespace Ashbrand.Game.Sword;

/// The buttons of the melt board.
public class MergeUI : Component;
