namespace Ashbrand.Engine;

/// <summary>Marks the component that is brought to life before everything else of its scene.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ComesFirstAttribute : Attribute;

/// <summary>
/// The places of the game, one at a time. Content registers them in order; their builders make
/// entities, which stay silent until all stand.
/// </summary>
public static class Scenes
{
    sealed record Scene(string Name, Action Build);

    static readonly List<Scene> scenes = [];
    static readonly List<Entity> roots = [];
    static int active = -1;
    static int wanted = -1;
    static bool isLoading;
    static bool hadFirstScene;

    internal static List<Entity> RootList => roots;

    /// <summary>The old scene is being switched off and removed.</summary>
    internal static bool IsLeaving { get; private set; }

    public static IReadOnlyList<Entity> Roots => roots;

    public static string Active => active < 0 ? "" : scenes[active].Name;
    public static int ActiveIndex => active;
    public static int Count => scenes.Count;

    /// <summary>How often one was entered, the same one again included.</summary>
    public static int Entries { get; private set; }

    public static void Register(string name, Action build) => scenes.Add(new(name, build));

    public static IEnumerable<string> Names => scenes.Select(scene => scene.Name);

    public static bool Has(string name) => scenes.Exists(scene => scene.Name == name);

    public static void Load(string name)
    {
        int index = scenes.FindIndex(scene => scene.Name == name);
        if (index < 0)
            Log.Error($"There is no scene \"{name}\".");
        else
            Load(index);
    }

    /// <summary>
    /// Comes at the end of the frame; the last wish counts. Before the first frame it comes at once.
    /// </summary>
    public static void Load(int index)
    {
        if (index < 0 || index >= scenes.Count)
        {
            Log.Error($"There is no scene {index}.");
            return;
        }
        wanted = index;
        if (Loop.FrameCount == 0 && !isLoading)
            LoadWanted();
    }

    internal static void AddRoot(Entity entity) => roots.Add(entity);

    internal static void LoadWanted()
    {
        if (wanted < 0 || isLoading)
            return;
        isLoading = true;
        // A scene that asks for another while it is created is replaced before its first frame.
        while (wanted >= 0)
        {
            int next = wanted;
            wanted = -1;
            Unload(survivorsToo: false);
            active = next;
            Enter(scenes[next]);
        }
        isLoading = false;
        if (hadFirstScene)
            return;
        hadFirstScene = true;
        foreach (var start in MarkedMethods.With<AfterFirstSceneAttribute>())
            Loop.Guard(start, "After the first scene");
    }

    static void Enter(Scene scene)
    {
        Entries++;
        var built = Building.Silently(() =>
        {
            Building.BeginScene();
            Loop.Guard(scene.Build, $"Scene {scene.Name}");
            return Building.EndScene();
        });
        roots.AddRange(built);
        foreach (var root in built)
            root.SetLive(true);
        foreach (var root in built)
            if (FirstOf(root) is { } first)
                first.BringToLife();
        foreach (var root in built)
            if (root is { IsGone: false, Parent: null, Shown: true })
                Lifecycle.Wake(root);
        // Some were put under others meanwhile, perhaps under one that lived already.
        foreach (var root in built)
            if (root.Parent is { ShownInTree: true } && root.Shown)
                Lifecycle.Wake(root);
    }

    static Component? FirstOf(Entity entity)
    {
        foreach (var component in entity.Components)
            if (component.GetType().IsDefined(typeof(ComesFirstAttribute), true))
                return component;
        foreach (var child in entity.Children)
            if (FirstOf(child) is { } found)
                return found;
        return null;
    }

    /// <summary>Everything is switched off while all still answers, and only then removed.</summary>
    static void Unload(bool survivorsToo)
    {
        IsLeaving = true;
        Lifecycle.SleepAll(survivorsToo);
        while (roots.Find(root => survivorsToo || !root.Survives || !root.IsLive) is { } root)
            Lifecycle.End(root);
        Lifecycle.RunRemovals();
        IsLeaving = false;
        Tweens.ForgetRemoved();
    }

    internal static void UnloadAll() => Unload(survivorsToo: true);

    // ---- searches ----

    /// <summary>
    /// The first one on a shown entity, in order of creation. What leaves with this frame is skipped:
    /// callers keep the answer.
    /// </summary>
    public static T? First<T>()
        where T : class
    {
        foreach (var component in Lifecycle.Created)
            if (component is T found && Counts(component))
                return found;
        return null;
    }

    public static List<T> All<T>()
        where T : class
    {
        var list = new List<T>();
        foreach (var component in Lifecycle.Created)
            if (component is T found && Counts(component))
                list.Add(found);
        return list;
    }

    static bool Counts(Component component)
    {
        if (component.IsSilenced || component.IsGone)
            return false;
        for (var entity = component.Entity; entity != null; entity = entity.Parent)
            if (!entity.Shown || entity.IsLeaving || entity.IsGone)
                return false;
        return true;
    }

    /// <summary>The first entity with exactly this name, shown or not.</summary>
    public static Entity? Named(string name)
    {
        foreach (var root in roots)
            if (Named(root, name) is { } found)
                return found;
        return null;
    }

    static Entity? Named(Entity entity, string name)
    {
        if (entity.Name == name)
            return entity;
        foreach (var child in entity.Children)
            if (Named(child, name) is { } found)
                return found;
        return null;
    }

    [OnReset]
    static void Clear()
    {
        scenes.Clear();
        roots.Clear();
        active = wanted = -1;
        isLoading = hadFirstScene = IsLeaving = false;
    }
}
