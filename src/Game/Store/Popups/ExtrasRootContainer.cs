namespace Ashbrand.Game.Store;

/// Says what an offer gives on top.
public sealed class ExtrasRootContainer : Component
{
    public Label? extrasTextField;
    public Entity? extrasRoot;
}
