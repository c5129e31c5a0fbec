using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// What content packed under a path. Paths are keys of the catalog and never lead to files.
/// </summary>
public static class ResourceUtility
{
    public static object? GetObjectInTheResource(string targetPath) =>
        Catalog.Load<object>(targetPath);

    public static T? GetMonoObjectInTheResource<T>(string targetPath)
        where T : class
    {
        var found = Catalog.Load<Entity>(targetPath)?.Get<T>();
        if (found == null)
            DebugTool.LogMessage(targetPath);
        return found;
    }
}
