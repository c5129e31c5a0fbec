namespace Ashbrand.Game.Presentation;

/// A list that can be the value of a map in content.
public sealed class ListClass<T>
{
    public List<T> list = [];

    public List<T> List => list;
}
