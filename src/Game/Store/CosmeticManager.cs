using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Knows what the player wears. A scene without one dresses nobody.</summary>
public abstract class CosmeticManager : ManagerBase
{
    public abstract CosmeticData? GetCurrentHandCostumeData();

    public abstract CosmeticData? GetCurrentAccessoryData();

    public abstract IReadOnlyList<AccessoryData> GetAccessoryDataList();
}
