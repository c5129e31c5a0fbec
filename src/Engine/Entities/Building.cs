namespace Ashbrand.Engine;

/// <summary>
/// While content builds a template or a scene, new entities are silent: nothing is called before
/// all fields are set.
/// </summary>
static class Building
{
    static int depth;

    public static bool IsSilent => depth > 0;

    public static T Silently<T>(Func<T> build)
    {
        depth++;
        try
        {
            return build();
        }
        finally
        {
            depth--;
        }
    }

    /// <summary>
    /// Roots that a scene's builder makes are collected; those of a template builder are not, since
    /// it hands back the one that counts.
    /// </summary>
    static List<Entity>? sceneRoots;

    public static void BeginScene() => sceneRoots = [];

    public static List<Entity> EndScene()
    {
        // What was made a child later is no root any more.
        var built = sceneRoots!.FindAll(entity => entity.Parent == null);
        sceneRoots = null;
        return built;
    }

    public static void NoteRoot(Entity entity)
    {
        if (depth == 1)
            sceneRoots?.Add(entity);
    }

    [OnReset]
    static void Clear()
    {
        depth = 0;
        sceneRoots = null;
    }
}
