namespace Ashbrand.Engine;

/// Everything that content offers, by path. A path is a key, never a file.
public static class Catalog
{
    public static void Template(string path, Func<Entity> build) =>
        throw new NotImplementedException();

    /// Data assets, images, clips, meshes, texts.
    public static void Add<T>(string path, Func<T> build)
        where T : class => throw new NotImplementedException();

    /// Builds at first use and keeps the object. Missing or of another type: null.
    public static T? Load<T>(string path)
        where T : class => throw new NotImplementedException();

    /// Looks for the class name.
    public static T? Load<T>()
        where T : class => Load<T>(typeof(T).Name);

    public static bool Has(string path) => throw new NotImplementedException();

    internal static void Unload() { }
}

/// A shared record of content: one object for each path and process.
public abstract class DataAsset
{
    public string Name { get; internal set; } = "";

    protected internal virtual void OnLoaded() { }

    protected internal virtual void OnUnloaded() { }
}

/// A record that mirrors itself in plain lists.
public interface ICopyAware
{
    void BeforeCopy();
    void AfterCopy();
}

/// Copies of templates, living entities, components and data assets.
public static class Copying
{
    /// The template's own place, no parent.
    public static Entity Copy(this Entity template) => throw new NotImplementedException();

    /// The template's local place under that parent.
    public static Entity Copy(this Entity template, Entity? under) =>
        throw new NotImplementedException();

    /// That place in the world; unrotated unless said.
    public static Entity Copy(
        this Entity template,
        Entity? under,
        Vector3 position,
        Quaternion? rotation = null
    ) => throw new NotImplementedException();

    /// Copies the whole entity and returns the same component of the copy.
    public static T Copy<T>(this T component)
        where T : Component => throw new NotImplementedException();

    public static T Copy<T>(this T component, Entity? under)
        where T : Component => throw new NotImplementedException();

    public static T Copy<T>(
        this T component,
        Entity? under,
        Vector3 position,
        Quaternion? rotation = null
    )
        where T : Component => throw new NotImplementedException();
}

public static class AssetCopying
{
    /// The same copy rules; listeners added in code are left out.
    public static T Copy<T>(this T asset)
        where T : DataAsset => throw new NotImplementedException();
}
