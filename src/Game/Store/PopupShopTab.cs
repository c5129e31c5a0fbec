namespace Ashbrand.Game.Store;

/// A tab of the popup shop.
public class PopupShopTab : Component;
