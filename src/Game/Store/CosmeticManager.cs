using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// Knows what the player wears. A scene without one dresses nobody.
public abstract class CosmeticManager : ManagerBase
{
    public abstract CosmeticData? GetCurrentHandCostumeData();

    public abstract CosmeticData? GetCurrentAccessoryData();

    public abstract IReadOnlyList<AccessoryData> GetAccessoryDataList();
}
