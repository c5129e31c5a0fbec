/*
 * Hands out the list of a ListClass itself, so changes by callers reach it, and fetches a part of
 * a catalogued entity.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

public sealed partial class ListClass<T>
{
    public List<T> List => list;
}

public static partial class ResourceUtility
{
    public static T? GetMonoObjectInTheResource<T>(string targetPath)
        where T : class
    {
        var found = Catalog.Load<Entity>(targetPath)?.Get<T>();
        if (found == null)
            DebugTool.LogMessage(targetPath);
        return found;
    }
}
