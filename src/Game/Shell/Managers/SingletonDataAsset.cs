namespace Ashbrand.Game.Shell;

/// A data asset of which there is one, found by its class name.
public abstract class SingletonDataAsset<T> : DataAsset
    where T : SingletonDataAsset<T>
{
    /// The catalog keeps it; without the asset there is none, and the next read looks again.
    public static T? Instance => Catalog.Load<T>();
}
