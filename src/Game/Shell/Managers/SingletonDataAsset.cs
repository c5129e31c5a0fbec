namespace Ashbrand.Game.Shell;

/// <summary>A data asset of which there is one, found by its class name.</summary>
public abstract partial class SingletonDataAsset<T> : DataAsset
    where T : SingletonDataAsset<T> { }
