namespace Ashbrand.Game.Store;

/// <summary>A tab of the popup shop.</summary>
public class PopupShopTab : Component;
