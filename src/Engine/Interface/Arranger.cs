namespace Ashbrand.Engine;

/// Says where the areas below its own stand.
public abstract class Arranger : Element
{
    internal abstract void Arrange(Area area);
}
