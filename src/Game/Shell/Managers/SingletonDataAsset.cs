namespace Ashbrand.Game.Shell;

/// <summary>A data asset of which there is one, found by its class name.</summary>
public abstract class SingletonDataAsset<T> : DataAsset
    where T : SingletonDataAsset<T>
{
    /// <summary>
    /// The catalog keeps it; without the asset there is none, and the next read looks again.
    /// </summary>
    public static T? Instance => Catalog.Load<T>();
}
