// Given, and called by nobody so far.
namespace Ashbrand.Game.Community;

/// <summary>How lists could be ordered.</summary>
public static class Filter
{
    public const string ByDate = "date";
    public const string ByName = "name";
}
