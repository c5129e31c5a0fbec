using System.Collections.Concurrent;

namespace Ashbrand.Content.Shaping;

/// <summary>
/// Models that take long to make. A new game takes over those of the one before, and `Prepare` makes
/// them on other threads while something else is shown.
/// </summary>
static class MadeOnce
{
    static readonly ConcurrentDictionary<string, Mesh> made = new();

    /// <summary>Nothing is made before somebody looks at it.</summary>
    public static void Add(string path, Func<Mesh> make) =>
        Catalog.Add(
            path,
            () => made.GetOrAdd(path, static (path, make) => new Mesh(path, make), make)
        );

    /// <summary>Makes the things in this order, several at once.</summary>
    public static void Prepare(params IEnumerable<string> paths)
    {
        foreach (string path in paths)
            Prepare(Catalog.Load<Mesh>(path)!);
    }

    /// <summary>For what may be seen later: one after the other, so that the game keeps its cores.</summary>
    public static void PrepareQuietly(IEnumerable<string> paths)
    {
        var meshes = paths.Select(path => Catalog.Load<Mesh>(path)!).ToArray();
        Background.Run(() =>
        {
            foreach (var mesh in meshes)
                _ = mesh.Levels;
        });
    }

    /// <summary>All that can be seen of a template.</summary>
    public static void Prepare(Entity template)
    {
        var meshes = new HashSet<Mesh>();
        foreach (var renderer in template.AllBelow<Renderer>(hidden: true))
            if (renderer.Mesh is { } mesh && meshes.Add(mesh))
                Prepare(mesh);
    }

    public static void Prepare(Mesh mesh) => Background.Run(() => _ = mesh.Levels);
}
