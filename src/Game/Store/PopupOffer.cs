namespace Ashbrand.Game.Store;

public class PopupOffer : PopupBase;
