namespace Ashbrand.Engine;

/// <summary>
/// Everything that content offers, by path: templates, data assets, meshes, images, clips, texts. A path
/// is a key, never a file.
/// </summary>
public static class Catalog
{
    sealed class Entry(Func<object> build)
    {
        public Func<object> Build => build;
        public object? Made;

        /// <summary>Building or broken: neither may be tried again.</summary>
        public bool IsTried;
    }

    static readonly Dictionary<string, Entry> entries = [];
    static readonly List<DataAsset> loaded = [];

    public static void Template(string path, Func<Entity> build) => Add(path, build);

    /// <summary>A path that is offered again gives the new object from then on.</summary>
    public static void Add<T>(string path, Func<T> build)
        where T : class => entries[path] = new Entry(build);

    /// <summary>
    /// Builds at first use and keeps the object. Missing or of another type: null. A template also
    /// answers as any component of its first entity.
    /// </summary>
    public static T? Load<T>(string path)
        where T : class
    {
        if (!entries.TryGetValue(path, out var entry))
            return null;
        if (!entry.IsTried)
            Make(path, entry);
        return entry.Made as T ?? (entry.Made as Entity)?.Get<T>();
    }

    /// <summary>Looks for the class name.</summary>
    public static T? Load<T>()
        where T : class => Load<T>(typeof(T).Name);

    public static bool Has(string path) => entries.ContainsKey(path);

    static void Make(string path, Entry entry)
    {
        entry.IsTried = true;
        try
        {
            // Nothing is called before all fields are set.
            entry.Made = Building.Silently(entry.Build);
        }
        catch (Exception failure)
        {
            Log.Error(failure, $"Content \"{path}\"");
        }
        // One that is offered by two paths is loaded once.
        if (entry.Made is not DataAsset { Name: "" } asset)
            return;
        asset.Name = path[(path.LastIndexOf('/') + 1)..];
        loaded.Add(asset);
        Loop.Guard(asset.OnLoaded, $"{path}, loaded");
    }

    /// <summary>The end of the process, or its return to the first moment.</summary>
    internal static void Unload()
    {
        for (int i = loaded.Count - 1; i >= 0; i--)
            Loop.Guard(loaded[i].OnUnloaded, $"{loaded[i].Name}, unloaded");
        loaded.Clear();
    }

    [OnReset]
    static void Clear()
    {
        entries.Clear();
        loaded.Clear();
    }
}
