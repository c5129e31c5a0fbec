namespace Ashbrand.Game.Community;

/// <summary>How lists could be ordered. Nobody outside of this folder calls it.</summary>
public static class Filter
{
    public const string ByDate = "date";
    public const string ByName = "name";
}
