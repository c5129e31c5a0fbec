namespace Ashbrand.Engine;

/// <summary>Says where the areas below its own stand.</summary>
public abstract class Arranger : Element
{
    internal abstract void Arrange(Area area);
}
