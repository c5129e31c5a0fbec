namespace Ashbrand.Game.Store;

/// <summary>Says what an offer gives on top.</summary>
public sealed class ExtrasRootContainer : Component
{
    public Label? extrasTextField;
    public Entity? extrasRoot;
}
