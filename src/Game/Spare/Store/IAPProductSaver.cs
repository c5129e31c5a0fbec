using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Has nothing to keep so far: what was bought stands among the preferences.</summary>
public sealed class IAPProductSaveData : BaseSaveData;

/// <summary>A file for products. Nobody calls it.</summary>
public sealed class IAPProductSaver
{
    const string Path = "/IAPProductSave.velmor";

    IAPProductSaveData? data;

    public void LoadRemoteSaveData() => data = BaseSaveData.Load<IAPProductSaveData>(Path);

    public void SaveCore() => data?.Save();
}
