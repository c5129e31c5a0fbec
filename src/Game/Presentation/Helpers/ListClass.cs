namespace Ashbrand.Game.Presentation;

/// <summary>A list that can be the value of a map in content.</summary>
public sealed partial class ListClass<T>
{
    public List<T> list = [];
}
