namespace Ashbrand.Game.Presentation;

/// <summary>
/// What content packed under a path. Paths are keys of the catalog and never lead to files.
/// </summary>
public static partial class ResourceUtility
{
    public static object? GetObjectInTheResource(string targetPath) =>
        Catalog.Load<object>(targetPath);
}
